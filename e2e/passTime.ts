import type { Page } from 'playwright-core';
import { clock } from '../backend/clock.ts';

/** Moves the backend's clock and those of the open pages on together. Both keep running; `clock.reset()` ends it. */
export async function passTime(millis: number, ...pages: Page[]): Promise<void> {
  clock.advance(millis);
  await Promise.all(pages.map((page) => page.clock.setSystemTime(clock.now())));
}
