/*
 * Tests the flash sale stores and the countdown. The store tests open a page with canned replies
 * keyed by backend method, fire actions by name, and check which pages were opened and which
 * arguments were sent. Replies are swapped midway to play a server whose answer changes.
 */
import { act, render, screen } from '@testing-library/react-native';
import { openPage } from '../common/testing';
import { flashCheckoutStore } from './flashCheckout.store';
import { flashDetailStore } from './flashDetail.store';
import { flashListStore } from './flashList.store';
import { SecondsCountdown } from './SecondsCountdown';

test('a kept slot takes its reloaded record, so that one which has opened can be bought', async () => {
  // Both slots share one is_buy, so they open together and differ by uuid alone.
  const slots = (is_buy: boolean) => ({ objects: ['a', 'b'].map((uuid) => ({ id: uuid, uuid, data: { is_buy } })) });
  const page = openPage(flashListStore, { replies: { 'qorkill_time_web.get_list_new': slots(false) } });
  const entry = { uuid: 'entry', data: { product_uuid: 'product' } };
  await page.show();
  // The second slot is chosen, so that a reload falling back to the first one would show up as
  // time_uuid 'a' below.
  await page.fire('clickCurrentTime', page.state.time_list[1]);
  await page.fire('clickItem', entry);
  // The same uuids come back as new records. The click before this opens the product page, the one
  // after it the sale detail.
  page.replies['qorkill_time_web.get_list_new'] = slots(true);
  await page.show();
  await page.fire('clickItem', entry);
  expect(page.opened).toEqual(['qorprod_detail uuid=product', 'qorkill_seckilldetail uuid=entry']);
  expect(page.kwargsOf('qorkill_seckill_web.list').at(-1)).toEqual({ limit: 10, offset: 0, time_uuid: 'b' });
});

test("the detail shows its product's reviews, and opens the checkout only for a purchase that was granted", async () => {
  const BUY = 'qorkill_event_cart.buy_now';
  const detail = { object: { uuid: 'entry', data: { product_uuid: 'product' } }, response: { object: { data: {} } } };
  const page = openPage(flashDetailStore, {
    query: { uuid: 'entry' },
    replies: { 'qorkill_seckill_web.new_detail': detail, [BUY]: { status: 'error' } },
  });
  await page.show();
  expect(page.state.reviewsParams?.filters).toEqual({ data__product_uuid: 'product' });
  await page.fire('buyNow');
  await page.fire('buyConfirm');
  // A refused purchase opens nothing and leaves showSelect on, so buyConfirm can be fired again
  // without another buyNow.
  expect([page.opened, page.state.showSelect]).toEqual([[], true]);

  page.replies[BUY] = { status: 'success' };
  await page.fire('buyConfirm');
  expect(page.kwargsOf(BUY).at(-1)).toEqual({ sku: null, uuid: 'entry', quantity: 1 });
  expect([page.opened, page.state.showSelect]).toEqual([['qorkill_seckillcheckout'], false]);
});

test('without a purchase the checkout opens the account centre once and orders nothing; leaving deletes its line', async () => {
  const cartData = { groupItems: [{ id: 1, cartitems: [{ id: 7, data: {} }] }] };
  const page = openPage(flashCheckoutStore, { replies: { 'qorkill_event_order.get_checkout_data': { cartData } } });
  await page.show();
  // Shown twice on purpose: the account centre must still appear once in the opened pages.
  await page.show();
  await page.fire('submit');
  await page.leave();
  expect([page.opened, page.kwargsOf('qorkill_event_order.submit'), page.kwargsOf('qorprod_cart.delete')]).toEqual([
    ['qoraccount_center'],
    [],
    [{ id: 7 }],
  ]);
});

test('each countdown has its own timer, and is over one second after 0', async () => {
  jest.useFakeTimers();
  const onOver = jest.fn();
  // 360061 seconds are 100 hours, 1 minute and 1 second. Two seconds later 360059 are left, shown
  // as 100 : 00 : 59, so hours run past 24.
  await render(
    <>
      <SecondsCountdown value={2} type="second" second_after_text="s" onOver={onOver} />
      <SecondsCountdown value={360061} type="all" showHour showMinute showSecond hour_after=" : " minute_after=" : " />
    </>,
  );
  await act(() => jest.advanceTimersByTime(2000));
  expect([screen.getByText('0s'), screen.getByText('100 : 00 : 59')]).toHaveLength(2);
  // Reaching 0 isn't the end yet: onOver comes with the next tick, and the later ticks must not
  // call it again.
  expect(onOver).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTime(5000));
  expect(onOver).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
