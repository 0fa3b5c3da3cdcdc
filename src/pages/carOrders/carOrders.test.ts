/*
 * Tests the stores for bookings, order lists, payments and order details without drawing a screen.
 * `openPage` opens a store with canned replies, keyed by backend method; a test then shows the
 * page, fires actions by name and checks what was sent, said and opened. Time is faked throughout,
 * so work that waits on a timer needs the clock moved by hand, which `finish` does.
 */
import { openPage } from '../common/testing';
import { buyerDetailStore } from './detail/buyerDetail';
import { sellerDetailStore } from './detail/sellerDetail';
import { orderListStore } from './orderList.store';
import { duePaymentStore } from './payment/duePayment.store';
import { dueResultStore } from './payment/dueResult.store';
import { deposit, fee } from './payment/dues';
import { bookingStore } from './viewings/booking.store';
import { reservationsStore } from './viewings/reservations.store';

/**
 * A successful reply with one record. Its id 1 is the one that the payment tests expect in the
 * updates.
 */
const listOf = (data: object) => ({ status: 'success', objects: [{ id: 1, uuid: 'deal', data }] });
const refusal = { status: 'error' };
const query = { uuid: 'deal' };

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
// Also undoes a system time set by a test, so that it can't leak into the next one.
afterEach(() => jest.useRealTimers());

/**
 * Moves the clock by a second before it awaits the work. The other way round, work that waits on a
 * timer would hang, since nothing else moves a faked clock.
 */
async function finish(work: Promise<unknown>) {
  await jest.advanceTimersByTimeAsync(1000);
  await work;
}

describe('a booking', () => {
  async function openBooking(isLoggedIn = true) {
    // The `store` given here is expected again in the record that the booking creates.
    const replies = { 'car_info_admin.list': listOf({ store_info_uuid: 'store' }) };
    const page = openPage(bookingStore, { replies, query: { car_uuid: 'deal' }, isLoggedIn });
    await page.show();
    page.store.commit('setState', { 'state.formData.name': '卓玛', 'state.formData.mobile': '1' });
    return page;
  }

  test('is offered for a year from today in UTC+8', async () => {
    // Half past midnight on 29 February in UTC+8, though still the 28th in UTC. A year later there
    // is no 29 February, so the last day rolls over to 1 March 2029.
    jest.setSystemTime(new Date('2028-02-28T16:30:00Z'));
    expect((await openBooking()).state).toMatchObject({ startTime: '2028-02-29', endTime: '2029-03-01' });
  });

  test('is made once for the chosen day, however often the button is tapped', async () => {
    const page = await openBooking();
    await page.fire('handleMultipleChange', undefined, { detail: { value: '2027-01-05' } });
    const first = page.fire('确认预约');
    // The second tap comes half a second after the first, while the first is not yet awaited.
    await jest.advanceTimersByTimeAsync(500);
    await finish(Promise.all([first, page.fire('确认预约')]));
    const day = '2027-01-05T00:00:00.00000';
    // `toMatchObject` also compares the length of an array, so a second booking would fail here.
    expect(page.kwargsOf('reservation_record_admin.create')).toMatchObject([
      { formData: { reservation_date_start: day, reservation_date_end: day, store_info_uuid: 'store' } },
    ]);
    expect(page.opened).toEqual(['reservation car_uuid=deal']);
  });

  test('opens no list over another page', async () => {
    const page = await openBooking();
    const booked = page.fire('确认预约');
    // The other page comes on top while the booking is under way: the success is still announced,
    // but no list opens.
    page.cover();
    await finish(booked);
    expect([page.said, page.opened]).toEqual([['预约成功'], []]);
  });

  test.each(['car_info_admin.list', 'qoruser_member_web.get_create_member'])(
    'can be loaded again when %s is refused',
    async (method) => {
      // The computed key comes last, so in the first case the refusal replaces the car's reply. In
      // the second the car loads and the member is refused.
      const replies = { 'car_info_admin.list': listOf({}), [method]: refusal };
      const page = openPage(bookingStore, { replies, query: { car_uuid: 'deal' } });
      await page.show();
      expect(page.state).toMatchObject({ isReady: false, hasFailed: true });
    },
  );

  test('is not sent for a guest, who logs in and sends what they have typed', async () => {
    const page = await openBooking(false);
    await page.fire('确认预约');
    expect([page.said, page.opened]).toEqual([['提示: 请填写正确的预约人！'], ['feature-login']]);
    page.isLoggedIn = true;
    // Showing the page again after the login must not wipe the name and mobile typed before it,
    // which the created record proves.
    await page.show();
    await finish(page.fire('确认预约'));
    expect(page.kwargsOf('reservation_record_admin.create')).toMatchObject([
      { formData: { member_uuid: 'member', name: '卓玛', mobile: '1' } },
    ]);
  });

  test('is cancelled while another is, but not twice', async () => {
    const page = openPage(reservationsStore);
    await page.show();
    // All three are fired before any is awaited. The repeated 1 is dropped while 2 goes through,
    // so the guard works by reservation and not for the action as a whole.
    await Promise.all([1, 1, 2].map((id) => page.fire('取消预约', id)));
    expect(page.kwargsOf('reservation_record_admin.update').map(({ id }) => id)).toEqual([1, 2]);
  });
});

// Columns: the replies, the updates of the car, the message, and the loads of the list. A refused
// order update leaves the car alone and the list at its first load. If only the car's update is
// refused, the order is already cancelled, so the list loads a second time.
test.each([
  [{}, 1, '取消成功', 2],
  [{ 'car_order_admin.update': refusal }, 0, '提示: 取消失败！', 1],
  [{ 'car_info_admin.update': refusal }, 1, '提示: 操作错误(action72)', 2],
])(
  'a car is freed only after its order was cancelled, which the list shows (%#)',
  async (replies, carUpdates, said, loads) => {
    const page = openPage(orderListStore, { replies });
    await page.show();
    await page.fire('取消订单', { id: 1, data: { car_info_uuid__toone: { id: 9 } } });
    expect([page.kwargsOf('car_info_admin.update').length, page.said]).toEqual([carUpdates, [said]]);
    expect(page.kwargsOf('car_order_admin.list')).toHaveLength(loads);
  },
);

describe('the payment page', () => {
  const methods = { 'qororder_payment.list': listOf({ code: 'WXPAY' }) };
  // `data` can override the unpaid `deposit_type`, and `more` can replace a reply, because both
  // are spread last. With `confirms: false` the page's dialogs are declined.
  const openDeposit = (data: object, more = {}) =>
    openPage(duePaymentStore(deposit), {
      query,
      confirms: false,
      replies: { ...methods, 'car_order_admin.list': listOf({ deposit_type: 'key_0', ...data }), ...more },
    });

  // An unpaid 0 is marked paid and the page goes back; a paid 0 just goes back. In the last row
  // the amount is missing, which must not be taken for 0.
  test.each([
    [{ deposit: 0 }, [{ id: 1, formData: { deposit_type: 'key_1' } }], ['back']],
    [{ deposit: 0, deposit_type: 'key_1' }, [], ['back']],
    [{}, [], []],
  ])('marks paid only an unpaid amount of 0, also after "取消" (%#)', async (data, updates, opened) => {
    const page = openDeposit(data);
    await finish(page.show());
    expect([page.kwargsOf('car_order_admin.update'), page.opened]).toEqual([updates, opened]);
  });

  test('settles no amount of 0 for a buyer who has left before it arrived', async () => {
    const page = openDeposit({ deposit: 0 });
    // Not awaited, so that the page is covered before the order arrives.
    const shown = page.show();
    page.cover();
    await finish(shown);
    expect([page.modals, page.kwargsOf('car_order_admin.update')]).toEqual([[], []]);
  });

  test.each([
    [{}, [], ['pay replace']],
    [{ 'car_order_admin.update': refusal }, ['提示: 操作错误'], []],
  ])('saves the method once, and pays only if that held (%#)', async (replies, said, opened) => {
    const page = openDeposit({ deposit: 5, order_id__toone: { _vyk_pay_url: 'pay' } }, replies);
    await page.show();
    // Two taps at once must lead to a single update. Where that update is refused, the payment
    // address stays unopened.
    await Promise.all([page.fire('payNow'), page.fire('payNow')]);
    expect(page.kwargsOf('car_order_admin.update')).toEqual([{ id: 1, formData: { payment_code: 'WXPAY' } }]);
    expect([page.said, page.opened]).toEqual([said, opened]);
  });

  test('shows a fee, with its name, unless it is paid', async () => {
    // The sale carries no sign of a paid fee, so the 599 counts as due.
    const replies = { ...methods, 'sale_car_admin.list': listOf({ service_fee: 599, product_name: '服务费' }) };
    const page = openPage(duePaymentStore(fee), { query, replies });
    await page.show();
    expect(page.state.bill).toMatchObject({ isDue: true, amount: 599, caption: '服务费' });
  });
});

// The last column counts the backend calls within four seconds: an unpaid deposit is asked for
// again, while a paid or refunded one is settled after a single call.
test.each([
  ['key_0', 'unpaid', 2],
  ['key_1', 'paid', 1],
  ['key_2', null, 1],
])('the result of a deposit in %s is %s', async (deposit_type, verdict, loads) => {
  const replies = { 'car_order_admin.list': listOf({ deposit_type }) };
  const page = openPage(dueResultStore(deposit), { query, replies });
  // Not awaited, because the clock must move while the page is still asking.
  void page.show();
  await jest.advanceTimersByTimeAsync(4000);
  expect([page.state.verdict, page.calls.length]).toEqual([verdict, loads]);
  await page.leave();
});

describe('a detail page', () => {
  test('says so and leaves when there is no such order', async () => {
    // No reply is set up for the order, so the page finds none.
    const page = openPage(buyerDetailStore, { query });
    await page.show();
    expect([page.said, page.opened]).toEqual([['加载错误'], ['back']]);
  });

  // Without a car no request may go out at all, as a filter without a value would match the orders
  // of other cars.
  test.each([
    [null, []],
    ['car', [{ filters: { data__car_info_uuid: 'car', data__order_status: 'key_3' } }]],
  ])('looks for a delivery only of its own car (%s)', async (car_info_uuid, asked) => {
    const page = openPage(sellerDetailStore, { query, replies: { 'sale_car_admin.list': listOf({ car_info_uuid }) } });
    await page.show();
    expect(page.kwargsOf('car_order_admin.list')).toMatchObject(asked);
  });

  // A refusal by the backend and a broken connection must end alike: the sale stays in the state,
  // and the page counts as failed but not ready.
  test.each([refusal, new Error('offline')])(
    'keeps the sale when its delivery is not to be had (%#)',
    async (reply) => {
      const replies = { 'sale_car_admin.list': listOf({ car_info_uuid: 'car' }), 'car_order_admin.list': reply };
      const page = openPage(sellerDetailStore, { query, replies });
      await page.show();
      expect(page.state).toMatchObject({ item: { uuid: 'deal' }, ready: false, hasFailed: true });
    },
  );
});
