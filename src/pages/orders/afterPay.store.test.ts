/*
 * Checks how often the after-payment store reloads an order, how it tells of refusals and which
 * detail it opens. Fake timers replace real waiting: watch opens the page with one prepared reply,
 * starts the show and then moves the clock forward.
 */
import { openPage } from '../common/testing';
import { afterPayStore } from './afterPay.store';

const METHOD = 'qororder_order.get_payment_data';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

async function watch(reply: object, milliseconds = 0) {
  const page = openPage(afterPayStore, { query: { order_uuid: 'o' }, replies: { [METHOD]: reply } });
  // The show is not awaited, because any timer it waits on moves only with the next line.
  void page.show();
  await jest.advanceTimersByTimeAsync(milliseconds);
  return page;
}

it.each([
  ['topay', 4],
  ['tosend', 3],
])('loads an order in "%s" %i times within 11 seconds', async (state, loads) => {
  expect((await watch({ object: { uuid: 'o', data: { state } } }, 11_000)).kwargsOf(METHOD)).toHaveLength(loads);
});

it('tells of a lasting refusal once, and shows the order when it comes', async () => {
  const page = await watch({ status: 'error' }, 11_000);
  // The reply changes while the page is still watching, so the order can only arrive through a
  // later load.
  page.replies[METHOD] = { object: { uuid: 'o', data: { state: 'tosend' } } };
  await jest.advanceTimersByTimeAsync(5000);
  expect([page.said, page.state.order?.uuid]).toEqual([['提示: 订单加载错误'], 'o']);
});

it('opens the parent of a combined payment', async () => {
  // The parent has its own detail link, so the opened address proves both the link and the uuid p.
  const parent = { data: { payment_code: 'MONEY_WXPAY', vykhref_orderdetail: 'own' } };
  const page = await watch({
    object: {
      uuid: 'o',
      data: { is_limit_payment_code: true, parent_order_uuid: 'p', parent_order_uuid__toone: parent },
    },
  });
  await page.fire('goOrderDetail');
  expect(page.opened).toEqual(['own?uuid=p replace']);
});
