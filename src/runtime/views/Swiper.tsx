/*
 * Lays the slides out in a paging scroll view and derives the current slide from where the
 * scrolling comes to rest. Scroll events restart a timer; when it runs out, `rest` turns the
 * offset into an index, stores it and tells the host. Autoplay merely scrolls one place on and
 * leaves the rest to that same path. Until the layout is measured there is no step to scroll by,
 * so the current slide stands alone without a scroll view.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewInstance,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { colors } from '../looks';
import { RowOfItem, type RowOfItemProps } from './RowOfItem';
import { useKeyboardReach } from './useKeyboardReach';
import { useMouseDrag } from './useMouseDrag';

interface SwiperProps<Item> {
  data?: readonly Item[] | null;
  renderItem: RowOfItemProps<Item>['renderItem'];
  autoplay?: boolean;
  /** In seconds. */
  autoplayDelay?: number;
  /** Goes on from the last slide to the first. */
  autoplayLoop?: boolean;
  vertical?: boolean;
  /** The slide shown first. */
  index?: number;
  /** So many slides stand side by side; the first of them is the current one. Not for a carousel that loops. */
  slidesInView?: number;
  showPagination?: boolean;
  paginationStyle?: StyleProp<ViewStyle>;
  paginationStyleItem?: StyleProp<ViewStyle>;
  paginationDefaultColor?: string;
  paginationActiveColor?: string;
  onChange?: (event: { detail: { current: number } }) => void;
  style?: StyleProp<ViewStyle>;
}

/** No scroll event for so long means that the slides stand still. */
const REST_TIME = 120;

/**
 * A carousel. One that loops has a copy of its last slide before the first and one of the first behind the last; when
 * it comes to rest on a copy, it changes to the slide itself unseen.
 */
export function Swiper<Item>(props: SwiperProps<Item>) {
  const { renderItem, autoplay, autoplayDelay = 3, autoplayLoop, vertical = false, onChange, style } = props;
  const { slidesInView = 1, showPagination, paginationStyle, paginationStyleItem } = props;
  const { paginationDefaultColor = 'rgba(255, 255, 255, 0.5)', paginationActiveColor = colors.white } = props;
  const data = props.data ?? [];
  const count = data.length;
  // A place is a position in the scroll view, an index one in `data`; with copies, a place is the
  // index plus 1.
  const copies = autoplayLoop && count > 1 ? 1 : 0;
  // Where the view can rest: five slides with two in view give 4 stops, as the last stop already
  // shows slides 4 and 5. An empty list still counts as one stop, which keeps `current` from
  // falling below 0 here.
  const stops = Math.max(1, count - slidesInView + 1);

  const scroller = useRef<ScrollViewInstance>(null);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [isMoving, setIsMoving] = useState(false);
  const [shown, setShown] = useState(props.index ?? 0);
  // Clamped while drawing, so that a list that has become shorter doesn't leave the current slide
  // behind its end.
  const current = Math.min(shown, stops - 1);
  const step = (vertical ? size.height : size.width) / slidesInView;
  useMouseDrag(scroller, step, vertical);
  useKeyboardReach(scroller, step > 0);

  const scrollToPlace = (place: number, animated: boolean) =>
    scroller.current?.scrollTo({ [vertical ? 'y' : 'x']: place * step, animated });

  // Remembers the index last passed in, so that only a change of the prop moves the carousel. A
  // host that keeps passing the same index doesn't undo the user's swipes.
  const [givenIndex, setGivenIndex] = useState(props.index);
  if (props.index !== givenIndex) {
    setGivenIndex(props.index);
    setShown(props.index ?? 0);
  }
  const standOnCurrent = useEffectEvent(() => scrollToPlace(current + copies, false));
  // Jumps without animation when the measure, the list or the given index changes. `current` is
  // left out of the list on purpose of movement: a slide reached by swiping is already in place
  // and needs no jump.
  useEffect(() => {
    if (step > 0) standOnCurrent();
  }, [step, count, copies, givenIndex]);

  // With three slides and copies the places 0 to 4 show the indices 2, 0, 1, 2, 0. Resting on
  // place 4 gives (4 - 1 + 3) % 3 = 0 and jumps to place 1; resting on place 0 gives 2 and jumps
  // to place 3. The scroll event of such a jump leads here again, but then the place fits and the
  // index is unchanged, so the host hears of it once.
  function rest(offset: number) {
    const place = Math.round(offset / step);
    if (Math.abs(offset / step - place) > 0.05) return; // A finger holds it between two slides.
    const index = (place - copies + count) % count;
    // Stays below the check above: while the slides are held between two places, autoplay remains
    // paused.
    setIsMoving(false);
    if (place !== index + copies) scrollToPlace(index + copies, false);
    if (index === current) return;
    setShown(index);
    onChange?.({ detail: { current: index } });
  }
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = vertical ? nativeEvent.contentOffset.y : nativeEvent.contentOffset.x;
    clearTimeout(restTimer.current);
    if (step === 0 || count === 0) return;
    setIsMoving(true);
    restTimer.current = setTimeout(() => rest(offset), REST_TIME);
  };
  useEffect(() => () => clearTimeout(restTimer.current), []);

  const goOn = useEffectEvent(() => {
    if (current < stops - 1 || copies > 0) scrollToPlace(current + copies + 1, true);
  });
  // Moving clears the interval and resting starts a new one, so the full delay passes after a
  // swipe before the next slide comes.
  useEffect(() => {
    if (!autoplay || isMoving || count < 2 || step === 0) return undefined;
    const timer = setInterval(() => goOn(), autoplayDelay * 1000);
    return () => clearInterval(timer);
  }, [autoplay, autoplayDelay, isMoving, count, step]);

  // Slides farther away keep their sized wrapper but not their content, so offsets stay right. In
  // a loop the distance also counts around the end: of five slides, index 4 is min(4, 5 - 4) = 1
  // away from index 0.
  const isNear = (index: number) => {
    const distance = Math.abs(index - current);
    return Math.min(distance, copies ? count - distance : distance) <= slidesInView;
  };
  const places = Array.from({ length: count + 2 * copies }, (_, place) => (place - copies + count) % count);
  return (
    <View
      style={[styles.swiper, style]}
      onLayout={({ nativeEvent: { layout } }) => {
        // A layout without width is passed over, which keeps the last usable size.
        if (layout.width > 0) setSize({ width: layout.width, height: layout.height });
      }}
    >
      {step === 0 ? (
        count > 0 && <RowOfItem {...{ renderItem }} item={data[current]} index={current} />
      ) : (
        <ScrollView
          ref={scroller}
          horizontal={!vertical}
          pagingEnabled
          snapToInterval={slidesInView > 1 ? step : undefined}
          disableIntervalMomentum
          nestedScrollEnabled
          showsHorizontalScrollIndicator={false}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={follow}
          style={styles.slides}
        >
          {places.map((index, place) => (
            <View key={place} style={vertical ? { height: step } : { width: step }}>
              {isNear(index) && <RowOfItem {...{ index, renderItem }} item={data[index]} />}
            </View>
          ))}
        </ScrollView>
      )}
      {showPagination && stops > 1 && (
        <View pointerEvents="none" style={[styles.dots, vertical && styles.dotsAside, paginationStyle]}>
          {data.slice(0, stops).map((_, index) => (
            <View
              key={index}
              style={[
                styles.dot,
                paginationStyleItem,
                { backgroundColor: index === current ? paginationActiveColor : paginationDefaultColor },
              ]}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  swiper: { overflow: 'hidden' },
  slides: { flex: 1, userSelect: 'none' },
  dots: {
    position: 'absolute',
    bottom: 8,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 6,
  },
  dotsAside: { bottom: 0, top: 0, left: 'auto', right: 8, flexDirection: 'column' },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
