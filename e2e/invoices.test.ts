/*
 * Takes a buyer through invoice titles, an application from an order, and the merging of waiting
 * records, on one app that the three tests share. Each test opens its own page as the same member,
 * and they run in the order written, so titles and applications made earlier stay in the data.
 * Most checks wait for text on the page; the second test also reads the backend's record, and the
 * third fetches the file behind the copied link.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { invoiceTable } from '../backend/features/invoices/tables.ts';
import { answer, button, field, MEMBER, startApp, visible } from './app.ts';

const app = await startApp();
after(() => app.close());

test('a buyer adds, changes and deletes a title', async () => {
  const { page, problems } = await app.open('/app_usedcar-qorpiao_receiptlist', { as: MEMBER });
  await button(page, '新增发票抬头').click();
  // Saving the untouched form first shows that a missing name is refused and that the form stays
  // usable afterwards.
  await button(page, '保存发票').click();
  await answer(page, '请填写名称');
  await page.getByRole('radio', { name: '单位' }).click();
  await field(page, '填写发票抬头').fill('青稞工坊');
  await field(page, '填写纳税人识别号').fill('91540100TEST');
  await button(page, '保存发票').click();

  // Waiting for the number in the list also proves that the save went through; the click then
  // opens that entry for changing.
  await visible(page, '91540100TEST').click();
  await field(page, '填写发票抬头').fill('青稞酒坊');
  await button(page, '保存发票').click();
  await visible(page, '保存成功').waitFor();
  // After this change the test goes back itself, and the list has to show the new name without
  // being reloaded by hand.
  await page.goBack();
  await visible(page, '青稞酒坊').waitFor();

  await button(page, '删除').first().click();
  await answer(page, '确认删除发票抬头？');
  await visible(page, '青稞酒坊').waitFor({ state: 'hidden' });
  assert.deepEqual(problems, []);
});

test('from an order, a buyer applies with a saved title and follows the steps', async () => {
  // Picks a record that is still to be opened straight from the backend, because the order's page
  // needs the uuid of its order.
  const { uuid, data } = app.backend.records.find(invoiceTable, { state: 'toopen' })!;
  const { page, problems } = await app.open(`/app_usedcar-qororder_orderdetail?uuid=${data.order_uuid}`, {
    as: MEMBER,
  });
  await visible(page, '查看发票').click();
  await button(page, '申请开票').click();
  await button(page, '选择已有发票抬头').click();
  await visible(page, '普通发票 - 单位').click();
  // Waits until the form shows a unit's tax number field, so that the application is sent with the
  // chosen title in place.
  await field(page, '填写纳税人识别号').waitFor();
  await button(page, '申请开票').click();
  await button(page, '查看详细').click();
  await visible(page, '已申请').waitFor();
  await visible(page, '0891-0000166').waitFor();
  // Reads the record again by uuid; the one found at the start was fetched before the application.
  assert.ok(app.backend.records.get(invoiceTable, uuid)!.data.receipt_uuid);
  assert.deepEqual(problems, []);
});

test('a buyer merges two waiting records, and copies the link of an issued invoice', async () => {
  const { page, problems } = await app.open('/app_usedcar-qorpiao_itemlist', { as: MEMBER });
  await button(page, '合并开票').click();
  await page.getByRole('checkbox').nth(0).click();
  // One ticked record is refused, as a merge needs two; ticking the second makes the same button
  // work.
  await button(page, '确认合并开票').click();
  await answer(page, '请至少选择两张发票进行合并开票');
  await page.getByRole('checkbox').nth(1).click();
  await button(page, '确认合并开票').click();
  await field(page, '填写发票抬头').fill('央金');
  await button(page, '申请开票').click();
  await button(page, '取消').click();
  await visible(page, '抬头名称 央金').click();
  await visible(page, '发票名称').waitFor();
  // count() doesn't wait, so the line before it first makes sure that the detail is on screen. A
  // zero read too early would prove nothing.
  assert.equal(await visible(page, '订单信息').count(), 0);
  await button(page, '返回').click();

  // The clipboard is read inside the page further down, which the browser allows only with this
  // permission.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.getByRole('tab', { name: '已开票' }).click();
  // Both tabs may offer 查看详细, so the waiting record has to be gone before that button is clicked.
  await visible(page, '抬头名称 央金').waitFor({ state: 'hidden' });
  await button(page, '查看详细').click();
  await button(page, '下载').click();
  await visible(page, '已成功复制链接,请于浏览器打开').waitFor();
  // Node fetches the link here, outside the browser, so it has to work without what the page has
  // stored.
  const file = await fetch(await page.evaluate<string>('navigator.clipboard.readText()'));
  assert.equal(file.headers.get('Content-Type'), 'application/pdf');
  assert.deepEqual(problems, []);
});
