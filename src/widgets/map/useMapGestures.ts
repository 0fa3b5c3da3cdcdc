import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { worldSize, type WorldPoint } from './mercator';

export interface Camera {
  centre: WorldPoint;
  zoom: number;
}

/** A finger that moved less still taps. */
const TAP_DISTANCE = 5;
const [LEAST_ZOOM, MOST_ZOOM] = [3, 20];

export const limitZoom = (zoom: number) => Math.min(MOST_ZOOM, Math.max(LEAST_ZOOM, zoom));

/** The camera after the map was moved by so many pixels. */
export function moveCamera({ centre, zoom }: Camera, right: number, down: number): Camera {
  const size = worldSize(zoom);
  const y = Math.min(1, Math.max(0, centre.y - down / size));
  return { centre: { x: (centre.x - right / size + 1) % 1, y }, zoom };
}

/** The middle of all fingers, and how far the first two are apart. */
function readFingers({ nativeEvent }: GestureResponderEvent) {
  const touches = nativeEvent.touches.length > 0 ? nativeEvent.touches : [nativeEvent];
  const [first, second = first] = touches;
  return {
    count: touches.length,
    x: (first.pageX + second.pageX) / 2,
    y: (first.pageY + second.pageY) / 2,
    spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
  };
}

/** One finger, or the mouse, moves the map; two zoom it. Answers the props of the view that is touched. */
export function useMapGestures(camera: Camera, onMove: (camera: Camera) => void, onRest: () => void) {
  const start = useRef<ReturnType<typeof readFingers> & { camera: Camera }>(undefined);
  const isDragged = useRef(false);
  const begin = (event: GestureResponderEvent) => {
    start.current = { ...readFingers(event), camera };
  };
  const isDrag = (event: GestureResponderEvent) => {
    const now = readFingers(event);
    const from = start.current;
    return Boolean(from) && (now.count > 1 || Math.hypot(now.x - from!.x, now.y - from!.y) > TAP_DISTANCE);
  };
  const end = () => {
    if (isDragged.current) onRest();
    isDragged.current = false;
  };
  return {
    onStartShouldSetResponderCapture(event: GestureResponderEvent) {
      begin(event);
      return false;
    },
    onStartShouldSetResponder: () => true,
    onMoveShouldSetResponderCapture: isDrag,
    onResponderGrant(event: GestureResponderEvent) {
      begin(event);
      // Keeps a page that scrolls from taking the drag, on a phone.
      return true;
    },
    onResponderMove(event: GestureResponderEvent) {
      if (!isDragged.current && !isDrag(event)) return;
      isDragged.current = true;
      const now = readFingers(event);
      const from = start.current;
      if (from?.count !== now.count) return begin(event);
      const moved = moveCamera(from.camera, now.x - from.x, now.y - from.y);
      const zoom = now.count > 1 ? moved.zoom + Math.log2(now.spread / from.spread) : moved.zoom;
      onMove({ ...moved, zoom: limitZoom(zoom) });
    },
    onResponderRelease: end,
    onResponderTerminate: end,
    onResponderTerminationRequest: () => false,
  };
}
