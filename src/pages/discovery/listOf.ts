import type { PageName } from '../../runtime/pageNames';

export interface PickerParams {
  page_name: PageName;
}

/** The name of the list that a picker was opened from and leads back to. */
export const listOf = ({ query }: { query: Partial<PickerParams> }): PageName => query.page_name || 'page2';
