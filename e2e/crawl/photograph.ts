/*
 * Photographs each visit in each situation and joins the pictures into contact sheets. Stages take
 * jobs from one shared queue, and each job opens a phone, waits until the page is still, taps,
 * grows the screen if asked, and writes its picture. Findings are only printed, so they don't stop
 * a photo. The page calls rely on the crawler that the stage installs in each phone.
 */
import { mkdir, rm, writeFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { visible } from '../steps.ts';
import type { PageVisit } from '../visit.ts';
import { drawContactSheets, type Photo } from './contactSheets.ts';
import type { PageFinding } from './crawler.ts';
import { loading, type Situation } from './situations.ts';
import { onStages, type Stage } from './stage.ts';
import { watch } from './watch.ts';

interface PhotoOptions {
  width: number;
  height: number;
  lang?: string;
  /** Shows all that can be scrolled to. */
  isWhole: boolean;
  /** Texts or labels that are tapped first, in turn. */
  taps: string[];
}

const folder = resolve(import.meta.dirname, '../../dist/look');
const TALLEST = 5000;

/** Runs in the page: how much of its longest list is out of sight. */
function hiddenHeight(): number {
  const lists = [...document.querySelectorAll('#root *')].filter(
    (element) => element.clientHeight > innerHeight / 3 && /auto|scroll/.test(getComputedStyle(element).overflowY),
  );
  // The 0 stands for a page without such lists. A list 2000 high that shows 700 hides 1300.
  return Math.max(0, ...lists.map((list) => list.scrollHeight - list.clientHeight));
}

async function waitForPictures(page: Page): Promise<void> {
  await page.evaluate(() => window.crawler.settle());
  await page.evaluate(async () => {
    // A lazy picture out of sight may not have begun to load, so it is not waited for.
    const inSight = [...document.images].filter((image) => image.loading !== 'lazy');
    await Promise.allSettled(inSight.map((image) => image.decode()));
    // An endless animation never finishes; waiting for one would hang.
    const fading = document.getAnimations().filter(({ effect }) => effect?.getTiming().iterations === 1);
    await Promise.allSettled(fading.map(({ finished }) => finished));
  });
}

async function takePhoto(stage: Stage, visit: PageVisit, situation: Situation, options: PhotoOptions): Promise<Photo> {
  const { width, lang, isWhole, taps } = options;
  let { height } = options;
  const name = `${visit.label}-${situation.name}`;
  const report = async ({ kind, detail }: PageFinding) => console.log(`${name}: ${kind}: ${detail}`);
  const { url, arrival, openPhone } = await stage.set(visit, situation);
  // This size wins over the situation's own: "english" is taken 390 wide by default, not 320. A
  // given language wins likewise.
  const page = await openPhone({ ...arrival, width, height, stored: lang ? { 'app:lang': lang } : {} });
  // Listens before the page is opened, to miss nothing early. Where a situation changes replies,
  // unserved calls are not reported.
  const allReported = watch(page, !situation.change, report);
  await page.exposeFunction('reportFinding', report);
  await page.goto(url + arrival.path);
  await page
    .locator('#root:empty, #splash')
    .waitFor({ state: 'detached' })
    .catch(() => console.log(`${name}: the splash screen stays`));

  // No reply comes here, so a fixed time replaces the wait for stillness, and taps and growth are
  // skipped.
  if (situation === loading) await page.waitForTimeout(2500);
  else {
    await waitForPictures(page);
    for (const text of taps) {
      const target = visible(page, text).or(page.getByLabel(text, { exact: true }).filter({ visible: true }));
      await target
        .last()
        .click({ timeout: 5000 })
        .catch(() => console.log(`${name}: nothing to tap is called "${text}"`));
      await waitForPictures(page);
    }
    // A list draws more rows, or loads them, as it gets room.
    for (let growth = 0; isWhole && growth < 3 && height < TALLEST; growth++) {
      // From 844 with 1300 hidden, the height becomes 2144; if 4000 more then appear, it stops at
      // 5000.
      height = Math.min(TALLEST, height + (await page.evaluate(hiddenHeight)));
      await page.setViewportSize({ width, height });
      await waitForPictures(page);
    }
    await page.evaluate(() => window.crawler.look());
  }
  const png = await page.screenshot({ path: join(folder, `${name}.png`) });
  // Reports may still be reading responses, so they must end before the phone is closed.
  await allReported();
  await page.context().close();
  return { name, png, width, height };
}

/** Leaves a picture of each page in each of the situations, and sheets of them side by side; answers the sheets. */
export async function photograph(
  browser: Browser,
  situations: Situation[],
  visits: PageVisit[],
  options: PhotoOptions,
): Promise<{ file: string; names: string[] }[]> {
  await rm(folder, { recursive: true, force: true });
  await mkdir(folder, { recursive: true });
  const jobs = visits.flatMap((visit) => situations.map((situation) => ({ visit, situation })));
  const photos: Photo[] = [];
  await onStages(browser, [...jobs.entries()], async (stage, own) => {
    // Stages finish in any order; the place keeps each photo where its job stood, visit by visit.
    for (const [place, { visit, situation }] of own) photos[place] = await takePhoto(stage, visit, situation, options);
  });
  const sheets = await drawContactSheets(browser, photos);
  return Promise.all(
    sheets.map(async ({ png, names }, place) => {
      const file = join(folder, `sheet-${place + 1}.png`);
      await writeFile(file, png);
      return { file, names };
    }),
  );
}
