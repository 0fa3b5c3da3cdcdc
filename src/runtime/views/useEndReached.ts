import { useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** So near to the end counts as having reached it. */
const LOWER_THRESHOLD = 50;

interface Options {
  horizontal?: boolean;
  /** The rows of a list. With them a list too short to be scrolled has reached its end, too: more rows may follow. */
  rowCount?: number;
}

/** Tells once that the end was reached; again only after it was left, or after rows were added. */
export function useEndReached(onEndReached?: () => void, { horizontal = false, rowCount = 0 }: Options = {}) {
  const place = useRef({ offset: 0, view: 0, content: 0, isAtEnd: false, rowCountTold: 0 });

  function moveTo(change: { offset?: number; view?: number; content?: number }) {
    const now = Object.assign(place.current, change);
    if (now.view === 0 || now.content === 0) return; // A hidden screen has no size.
    const wasAtEnd = now.isAtEnd;
    now.isAtEnd = now.content - now.offset - now.view < LOWER_THRESHOLD;
    const isScrolledThere = !wasAtEnd && now.offset > 0;
    const hasNewRows = rowCount > 0 && rowCount !== now.rowCountTold;
    if (!now.isAtEnd || !(isScrolledThere || hasNewRows)) return;
    now.rowCountTold = rowCount;
    onEndReached?.();
  }

  return {
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      moveTo(
        horizontal
          ? { offset: contentOffset.x, view: layoutMeasurement.width, content: contentSize.width }
          : { offset: contentOffset.y, view: layoutMeasurement.height, content: contentSize.height },
      );
    },
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      moveTo({ view: horizontal ? layout.width : layout.height }),
    onContentSizeChange: (width: number, height: number) => moveTo({ content: horizontal ? width : height }),
  };
}
