import type { Picture } from '../common/pictures/pictureActions';
import type { DataRecord, Related } from '../common/records';

/** A reason, or a help category. */
export interface Named {
  name?: string;
}

/** A chip, a tab or a row is nothing but its name, so a record without one is not offered. */
export const hasName = ({ data }: DataRecord<Named>) => Boolean(data.name);

export interface FeedbackData {
  /** What the user wrote. */
  name?: string;
  images?: Picture[] | null;
  feedback_reason_uuid__toone?: Related<Named>;
  state?: 'open' | 'doing' | 'done' | 'closed';
  _state_display?: string;
  reply?: string | null;
}

export type Feedback = DataRecord<FeedbackData>;

export interface ArticleData {
  name?: string;
  /** HTML, or the editor's document. */
  description?: string | null;
}

export type Article = DataRecord<ArticleData>;

declare global {
  interface GlobalLocals {
    feedback_web_list: Feedback[];
    help_web_list: Article[];
  }
}

/** Where each kind of record is listed, and the global local in which its list hands them to its detail. */
export const feedbackSource = { method: 'qorhelp_feedback_web.list_my', local: 'feedback_web_list' } as const;
export const articleSource = { method: 'qorhelp_web.list', local: 'help_web_list' } as const;
