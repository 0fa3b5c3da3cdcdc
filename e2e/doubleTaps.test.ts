import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import type { Locator } from 'playwright-core';
import { addressTable } from '../backend/features/addresses/tables.ts';
import { reservationTable } from '../backend/features/carOrders/tables.ts';
import { couponTable } from '../backend/features/coupons/tables.ts';
import { keptCarTable } from '../backend/features/favourites/tables.ts';
import { signUpTable } from '../backend/features/offers/tables.ts';
import { button, startApp, visible } from './app.ts';
import { eventually } from './eventually.ts';

const app = await startApp();
after(() => app.close());

/** Touches the same place twice, wherever the first touch has led. */
async function tapTwice(control: Locator): Promise<void> {
  await control.scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await control.boundingBox())!;
  const { touchscreen } = control.page();
  await touchscreen.tap(x + width / 2, y + height / 2);
  await setTimeout(150);
  await touchscreen.tap(x + width / 2, y + height / 2);
}

const { records } = app.backend;
const counts = {
  addresses: () => records.count(addressTable),
  bookings: () => records.count(reservationTable),
  cancelledBookings: () => records.count(reservationTable, { status: 'key_1' }),
  coupons: () => records.count(couponTable),
  favourites: () => records.count(keptCarTable),
  signUps: () => records.count(signUpTable),
};

interface Case {
  at: string;
  control: string;
  /** What one tap leads to, and has to stay. */
  shows: string;
  /** What one tap writes. */
  changes?: Partial<Record<string, number>>;
}

const cases: Case[] = [
  { at: 'qoraddress_list', control: '删除', shows: '确认删除收货地址？' },
  { at: 'buy_car_order', control: '取消订单', shows: '是否确定取消？' },
  { at: 'qorcharge_charge', control: '立即充值', shows: '是否确定充值 19.9 元？' },
  { at: 'car_detail', control: '立即订购', shows: '确认预约' },
  { at: 'driving', control: '立即报名', shows: '提交报名信息' },
  { at: 'qororder_orderdetail.unpaid', control: '立即付款', shows: '立即支付' },
  { at: 'qorprod_detail', control: '立即购买', shows: '确定' },
  { at: 'page4', control: '取消收藏', shows: '我的收藏', changes: { favourites: -1 } },
  { at: 'qorcoupon_list', control: '领取', shows: '领取优惠券', changes: { coupons: 1 } },
  { at: 'reservation', control: '取消预约', shows: '删除记录', changes: { cancelledBookings: 1 } },
];

for (const { at, control, shows, changes = {} } of cases) {
  test(`a double tap on ${control} does what one tap does`, async () => {
    const countAll = async () => Object.entries(counts).map(([name, count]) => [name, count()] as const);
    const before = await countAll();
    const { page } = await app.visit(at);
    await tapTwice(button(page, control).first());
    await visible(page, shows).waitFor();
    // Time for what the second tap may have begun.
    await setTimeout(700);
    await eventually(
      countAll,
      before.map(([name, count]) => [name, count + (changes[name] ?? 0)] as const),
    );
    assert.ok(await visible(page, shows).isVisible());
    await page.context().close();
  });
}

test('a stepper takes quick taps', async () => {
  const { page } = await app.visit('qorprod_detail');
  await button(page, '立即购买').click();
  await setTimeout(600);
  await tapTwice(button(page, '增加'));
  await page
    .getByRole('textbox', { name: '数量' })
    .filter({ visible: true })
    .and(page.locator('[value="3"]'))
    .waitFor();
});
