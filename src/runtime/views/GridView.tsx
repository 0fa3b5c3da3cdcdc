import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useRef, type ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { keyOfItem } from './keyOfItem';
import { RefreshArea, type RefresherProps } from './RefreshArea';
import { RowOfItem, type RowOfItemProps } from './RowOfItem';
import { useEndReached } from './useEndReached';

export interface GridViewProps<Item> extends RefresherProps {
  data?: readonly Item[] | null;
  renderItem: RowOfItemProps<Item>['renderItem'];
  /** The field by which an item is known again; without it, its place in the list. */
  itemsKey?: string;
  /** The number of columns. */
  crossAxisCount?: number;
  /** About how high a row is, in screen pixels: `getPlatformPx` of its design height. */
  estimatedItemSize?: number;
  onScrollToLower?: () => void;
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /** Stands between header and footer when there is no item. */
  empty?: ReactElement | null;
  showScrollbar?: boolean;
  /** Each time it rises, the list goes back to its top. */
  returns?: number;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

/** A long list that scrolls itself and draws only the rows in view. Don't put it into another scroll view. */
export function GridView<Item>(props: GridViewProps<Item>) {
  const { data, renderItem, itemsKey = 'id', crossAxisCount = 1, onScrollToLower, showScrollbar = true } = props;
  const { refresherEnabled, refresherTriggered, refresherBackground, onRefresherRefresh } = props;
  const { header, footer, empty, returns = 0, style, contentContainerStyle } = props;
  const endReached = useEndReached(onScrollToLower, { rowCount: data?.length });
  const list = useRef<FlashListRef<Item>>(null);
  useLayoutEffect(() => {
    if (returns > 0) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [returns]);
  return (
    <RefreshArea {...{ refresherEnabled, refresherTriggered, refresherBackground, onRefresherRefresh, style }}>
      {(areaStyle, refreshControl) => (
        <FlashList
          ref={list}
          data={data}
          renderItem={({ item, index }) => <RowOfItem {...{ item, index, renderItem }} />}
          keyExtractor={(item, index) => keyOfItem(item, index, itemsKey)}
          numColumns={crossAxisCount}
          ListHeaderComponent={header}
          ListFooterComponent={footer}
          ListEmptyComponent={empty}
          maintainVisibleContentPosition={{ disabled: true }}
          showsVerticalScrollIndicator={showScrollbar}
          keyboardShouldPersistTaps="handled"
          refreshControl={refreshControl}
          style={areaStyle}
          contentContainerStyle={contentContainerStyle}
          {...endReached}
        />
      )}
    </RefreshArea>
  );
}
