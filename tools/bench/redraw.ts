import { inTurn, ratioLine } from './figure.ts';
import { openBench } from './openBench.ts';

const ROUNDS = 21;
/** Without them a frame lasts 16 ms however quickly it is drawn. */
const framesAsTheyCome = ['--disable-frame-rate-limit', '--run-all-compositor-stages-before-draw'];

type Writer = 'writeRuntime' | 'writePlain';

declare const window: Record<Writer, (index: number, value: number) => void> & { drawings(): number };

/** Runs in the page: how long 300 writes take, each until it is painted. A single one is too short for the clock. */
async function timeWrites(writer: Writer): Promise<number> {
  const painted = () =>
    new Promise<void>((resolve) => {
      requestAnimationFrame(() => {
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = () => resolve();
        port2.postMessage(null);
      });
    });
  const start = performance.now();
  for (let index = 0; index < 300; index++) {
    window[writer]((index * 7) % 300, Math.round(start) + index);
    await painted();
  }
  return performance.now() - start;
}

/** Runs in the page: how often ten writes in one go draw the layout. */
async function countDrawings(writer: Writer): Promise<number> {
  const { drawings, [writer]: write } = window;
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
  // A page is a process, and one process is faster than another for all its life: each round gets its own, warmed up.
  const measure = (path: string, writer: Writer) => async () => {
    const page = await open(path);
    await page.evaluate(timeWrites, writer);
    const time = await page.evaluate(timeWrites, writer);
    await page.close();
    return time;
  };
  const times = await inTurn(ROUNDS, measure('runtime', 'writeRuntime'), measure('plain', 'writePlain'));
  const [runtime, plain] = [await open('runtime'), await open('plain')];
  const drawings = {
    measured: await runtime.evaluate(countDrawings, 'writeRuntime' as const),
    against: await plain.evaluate(countDrawings, 'writePlain' as const),
  };
  await bench.close();
  return [
    ratioLine({
      name: 'Redraw, 300 commits among 300 bindings, each until it is painted',
      ...times,
      caption: 'plain state',
      unit: 'ms',
      goal: 1.3,
    }),
    ratioLine({ name: 'Redraws after ten commits in one go', ...drawings, caption: 'plain state', unit: '', goal: 1 }),
  ];
}
