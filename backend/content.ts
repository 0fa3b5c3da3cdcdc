import type { Backend } from './backend.ts';
import type { Feature } from './feature.ts';
import type { Drawings } from './media/picture.ts';
import type { Records, Rules, Table } from './records/index.ts';

/** What the features add up to. */
export interface Content extends Required<
  Omit<Feature, 'tables' | 'rules' | 'pictures' | 'doneOnce' | 'setUp' | 'sample'>
> {
  tables: Table[];
  rules: Rules[];
  pictures: Drawings[];
  /** Fills an empty data file. */
  seed(backend: Backend): void;
}

const contents = new WeakMap<Records, Content>();

export const attachContent = (records: Records, content: Content) => void contents.set(records, content);

/** The content of the backend that these records belong to, so that a step needs nothing but `records`. */
export const contentOf = (records: Records) => contents.get(records)!;
