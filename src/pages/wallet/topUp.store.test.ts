/*
 * Runs the top-up store against canned replies and checks what is asked, what is sent and what is
 * said afterwards. The cases centre on the two ways to give an amount, a product or a typed
 * figure, and on which of them wins. A helper opens the page and sets the typed amount.
 */
import { openPage } from '../common/testing';
import { topUpStore } from './topUp.store';

/**
 * Pairs of price and gift in fen. p0 costs nothing and is never offered, p1 is 50 yuan without a
 * gift, and p2 is 19.9 yuan with a gift of 2.5.
 */
const products = [
  [0, 900],
  [5000, 0],
  [1990, 250],
].map(([price, credit_price], id) => ({ id, uuid: `p${id}`, data: { price, credit_price } }));

/**
 * The page is shown first, so that p1 is already chosen. The amount is then written straight into
 * the state, which leaves that choice standing.
 */
async function open(charge: number | string | null) {
  const made = { order: { uuid: 'o' } };
  const page = openPage(topUpStore, {
    replies: {
      'qorcharge_product_web.list': { objects: products },
      'qorcharge_user.submit_charge': made,
      'qorcharge_user.submit_initiatecharge': made,
    },
  });
  await page.show();
  page.store.commit('setState', { 'state.charge': charge });
  return page;
}

/**
 * Gathers the requests of both submit methods, so a call to the wrong one shows up too.
 */
const sentBy = (page: Awaited<ReturnType<typeof open>>) => [
  ...page.kwargsOf('qorcharge_user.submit_charge'),
  ...page.kwargsOf('qorcharge_user.submit_initiatecharge'),
];

// A typed 0 counts as nothing typed, so p1 is ordered. '12.' is quoted as typed but sent as the
// number 12. 19.901 is 1990.1 fen, too far from p2's 1990 to match it.
test.each([
  [0, '是否确定充值 50 元？', { charge_product_uuid: 'p1' }],
  ['12.', '是否确定充值 12.', { charge: 12 }],
  [19.901, '是否确定充值 19.901', { charge: 19.901 }],
])('the amount %j asks "%s"', async (charge, content, sent) => {
  const page = await open(charge);
  await page.fire('submitOrder');
  expect([page.modals, sentBy(page)]).toMatchObject([[{ content }], [sent]]);
  expect([page.said, page.opened]).toEqual([['订单提交成功'], ['qororder_payment order_uuid=o replace']]);
});

// The first tap only swaps the typed amount for p2 and asks nothing. The second orders p2.
test('an amount that a product has selects it, and the next tap offers its gift', async () => {
  const page = await open(19.9);
  await page.fire('submitOrder');
  expect([page.state.charge, page.modals]).toEqual([null, []]);
  await page.fire('submitOrder');
  expect(page.modals).toMatchObject([{ content: '是否确定充值 19.9 元(赠送 2.5 元)？' }]);
});

// '0.0' and 'abc' are non-empty strings, so they reach the number check and fail it as 0 and NaN.
// '' counts as nothing typed, and the tap on the free amount has already dropped p1.
test.each([
  ['0.0', '充值金额必须大于0'],
  ['abc', '充值金额必须大于0'],
  ['', '请输入充值金额'],
])('after a tap on the free amount, %j sends nothing', async (charge, message) => {
  const page = await open(charge);
  await page.fire('charge');
  await page.fire('submitOrder');
  expect([page.said, sentBy(page)]).toEqual([[`提示: ${message}`], []]);
});

// Each show loads the products again, which must neither reset p2 to the first product nor choose
// one after a turn to the free amount.
test('the chosen amount outlasts a show, and takes the place of a typed one', async () => {
  const page = await open(30);
  await page.fire('selectItem', products[2]);
  await page.show();
  expect(page.state).toMatchObject({ activeItem: { uuid: 'p2' }, charge: null });
  await page.fire('charge');
  await page.show();
  expect(page.state.activeItem).toBeNull();
});

test('the products are offered though the balance fails to load', async () => {
  const page = openPage(topUpStore, {
    replies: {
      'qoruser_member_web.get_create_member': new Error('offline'),
      'qorcharge_product_web.list': { objects: products },
    },
  });
  await page.show();
  expect(page.state).toMatchObject({ ready: true, hasFailed: false, member: null, activeItem: { uuid: 'p1' } });
});
