import type { Page } from 'playwright-core';
import { newFinger } from '../finger.ts';
import type { Control, PageFinding, Visit } from './crawler.ts';

/** Where somebody is in a hurry. */
interface Scene {
  page: Page;
  visit: Visit;
  /** How much was written to the backend's data so far. */
  countWrites: () => number;
  report: (finding: PageFinding) => Promise<void>;
}

/** Does something with each control of a page, which is in front again before the next one. */
async function withEachControl({ page, visit }: Scene, touch: (control: Control) => Promise<void>): Promise<void> {
  await page.evaluate((own) => window.crawler.arrive(own), visit);
  for (;;) {
    const control = await page.evaluate((own) => window.crawler.nextControl(own), visit);
    if (!control) break;
    await touch(control);
    await page.evaluate((own) => window.crawler.goOn(own), visit);
  }
  await page.evaluate((own) => window.crawler.leave(own), visit);
}

const see = (page: Page) => page.evaluate(() => window.crawler.see());
async function seeInTheEnd(page: Page) {
  await page.evaluate(() => window.crawler.settle());
  return see(page);
}

/** Touches each control twice. The second touch finds all that the first has brought, and must leave it alone. */
async function tapTwice(scene: Scene): Promise<void> {
  const { page, countWrites, report } = scene;
  const finger = await newFinger(page);
  await withEachControl(scene, async (control) => {
    const { place } = await see(page);
    await finger.tap(control);
    const first = await seeInTheEnd(page);
    const writes = countWrites();
    await finger.tapAgain(control);
    const second = await seeInTheEnd(page);
    if (first.isQuestion && second.layer !== first.layer)
      await report({ kind: 'hasty answer', detail: `"${control.name}" touched twice ends "${first.layer}"` });
    if (second.place !== place && countWrites() > writes)
      await report({
        kind: 'hasty write',
        detail: `"${control.name}" touched twice leads to ${second.place}, and writes`,
      });
  });
}

/** Touches each control and goes back at once. Whatever the touch has begun must stay with what was left. */
async function tapAndLeave(scene: Scene): Promise<void> {
  const { page, report } = scene;
  const finger = await newFinger(page);
  await withEachControl(scene, async (control) => {
    await finger.tap(control);
    const { place } = await see(page);
    await page.evaluate(() => window.crawler.pressBackKey());
    const left = await see(page);
    if (left.place === place) return;
    const end = await seeInTheEnd(page);
    if (end.place !== left.place)
      await report({
        kind: 'late step',
        detail: `"${control.name}", then back to ${left.place}, leads to ${end.place}`,
      });
    if (end.layer)
      await report({
        kind: 'late layer',
        detail: `"${control.name}", then back to ${left.place}, shows "${end.layer}"`,
      });
  });
}

/** What people do who don't wait. */
export const hurries = { tapTwice, tapAndLeave };
