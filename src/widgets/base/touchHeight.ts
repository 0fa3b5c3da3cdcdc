import type { Pm } from '../../runtime/scale';

/** In design pixels: what a thumb hits safely, also on a narrow phone. */
export const TOUCH_HEIGHT = 36;

/** Makes the area around something small large enough for a thumb, without taking more room. */
export function widenTouch(pm: Pm, height: number) {
  const more = pm(Math.max(0, TOUCH_HEIGHT - height) / 2);
  return { paddingVertical: more, marginVertical: -more };
}
