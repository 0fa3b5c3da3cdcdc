export interface Size {
  width: number;
  height: number;
}

/** How a picture is enlarged, and how far its centre has moved from the frame's. */
export type Zoom = {
  scale: number;
  x: number;
  y: number;
};

export const NO_ZOOM: Zoom = { scale: 1, x: 0, y: 0 };
export const LARGEST_SCALE = 5;

function fitInside(picture: Size, frame: Size): Size {
  'worklet';
  const scale = Math.min(frame.width / picture.width, frame.height / picture.height);
  return { width: picture.width * scale, height: picture.height * scale };
}

function hold(value: number, reach: number): number {
  'worklet';
  return Math.min(Math.max(value, -reach), reach);
}

/** Moves a picture back so that it leaves no edge of the frame free that it can cover. */
export function keepInside({ scale, x, y }: Zoom, picture: Size, frame: Size): Zoom {
  'worklet';
  const { width, height } = fitInside(picture, frame);
  return {
    scale,
    x: hold(x, Math.max(0, (width * scale - frame.width) / 2)),
    y: hold(y, Math.max(0, (height * scale - frame.height) / 2)),
  };
}

/** Enlarges so that what lay under `from` comes to lie under `to`, both measured from the frame's centre. */
export function zoomAround(zoom: Zoom, scale: number, from: { x: number; y: number }, to = from): Zoom {
  'worklet';
  const ratio = scale / zoom.scale;
  return { scale, x: to.x - (from.x - zoom.x) * ratio, y: to.y - (from.y - zoom.y) * ratio };
}

/** The scale of a double tap: clearly larger, and for a long narrow picture as wide as the frame. */
export function doubleTapScale(picture: Size, frame: Size): number {
  'worklet';
  return Math.min(Math.max(2.5, frame.width / fitInside(picture, frame).width), LARGEST_SCALE);
}
