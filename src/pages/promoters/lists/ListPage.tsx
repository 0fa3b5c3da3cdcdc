/*
 * Frames a promoter list: the page with its fixed top, and in it a `PagedList` wired to the store.
 * A store used with it needs the actions `retry`, `handlePullRefresh` and `handleScrollToLower`,
 * as the bindings call them by name.
 */
import type { ReactElement, ReactNode } from 'react';
import type { PageProps } from '../../../runtime/definePage';
import type { PagedState } from '../../common/behaviours';
import { Page, PagedList } from '../../common/views';
import { promoterLook } from '../promoterLook';
import type { subUsersStore } from './subUsers.store';

interface Props<Row extends object> {
  title: string;
  state: PagedState<Row>;
  /** The page's bindings, of which it needs those to `pagedList`. */
  on: PageProps<typeof subUsersStore>['on'];
  /** Stays above the rows. */
  top?: ReactNode;
  rowHeight: number;
  renderItem: (row: { item: Row }) => ReactElement;
}

/**
 * `rows` holds what is left, `rowHeight` and `renderItem`, and goes to the list unchanged. The
 * page itself does not scroll, which leaves that to the list.
 */
export function ListPage<Row extends object>({ title, state, on, top, ...rows }: Props<Row>) {
  return (
    <Page
      title={title}
      {...promoterLook}
      header={{ systemBottomBarStyleType: 'translucent' }}
      scrolls={false}
      top={top}
    >
      <PagedList
        list={state}
        {...rows}
        onRetry={on('List:onRetry:retry:')}
        onRefresh={on('List:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('List:onScrollToLower:handleScrollToLower:')}
      />
    </Page>
  );
}
