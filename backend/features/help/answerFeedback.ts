import { notFound, type Records } from '../../records/index.ts';
import { feedbackTable } from './tables.ts';

/** The company's side: replies to a feedback, and says whether the matter is settled. */
export function answerFeedback(records: Records, uuid: string, state: 'doing' | 'done', reply: string) {
  const feedback = records.get(feedbackTable, uuid);
  if (!feedback) throw notFound();
  return records.update(feedbackTable, feedback, { state, reply });
}
