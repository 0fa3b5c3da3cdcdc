/*
 * Checks the zoom calculations with plain numbers, without gestures or views.
 */
import { doubleTapScale, keepInside, NO_ZOOM, zoomAround } from './zoom';

const frame = { width: 400, height: 800 };
/**
 * Fits into the frame at a third of its size, as 400 by 300.
 */
const landscape = { width: 1200, height: 900 };

test('what lies under the finger stays there', () => {
  const zoom = zoomAround({ scale: 2, x: 30, y: -10 }, 4, { x: 50, y: 40 });
  // Both zooms must give the picture's own point 10, 25.
  const pointUnder = ({ scale, x, y }: typeof zoom) => [(50 - x) / scale, (40 - y) / scale];
  expect(pointUnder(zoom)).toEqual(pointUnder({ scale: 2, x: 30, y: -10 }));
});

test('an enlarged picture can be moved to its edges and no further', () => {
  expect(keepInside({ scale: 2, x: 999, y: 0 }, landscape, frame)).toEqual({ scale: 2, x: 200, y: 0 });
  // At scale 4 the picture is 1200 high, which leaves 200 above and below the frame.
  expect(keepInside({ scale: 4, x: -150, y: -999 }, landscape, frame)).toEqual({ scale: 4, x: -150, y: -200 });
  expect(keepInside({ ...NO_ZOOM, x: 60 }, landscape, frame)).toMatchObject({ scale: 1, x: 0 });
});

test('a double tap makes a long narrow picture as wide as the frame', () => {
  expect(doubleTapScale(landscape, frame)).toBe(2.5);
  // Fitted it is only 100 wide, so filling 400 takes 4.
  expect(doubleTapScale({ width: 200, height: 1600 }, frame)).toBe(4);
});
