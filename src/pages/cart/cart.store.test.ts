/*
 * Runs the cart store on a test page whose backend replies are set by hand, and checks what is
 * shown, said and sent. Much of it is about timing: replies are held and answered by index, so
 * that a test can look at the state between a tap and its answer. The cases cover edits that
 * overlap, fail or outlive the page or the login, and the checkout that waits for them.
 */
import { array, assert, asyncProperty, constantFrom, nat } from 'fast-check';
import { reportLoginEnd } from '../../net/loginEnd';
import type { DarurVykProxy } from '../../runtime/proxy';
import { MAY_BE_DONE } from '../common/behaviours/attempt';
import { wait } from '../common/behaviours/running';
import { linesIn, type CartLine } from '../common/checkout/cartRecords';
import { ORDER_UNDER_WAY } from '../common/checkout/orderSending';
import { heldReplies, openPage, settle } from '../common/testing';
import { cartStore, dataOf, isAllSelect } from './cart.store';

const UPDATE = 'qorprod_cart.update_quantity';
const LOAD = 'qorprod_cart.get_cart_data';
/**
 * A quantity of 2 with 20 in stock; `more` adds to the data or replaces parts of it.
 */
const lineOf = (more = {}) =>
  ({
    id: 7,
    uuid: 'l',
    data: { product_quantity: 2, product_uuid__toone: { data: { stock: 20 } }, ...more },
  }) as CartLine;

/**
 * With no tabs the cart finds no index for its badge, so these tests need no badge functions.
 */
const storeOffTheTabs = (vyk: DarurVykProxy) => cartStore(Object.assign(vyk, { getTabBarGroupSlugs: () => [] }));

/**
 * `shown` lays the edits over the same unchanged line each time, so a return to 2 means that the
 * edit is gone.
 */
function open(update: object = { status: 'success' }, line = lineOf()) {
  const page = openPage(storeOffTheTabs, { replies: { [UPDATE]: update, [LOAD]: { cartData: { groupItems: [] } } } });
  const enter = (data: number | string) =>
    page.store.dispatch('updateQuantity', { context: { eventData: line }, data });
  return { page, enter, shown: () => dataOf(page.state, line).product_quantity };
}

// In the second case 50 is cut to the product's stock of 20. In the third the line has a property,
// so the sku's stock of 0 counts instead of the product's 20, and the least quantity, 1, is sent.
test.each([
  ['', {}, [], ['提示: 数量不能为空']],
  [50, {}, [20], ['库存不足']],
  [5, { is_property: true, sku: { config: { stock: 0 } } }, [1], ['库存不足']],
])('entering "%s" on the line %j sends %j', async (value, more, sent, said) => {
  const { page, enter } = open(undefined, lineOf(more));
  await enter(value);
  expect([page.kwargsOf(UPDATE).map(({ quantity }) => quantity), page.said]).toEqual([sent, said]);
});

test("the last entry stands while it is sent, and gives way to the backend's quantity when it is refused", async () => {
  const held = heldReplies();
  const { page, enter, shown } = open(held.reply);
  const first = enter(1);
  // Lets the first entry go out, so that the second has to wait behind it rather than overtake it.
  await settle();
  const second = enter(12);
  // A later edit of another field must not make the waiting 12 count as overtaken.
  void page.fire('toggleSelect', lineOf());
  await held.answer(0, { status: 'success' });
  await first;
  // The reload after the first answer drops the entry of 1 only; 12 hasn't been taken yet.
  expect(shown()).toBe(12);
  await held.answer(1, { status: 'error' });
  await second;
  expect([shown(), page.said]).toEqual([2, ['提示: 保存错误']]);
});

test('each line keeps its entry until a cart shows it, and sends only the newest of those that wait', async () => {
  const [updates, loads] = [heldReplies(), heldReplies()];
  const page = openPage(storeOffTheTabs, { replies: { [UPDATE]: updates.reply, [LOAD]: loads.reply } });
  // Two lines with ids 7 and 8, both with a quantity of 2 in their own data.
  const lines = [lineOf(), { ...lineOf(), id: 8 }];
  const enter = (line: number, quantity: number) => page.fire('updateQuantity', lines[line], quantity);
  const shown = () => lines.map((line) => dataOf(page.state, line).product_quantity);

  const changes = [enter(0, 3), enter(1, 3)];
  await updates.answer(0, { status: 'success' });
  // Both wait behind the 3 in flight. When the turn of 4 comes, 5 has overtaken it, and no request
  // is made for it.
  changes.push(enter(1, 4), enter(1, 5));
  await updates.answer(1, { status: 'success' });
  // This load is no longer the newest, so its reply must neither replace the cart nor drop the
  // entries.
  await loads.answer(0, {});
  expect(shown()).toEqual([3, 5]);

  await updates.answer(2, { status: 'success' });
  // The overtaken entry asks for the cart as well, so four changes make four loads, and three are
  // still open.
  for (const load of [1, 2, 3]) await loads.answer(load, {});
  await Promise.all(changes);
  expect(page.kwargsOf(UPDATE).map(({ id, quantity }) => [id, quantity])).toEqual([
    [7, 3],
    [8, 3],
    [8, 5],
  ]);
  // The edits are gone once the newest load is in, and the lines' own quantity shows again.
  expect(shown()).toEqual([2, 2]);
});

test('quick taps on ticks show at once and end as slow ones do, however late the answers are', async () => {
  jest.useFakeTimers();
  // Controls 0 to 2 are the ticks of the three lines, and 3 is the tick for all.
  const ALL = 3;
  // The model to compare with: the tick for all selects everything if one line is unticked, else
  // it clears everything. From [false, true, true] it gives three times true.
  const tap = (ticks: boolean[], control: number) =>
    control === ALL ? ticks.map(() => ticks.includes(false)) : ticks.with(control, !ticks[control]);

  const taps = array(nat(ALL), { minLength: 5, maxLength: 5 });
  // The delays are used in turn and start over after the seventh, so a run is fixed by its taps
  // and delays.
  const delays = array(constantFrom(0, 300, 600), { minLength: 7, maxLength: 7 });
  const property = asyncProperty(taps, delays, async (controls, delays) => {
    // The ticks as the mocked backend holds them.
    let held = [false, true, true];
    let calls = 0;
    // The work is done between two waits. A load may thus read the ticks well before its answer
    // arrives, and a change may be made long before it is confirmed.
    const late = (work: () => object) => async () => {
      await wait(delays[calls++ % delays.length]);
      const answer = work();
      await wait(delays[calls++ % delays.length]);
      return answer;
    };
    const take = (ticks: boolean[]) => {
      held = ticks;
      return {};
    };
    const cartitems = () => held.map((selected, id) => ({ id, data: { selected } }));
    const page = openPage(storeOffTheTabs, {
      replies: {
        [LOAD]: late(() => ({ cartData: { groupItems: [{ cartitems: cartitems() }] } })),
        'qorprod_cart.update_selected': ({ id, selected }) => late(() => take(held.with(id, selected)))(),
        'qorprod_cart.update_selected_all': ({ selected }) => late(() => take(held.map(() => selected)))(),
      },
    });
    const lines = () => linesIn(page.state.cartData?.groupItems);
    const shown = () => lines().map((line) => dataOf(page.state, line).selected);
    void page.show();
    await jest.runAllTimersAsync();

    // A tap can meet a line that is drawn as it was before the last load.
    const drawn = lines();
    let wanted = held;
    for (const control of controls) {
      void (control === ALL ? page.fire('toggleAllSelect') : page.fire('toggleSelect', drawn[control]));
      // The model follows the taps alone and knows nothing of the delays.
      wanted = tap(wanted, control);
      // Checked right after the tap, before time moves on: the tick must not wait for an answer.
      expect(shown()).toEqual(wanted);
      // An answer can take up to 1200 ms, so taps 300 ms apart often meet changes still under way.
      await jest.advanceTimersByTimeAsync(300);
    }
    await jest.runAllTimersAsync();
    // In the end the backend and the page must both agree with the model.
    expect([held, shown()]).toEqual([wanted, wanted]);
  });
  // The fixed seed gives the same 200 runs each time, so a failure can be repeated.
  await assert(property, { numRuns: 200, seed: 1 });
  jest.useRealTimers();
});

test.each([
  [{ status: 'error' }, '提示: 保存错误'],
  [new Error('offline'), `提示: ${MAY_BE_DONE}`],
])('ticks that end with %j are put back, and it is said', async (answer, said) => {
  const line = lineOf({ selected: true });
  // The cart holds this one ticked line, so either control turns `isAllSelect` to false.
  const { page } = open(undefined, line);
  page.replies[LOAD] = { cartData: { groupItems: [{ cartitems: [line] }] } };
  await page.show();
  for (const [method, action] of [
    ['qorprod_cart.update_selected', 'toggleSelect'],
    ['qorprod_cart.update_selected_all', 'toggleAllSelect'],
  ] as const) {
    page.replies[method] = answer;
    const tap = page.fire(action, line);
    // Looked at before the tap is awaited, while the edit still shows.
    expect(isAllSelect(page.state)).toBe(false);
    // The case with a thrown error may reject here; what counts is the state afterwards.
    await tap.catch(() => {});
    // `splice(0)` also empties what was said, so that the second control starts afresh.
    expect([isAllSelect(page.state), page.said.splice(0), page.kwargsOf(method).length]).toEqual([true, [said], 1]);
  }
});

test('a cart that is opened again waits for what was changed in the one before, but not for long', async () => {
  jest.useFakeTimers();
  const held = heldReplies();
  const { page, enter } = open(held.reply);
  // Opens another page that shares the globals of the first, as that is where a cart finds the
  // changes under way. Returns how many loads it has made after the given time.
  const loadsOfNext = async (time: number) => {
    const next = open().page;
    next.globals = page.globals;
    void next.show();
    await jest.advanceTimersByTimeAsync(time);
    return next.kwargsOf(LOAD).length;
  };
  void enter(3);
  // Each new page waits for itself: the first has not given up after 4900 ms, while the second has
  // loaded by 5000 ms.
  expect([await loadsOfNext(4900), await loadsOfNext(5000)]).toEqual([0, 1]);
  await held.answer(0, {});
  // With the change answered there is nothing left to wait for, and the load goes out at once.
  expect(await loadsOfNext(0)).toBe(1);
  jest.useRealTimers();
});

test("what still waits when the login ends is not sent as the next person's", async () => {
  const held = heldReplies();
  const { page, enter } = open(held.reply);
  void enter(3);
  // Queued behind the entry whose answer is held, so it is still unsent when the login ends.
  const tap = page.fire('toggleAllSelect');
  await settle();
  reportLoginEnd();
  await held.answer(0, {});
  await tap;
  expect(page.kwargsOf('qorprod_cart.update_selected_all')).toEqual([]);
});

test('a cart that could not be loaded after a change says so, until it could be', async () => {
  const { page, enter } = open();
  page.replies[LOAD] = new Error('offline');
  // The change itself succeeds here; it is the reload after it that rejects.
  await expect(enter(3)).rejects.toThrow();
  expect(page.state.hasFailed).toBe(true);
  page.replies[LOAD] = { cartData: { groupItems: [] } };
  await enter(4);
  expect(page.state.hasFailed).toBe(false);
});

// Without a member the load ends early: it counts as loaded, not as failed.
test('a guest is offered the login, not a retry, and no cart is asked for', async () => {
  const { page } = open();
  page.isLoggedIn = false;
  await page.show();
  expect([page.state.isLoad, page.state.hasFailed, page.kwargsOf(LOAD)]).toEqual([true, false, []]);
});

test('a cancelled delete sends nothing and reloads', async () => {
  const { page } = open();
  page.confirms = false;
  await page.fire('deleteProduct', lineOf());
  expect([page.kwargsOf('qorprod_cart.delete'), page.kwargsOf(LOAD)]).toEqual([[], [{ scene: '字符串' }]]);
});

test('of overlapping loads the newest counts', async () => {
  const held = heldReplies();
  const page = openPage(storeOffTheTabs, { replies: { [LOAD]: held.reply } });
  const loads = [page.fire('loadDataRefreshPrice'), page.fire('loadDataRefreshPrice')];
  // The second load is answered first, so the older total of 1 arrives last and has to be dropped.
  await held.answer(1, { cartData: { totalPrice: 2 } });
  await held.answer(0, { cartData: { totalPrice: 1 } });
  await Promise.all(loads);
  expect(page.state.cartData?.totalPrice).toBe(2);
});

test('as a tab the cart keeps its badge at the count', async () => {
  const tabs = {
    // The cart is the second tab, hence index 1 in both calls below.
    getTabBarGroupSlugs: () => ['default-home', 'app_usedcar-qorprod_cart'],
    setTabBarBadge: jest.fn(),
    removeTabBarBadge: jest.fn(),
  };
  const page = openPage((vyk: DarurVykProxy) => cartStore(Object.assign(vyk, tabs)));
  for (const total_count of [3, 0]) {
    page.replies[LOAD] = { meta: { total_count } };
    await page.fire('loadDataRefreshPrice');
  }
  expect(tabs.setTabBarBadge.mock.calls).toEqual([[{ index: 1, text: '3' }]]);
  expect(tabs.removeTabBarBadge.mock.calls).toEqual([[{ index: 1 }]]);
});

// In the first round the refusal is told and the checkout stays closed. In the second the change
// is made, and the ticked line lets the checkout open.
test('the checkout opens once the change under way is made, and stays closed when it is refused', async () => {
  const held = heldReplies();
  const { page, enter } = open(held.reply);
  page.replies[LOAD] = { cartData: { groupItems: [{ id: 1, cartitems: [lineOf({ selected: true })] }] } };
  await page.show();
  for (const [call, status] of ['error', 'success'].entries()) {
    void enter(3 + call);
    const tap = page.fire('clickSubmit');
    await settle();
    expect(page.opened).toEqual([]);
    await held.answer(call, { status });
    await tap;
  }
  expect([page.said, page.opened]).toEqual([['提示: 保存错误'], ['qorprod_checkout']]);
});

test('the checkout waits for a change that was begun while it waited', async () => {
  const held = heldReplies();
  const { page, enter } = open(held.reply);
  page.replies[LOAD] = { cartData: { groupItems: [{ id: 1, cartitems: [lineOf({ selected: true })] }] } };
  await page.show();
  void enter(3);
  const tap = page.fire('clickSubmit');
  await settle();
  // Joins the changes after the checkout has begun to wait, so waiting once for those of the start
  // would not do.
  void enter(4);
  await held.answer(0, { status: 'success' });
  expect(page.opened).toEqual([]);
  await held.answer(1, { status: 'success' });
  await tap;
  expect(page.opened).toEqual(['qorprod_checkout']);
});

test('an order that was left while it was sent takes its lines out of the cart', async () => {
  const { page } = open();
  let end = () => {};
  // Stands for an order still being sent when the cart is shown. The first load doesn't wait for
  // it; its end brings the second.
  page.globals[ORDER_UNDER_WAY] = new Promise<void>((resolve) => (end = resolve));
  await page.show();
  expect(page.kwargsOf(LOAD)).toHaveLength(1);
  end();
  await settle();
  expect(page.kwargsOf(LOAD)).toHaveLength(2);
});
