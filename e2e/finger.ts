import type { Page } from 'playwright-core';

export interface Point {
  x: number;
  y: number;
}

/** Seconds between the halves of a double tap. */
const DOUBLE_TAP = 0.2;

/**
 * A finger whose touches bear their own times, so that the second half of a double tap comes quickly by the browser's
 * clock, however long the machine takes in between.
 */
export async function newFinger(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  let timestamp = 0;
  async function touch(point: Point, time: number) {
    timestamp = time;
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [point], timestamp });
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp });
  }
  return {
    tap: (point: Point) => touch(point, Date.now() / 1000),
    tapAgain: (point: Point) => touch(point, timestamp + DOUBLE_TAP),
  };
}
