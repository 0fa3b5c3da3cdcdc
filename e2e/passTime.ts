import type { Page } from 'playwright-core';
import { clock } from '../backend/clock.ts';

async function setTime(page: Page): Promise<void> {
  const lived = () => page.evaluate(() => performance.now());
  const before = await lived();
  await page.clock.setSystemTime(clock.now());
  // The first time, the page's age begins anew, while what it has drawn remembers its hour.
  const lost = before - (await lived());
  if (lost <= 0) return;
  await page.clock.fastForward(lost);
  await page.clock.setSystemTime(clock.now());
}

/** Moves the backend's clock and those of the open pages on together. Both keep running; `clock.reset()` ends it. */
export async function passTime(millis: number, ...pages: Page[]): Promise<void> {
  clock.advance(millis);
  await Promise.all(pages.map(setTime));
}
