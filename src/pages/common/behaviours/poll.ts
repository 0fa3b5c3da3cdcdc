import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreContext } from '../../../runtime/store';
import { logFailedLoad } from './running';
import { whileLoading } from './whileLoading';

/** The steps of a pass that end as soon as the page is hidden. */
interface PassSteps {
  /** Waits, and answers whether the poll still runs. */
  pause(milliseconds: number): Promise<boolean>;
  /** Shows the loading toast while `work` runs, on this page alone. */
  whileLoading(work: () => Promise<unknown>): Promise<void>;
}

interface PollOptions<State, Name extends string> {
  /** From the end of one pass to the start of the next, in milliseconds. */
  interval: number;
  /** One that fails is followed by the next; `false` ends the poll until the next show. */
  pass: (context: StoreContext<State, Name>, steps: PassSteps) => Promise<unknown>;
}

/** One series of passes, from a show until it is stopped. */
function createSeries(vyk: DarurVykProxy) {
  let isRunning = true;
  const waiting = new Set<() => void>();

  const untilStopped = (work: Promise<unknown>) =>
    new Promise<void>((resolve, reject) => {
      waiting.add(resolve);
      work.then(() => resolve(), reject).finally(() => waiting.delete(resolve));
    });

  const steps: PassSteps = {
    async pause(milliseconds) {
      if (!isRunning) return false;
      let timer: ReturnType<typeof setTimeout> | undefined;
      await untilStopped(new Promise((resolve) => (timer = setTimeout(resolve, milliseconds))));
      clearTimeout(timer);
      return isRunning;
    },
    async whileLoading(work) {
      if (isRunning) await whileLoading(vyk, () => untilStopped(work()));
    },
  };

  function stop() {
    isRunning = false;
    waiting.forEach((resolve) => resolve());
  }

  return { steps, stop };
}

/**
 * The action that starts a poll, for a page's `onShow`: a pass at once, and more for as long as the user sees the
 * page. It stops when the app goes to the background, and when the page is covered by another or left.
 */
export function poll<State, Name extends string = never>(
  vyk: DarurVykProxy,
  { interval, pass }: PollOptions<State, Name>,
) {
  let series: ReturnType<typeof createSeries> | undefined;
  const stop = () => series?.stop();

  async function run(context: StoreContext<State, Name>, steps: PassSteps) {
    do {
      if ((await pass(context, steps).catch(logFailedLoad)) === false) return;
    } while (await steps.pause(interval));
  }

  return (context: StoreContext<State, Name>): void => {
    if (!series) {
      vyk.onCovered(stop);
      context.$store.subscribeAction({
        enter({ type }) {
          if (type === 'onHide' || type === 'onUnload') stop();
        },
      });
    }
    stop();
    series = createSeries(vyk);
    void run(context, series.steps);
  };
}
