import { startTransition, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import {
  Dimensions,
  ScrollView,
  StyleSheet,
  View,
  type HostInstance,
  type ScrollViewInstance,
  type ViewStyle,
} from 'react-native';
import type { GridViewProps } from './GridView';
import { keyOfItem } from './keyOfItem';
import { RefreshArea } from './RefreshArea';
import { RowOfItem } from './RowOfItem';
import { rowsAtFirst, rowsInView, type ListView } from './rowsInView';
import { useEndReached } from './useEndReached';
import { useKeyboardReach } from './useKeyboardReach';

const DEFAULT_ROW_HEIGHT = 120;

const boxOf = (instance: unknown) => (instance as HTMLElement).getBoundingClientRect();

/** Finds out which rows are near the view, and keeps the place of all others. */
function useRowsInView(rowCount: number, estimatedHeight: number) {
  const scroller = useRef<ScrollViewInstance>(null);
  const list = useRef<HostInstance>(null);
  const [{ seen, drawn }, setRows] = useState(() => {
    const view: ListView = {
      rowCount,
      heights: [],
      estimatedHeight,
      top: 0,
      bottom: Dimensions.get('window').height,
    };
    return { seen: view, drawn: rowsAtFirst(view) };
  });
  if (seen.rowCount !== rowCount) {
    const view = { ...seen, rowCount };
    setRows({ seen: view, drawn: rowsAtFirst(view, drawn) });
  }

  const look = useEffectEvent(() => {
    // Its end can be seen by the observer before it is told to stop.
    if (!scroller.current || !list.current) return;
    const view = boxOf(scroller.current);
    // A view without width belongs to a hidden screen, which is to come back as it was.
    if (view.width === 0) return;
    const heights = [...seen.heights];
    const rows = (list.current as unknown as HTMLElement).children;
    for (let index = 0; index < rows.length; index++) heights[drawn.first + index] = boxOf(rows[index]).height;
    const start = boxOf(list.current).top - drawn.above;
    const now: ListView = { ...seen, heights, estimatedHeight, top: view.top - start, bottom: view.bottom - start };
    const next = rowsInView(now, drawn);
    // These rows come into view later: they are drawn in pieces, between the frames of the scrolling.
    if (next !== drawn) startTransition(() => setRows({ seen: now, drawn: next }));
  });
  useEffect(() => look(), [drawn]);
  useEffect(() => {
    const element = scroller.current as unknown as HTMLElement;
    const onScroll = () => look();
    const observer = new ResizeObserver(onScroll);
    observer.observe(element);
    element.addEventListener('scroll', onScroll, { passive: true });
    return () => {
      observer.disconnect();
      element.removeEventListener('scroll', onScroll);
    };
  }, []);
  return { scroller, list, drawn };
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
  const { estimatedItemSize = DEFAULT_ROW_HEIGHT, header, footer, empty, returns = 0 } = props;
  const { style, contentContainerStyle } = props;
  const endReached = useEndReached(onScrollToLower, { rowCount: data?.length });
  const rows = toRows(data ?? [], crossAxisCount);
  const { scroller, list, drawn } = useRowsInView(rows.length, estimatedItemSize);
  useKeyboardReach(scroller);
  useLayoutEffect(() => {
    if (returns > 0) scroller.current?.scrollTo({ y: 0, animated: false });
  }, [scroller, returns]);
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
          <View style={{ height: drawn.above }} />
          <View ref={list}>
            {rows.slice(drawn.first, drawn.end).map(({ items, start }) => (
              <View key={keyOfItem(items[0], start, itemsKey)} style={styles.row}>
                {items.map((item, column) => (
                  <View key={keyOfItem(item, start + column, itemsKey)} style={{ width: `${100 / crossAxisCount}%` }}>
                    <RowOfItem {...{ item, renderItem }} index={start + column} />
                  </View>
                ))}
              </View>
            ))}
          </View>
          <View style={styles.foot}>
            <View style={{ height: drawn.below }} />
            {rows.length === 0 && empty}
            {footer}
          </View>
        </ScrollView>
      )}
    </RefreshArea>
  );
}

/** When rows are added, the browser would keep the foot in view, and so reach the list's end again and again. */
const notHeld = { overflowAnchor: 'none' } as ViewStyle;

const styles = StyleSheet.create({ list: { flex: 1 }, row: { flexDirection: 'row' }, foot: notHeld });
