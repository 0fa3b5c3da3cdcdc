/*
 * Draws a searchable, paged list of contracts or templates, for whichever row type the caller
 * supplies. The loaded rows are narrowed here while rendering, by the text kept in the list's
 * filters; the state itself keeps all of them. Typing, searching and paging go back to the
 * caller's store through callbacks.
 */
import type { ReactElement } from 'react';
import { colors, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Button, Page, PagedList, SearchField } from '../common/views';
import { contractLook } from './contractLook';
import type { SearchedState } from './searchedList';

/**
 * What is not taken out by name in the component is handed to PagedList unchanged, so a new
 * property here ends up there too.
 */
interface SearchedListPageProps<Row extends object> {
  title: string;
  list: SearchedState<Row>;
  nameOf: (row: Row) => string | undefined;
  rowHeight: number;
  renderItem: (row: { item: Row }) => ReactElement;
  onType: (text: string) => void;
  onSearch: () => void;
  onEnd: () => void;
  onRetry: () => void;
  onRefresh?: () => void;
}

export function SearchedListPage<Row extends object>({
  title,
  list,
  nameOf,
  onType,
  onSearch,
  ...rest
}: SearchedListPageProps<Row>) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  const text = list.filters.data__nickname ?? '';
  // Blanks around the text are ignored for matching but stay in the field. Without a text every
  // row matches, even one that has no name.
  const items = list.items.filter((row) => (nameOf(row) ?? '').includes(text.trim()));
  // A search has found nothing only once the further pages are there, too.
  const isWaiting = list.isWaiting || (items.length === 0 && list.isGrowing);
  return (
    <Page title={title} {...contractLook} scrolls={false}>
      <SearchField
        placeholder="请输入合同名称搜索"
        value={text}
        height={34}
        style={styles.bar}
        onChange={({ detail }) => onType(detail.value)}
      >
        <Button caption="搜索" size="small" onClick={onSearch} />
      </SearchField>
      <PagedList {...rest} list={{ ...list, items, isWaiting }} endText="" />
    </Page>
  );
}

const stylesFor = makeStyles((pm) => ({
  bar: {
    marginTop: pm(gap.md),
    marginHorizontal: pm(gap.md),
    paddingRight: pm(2),
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.white,
  },
}));
