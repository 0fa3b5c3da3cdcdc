import { join, resolve } from 'node:path';
import axe from 'axe-core';
import type { Browser, Page } from 'playwright-core';
import type { PageVisit } from '../visit.ts';
import { withinLimit } from '../withinLimit.ts';
import type { PageFinding } from './crawler.ts';
import { hurries } from './hurry.ts';
import type { Situation } from './situations.ts';
import { onStages, type Stage } from './stage.ts';
import { watch } from './watch.ts';

interface Finding extends PageFinding {
  page: string;
  situation: string;
  screenshot: string;
}

export const lineOf = ({ page, situation, kind, detail, screenshot }: Finding) =>
  `${page}, ${situation}: ${kind}: ${detail}\n  ${screenshot}`;

interface CrawlOptions {
  /** Breaks something before each page is opened. */
  sabotage?: (page: Page) => Promise<unknown>;
  /** Told of each finding at once. */
  tell?: (finding: Finding) => void;
}

interface Job {
  visit: PageVisit;
  situation: Situation;
}

const screenshots = resolve(import.meta.dirname, '../../dist/crawl');
const SECONDS_A_VISIT = 120;
/** The code of every page that was opened stays in memory until the app starts again. */
const VISITS_A_START = 30;

/** Runs in the page: what a tap may have changed for all later pages, the login and the language for instance. */
const readSettings = () =>
  ['login:installation', 'app:lang', 'app:rootUrl'].map((key) => localStorage.getItem(`rovaly\\${key}`)).join() +
  Boolean(document.querySelector('#root > *'));

/** Starts the app, in which pages are then opened one after another for as long as it stays as it was. */
async function startRun(
  { url, login, openPhone }: Awaited<ReturnType<Stage['set']>>,
  situation: Situation,
  report: (finding: PageFinding) => Promise<void>,
) {
  const page = await openPhone();
  const allReported = watch(page, !situation.change, report);
  await page.exposeFunction('reportFinding', report);
  await page.goto(url);
  await page.locator('a[href^="/"]').first().waitFor();
  if (situation.isForAll) await page.evaluate(axe.source);
  const settings = await page.evaluate(readSettings);
  const isIntact = async () => (await page.evaluate(readSettings).catch(() => null)) === settings;
  const left = new Promise((resolve) => page.once('domcontentloaded', resolve));
  return { page, left, login, situation, allReported, isIntact, visits: 0 };
}

async function crawlOn(stage: Stage, jobs: Iterable<Job>, { sabotage, tell }: CrawlOptions, findings: Finding[]) {
  let run: Awaited<ReturnType<typeof startRun>> | undefined;
  let current: Job;
  let found: Finding[] = [];

  async function report({ kind, detail }: PageFinding): Promise<void> {
    if (kind === current.situation.excuses) return;
    if (found.some((known) => known.kind === kind && known.detail === detail)) return;
    const [page, situation] = [current.visit.label, current.situation.name];
    const screenshot = join(screenshots, `${page}-${situation}-${found.length + 1}.png`.replaceAll(' ', '-'));
    const finding = { page, situation, kind, detail, screenshot };
    found.push(finding);
    findings.push(finding);
    tell?.(finding);
    await run?.page.screenshot({ path: screenshot, timeout: 10_000 }).catch(() => {});
  }

  async function endRun(): Promise<void> {
    await run?.page.context().close();
    run = undefined;
  }

  async function visitPage({ visit, situation }: Job): Promise<void> {
    const scene = await stage.set(visit, situation);
    if (run?.situation !== situation || run.login !== scene.login) await endRun();
    const own = (run ??= await startRun(scene, situation, report));
    await sabotage?.(own.page);
    const order = { ...scene.arrival, isTab: visit.isTab, mostTaps: situation.mostTaps };
    const visiting = situation.hurry
      ? hurries[situation.hurry]({ page: own.page, visit: order, countWrites: scene.countWrites, report })
      : own.page.evaluate((each) => window.crawler.visit(each), order);
    // A link out of the app takes the crawler away with it, too.
    await Promise.race([visiting, own.left]).catch((error: Error) => {
      if (!/navigation|context was destroyed/i.test(error.message)) throw error;
    });
    await own.allReported();
    if (++own.visits >= VISITS_A_START || !(await own.isIntact())) await endRun();
  }

  for (current of jobs) {
    found = [];
    await withinLimit(SECONDS_A_VISIT, 'The visit', visitPage(current)).catch((error: Error) =>
      report({ kind: 'no visit', detail: error.message }),
    );
    // What went wrong here must not be found again on the next page.
    if (found.length > 0) await endRun();
  }
  await endRun();
}

/** Opens each of the pages in each of the situations, and tells what is wrong with them. */
export async function crawl(
  browser: Browser,
  situations: Situation[],
  visits: PageVisit[],
  options: CrawlOptions = {},
): Promise<Finding[]> {
  // Another visitor means another start of the app.
  const byVisitor = visits.toSorted((one, other) => one.as.localeCompare(other.as));
  const jobs = situations.flatMap((situation) => byVisitor.map((visit) => ({ visit, situation })));
  const findings: Finding[] = [];
  await onStages(browser, jobs, (stage, own) => crawlOn(stage, own, options, findings));
  return findings;
}
