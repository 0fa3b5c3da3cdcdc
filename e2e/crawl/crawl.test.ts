import assert from 'node:assert/strict';
import { after, before, suite, test } from 'node:test';
import { chromium, type Browser, type Page } from 'playwright-core';
import { findBrowser } from '../app.ts';
import { crawl, type Finding } from './crawl.ts';
import type { FindingKind } from './crawler.ts';
import { crawledPages } from './pages.ts';
import { situations, type Reply, type Situation } from './situations.ts';

let browser: Browser;
before(async () => {
  browser = await chromium.launch({ executablePath: findBrowser() });
});
after(() => browser.close());

/** Writes a value into every field of one name, wherever it stands in a reply. */
const write =
  (field: string, value: unknown) =>
  (reply: Reply): Reply =>
    JSON.parse(JSON.stringify(reply), (key, known) => (key === field ? value : known));

interface Fault {
  kind: FindingKind;
  name: string;
  slug: string;
  change?: Situation['change'];
  sabotage?: (page: Page) => Promise<unknown>;
}

const undrawable = { text: '' };
const home = 'default-home';
const newCars = 'app_usedcar-new_car_page';

const faults: Fault[] = [
  { kind: 'error screen', name: 'a page that cannot be drawn', slug: home, change: write('series_name', undrawable) },
  { kind: 'failed part', name: 'a row that cannot be drawn', slug: newCars, change: write('name', undrawable) },
  { kind: 'broken text', name: 'a text that is none', slug: newCars, change: write('name', `${undefined} ${NaN}`) },
  {
    kind: 'uncaught error',
    name: 'an error that nobody catches',
    slug: newCars,
    sabotage: (page) => page.evaluate(() => void setTimeout(() => void Promise.reject(new Error('deliberate')))),
  },
  {
    kind: 'no way back',
    name: 'a layer that nothing closes',
    slug: newCars,
    sabotage: (page) =>
      page.evaluate(() => {
        const layer = document.createElement('div');
        layer.style.cssText = 'position: fixed; inset: 0; z-index: 9999';
        document.body.append(layer);
      }),
  },
  {
    kind: 'not loaded',
    name: 'a page whose code does not arrive',
    slug: newCars,
    sabotage: (page) => page.route('**/newCars-*.js', (route) => route.abort()),
  },
  {
    kind: 'endless wait',
    name: 'a page that never stops waiting',
    slug: newCars,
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
  for (const { kind, name, slug, change, sabotage } of faults) {
    test(name, async () => {
      const situation = { name: `fault ${kind}`, isLoggedIn: false, change };
      const pages = crawledPages.filter((page) => page.slug === slug);
      const found = await crawl(browser, situation, pages, { mostTaps: 0, sabotage });
      assert.deepEqual([found[0]?.page, found[0]?.kind], [slug, kind]);
    });
  }
});

const lineOf = ({ page, situation, kind, detail, screenshot }: Finding) =>
  `${page}, ${situation}: ${kind}: ${detail}\n  ${screenshot}`;

test('every page holds in every situation', async () => {
  const found = await Promise.all(situations.map((situation) => crawl(browser, situation, crawledPages, { views: 2 })));
  assert.equal(found.flat().map(lineOf).join('\n'), '');
});
