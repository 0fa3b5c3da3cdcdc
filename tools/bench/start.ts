import type { BrowserContext } from 'playwright-core';
import { inTurn, ratioLine } from './figure.ts';
import { openBench, type Bench } from './openBench.ts';
import { keepRequests, orderByDependence, type Entry } from './recordRequests.ts';

/** What the scripts that run in the page leave there. */
type BenchWindow = Window & { keptRequests?: Entry[]; paintedAt?: number };

const ROUNDS = 31;
const isOfStart = ({ request }: { request: { url: string } }) => request.url.startsWith('/zapi/');

/** Runs in the page: a log costs a user next to nothing, but a lot under the debugger that drives this browser. */
function silenceLog(): void {
  for (const level of ['log', 'info', 'debug', 'warn'] as const) console[level] = () => {};
}

/** Runs in the page: notes when a text has been painted for the first time. */
function noteWhenPainted(text: string): void {
  const observer = new MutationObserver(() => {
    if (!document.getElementById('root')?.textContent?.includes(text)) return;
    observer.disconnect();
    requestAnimationFrame(() => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => Object.assign(window, { paintedAt: performance.now() });
      port2.postMessage(null);
    });
  });
  observer.observe(document, { subtree: true, childList: true, characterData: true });
}

async function recordStart(bench: Bench) {
  const context = await bench.newUser();
  await context.addInitScript(keepRequests);
  const page = await context.newPage();
  const answer = page.waitForResponse(/action=car_info_admin\.list/);
  await page.goto(bench.urlOf('web'));
  const { result } = await (await answer).json();
  const firstCar: string = result.objects[0].data.models_uuid__toone.data.name;
  await page.getByText(firstCar).first().waitFor();
  const entries = await page.evaluate(() => (window as BenchWindow).keptRequests!);
  await context.close();
  return { firstCar, requests: orderByDependence(entries.filter(isOfStart)) };
}

/** An everyday mobile network, in milliseconds and bytes a second. Without one neither waiting nor size would count. */
const network = { offline: false, latency: 50, downloadThroughput: 50_000_000 / 8, uploadThroughput: 10_000_000 / 8 };

async function timeUntilPainted(context: BrowserContext, url: string): Promise<number> {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Network.emulateNetworkConditions', network);
  await page.goto(url);
  const painted = await page.waitForFunction(() => (window as BenchWindow).paintedAt);
  const time = (await painted.jsonValue())!;
  await context.close();
  return time;
}

/** From opening the address to the first car on the home tab, as a person who has used the app before. */
export async function measureStart(): Promise<string[]> {
  const bench = await openBench();
  const { firstCar, requests } = await recordStart(bench);
  const measure = (build: 'web' | 'bench/plainHome') => async () => {
    const context = await bench.newUser();
    await context.addInitScript(silenceLog);
    await context.addInitScript(noteWhenPainted, firstCar);
    await context.addInitScript((recorded) => Object.assign(window, { recordedRequests: recorded }), requests);
    return timeUntilPainted(context, bench.urlOf(build));
  };
  const times = await inTurn(ROUNDS, measure('web'), measure('bench/plainHome'));
  await bench.close();
  return [
    ratioLine({
      name: 'Start, until the first car is painted',
      ...times,
      caption: 'plain page',
      unit: 'ms',
      goal: 1.15,
    }),
  ];
}
