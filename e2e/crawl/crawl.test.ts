/*
 * Checks the crawl from both sides. First it breaks the app in one known way at a time and expects
 * the crawl to report that kind of finding first; then it crawls all page visits in the regular
 * situations and expects no finding. Each fault is a partial situation, often with a sabotage that
 * runs in the started app before the page is opened. The crawler moves between pages by pushing
 * history, without loading a document, so elements added by a sabotage are still there when it
 * looks.
 */
import assert from 'node:assert/strict';
import { after, before, suite, test } from 'node:test';
import type { Browser, Page } from 'playwright-core';
import { launchBrowser } from '../browser.ts';
import { findVisits, pageVisits } from '../visit.ts';
import { crawl, lineOf } from './crawl.ts';
import type { FindingKind } from './crawler.ts';
import { hurriedSituations, situations, type Reply, type Situation } from './situations.ts';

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

/**
 * The fields taken from Situation replace the defaults of the test below. The name here is the
 * test's; the situation gets one made from the kind.
 */
interface Fault extends Partial<Situation> {
  kind: FindingKind;
  name: string;
  page: string;
  sabotage?: (page: Page) => Promise<unknown>;
}

/** Puts a button before all of the page's, which does one thing after the other at each touch. */
const addButton =
  (...steps: string[]) =>
  (page: Page) =>
    page.evaluate((scripts) => {
      // Placed first in the body and above everything else, since the crawler taps the first new
      // control that nothing covers.
      const button = document.createElement('div');
      button.role = 'button';
      button.textContent = '删除';
      button.style.cssText = 'position: fixed; top: 300px; left: 100px; width: 100px; height: 40px; z-index: 9999';
      // Each touch takes the next script off the list, and touches beyond the last do nothing.
      // With two steps, the first tap of a double tap can open a question and the second answer
      // it.
      button.addEventListener('click', () => new Function(scripts.shift() ?? '')());
      document.body.prepend(button);
    }, steps);
/**
 * Covers the screen except for its lowest 600 pixels. The button inside is what makes the crawler
 * see a question and not a mere layer.
 */
const question = `document.body.insertAdjacentHTML('beforeend',
  '<div role="alertdialog" style="position: fixed; inset: 0 0 600px"><div role="button">确定</div></div>')`;
/**
 * Moves on at once and runs the script when the reply comes, by which time the visitor may have
 * gone back.
 */
const laterDo = (script: string) => `history.pushState({}, '', '/left'); fetch('/zapi/late').then(() => { ${script} })`;
/** Writes a line at the end of a long list, where it has little room. */
const writeFarDown = (text: string) => (page: Page) =>
  page.evaluate(
    (line) =>
      document.getElementById('root')!.insertAdjacentHTML(
        'beforeend',
        `<div style="position: fixed; inset: 0; z-index: 9999; overflow-y: auto"><div style="height: 2000px"></div>
          <div style="width: 60px; overflow: hidden; white-space: nowrap">${line}</div></div>`,
      ),
    text,
  );
/**
 * Relies on the order of the hurried situations: the double tap first, going back second. One tap
 * is enough, as the added button is the first control found.
 */
const [twice, back] = hurriedSituations.map((situation) => ({ ...situation, mostTaps: 1 }));

/**
 * An object where the pages expect a text.
 */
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
    // The timer lets evaluate finish first, so the rejection belongs to the page and not to the
    // test's own call.
    sabotage: (page) => page.evaluate(() => void setTimeout(() => void Promise.reject(new Error('deliberate')))),
  },
  {
    kind: 'no way back',
    name: 'a layer that nothing closes',
    page: newCars,
    // The layer lies over the back arrow and stays when the back key changes the page, so the
    // crawler finds the page before still covered.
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
    kind: 'silenced text',
    name: 'a price that a label hides from a screen reader',
    page: newCars,
    // The label replaces what stands inside. "Car" is part of it, but "¥ 1" is not, so that line
    // is reported as shown but never said.
    sabotage: (page) =>
      page.evaluate(() =>
        document.body.insertAdjacentHTML('beforeend', '<div role="button" aria-label="Car">Car<div>¥ 1</div></div>'),
      ),
  },
  {
    kind: 'barrier',
    name: 'a picture of which a screen reader knows only the address',
    page: newCars,
    isForAll: true,
    // Found only because isForAll has axe loaded into the page; without it the crawler looks for
    // no barriers.
    sabotage: (page) => page.evaluate(() => document.body.insertAdjacentHTML('beforeend', '<img src="car.png" />')),
  },
  { kind: 'cut', name: 'a line without room', page: newCars, lang: 'en-us', sabotage: writeFarDown('Adaptive cruise') },
  {
    kind: 'untranslated',
    name: 'a count in Chinese',
    page: newCars,
    lang: 'en-us',
    sabotage: writeFarDown('全部(12)'),
  },
  {
    kind: 'not loaded',
    name: 'a page whose code does not arrive',
    page: newCars,
    // Has to be set before the page is first opened, while its code is still to be fetched.
    sabotage: (page) => page.route('**/newCars-*.js', (route) => route.abort()),
  },
  {
    kind: 'endless wait',
    name: 'a page that never stops waiting',
    page: newCars,
    // The wheel needs a size and a place on top to count as waiting. The crawler gives it 15
    // seconds, reports it once and then stops waiting for it.
    sabotage: (page) =>
      page.evaluate(() => {
        const wheel = document.createElement('div');
        wheel.role = 'progressbar';
        wheel.style.cssText = 'position: fixed; top: 400px; width: 40px; height: 40px; z-index: 9999';
        document.body.append(wheel);
      }),
  },
  {
    ...twice,
    kind: 'hasty answer',
    name: 'a question that a double tap answers',
    page: newCars,
    sabotage: addButton(question, 'document.querySelector("[role=alertdialog]").remove()'),
  },
  {
    ...twice,
    kind: 'hasty write',
    name: 'a next page that a double tap has write',
    page: newCars,
    content: {
      routes: [
        ({ database }, _request, response, { pathname }) => {
          if (pathname !== '/write') return false;
          // Leaves each value as it was, yet is a write to the database.
          database.run('UPDATE sys_installation SET rowid = rowid');
          response.end();
          return true;
        },
      ],
    },
    sabotage: addButton(`history.pushState({}, '', '/next')`, `fetch('/write')`),
  },
  {
    ...back,
    kind: 'late step',
    name: 'a page that opens after its opener was left',
    page: newCars,
    sabotage: addButton(laterDo(`history.pushState({}, '', '/late')`)),
  },
  {
    ...back,
    kind: 'late layer',
    name: 'a question of a page that was left',
    page: newCars,
    sabotage: addButton(laterDo(question)),
  },
];

suite('the crawl finds', { concurrency: 4 }, () => {
  // What remains in changed are the fields of the situation, such as lang, content, change or
  // hurry.
  for (const { kind, name, page, sabotage, ...changed } of faults) {
    test(name, async () => {
      // The order matters: changed may raise mostTaps from 0 to 1, but the name and the missing
      // login come after it and win.
      const situation = { mostTaps: 0, ...changed, name: `fault ${kind}`, isLoggedIn: false };
      const found = await crawl(browser, [situation], findVisits(page), { sabotage });
      // Looks at the first finding alone, as one fault may cause others. With no finding it
      // compares two undefined values and fails.
      assert.deepEqual([found[0]?.page, found[0]?.kind], [page, kind]);
    });
  }
});

test('every page holds in every situation', async () => {
  // Compared as text, so that a failure lists each finding with the path of its screenshot.
  assert.equal((await crawl(browser, situations, pageVisits)).map(lineOf).join('\n'), '');
});
