import { useEffect, useRef, useState, type ReactNode, type RefObject } from 'react';
import { Dimensions, ScrollView, StyleSheet, View, type HostInstance, type ScrollViewInstance } from 'react-native';
import type { GridViewProps } from './GridView';
import { keyOfItem } from './keyOfItem';
import { RefreshArea } from './RefreshArea';
import { RowOfItem } from './RowOfItem';
import { useEndReached } from './useEndReached';

const DEFAULT_ROW_HEIGHT = 120;
/** Rows are drawn this long before they come into view. */
const DRAWN_AHEAD = 1200;

interface RowProps {
  scroller: RefObject<ScrollViewInstance | null>;
  estimatedHeight: number;
  isDrawnFirst: boolean;
  children: ReactNode;
}

/** Holds the place of its row, and draws the row while it is near. */
function Row({ scroller, estimatedHeight, isDrawnFirst, children }: RowProps) {
  const [{ isNear, height }, setPlace] = useState({ isNear: isDrawnFirst, height: estimatedHeight });
  const place = useRef<HostInstance>(null);

  useEffect(() => {
    const observer = new IntersectionObserver(
      ([{ isIntersecting, boundingClientRect }]) => {
        if (isIntersecting) setPlace((known) => ({ ...known, isNear: true }));
        // A row without width belongs to a hidden screen, which is to come back as it was.
        else if (boundingClientRect.width > 0) setPlace({ isNear: false, height: boundingClientRect.height });
      },
      { root: scroller.current as unknown as HTMLElement, rootMargin: `${DRAWN_AHEAD}px 0px` },
    );
    observer.observe(place.current as unknown as HTMLElement);
    return () => observer.disconnect();
  }, [scroller]);

  return (
    <View ref={place} style={isNear ? styles.row : { height }}>
      {isNear && children}
    </View>
  );
}

function toRows<Item>(items: readonly Item[], columns: number): { items: Item[]; start: number }[] {
  const rows = [];
  for (let start = 0; start < items.length; start += columns) {
    rows.push({ items: items.slice(start, start + columns), start });
  }
  return rows;
}

/** The browser's twin of the list: the native one takes a hidden screen for an empty one and forgets its place. */
export function GridView<Item>(props: GridViewProps<Item>) {
  const { data, renderItem, itemsKey = 'id', crossAxisCount = 1, onScrollToLower, showScrollbar = true } = props;
  const { refresherEnabled, refresherTriggered, refresherBackground, onRefresherRefresh } = props;
  const { estimatedItemSize = DEFAULT_ROW_HEIGHT, header, footer, empty, style, contentContainerStyle } = props;
  const endReached = useEndReached(onScrollToLower, { rowCount: data?.length });
  const scroller = useRef<ScrollViewInstance>(null);
  const [firstRows] = useState(() => Math.ceil(Dimensions.get('window').height / estimatedItemSize));
  const rows = toRows(data ?? [], crossAxisCount);
  return (
    <RefreshArea
      {...{ refresherEnabled, refresherTriggered, refresherBackground, onRefresherRefresh }}
      style={[styles.list, style]}
    >
      {(areaStyle) => (
        <ScrollView
          ref={scroller}
          showsVerticalScrollIndicator={showScrollbar}
          scrollEventThrottle={50}
          style={areaStyle}
          contentContainerStyle={contentContainerStyle}
          {...endReached}
        >
          {header}
          {rows.map(({ items, start }, rowIndex) => (
            <Row
              key={keyOfItem(items[0], start, itemsKey)}
              scroller={scroller}
              estimatedHeight={estimatedItemSize}
              isDrawnFirst={rowIndex < firstRows}
            >
              {items.map((item, column) => (
                <View key={keyOfItem(item, start + column, itemsKey)} style={{ width: `${100 / crossAxisCount}%` }}>
                  <RowOfItem {...{ item, renderItem }} index={start + column} />
                </View>
              ))}
            </Row>
          ))}
          {rows.length === 0 && empty}
          {footer}
        </ScrollView>
      )}
    </RefreshArea>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 }, row: { flexDirection: 'row' } });
