import { setTimeout } from 'node:timers/promises';
import type { BrowserContext, Locator, Page } from 'playwright-core';

/** People look before they tap again, and what they haven't seen for a while takes no tap: both in milliseconds. */
const PAUSE = 510;
const STANDING = 330;
/** Some pages never rest. */
const MOST_LOOKS = 3;

declare global {
  interface Window {
    /** For how long the page has looked as it does. */
    restingFor(): number;
  }
}

/** Runs in the page. */
function watchChanges(): void {
  let latest = performance.now();
  new MutationObserver(() => (latest = performance.now())).observe(document, {
    subtree: true,
    childList: true,
    characterData: true,
    attributeFilter: ['aria-label'],
  });
  window.restingFor = () => performance.now() - latest;
}

const latestTaps = new WeakMap<Page, number>();

export const noteTap = (page: Page): void => void latestTaps.set(page, performance.now());

/** Taps as people do, who look at what is there first. */
export async function tapAfterLook(page: Page, tap: () => Promise<void>): Promise<void> {
  const since = performance.now() - (latestTaps.get(page) ?? -PAUSE);
  if (since < PAUSE) await setTimeout(PAUSE - since);
  for (let looks = 0; looks < MOST_LOOKS; looks++) {
    const rested = await page.evaluate(() => window.restingFor());
    if (rested >= STANDING) break;
    await setTimeout(STANDING - rested);
  }
  await tap();
  noteTap(page);
}

const paced = new WeakSet<Locator>();

function clickLikeAPerson(page: Page): void {
  const locators: Locator = Object.getPrototypeOf(page.locator('html'));
  if (paced.has(locators)) return;
  paced.add(locators);
  const { click } = locators;
  locators.click = async function (options) {
    await this.waitFor({ timeout: options?.timeout });
    await tapAfterLook(this.page(), () => click.call(this, options));
  };
}

/** Has every `click()` keep a person's pace. Whoever wants to tap faster has the page's mouse and touchscreen. */
export async function tapLikeAPerson(context: BrowserContext): Promise<void> {
  await context.addInitScript(watchChanges);
  context.on('page', clickLikeAPerson);
}
