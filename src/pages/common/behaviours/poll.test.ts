/*
 * Runs `poll` under fake timers and counts the requests a page sends while it is shown, hidden,
 * covered or left. The reply decides how a pass goes: an unpaid order is asked for twice, an error
 * makes the pass throw, and `gone` ends the series.
 */
import { granted } from '../../../runtime/refusal';
import { defineStore } from '../../../runtime/store';
import { openPage, settle } from '../testing';
import { poll } from './poll';

const ORDER = 'qororder_user.detail';
const after = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

/** While its order is unpaid, a pass loads it again. */
const openPayment = (load: object) =>
  openPage(
    (vyk) =>
      defineStore(
        {},
        {
          onShow: poll<object>(vyk, {
            interval: 5000,
            async pass(_, pause) {
              const { state } = granted(await vyk.app.run<{ state?: string }>(ORDER));
              // The second request depends on the answer of `pause`, so a pass that is cut short
              // while pausing sends nothing more.
              if (state === 'topay' && (await pause(3000))) await vyk.app.run(ORDER);
              return state !== 'gone';
            },
          }),
        },
      ),
    { replies: { [ORDER]: load } },
  );

type Page = ReturnType<typeof openPayment>;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// Each show asks at once, which makes 2 calls, and one series adds those at 5000 and 10000 ms: 4
// in all. Two series would make 6.
test('there is one series however often the page is shown; it outlives a failure, and ends when told', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const page = openPayment(new Error('offline'));
  await Promise.all([page.show(), page.show()]);
  await after(10000);
  expect(page.calls).toHaveLength(4);
  page.replies[ORDER] = { state: 'gone' };
  await after(60000);
  expect(page.calls).toHaveLength(5);
});

// A round of 8000 ms has calls at 0, at 3000 after the pause, and at 8000 after the interval. The
// second round reaches 6 only if the 60 seconds out of sight added none.
test.each<[string, (page: Page) => unknown]>([
  ['sent to the background', (page) => page.hide()],
  ['covered', (page) => page.cover()],
  ['left', (page) => page.leave()],
])('a page that is %s asks no more until it is shown', async (_, hide) => {
  const page = openPayment({ state: 'topay' });
  for (const calls of [3, 6]) {
    await page.show();
    await after(8000);
    expect(page.calls).toHaveLength(calls);
    await hide(page);
    await settle();
    // The pending pause must be cancelled, not merely ignored when it runs out.
    expect(jest.getTimerCount()).toBe(0);
    await after(60000);
  }
});

// The page is covered while the first request is under way; its `topay` would otherwise lead to a
// second.
test('an answer that comes after the page was covered is the last', async () => {
  const page = openPayment({ state: 'topay' });
  void page.show();
  page.cover();
  await after(60000);
  expect(page.calls).toHaveLength(1);
});
