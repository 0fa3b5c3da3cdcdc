import type { Page } from 'playwright-core';

export interface Point {
  x: number;
  y: number;
}

/** Seconds between the halves of a double tap. */
const DOUBLE_TAP = 0.2;
const PATIENCE = 1;

/**
 * A finger whose touches bear their own times, so that the second half of a double tap comes quickly by the browser's
 * clock, however long the machine takes in between.
 */
export async function newFinger(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  let timestamp = Date.now() / 1000;
  async function touch(point: Point, pause: number) {
    timestamp += pause;
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [point], timestamp });
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp });
  }
  return {
    tap: (point: Point) => touch(point, PATIENCE),
    tapAgain: (point: Point) => touch(point, DOUBLE_TAP),
  };
}
