/*
 * Tests the checkout store against a faked backend, together with the points, delivery time and
 * digest helpers. Store tests open a page with canned replies, fire its methods, and then look at
 * the state, the dialogs and toasts, the pages opened or the arguments sent. Where the order of
 * answers matters, held replies are answered by their index. Amounts are in fen, so a total of
 * 1000 is 10 yuan.
 */
import { wait } from '../behaviours';
import { heldReplies, openPage, settle } from '../testing';
import { checkoutStore } from './checkout.store';
import { createCheckoutState, hoursAfter } from './checkoutState';
import { digestOfShown } from './digestOfShown';
import { clacCreditPrice, creditTipsOf } from './points';

const PRICE = 'qorprod_order.get_checkout_data';
const record = (uuid: string, data = {}) => ({ id: 1, uuid, data });
/**
 * One group without lines is enough for submit, which looks at the length of groupItems.
 */
const priced = (config = {}, totalPrice = 1000) => ({
  cartData: { groupItems: [{ id: 1 }], totalPrice },
  config: record('c', config),
});
const refused = (type?: string) => ({ status: 'error', message: '不行', message_data: { type } });

const open = (replies = {}, around = {}) =>
  openPage((vyk) => checkoutStore(vyk, { methods: 'qorprod_order', orderType: 'product' }), {
    replies: { [PRICE]: priced(), 'qoraddress_address_web.get_default': { object: record('default') }, ...replies },
    ...around,
  });

// The pick comes from storage and its current form from the list, hence the name 改 in the state.
// Once the list is empty the third show falls back to the default address, as the sent uuids
// prove.
test('a picked address outlasts later shows as it was last edited, until it is deleted', async () => {
  const page = open(
    { 'qoraddress_address_web.list': { objects: [record('picked', { name: '改' })] } },
    { storage: { qoraddress_addressbook: record('picked') } },
  );
  await page.show();
  await page.show();
  expect(page.state.addressbook).toEqual(record('picked', { name: '改' }));
  page.replies['qoraddress_address_web.list'] = { objects: [] };
  await page.show();
  expect(page.kwargsOf(PRICE).map((sent) => sent.addressbook_uuid)).toEqual(['picked', 'picked', 'default']);
});

test('an address that is the default no longer stays while no other is', async () => {
  const page = open({ 'qoraddress_address_web.list': { objects: [record('default')] } });
  await page.show();
  page.replies['qoraddress_address_web.get_default'] = {};
  await page.show();
  expect(page.state.addressbook?.uuid).toBe('default');
});

test('the first shipment is chosen and priced', async () => {
  const page = open({
    [PRICE]: priced({ shipment_merge_mode: 'user' }),
    'qorshipment_shipment_web.list': { objects: [record('a'), record('b')] },
  });
  // The config that allows a choice arrives with the first pricing, so that one goes out with null
  // and a second follows with 'a'.
  await page.show();
  expect(page.kwargsOf(PRICE).map((sent) => sent.shipment_uuid)).toEqual([null, 'a']);
});

// A row gives the kind of refusal, the dialogs counted over one show and one submit, and the pages
// opened. Of these kinds, undefined alone replaces the checkout by the cart.
test.each([
  ['shipment_error', 2, []],
  ['credit_error', 1, []],
  [undefined, 1, ['qorprod_cart replace']],
])('a lasting refusal of the kind %s is told %i times, and nothing can be submitted', async (type, told, opened) => {
  const page = open({ [PRICE]: refused(type) });
  await page.show();
  await page.fire('submit');
  expect([page.modals.length, page.opened, page.isLoading, page.kwargsOf('qorprod_order.submit')]).toEqual([
    told,
    opened,
    false,
    [],
  ]);
});

test('of overlapping pricings the newest counts, also against a refusal', async () => {
  const held = heldReplies();
  const page = open({ [PRICE]: held.reply });
  const loads = [page.fire('loadDataRefreshPrice'), page.fire('loadDataRefreshPrice')];
  // The later request is answered first. The earlier one's refusal then arrives stale: it may
  // neither replace the total of 2 nor open a dialog.
  await held.answer(1, priced({}, 2));
  await held.answer(0, refused());
  await Promise.all(loads);
  expect([page.state.cartData?.totalPrice, page.modals]).toEqual([2, []]);
});

/**
 * At 0.01 yuan a point is worth one fen, so points and fen have the same number here. An order of
 * 1000 thus takes 1000 points at most, below the configured 3000.
 */
const POINTS = { credit_exchange_ratio: 0.01, credit_min_exchange: 100, credit_max_exchange: 3000 };
const withPoints = (points: number) => ({
  ...priced(POINTS),
  cartData: { groupItems: [{ id: 1 }], totalPrice: 1000 - points, creditPrice: points, useCredit: points },
});

/**
 * The fake backend grants whatever use_credit is sent; 150 gives a total of 850. The typed text is
 * merely committed to the state, not confirmed.
 */
async function typePoints(typed: string | undefined) {
  const page = open({
    [PRICE]: ({ use_credit }: { use_credit: number }) => withPoints(use_credit),
    'qoruser_member_web.get_create_member': { status: 'success', object: record('m', { credit: 5000 }) },
  });
  await page.show();
  await page.fire('openCreditPop');
  page.store.commit('setState', { 'state.use_credit': typed });
  return page;
}

// An empty string becomes 0 and fails the least of 100, while undefined becomes NaN, for which
// both comparisons are false, so the sheet closes with no toast.
test.each([
  ['50', ['提示: 最少需要使用100积分'], true],
  ['', ['提示: 最少需要使用100积分'], true],
  ['1200', ['提示: 最多可使用1000积分'], true],
  ['150', ['抵扣1.5元'], false],
  [undefined, [], false],
])('confirming %p points says %j', async (typed, said, staysOpen) => {
  const page = await typePoints(typed);
  await page.fire('onCreditChange');
  expect([page.said, page.state.showCreditPop]).toEqual([said, staysOpen]);
});

test('points whose pricing is overtaken are still the ones that the order is sent with', async () => {
  const page = await typePoints('150');
  const held = heldReplies();
  page.replies[PRICE] = held.reply;
  const steps = [page.fire('onCreditChange'), page.fire('loadDataRefreshPrice')];
  // This answer is already overtaken. If onCreditChange went on from it, closeCreditPop would copy
  // the old useCredit of 0 and empty the field, so it has to last until the second.
  await held.answer(0, withPoints(150));
  await held.answer(1, withPoints(150));
  await Promise.all(steps);
  expect([page.state.use_credit, page.state.cartData?.totalPrice]).toEqual([150, 850]);
});

test('the submit names the last missing answer, and then sends no title and no unwanted address', async () => {
  const fields = ['甲', '乙'].map((label) => ({ key: label, label, required: true }));
  const page = open({
    [PRICE]: priced({ is_order_form: true, order_form: { fields } }),
    'qorprod_order.submit': { order: { uuid: 'o' } },
  });
  await page.show();
  await page.fire('submit');
  // An empty list counts as an answer, so both fields pass. Two submits at once must yield one
  // order.
  page.store.commit('setState', { 'state.formData': { 甲: 1, 乙: [] } });
  await Promise.all([page.fire('submit'), page.fire('submit')]);
  expect([page.said, page.opened]).toEqual([
    ['提示: 选项 乙 必须填写', '提交成功'],
    ['qororder_payment order_uuid=o replace'],
  ]);
  expect(page.kwargsOf('qorprod_order.submit')).toMatchObject([{ addressbook_uuid: null, totalPrice: 1000 }]);
  expect(page.kwargsOf('qorprod_order.submit')[0]).not.toHaveProperty('receipt_uuid');
});

// The order is worth 700 + 300 = 1000 fen before points. At 0.29 yuan a point that has room for 34
// points, fewer than the least of 100, hence no exchange. 0.29 * 100 is 28.999999999999996 in
// floating point, so the ratio has to be rounded to read 29. The typed 1200 previews as 1000, the
// order's worth.
test.each([
  [0.01, 5000, '本单可使用100-1000积分', '100积分抵1元', 1000],
  [0.01, 99, '无法使用积分抵扣', '100积分抵1元', 1000],
  [0.29, 5000, '无法使用积分抵扣', '100积分抵29元', 1000],
])('at %d yuan a point a balance of %i reads "%s"', (credit_exchange_ratio, credit, summary, ratio, preview) => {
  const figures = {
    member: record('m', { credit }),
    config: record('c', { credit_exchange_ratio, credit_min_exchange: 100, credit_max_exchange: 3000 }),
    cartData: { totalPrice: 700, creditPrice: 300 },
    use_credit: '1200',
  };
  expect(creditTipsOf(figures, String)).toMatchObject({ summary, credit_exchange_ratio_summary: ratio });
  expect(clacCreditPrice(figures)).toBe(preview);
});

test('delivery times are reckoned in UTC+8', () => {
  // 16:01 in UTC is 00:01 on 1 January in UTC+8, so the following day is the 2nd, not the 1st.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2024-12-31T16:01:00Z'));
  expect(createCheckoutState().delivery_start_datetime).toBe('2025-01-02T06:00:00.000');
  now.mockRestore();
  expect(hoursAfter('2024-06-01T22:30:00.000', 3)).toBe('2024-06-02T01:30:00.000');
});

describe('what is under way when the order is submitted', () => {
  // Shows the page, then holds further pricings, starts prepare without awaiting it and submits.
  // It checks that no order is sent while the pricing hangs, and hands over the held replies.
  const submitted = async (prepare: (page: ReturnType<typeof open>) => unknown) => {
    const page = open({ 'qorprod_order.submit': { order: { uuid: 'o' } } });
    await page.show();
    const held = heldReplies();
    page.replies[PRICE] = held.reply;
    void prepare(page);
    const submission = page.fire('submit');
    await settle();
    expect(page.kwargsOf('qorprod_order.submit')).toEqual([]);
    return { page, held, submission };
  };

  test.each([
    ['a pricing', (page: ReturnType<typeof open>) => page.fire('loadDataRefreshPrice')],
    ['a show', (page: ReturnType<typeof open>) => page.show()],
  ])('is %s that it waits for', async (_what, prepare) => {
    const { page, held, submission } = await submitted(prepare);
    await held.answer(0, priced({}, 700));
    await submission;
    expect(page.kwargsOf('qorprod_order.submit')).toMatchObject([{ totalPrice: 700 }]);
  });

  // The digest is taken before the refresh brings 'other', and the order carries it although the
  // goods have changed by then. The three pricings are the show, the refresh and one after the
  // refusal.
  test('may bring other goods: the backend is told which were seen, and the page shows what there is', async () => {
    const priceOf = (product_uuid: string) => ({
      ...priced(),
      cartData: { groupItems: [{ id: 1, cartitems: [{ data: { product_uuid, product_quantity: 1 } }] }] },
    });
    const page = open({ [PRICE]: priceOf('seen'), 'qorprod_order.submit': refused('order_changed') });
    await page.show();
    const seen = digestOfShown(page.state);
    page.replies[PRICE] = priceOf('other');
    void page.fire('loadDataRefreshPrice');
    await page.fire('submit');
    expect(page.calls.find(({ method }) => method === 'qorprod_order.submit')?.params).toEqual({ shown: seen });
    expect(page.said).toEqual(['提示: 提交失败：不行']);
    expect([digestOfShown(page.state) === seen, page.kwargsOf(PRICE).length]).toEqual([false, 3]);
  });

  test('is tried again once, and sends nothing without figures', async () => {
    const { page, held, submission } = await submitted((opened) => opened.fire('loadDataRefreshPrice').catch(() => {}));
    // Answer 0 fails the pricing under way; answer 1 fails the one that submit starts through
    // init. After that it gives up.
    await held.answer(0, new Error('offline'));
    await held.answer(1, new Error('offline'));
    await submission;
    expect([page.said, page.kwargsOf('qorprod_order.submit')]).toEqual([['提示: 订单提交失败请重试'], []]);
  });
});

test('an order whose answer was lost is looked for as soon as the network is back', async () => {
  const page = open({ 'qororder_user.list': { objects: [record('lost')] } });
  await page.show();
  page.replies['qorprod_order.submit'] = page.replies[PRICE] = () => new Error('offline');
  await expect(page.fire('submit')).rejects.toThrow('offline');
  await wait(0);
  await settle();
  expect(page.opened).toEqual([]);

  // An empty cart after a lost answer makes the store look up the newest order of the same type
  // and price and open its payment. The count of 1 shows that no second order is sent.
  page.replies[PRICE] = { cartData: { groupItems: [] } };
  await page.fire('submit');
  expect(page.kwargsOf('qororder_user.list')).toMatchObject([
    { limit: 1, filters: { data__type: 'product', data__price: 1000 }, order_by: ['-id'] },
  ]);
  expect([page.opened, page.kwargsOf('qorprod_order.submit').length]).toEqual([
    ['qororder_payment order_uuid=lost replace'],
    1,
  ]);
});

test('points that were spent elsewhere meanwhile are off the checkout once the order is refused', async () => {
  const page = await typePoints('150');
  await page.fire('onCreditChange');
  page.replies['qorprod_order.submit'] = refused('credit_error');
  await page.fire('submit');
  expect([page.state.cartData?.totalPrice, page.kwargsOf(PRICE).at(-1).use_credit]).toEqual([1000, 0]);
});

test('typed points are priced only once they are confirmed', async () => {
  const page = await typePoints('150');
  await page.show();
  await page.fire('onCreditChange');
  await page.show();
  // In order: first show, show with 150 typed, confirmation, and a show that repeats the points
  // applied.
  expect(page.kwargsOf(PRICE).map(({ use_credit }) => use_credit)).toEqual([0, 0, 150, 150]);
});
