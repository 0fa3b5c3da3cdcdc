/*
 * Runs the order detail store on a test page with canned replies, and checks what it stores, says
 * and opens. `open` loads an order once through `show`; a test then swaps single replies and fires
 * a handler.
 */
import { heldReplies, openPage } from '../../testing';
import { orderDetailStore } from './orderDetail.store';

const DETAIL = 'qororder_user.detail';
const orderOf = (data: object) => ({ object: { uuid: 'o', data } });

async function open(data: object, followsDetailLink = true) {
  const page = openPage((vyk) => orderDetailStore(vyk, { followsDetailLink }), {
    query: { uuid: 'o' },
    replies: { [DETAIL]: orderOf(data), 'get/pagetemplate_web/get_pagetemplate_configs': { object: {} } },
  });
  await page.show();
  return page;
}

// When the link is followed, the page is replaced and loadItem stores no item, hence the undefined
// in the first row.
it.each([
  [true, ['own?uuid=o replace'], undefined],
  [false, [], 'o'],
])('follows the link to a kind’s own page: %s', async (follows, opened, shown) => {
  const page = await open({ vykhref_orderdetail: 'own' }, follows);
  expect([page.opened, page.state.item?.uuid]).toEqual([opened, shown]);
});

it('shows the cancelled order, though an earlier load answers later', async () => {
  const page = await open({ state: 'topay' });
  const held = heldReplies();
  page.replies[DETAIL] = held.reply;
  // Not awaited here, because its detail request stays open until `held.answer(0, …)` below.
  const shown = page.show();
  page.replies[DETAIL] = orderOf({ state: 'cancel' });
  await page.fire('cancelOrder');
  await held.answer(0, orderOf({ state: 'topay' }));
  await shown;
  expect(page.state.item?.data.state).toBe('cancel');
});

it.each([
  ['cancelOrder', 'cancel', undefined, '取消失败！'],
  ['cancelOrder', 'cancel', '已付款', '取消失败！已付款'],
  ['confirmOrder', 'success', undefined, '操作错误！'],
] as const)('tells why %s was refused', async (action, step, message, text) => {
  const page = await open({});
  page.replies[`qororder_user.create_action_user_${step}`] = { status: 'error', message };
  await page.fire(action);
  // The single detail request is the one made on opening, so a refused action must not load the
  // order again.
  expect([page.said, page.kwargsOf(DETAIL).length]).toEqual([[`提示: ${text}`], 1]);
});

// The first tap finds no child order and only tells so; the second gets one and opens the payment
// with uuid 'child' instead of 'o'.
it('pays the child order of a combined payment, if there is one', async () => {
  const page = await open({ payment_code: 'MONEY_WXPAY' });
  await page.fire('goPay');
  page.replies['qororder_user.get_topay_child_order'] = { object: { uuid: 'child' } };
  await page.fire('goPay');
  expect([page.said, page.opened]).toEqual([['提示: 订单无需支付，请刷新页面'], ['qororder_payment order_uuid=child']]);
});
