import type { ReactElement } from 'react';
import { View } from 'react-native';
import type { TabbedState } from '../behaviours/tabbedList';
import { AccentTabs } from './AccentTabs';
import { ListEnd } from './ListEnd';
import { PagedList } from './PagedList';

interface TabbedListProps<Row extends object> {
  /** The state of a store that has the actions of `tabbedList`. */
  list: TabbedState<Row>;
  /** The chosen tab's id. */
  value: string;
  onTab: (id: string) => void;
  renderItem: (row: { item: Row }) => ReactElement;
  /** About how high a card is, in design pixels. */
  rowHeight: number;
  onRefresh: () => void;
  onEnd: () => void;
  onRetry: () => void;
}

const END = '已经到底啦，没有更多记录了～';

/** Status tabs over cards, and the end line also under none. Put it into a `Page` with `scrolls={false}`. */
export function TabbedList<Row extends object>({ value, onTab, ...rest }: TabbedListProps<Row>) {
  return (
    <>
      <AccentTabs tabs={rest.list.tab} value={value} onChange={onTab} />
      {/* With a header the list can be pulled while it is empty, too. */}
      <PagedList {...rest} header={<View />} empty={<ListEnd hasEnded text={END} />} endText={END} />
    </>
  );
}
