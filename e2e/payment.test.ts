import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { changeChannel, chargeTable, createCharge, defineChargeKind } from '../backend/payments/index.ts';
import { startApp, visible, type App } from './app.ts';
import { callRuntime, webPageIn } from './webPage.ts';
import { siteuserTable } from '../backend/records/index.ts';

const tip = defineChargeKind('tip', siteuserTable, { isDue: () => true, onPaid: () => {} });

let app: App;
before(async () => {
  app = await startApp({ content: { chargeKinds: [tip] } });
});
after(() => app.close());

for (const [code, cancelled, failed, success] of [
  ['ALIPAY', '用户中途取消，请重新支付', '操作失败，请重新支付', '支付成功！'],
  ['WXPAY', '微信支付失败: 用户取消支付(-2)', '微信支付失败: 支付失败(-1)', '微信支付成功'],
] as const) {
  test(`${code}: a payment that was cancelled or failed can be tried again, and a paid order leads on`, async () => {
    const { records, accounts } = app.backend;
    const buyer = records.create(siteuserTable, { nickname: '买家' });
    const returnUrl = 'app_usedcar-qorsts_about?from=charge';
    const order = createCharge(records, tip, { subject: buyer, siteuserId: buyer.id, amount: 12345, returnUrl });
    changeChannel(records, order.id, code);
    const { page } = await app.open('/app_usedcar-qorsigned_contractdetail');
    await callRuntime(await webPageIn(page), 'loginByToken', accounts.issueToken(buyer.id));

    await page.goto(`${app.url}/charge?id=${order.id}&order_id=${order.id}`);
    for (const [outcome, told] of [
      ['取消', cancelled],
      ['支付失败', failed],
    ]) {
      await page.getByRole('button', { name: outcome, exact: true }).click();
      await visible(page, told).waitFor();
      await visible(page, '确定').click();
      await visible(page, '¥ 123.45').waitFor();
      assert.equal(records.get(chargeTable, order.id)?.data.paid, false);
      await page.getByRole('button', { name: '立即支付' }).click();
    }
    await visible(page, '确认支付').click();
    await visible(page, success).waitFor();
    await page.waitForURL(/app_usedcar-qorsts_about\?from=charge/);
    assert.equal(records.get(chargeTable, order.id)?.data.paid, true);
  });
}
