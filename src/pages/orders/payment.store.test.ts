/*
 * Exercises the order payment store from opening the page to tapping pay, with fake timers and
 * prepared replies. open lays a test's data over a payable order of price 500, shows the page and
 * runs its timers out, so a test begins once loading is over.
 */
import { toTimeText } from '../../runtime/dateformat';
import type { OrderData } from '../common/orders/orderRecords';
import { openPage } from '../common/testing';
import { orderPaymentStore } from './payment.store';

/**
 * The id is the index and the uuid repeats the code, so methods[1] is ALIPAY with id 1.
 */
const methods = ['WXPAY', 'ALIPAY', 'MONEY', 'BANK'].map((code, id) => ({ id, uuid: code, data: { code } }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Work and timers have to run side by side: awaiting the work first would hang if it waited for a
 * timer that nothing moves.
 */
const finish = (work: Promise<unknown>) => Promise.all([work, jest.runAllTimersAsync()]);

async function open(data: OrderData = {}) {
  const order = {
    state: 'topay',
    price: 500,
    order_id: '20',
    order_id__toone: { _vyk_pay_url: 'charge?id=3' },
    ...data,
  };
  const page = openPage(orderPaymentStore, {
    query: { order_uuid: 'o' },
    replies: {
      'qororder_order.get_payment_data': { object: { uuid: 'o', data: order } },
      'qororder_payment.list': { objects: methods },
    },
  });
  await finish(page.show());
  return page;
}

// A price of 0 leaves the page even in state topay, and an order's own vykhref_orderdetail takes
// the place of the usual detail page.
it.each<[OrderData, string]>([
  [{ state: 'tosend' }, 'qororder_orderdetail uuid=o replace'],
  [{ state: 'cancel', vykhref_orderdetail: 'own' }, 'own?uuid=o replace'],
  [{ price: 0 }, 'qororder_orderdetail uuid=o replace'],
])('gives way to the detail where nothing is to pay: %j', async (data, opened) => {
  expect((await open(data)).opened).toEqual([opened]);
});

// The limit is inclusive: 30,000 ms still go on to the charge page, while 29,999 bring one dialog
// and a step back. Either way two taps leave a single entry in opened.
it.each([
  [30_000, 0, 'charge?id=3 replace'],
  [29_999, 1, 'back'],
])('takes two taps as one with %i ms left', async (left, dialogs, opened) => {
  const page = await open({ pay_end_date: toTimeText(Date.now() + left) });
  await Promise.all([page.fire('payNow'), page.fire('payNow')]);
  expect([page.modals.length, page.opened]).toEqual([dialogs, [opened]]);
});

it.each([null, '1970-01-01T00:00:00.000000'])('knows no limit for the deadline %s', async (pay_end_date) => {
  const page = await open({ pay_end_date });
  await page.fire('payNow');
  expect(page.opened).toEqual(['charge?id=3 replace']);
});

it('stays, and says why, when Alipay is refused', async () => {
  const page = await open();
  // The refusal is put in place only after the page has loaded, so it meets the payment and not
  // the opening.
  page.replies['qororder_payment.update_return_url'] = { status: 'error', message: '订单已关闭' };
  await page.fire('selectPayMethod', methods[1]);
  await page.fire('payNow');
  expect(page.kwargsOf('qororder_payment.update_return_url')).toEqual([
    { channel: 'ALIPAY_APP', order_id: '20', return_url: '/', paymethod_code: 'ALIPAY' },
  ]);
  expect([page.said, page.opened]).toEqual([['提示: 订单已关闭'], []]);
});

// The order's payment_code picks the transfer without a tap on a method, so payNow gets as far as
// the voucher check and submits nothing.
it('takes up a transfer that was sent before, and wants its voucher', async () => {
  const page = await open({ payment_code: 'BANK', bank_data: { bank_remark: '尾号 0216' } });
  await page.fire('payNow');
  expect(page.said).toEqual(['提示: 请上传转账凭证']);
  expect(page.kwargsOf('qororder_user.submit_bank_data')).toEqual([]);
});
