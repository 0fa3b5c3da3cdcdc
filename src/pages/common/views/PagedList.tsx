import type { ReactElement } from 'react';
import { makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { GridView } from '../../../runtime/views';
import type { GridViewProps } from '../../../runtime/views/GridView';
import type { PagedState } from '../behaviours/pagedList';
import { EmptyNotice } from './EmptyNotice';
import { FailedEnd } from './FailedEnd';
import { ListEnd } from './ListEnd';
import { Unanswered } from './Unanswered';

type Layout<Row> = Pick<GridViewProps<Row>, 'renderItem' | 'itemsKey' | 'crossAxisCount' | 'contentContainerStyle'>;

interface PagedListProps<Row extends object> extends Layout<Row> {
  /** The state of a store that has the actions of `pagedList`. */
  list: PagedState<Row>;
  /** About how high a row is, in design pixels. */
  rowHeight: number;
  /** Scrolls with the rows, and stays when there are none. */
  header?: ReactElement | null;
  /** The text of the notice for a list without rows, or what stands in its place. */
  empty?: string | ReactElement | null;
  endText?: string;
  /** Without it the list can't be pulled. */
  onRefresh?: () => void;
  onEnd: () => void;
  onRetry: () => void;
}

/** A paged list in all its states. It scrolls by itself: put it into a `Page` with `scrolls={false}`. */
export function PagedList<Row extends object>(props: PagedListProps<Row>) {
  const { list, rowHeight, header, empty = '暂无数据', endText, onRefresh, onEnd, onRetry, ...layout } = props;
  const { items, isWaiting, isGrowing, hasFailed, reachBottom, refresherTriggered, returns } = list;
  const { pm } = usePage();
  const styles = stylesFor(pm);

  const emptyNotice = typeof empty === 'string' ? <EmptyNotice text={empty} /> : empty;
  const notice = isWaiting || hasFailed ? <Unanswered hasFailed={hasFailed} onRetry={onRetry} /> : emptyNotice;
  if (items.length === 0 && !header) return notice;

  const end = hasFailed ? (
    <FailedEnd onRetry={onRetry} />
  ) : (
    <ListEnd isGrowing={isGrowing} hasEnded={reachBottom && endText !== ''} text={endText} />
  );
  return (
    <GridView
      {...layout}
      data={items}
      estimatedItemSize={pm(rowHeight)}
      header={header}
      empty={notice}
      footer={items.length > 0 ? end : null}
      returns={returns}
      refresherEnabled={Boolean(onRefresh)}
      refresherTriggered={refresherTriggered}
      onRefresherRefresh={onRefresh}
      onScrollToLower={onEnd}
      style={styles.list}
    />
  );
}

const stylesFor = makeStyles((pm) => ({
  list: { flex: 1 },
}));
