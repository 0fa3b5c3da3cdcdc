import { median, ratioLine } from './figure.ts';
import { readHeap } from './heap.ts';
import { inRounds } from './inRounds.ts';
import { openCarList } from './lists.ts';
import { openBench, type Bench } from './openBench.ts';

const ROUNDS = 3;

/** Runs in the page: looks at one car of the list after the other, and comes back from each. */
async function lookAtCars(count: number): Promise<void> {
  async function until<T>(find: () => T) {
    for (;;) {
      const found = find();
      if (found) return found;
      await new Promise(requestAnimationFrame);
    }
  }
  const topOf = (element: Element) => element.getBoundingClientRect().top;
  /** The car that was looked at last stands at the top of the list. */
  const findNext = () =>
    [...document.querySelectorAll<HTMLElement>('[role=button]')]
      .filter((button) => button.textContent.includes('售价') && topOf(button) > innerHeight / 4)
      .sort((one, other) => topOf(one) - topOf(other))
      .at(0);
  const isCarShown = () => /月供\d/.test(document.getElementById('root')!.textContent);

  for (let looks = 0; looks < count; looks++) {
    const car = await until(findNext);
    car.scrollIntoView();
    car.click();
    await until(isCarShown);
    history.back();
    await until(() => !isCarShown());
  }
}

async function readHeaps(bench: Bench) {
  const page = await openCarList(bench, 120);
  const readAfter = async (cars: number) => {
    await page.evaluate(lookAtCars, cars);
    // The last reports of what was viewed leave a second late.
    await page.waitForTimeout(1500);
    const { scripts, browser } = await readHeap(page);
    return scripts + browser;
  };
  const after20 = await readAfter(20);
  const after100 = await readAfter(80);
  await page.context().close();
  return { after20, after100 };
}

/** What pages leave behind when they are closed. */
export async function measureMemory(): Promise<string[]> {
  // Code that is compiled on the way would count as growth.
  const bench = await openBench({ cars: 200, browserArguments: ['--js-flags=--jitless'] });
  const rounds = await inRounds(ROUNDS, () => readHeaps(bench));
  await bench.close();
  return [
    ratioLine({
      name: 'Closed pages, memory after looking at 100 cars',
      measured: median(rounds.map(({ after100 }) => after100)),
      against: median(rounds.map(({ after20 }) => after20)),
      caption: 'after 20',
      unit: 'MiB',
      goal: 1.14,
    }),
  ];
}
