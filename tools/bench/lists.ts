/*
 * Measures what a long list costs once it has been scrolled to its end. In each round the app's
 * list page is scrolled with 1,000 cars and with 50, then a plain `FlatList` with 1,000, one after
 * another so that they do not compete for the machine. `scrollThrough` takes the same three
 * figures from each page, and the medians over the rounds become the lines of the report. Each run
 * has a user of its own, closed afterwards.
 */
import type { Page } from 'playwright-core';
import { median, ratioLine } from './figure.ts';
import { readHeap } from './heap.ts';
import { inRounds } from './inRounds.ts';
import { openBench, type Bench } from './openBench.ts';

const ROUNDS = 3;

interface Scrolled {
  views: number;
  /** In MiB, after what nobody needs any more has been cleared away. */
  memory: number;
  slowFrames: number;
}

/** Runs in the page: scrolls its longest list to the end and counts the frames of more than 50 ms on the way. */
async function scrollToEnd(): Promise<number> {
  // Playwright sends this function to the page as text, so it can use nothing from the module
  // around it, not even a constant.
  const isLonger = (one: Element, other: Element) => other.scrollHeight - one.scrollHeight;
  const [list] = [...document.querySelectorAll('#root *')]
    .filter((element) => element.scrollHeight > element.clientHeight && getComputedStyle(element).overflowY === 'auto')
    .sort(isLonger);
  let slowFrames = 0;
  let framesAtEnd = 0;
  // `requestAnimationFrame` hands the time of the frame to the promise. Waiting for one first
  // makes the first difference a gap between two frames.
  let previous = await new Promise(requestAnimationFrame);
  // A list that grows while it is scrolled has reached its end only when it stays there.
  while (framesAtEnd < 30) {
    // Scroll positions can be fractions, hence the slack of 1: with a height of 5,000 and 800 in
    // view, 4,199.5 counts as the end. If the list grows, the count of 30 frames starts again.
    framesAtEnd = list.scrollTop + list.clientHeight < list.scrollHeight - 1 ? 0 : framesAtEnd + 1;
    list.scrollTop += 600;
    const now = await new Promise(requestAnimationFrame);
    // A gap counts once, however long it is.
    if (now - previous > 50) slowFrames += 1;
    previous = now;
  }
  return slowFrames;
}

async function scrollThrough(page: Page): Promise<Scrolled> {
  // Both kinds of card show this text, so it tells that the list is there to be scrolled.
  await page.getByText(/^售价/).first().waitFor();
  const slowFrames = await page.evaluate(scrollToEnd);
  await page.waitForTimeout(500);
  const { scripts: memory } = await readHeap(page);
  const views = await page.evaluate(() => document.querySelectorAll('#root *').length);
  return { views, memory, slowFrames };
}

/** The app's own list page, given the first `count` cars of the stock. */
export async function openCarList(bench: Bench, count: number): Promise<Page> {
  const user = await bench.newUser();
  const reply = { status: 'success', result: { status: 'success', objects: bench.cars(count) } };
  // The route has to be in place before the page opens, or its first query would go past it.
  await user.route(/action=car_complex_query/, (route) => route.fulfill({ json: reply }));
  const page = await user.newPage();
  await page.goto(`${bench.urlOf('web')}app_usedcar-new_car_page`);
  return page;
}

async function scrollApp(bench: Bench, count: number): Promise<Scrolled> {
  const page = await openCarList(bench, count);
  const scrolled = await scrollThrough(page);
  // `openCarList` gives back the page alone, so its user is reached through the context.
  await page.context().close();
  return scrolled;
}

async function scrollPlain(bench: Bench, count: number): Promise<Scrolled> {
  const user = await bench.newUser();
  await user.route('**/cars', (route) => route.fulfill({ json: bench.cars(count) }));
  const page = await user.newPage();
  await page.goto(`${bench.urlOf('bench/views')}list`);
  const scrolled = await scrollThrough(page);
  await user.close();
  return scrolled;
}

export async function measureLists(): Promise<string[]> {
  const bench = await openBench({ cars: 1000 });
  const rounds = await inRounds(ROUNDS, async () => ({
    many: await scrollApp(bench, 1000),
    few: await scrollApp(bench, 50),
    plain: await scrollPlain(bench, 1000),
  }));
  await bench.close();
  // With three rounds this is a value that was measured: slow frames of 2, 7 and 3 give 3.
  const middle = (list: 'many' | 'few' | 'plain', part: keyof Scrolled) =>
    median(rounds.map((round) => round[list][part]));
  // 900 views against 600 is a ratio of 1.5 and still within the goal.
  const growth = (part: 'views' | 'memory') => ({
    measured: middle('many', part),
    against: middle('few', part),
    caption: 'with 50',
    goal: 1.5,
  });
  // When neither list has a slow frame, `ratioLine` takes the ratio as 1, which meets the goal.
  // One slow frame in the app against none gives Infinity.
  return [
    ratioLine({ name: 'Long lists, views after scrolling through 1,000 cars', ...growth('views'), unit: '' }),
    ratioLine({ name: 'Long lists, memory after scrolling through 1,000 cars', ...growth('memory'), unit: 'MiB' }),
    ratioLine({
      name: 'Long lists, frames above 50 ms',
      measured: middle('many', 'slowFrames'),
      against: middle('plain', 'slowFrames'),
      caption: 'plain list',
      unit: '',
      goal: 1,
    }),
  ];
}
