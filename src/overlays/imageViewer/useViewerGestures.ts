/*
 * Turns drags, pinches and taps into the position of the row, the drop towards closing and the
 * zoom of one picture. The callbacks run as worklets on shared values, and page changes and
 * closing are scheduled over to the React side. Each drag or pinch first makes sure that the zoom
 * belongs to the current page, then stores where it started and calculates every update from that
 * start. On release the values slide to a resting place.
 */
import {
  useCompetingGestures,
  useExclusiveGestures,
  usePanGesture,
  usePinchGesture,
  useTapGesture,
} from 'react-native-gesture-handler';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { doubleTapScale, keepInside, LARGEST_SCALE, NO_ZOOM, zoomAround, type Size, type Zoom } from './zoom';

interface ViewerGestureOptions {
  frame: Size;
  count: number;
  firstPage: number;
  onPageChange: (page: number) => void;
  onClose: () => void;
}

const SLIDE = { duration: 220 };
/**
 * The share of a pull past the first or last picture that is shown: 100 points too far move the
 * row by 35.
 */
const EDGE_RESISTANCE = 0.35;
const CLOSING_DROP = 110;
const CLOSING_SPEED = 900;
/**
 * A pinch may shrink a picture this far while the fingers are down; on release it returns to full
 * size.
 */
const SMALLEST_SCALE = 0.7;
/** How far a released picture would glide on, in seconds of its speed. */
const GLIDE = 0.15;

interface Start extends Zoom {
  position: number;
  /** Told by the first movement; until then it is open. */
  isDrop?: boolean;
}

/**
 * The pictures lie side by side and `position` is the frame's place above them. What a drag can't spend on moving the
 * enlarged picture turns the page, so that one rule serves both; a drag down or up on a whole picture closes.
 */
export function useViewerGestures({ frame, count, firstPage, onPageChange, onClose }: ViewerGestureOptions) {
  const { width, height } = frame;
  const page = useSharedValue(firstPage);
  const position = useSharedValue(firstPage * width);
  const drop = useSharedValue(0);
  const zoom = useSharedValue<Zoom>(NO_ZOOM);
  const zoomedPage = useSharedValue(firstPage);
  // By page index, filled in through setSize as the pictures load.
  const sizes = useSharedValue<Record<number, Size>>({});
  const start = useSharedValue<Start>({ ...NO_ZOOM, position: 0 });
  const pinchCentre = useSharedValue({ x: 0, y: 0 });

  /** The picture left behind keeps its zoom while it slides away; the next gesture is about the new one. */
  const currentPicture = () => {
    'worklet';
    if (zoomedPage.get() !== page.get()) {
      zoomedPage.set(page.get());
      zoom.set(NO_ZOOM);
    }
    // Until the size is known, the picture is taken to fill the frame.
    return sizes.get()[page.get()] ?? frame;
  };

  const turnTo = (next: number) => {
    'worklet';
    // The inner maximum keeps an empty list at page 0 instead of -1.
    const held = Math.min(Math.max(next, 0), Math.max(count - 1, 0));
    if (held !== page.get()) {
      page.set(held);
      scheduleOnRN(onPageChange, held);
    }
    // Also runs when the page stays the same, which is what slides a half-turned row back.
    position.set(withTiming(held * width, SLIDE));
  };

  const pan = usePanGesture({
    maxPointers: 1,
    minDistance: 8,
    onActivate: () => {
      currentPicture();
      // Written without isDrop, so each drag decides its direction anew.
      start.set({ ...zoom.get(), position: position.get() });
    },
    onUpdate: ({ translationX, translationY }) => {
      // Without any movement there is no direction yet, and deciding now would fix the wrong one
      // for the whole drag.
      if (translationX === 0 && translationY === 0) return;
      const from = start.get();
      // Decided once and then kept, so a drop that drifts sideways doesn't start turning pages. It
      // needs a scale of exactly 1.
      const isDrop = from.isDrop ?? (from.scale === 1 && Math.abs(translationY) > Math.abs(translationX));
      start.set({ ...from, isDrop });
      if (isDrop) {
        drop.set(translationY);
        return;
      }
      const wanted = { scale: from.scale, x: from.x + translationX, y: from.y + translationY };
      const held = keepInside(wanted, currentPicture(), frame);
      zoom.set(held);
      // What the picture's edge held back moves the row. With x held at 200 and 250 wanted, the
      // remaining 50 take a row at 400 to 350, towards the previous picture.
      const moved = from.position - (wanted.x - held.x);
      const inside = Math.min(Math.max(moved, 0), Math.max(count - 1, 0) * width);
      position.set(inside + (moved - inside) * EDGE_RESISTANCE);
    },
    onDeactivate: ({ translationY, velocityX, velocityY }) => {
      if (start.get().isDrop) {
        if (Math.abs(translationY) > CLOSING_DROP || Math.abs(velocityY) > CLOSING_SPEED) scheduleOnRN(onClose);
        else drop.set(withTiming(0, SLIDE));
        return;
      }
      // An offset of 0 means that the enlarged picture used up the whole drag, so even a quick
      // flick doesn't turn the page. Otherwise the speed counts too: in a frame 400 wide, an
      // offset of 100 at a velocity of -800 glides to 220, past the half, and turns to the next
      // page.
      const offset = position.get() - page.get() * width;
      const glided = offset === 0 ? 0 : offset - velocityX * GLIDE;
      turnTo(page.get() + (glided > width / 2 ? 1 : glided < -width / 2 ? -1 : 0));
    },
  });

  const pinch = usePinchGesture({
    onActivate: ({ focalX, focalY }) => {
      currentPicture();
      start.set({ ...zoom.get(), position: position.get() });
      // Taps and pinches are reported from the corner, while the zoom calculations measure from
      // the frame's centre.
      pinchCentre.set({ x: focalX - width / 2, y: focalY - height / 2 });
    },
    onUpdate: ({ scale, focalX, focalY }) => {
      const wanted = Math.min(Math.max(start.get().scale * scale, SMALLEST_SCALE), LARGEST_SCALE);
      const centre = { x: focalX - width / 2, y: focalY - height / 2 };
      // Calculated from the start and not from the last update, so errors don't add up. As the
      // centre may move, two fingers can also carry the picture along. Its edges are put right
      // only on release.
      zoom.set(zoomAround(start.get(), wanted, pinchCentre.get(), centre));
    },
    onDeactivate: () => {
      const { scale } = zoom.get();
      // Returning to NO_ZOOM restores the exact scale of 1 that a closing drag requires.
      zoom.set(withTiming(scale <= 1 ? NO_ZOOM : keepInside(zoom.get(), currentPicture(), frame), SLIDE));
    },
  });

  const doubleTap = useTapGesture({
    numberOfTaps: 2,
    onActivate: ({ x, y }) => {
      const picture = currentPicture();
      const isEnlarged = zoom.get().scale > 1;
      const point = { x: x - width / 2, y: y - height / 2 };
      const enlarged = zoomAround(zoom.get(), doubleTapScale(picture, frame), point);
      zoom.set(withTiming(isEnlarged ? NO_ZOOM : keepInside(enlarged, picture, frame), SLIDE));
    },
  });
  // Ranked after the double tap below, so a single tap closes only once a second one has failed to
  // come.
  const tap = useTapGesture({ onActivate: () => scheduleOnRN(onClose) });

  return {
    gesture: useCompetingGestures(pinch, pan, useExclusiveGestures(doubleTap, tap)),
    turnTo,
    page,
    position,
    drop,
    zoom,
    zoomedPage,
    // Sets a new record, because a shared value notices an assignment and not a change inside its
    // object.
    setSize: (index: number, size: Size) => sizes.set({ ...sizes.get(), [index]: size }),
  };
}
