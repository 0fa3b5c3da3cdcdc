import type { ReactNode } from 'react';
import { ViewForItem } from './ViewForItem';

export interface RowOfItemProps<Item> {
  item: Item;
  index: number;
  renderItem: (row: { item: Item; index: number }) => ReactNode;
}

const Drawing = <Item,>({ item, index, renderItem }: RowOfItemProps<Item>) => renderItem({ item, index });

/** A row that is drawn within its own wrapper, so that one that fails is left out alone. */
export const RowOfItem = <Item,>(props: RowOfItemProps<Item>) => (
  <ViewForItem bagForItem={props.item} bagForIndex={props.index}>
    <Drawing {...props} />
  </ViewForItem>
);
