/*
 * Tries a charge through Alipay and WeChat, each with a cancelled, a failed and a successful
 * payment in turn. A charge kind made for this test stands in for real goods: it is due at any
 * time and does nothing when paid. It is registered once the app runs, before a test creates a
 * charge of it.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { changeChannel, chargeTable, createCharge, defineChargeKind } from '../backend/payments/index.ts';
import { answer, NEWCOMER, pay, startApp, visible, type App } from './app.ts';
import { siteuserTable } from '../backend/records/index.ts';

const tip = defineChargeKind('tip', siteuserTable, { isDue: () => true, onPaid: () => {} });

let app: App;
before(async () => {
  app = await startApp();
  app.backend.content.chargeKinds.push(tip);
});
after(() => app.close());

for (const [code, cancelled, failed, success] of [
  ['ALIPAY', '用户中途取消，请重新支付', '操作失败，请重新支付', '支付成功！'],
  ['WXPAY', '微信支付失败: 用户取消支付(-2)', '微信支付失败: 支付失败(-1)', '微信支付成功'],
] as const) {
  test(`${code}: a payment that was cancelled or failed can be tried again, and a paid order leads on`, async () => {
    const { records } = app.backend;
    const buyer = records.find(siteuserTable, { mobile: NEWCOMER })!;
    const returnUrl = 'app_usedcar-qorsts_about?from=charge';
    const order = createCharge(records, tip, { subject: buyer, siteuserId: buyer.id, amount: 12345, returnUrl });
    changeChannel(records, order.id, code);
    const { page } = await app.open(`/charge?id=${order.id}&order_id=${order.id}`, { as: NEWCOMER });
    // One charge goes through all outcomes. No tap precedes the first payment, and each round ends
    // with the tap that starts the next, so the success follows the failure.
    for (const [outcome, told] of [
      ['cancel', cancelled],
      ['fail', failed],
    ] as const) {
      await pay(page, outcome);
      await answer(page, told);
      // The amount of 12345 is in hundredths.
      await visible(page, '¥ 123.45').waitFor();
      assert.equal(records.get(chargeTable, order.id)?.data.paid, false);
      await page.getByRole('button', { name: '立即支付' }).click();
    }
    await pay(page);
    await visible(page, success).waitFor();
    await page.waitForURL(/app_usedcar-qorsts_about\?from=charge/);
    assert.equal(records.get(chargeTable, order.id)?.data.paid, true);
  });
}
