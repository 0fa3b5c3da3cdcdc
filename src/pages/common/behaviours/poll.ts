import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreContext } from '../../../runtime/store';
import { logFailedLoad } from './running';

/** Waits, and answers whether the poll still runs. It ends as soon as the page is hidden. */
type Pause = (milliseconds: number) => Promise<boolean>;

interface PollOptions<State, Name extends string> {
  /** From the end of one pass to the start of the next, in milliseconds. */
  interval: number;
  /** How much longer each pause is than the one before. */
  growth?: number;
  /** One that fails is followed by the next; `false` ends the poll until the next show. */
  pass: (context: StoreContext<State, Name>, pause: Pause) => Promise<unknown>;
}

/** One series of passes, from a show until it is stopped. */
function createSeries() {
  let isRunning = true;
  let wake = () => {};

  async function pause(milliseconds: number): Promise<boolean> {
    if (!isRunning) return false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    await new Promise<void>((resolve) => {
      wake = resolve;
      timer = setTimeout(resolve, milliseconds);
    });
    clearTimeout(timer);
    return isRunning;
  }

  function stop() {
    isRunning = false;
    wake();
  }

  return { pause, stop };
}

/**
 * The action that starts a poll, for a page's `onShow`: a pass at once, and more for as long as the user sees the
 * page. It stops when the app goes to the background, and when the page is covered by another or left.
 */
export function poll<State, Name extends string = never>(
  vyk: DarurVykProxy,
  { interval, growth = 1, pass }: PollOptions<State, Name>,
) {
  let series: ReturnType<typeof createSeries> | undefined;
  const stop = () => series?.stop();

  async function run(context: StoreContext<State, Name>, pause: Pause) {
    for (let wait = interval; ; wait *= growth) {
      if ((await pass(context, pause).catch(logFailedLoad)) === false) return;
      if (!(await pause(wait))) return;
    }
  }

  return (context: StoreContext<State, Name>): void => {
    if (!series) {
      context.$store.subscribeAction({
        enter({ type }) {
          if (type === 'onHide' || type === 'onUnload') stop();
        },
      });
    }
    stop();
    series = createSeries();
    vyk.onCovered(series.stop);
    void run(context, series.pause);
  };
}
