import type { Page } from 'playwright-core';
import { inTurn, median, ratioLine } from './figure.ts';
import { openBench } from './openBench.ts';

const ROUNDS = 15;
/** Without them a frame lasts 16 ms however quickly it is drawn. */
const framesAsTheyCome = ['--disable-frame-rate-limit', '--run-all-compositor-stages-before-draw'];

type Writer = 'writeRuntime' | 'writePlain';

/** Runs in the page: how long each of some writes takes until it is painted, in milliseconds. */
async function timeWrites(writer: Writer): Promise<number[]> {
  const write = (window as any)[writer] as (index: number, value: number) => void;
  const times: number[] = [];
  for (let index = 0; index < 40; index++) {
    const start = performance.now();
    write(index * 7, start);
    await new Promise<void>((resolve) => {
      requestAnimationFrame(() => {
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = () => resolve();
        port2.postMessage(null);
      });
    });
    times.push(performance.now() - start);
  }
  return times;
}

/** Runs in the page: how often ten writes in one go draw the layout. */
async function countDrawings(writer: Writer): Promise<number> {
  const { drawings, [writer]: write } = window as any;
  const before = drawings();
  for (let index = 0; index < 10; index++) {
    write(index, -index);
    await null;
  }
  await new Promise((resolve) => setTimeout(resolve, 200));
  return drawings() - before;
}

/** A page of 300 bindings on the app's runtime, against plain React state that shows the same views. */
export async function measureRedraw(): Promise<string[]> {
  const bench = await openBench({ browserArguments: framesAsTheyCome });
  const user = await bench.newUser();
  const open = async (path: string) => {
    const page = await user.newPage();
    await page.goto(bench.urlOf('bench/views') + path);
    await page.getByText('299', { exact: true }).waitFor();
    return page;
  };
  const [runtime, plain] = [await open('runtime'), await open('plain')];
  const measure = (page: Page, writer: Writer) => async () => {
    await page.bringToFront();
    return median(await page.evaluate(timeWrites, writer));
  };
  const times = await inTurn(ROUNDS, measure(runtime, 'writeRuntime'), measure(plain, 'writePlain'));
  const drawings = {
    measured: await runtime.evaluate(countDrawings, 'writeRuntime' as const),
    against: await plain.evaluate(countDrawings, 'writePlain' as const),
  };
  await bench.close();
  return [
    ratioLine({
      name: 'Redraw, from a commit among 300 bindings until it is painted',
      ...times,
      caption: 'plain state',
      unit: 'ms',
      goal: 1.3,
    }),
    ratioLine({ name: 'Redraws after ten commits in one go', ...drawings, caption: 'plain state', unit: '', goal: 1 }),
  ];
}
