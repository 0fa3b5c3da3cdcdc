import assert from 'node:assert/strict';
import { after, before, suite, test } from 'node:test';
import type { Browser, Page } from 'playwright-core';
import { launchBrowser } from '../browser.ts';
import { findVisits, pageVisits } from '../visit.ts';
import { crawl, lineOf } from './crawl.ts';
import type { FindingKind } from './crawler.ts';
import { situations, type Reply, type Situation } from './situations.ts';

let browser: Browser;
before(async () => {
  browser = await launchBrowser();
});
after(() => browser.close());

/** Writes a value into every field of one name, wherever it stands in a reply. */
const write =
  (field: string, value: unknown) =>
  async (ask: () => Promise<Reply>): Promise<Reply> =>
    JSON.parse(JSON.stringify(await ask()), (key, known) => (key === field ? value : known));

interface Fault {
  kind: FindingKind;
  name: string;
  page: string;
  change?: Situation['change'];
  content?: Situation['content'];
  sabotage?: (page: Page) => Promise<unknown>;
}

const undrawable = { text: '' };
const home = 'default-home';
const newCars = 'new_car_page';

const faults: Fault[] = [
  {
    kind: 'mistake',
    name: 'a mistake that the app logs',
    page: newCars,
    sabotage: (page) => page.evaluate(() => console.error('Mistake: the page has no action "load".')),
  },
  {
    kind: 'unserved call',
    name: 'a method that the backend lacks',
    page: newCars,
    content: { methods: {}, seed: () => {} },
  },
  { kind: 'error screen', name: 'a page that cannot be drawn', page: home, change: write('series_name', undrawable) },
  { kind: 'failed part', name: 'a row that cannot be drawn', page: newCars, change: write('name', undrawable) },
  { kind: 'broken text', name: 'a text that is none', page: newCars, change: write('name', `${undefined} ${NaN}`) },
  {
    kind: 'uncaught error',
    name: 'an error that nobody catches',
    page: newCars,
    sabotage: (page) => page.evaluate(() => void setTimeout(() => void Promise.reject(new Error('deliberate')))),
  },
  {
    kind: 'no way back',
    name: 'a layer that nothing closes',
    page: newCars,
    sabotage: (page) =>
      page.evaluate(() => {
        const layer = document.createElement('div');
        layer.style.cssText = 'position: fixed; inset: 0; z-index: 9999';
        document.body.append(layer);
      }),
  },
  {
    kind: 'nameless control',
    name: 'a button that a screen reader cannot name',
    page: newCars,
    sabotage: (page) => page.evaluate(() => document.body.insertAdjacentHTML('beforeend', '<div role="button"></div>')),
  },
  {
    kind: 'not loaded',
    name: 'a page whose code does not arrive',
    page: newCars,
    sabotage: (page) => page.route('**/newCars-*.js', (route) => route.abort()),
  },
  {
    kind: 'endless wait',
    name: 'a page that never stops waiting',
    page: newCars,
    sabotage: (page) =>
      page.evaluate(() => {
        const wheel = document.createElement('div');
        wheel.role = 'progressbar';
        wheel.style.cssText = 'position: fixed; top: 400px; width: 40px; height: 40px; z-index: 9999';
        document.body.append(wheel);
      }),
  },
];

suite('the crawl finds', { concurrency: 4 }, () => {
  for (const { kind, name, page, sabotage, ...changed } of faults) {
    test(name, async () => {
      const situation = { name: `fault ${kind}`, isLoggedIn: false, mostTaps: 0, ...changed };
      const found = await crawl(browser, [situation], findVisits(page), { sabotage });
      assert.deepEqual([found[0]?.page, found[0]?.kind], [page, kind]);
    });
  }
});

test('every page holds in every situation', async () => {
  assert.equal((await crawl(browser, situations, pageVisits)).map(lineOf).join('\n'), '');
});
