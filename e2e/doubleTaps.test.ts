/*
 * Checks that quick taps at one place don't hit what the first tap has brought under the finger,
 * while controls made for quick use still take them. Touches go through `newFinger`, whose
 * `tapAgain` stamps a touch 0.2 seconds after the last one, however long the test has really
 * waited in between. So a test can let the new page settle and still deliver a double tap. The
 * table-driven test also compares counts of the backend's records, and all tests share one app
 * with its records.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import type { Locator } from 'playwright-core';
import { addressTable } from '../backend/features/addresses/tables.ts';
import { carOrderTable, reservationTable } from '../backend/features/carOrders/tables.ts';
import { couponTable } from '../backend/features/coupons/tables.ts';
import { keptCarTable } from '../backend/features/favourites/tables.ts';
import { signUpTable } from '../backend/features/offers/tables.ts';
import { button, startApp } from './app.ts';
import { eventually } from './eventually.ts';
import { newFinger } from './finger.ts';

const app = await startApp();
after(() => app.close());

/** What a touch or the network brings comes to rest. */
const rest = () => setTimeout(600);

/** In the middle, or that part of the control's height farther down. */
const placeOn = async (control: Locator, down = 0) => {
  // The box is relative to the viewport, so the control is scrolled in first. For a control at y
  // 100 with height 40, `down` 0.4 gives 100 + 40 * 0.9 = 136; beyond 0.5 either way the point
  // leaves the control.
  await control.scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await control.boundingBox())!;
  return { x: x + width / 2, y: y + height * (0.5 + down) };
};

const { records } = app.backend;
/**
 * Counts anew at each call, so that two results compare as before and after. The keys are also the
 * names that a case's `writes` may use.
 */
const counts = () => ({
  addresses: records.count(addressTable),
  bookings: records.count(reservationTable),
  cancelledBookings: records.count(reservationTable, { status: 'key_1' }),
  cancelledOrders: records.count(carOrderTable, { order_status: 'key_2' }),
  coupons: records.count(couponTable),
  favourites: records.count(keptCarTable),
  signUps: records.count(signUpTable),
});

test('however often somebody taps at one place, only the first tap counts', async (context) => {
  interface Case {
    at: string;
    first: string;
    /** Lies where the first was tapped. */
    brings: string;
    /** Which of the first kind, and where on it. */
    row?: number;
    down?: number;
    height?: number;
    writes?: Partial<ReturnType<typeof counts>>;
  }
  // `row`, `down` and `height` are tuned so that what appears lies under the tapped point. Cases
  // without `writes` expect no record to change, as their first tap merely opens a question or a
  // form.
  const cases: Case[] = [
    { at: 'qoraddress_list', first: '删除', row: 2, down: -0.3, brings: '确定' },
    { at: 'buy_car_order', first: '取消订单', row: 1, down: 0.4, brings: '确定' },
    { at: 'qorcharge_charge', first: '立即充值', height: 1160, brings: '确定' },
    { at: 'car_detail', first: '立即订购', brings: '确认预约' },
    { at: 'driving', first: '立即报名', brings: '提交报名信息' },
    { at: 'page4', first: '取消收藏', brings: '取消收藏', writes: { favourites: -1 } },
    { at: 'qorcoupon_list', first: '领取', brings: '领取', writes: { coupons: 1 } },
    { at: 'reservation', first: '取消预约', brings: '删除记录', writes: { cancelledBookings: 1 } },
  ];
  for (const { at, first, row = 0, down, height, brings, writes = {} } of cases) {
    await context.test(`${first}, ${brings}`, async () => {
      const before = counts();
      // With 5 favourites and `writes` of -1 this expects 4, and every other count as it was.
      const expected = Object.fromEntries(
        Object.entries(before).map(([name, count]) => [name, count + (writes[name as keyof typeof before] ?? 0)]),
      );
      const { page } = await app.visit(at, { height });
      const finger = await newFinger(page);
      const control = button(page, first).nth(row);
      const second = button(page, brings).first();
      await control.waitFor();
      // The place is measured only when the layout has settled, or the tap could miss the control.
      await rest();
      const place = await placeOn(control, down);
      await finger.tap(place);
      await second.waitFor();
      // Where `first` and `brings` are the same words, `second` can be visible before the tap has
      // done anything, so the counts have to tell that it took effect.
      await eventually(async () => ({ ...counts() }), expected as typeof before);
      await rest();
      const { x, y, width, height: depth } = (await second.boundingBox())!;
      // Without this overlap the further taps would miss the second control, and the test would
      // pass without proving anything.
      assert.ok(x < place.x && place.x < x + width && y < place.y && place.y < y + depth, 'it lies elsewhere');
      // Each tap is stamped 0.2 seconds after the one before, so the fifth comes a full second
      // after the first. Ignoring taps for a short fixed time from the first alone would not be
      // enough.
      for (let more = 0; more < 5; more++) await finger.tapAgain(place);
      await rest();
      // The second control must still be there as well: a tap that reached it could close it
      // without writing.
      assert.deepEqual([counts(), await second.isVisible()], [expected, true]);
      await page.context().close();
    });
  }
});

test('what a page lays open when it closes takes no further tap at its place, but one elsewhere', async () => {
  const { page } = await app.visit('qoraddress_list');
  await button(page, '编辑').first().click();
  const save = button(page, '保存');
  await save.waitFor();
  await rest();
  const finger = await newFinger(page);
  const place = await placeOn(save);
  await finger.tap(place);
  const remove = button(page, '删除').first();
  await remove.waitFor();
  await finger.tapAgain(place);
  await rest();
  assert.match(page.url(), /address_list/);
  // Just as quick as the ignored tap but at another place, so it has to count: speed alone is no
  // reason to refuse it.
  await finger.tapAgain(await placeOn(remove));
  await button(page, '确定').waitFor();
});

test('nor does a tab that opens what lies close above it', async () => {
  const { page } = await app.visit('page5');
  const coupons = button(page, '我的优惠券');
  await coupons.waitFor();
  // The account's page has been drawn once before this, and the later tap on its tab returns to
  // it.
  await page.getByRole('tab', { name: '首页' }).click();
  await rest();
  const finger = await newFinger(page);
  // A tenth of the height below the tab's upper edge. The second tap, 30 pixels higher, lands on
  // the page above the tabs and must still pass for the same place.
  const place = await placeOn(page.getByRole('tab', { name: '我的' }), -0.4);
  await finger.tap(place);
  await coupons.waitFor();
  await finger.tapAgain({ ...place, y: place.y - 30 });
  await rest();
  assert.match(page.url(), /tab=/);
});

test('a tap beside a sheet closes that alone', async () => {
  const { page } = await app.visit('qorprod_detail');
  // Measured before the sheet opens over the page. The later tap aims at the arrow's place, yet
  // may only close the sheet and not leave the page.
  const arrow = await placeOn(button(page, '返回').first());
  const confirm = button(page, '确定');
  await button(page, '立即购买').click();
  await confirm.waitFor();
  await rest();
  const finger = await newFinger(page);
  await finger.tap(arrow);
  await confirm.waitFor({ state: 'hidden' });
  await rest();
  assert.match(page.url(), /prod_detail/);
});

test('a stepper takes quick taps', async () => {
  const { page } = await app.visit('qorprod_detail');
  await button(page, '立即购买').click();
  const more = button(page, '增加');
  await more.waitFor();
  await rest();
  const finger = await newFinger(page);
  // Each tap adds one, so two lead from 1 to 3; a swallowed second tap would leave 2.
  await finger.tap(await placeOn(more));
  await finger.tapAgain(await placeOn(more));
  const quantity = page.getByRole('textbox', { name: '数量' }).filter({ visible: true });
  await eventually(() => quantity.inputValue(), '3');
});

test('so do a sort button, and tabs that bring another view', async () => {
  const { page } = await app.visit('page2');
  // Matched by its beginning, because the name takes on the sort order: two taps have to end at
  // '价格，降序'.
  const price = button(page, /^价格/);
  await price.waitFor();
  await rest();
  const finger = await newFinger(page);
  await finger.tap(await placeOn(price));
  await finger.tapAgain(await placeOn(price));
  await button(page, '价格，降序').waitFor();

  const { page: comparison } = await app.visit('comparison_detail');
  const [overview, parameters] = ['综合', '参数配置'].map((name) => comparison.getByRole('tab', { name }));
  await overview.waitFor();
  await rest();
  const another = await newFinger(comparison);
  // The second tap follows within 0.2 seconds by its stamp but lies on the other tab, so it must
  // bring the first view back.
  await another.tap(await placeOn(parameters));
  await another.tapAgain(await placeOn(overview));
  await comparison.getByRole('tab', { name: '综合', selected: true }).waitFor();
});
