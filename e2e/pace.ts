import { setTimeout } from 'node:timers/promises';
import type { Locator, Page } from 'playwright-core';

/** People look before they tap again. What has appeared since a tap takes none for the next 0.5 s. */
const PAUSE = 510;

const latestTaps = new WeakMap<Page, number>();
const paced = new WeakSet<Locator>();

/** Has every `click()` wait for a person's pace. Whoever wants to tap faster has the page's mouse and touchscreen. */
export function clickLikeAPerson(page: Page): void {
  const locators: Locator = Object.getPrototypeOf(page.locator('html'));
  if (paced.has(locators)) return;
  paced.add(locators);
  const { click } = locators;
  locators.click = async function (options) {
    const since = performance.now() - (latestTaps.get(this.page()) ?? -PAUSE);
    if (since < PAUSE) await setTimeout(PAUSE - since);
    await click.call(this, options);
    latestTaps.set(this.page(), performance.now());
  };
}
