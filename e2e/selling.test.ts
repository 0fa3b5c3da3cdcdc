/*
 * Follows the sale of a user's own car, from adding it to the garage through refusal, approval,
 * listing, withdrawal and refund. The user's steps happen in the browser, while the decisions of
 * the other side are made by calling the backend's step functions on the shared records. An open
 * page doesn't learn of those decisions by itself here, so the first test reloads its list after
 * them. The tests share one app, and so its records.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { approveSale, listSale, rejectSale } from '../backend/features/selling/steps.ts';
import { saleTable } from '../backend/features/selling/tables.ts';
import { payCharge } from '../backend/payments/index.ts';
import { answer, button, field, MEMBER, NEWCOMER, startApp, visible } from './app.ts';
import { addCarPhoto, describeCar, fillInBankAccount } from './flows/selling.ts';

const app = await startApp();
after(() => app.close());
const { records } = app.backend;
/**
 * A function and not a value, so that each use reads the current state of the sale with the
 * highest id. It is only right while no other sale is added in between.
 */
const newestSale = () => records.find(saleTable, {}, ['-id'])!;

test('an owner adds a car, offers it, resubmits it, and withdraws and relists it', async () => {
  const { page, problems } = await app.open('/', { as: NEWCOMER, isLocated: true });
  await visible(page, '卖车').click();
  // Pressing the tab brings in what the backend steps changed. The filter leaves out hidden tabs
  // of the same name, as Playwright refuses to click when several elements match.
  const reloadGarage = () => page.getByRole('tab', { name: '全部' }).filter({ visible: true }).click();
  // The names come from the app's own data: a popular brand first, then a series of that brand, so
  // that the pair can really be chosen in the form.
  const [brand] = (await app.call(NEWCOMER, 'brand_admin.list', { filters: { data__popular: true } })).objects;
  const [series] = (await app.call(NEWCOMER, 'series_admin.list', { filters: { data__brandid: brand.data.brand_id } }))
    .objects;

  await button(page, '先估价 再卖车').click();
  // Saving with nothing chosen must be refused with a message, and the form must stay open for
  // describeCar.
  await button(page, '保存').click();
  await visible(page, '请选择品牌').waitFor();
  await describeCar(page, { brand: brand.data.brand_name, series: series.data.name, mileage: '850.50' });
  await visible(page, '以旧换新').waitFor();
  await visible(page, series.data.name).waitFor();

  await button(page, '先估价 再卖车').click();
  await visible(page, '850.50公里').waitFor();
  await addCarPhoto(page);
  // Sent without the bank account at first, to see the refusal; the same form is then completed
  // and sent again.
  await button(page, '立即提交').click();
  await answer(page, '请填写开户银行');
  await fillInBankAccount(page);
  await button(page, '立即提交').click();
  await visible(page, '未上架').waitFor();

  rejectSale(records, newestSale().id, '照片模糊');
  await reloadGarage();
  await visible(page, '照片模糊').waitFor();
  await button(page, '重新提交').click();
  await field(page, /如车况/).fill('已重拍');
  await button(page, '立即提交').click();
  await button(page, '编辑').waitFor();
  assert.equal(newestSale().data.remark, '已重拍');

  // Approval creates an order for the charge of 599, and its id is needed for the payment. The car
  // is listed after that, at 68000, which is a separate amount.
  payCharge(records, approveSale(records, newestSale().id, 599).data.order_id!);
  listSale(records, newestSale().id, { price: 68000 });
  await reloadGarage();
  await visible(page, '在售中').waitFor();
  await button(page, '取消出售').click();
  await answer(page, '车辆正在售卖中');
  await button(page, '再次发布').click();
  await answer(page, '是否确定再次发布');
  await visible(page, '在售中').waitFor();
  assert.deepEqual(problems, []);
});

test('a member chooses another car in the form, and the form keeps what was typed', async () => {
  const { page, problems } = await app.open('/', { as: MEMBER, isLocated: true });
  await visible(page, '卖车').click();
  const cars = (await app.call(MEMBER, 'user_vehicle_admin.list', { order_by: ['-id'] })).objects;
  // The list is sorted by falling id, so the last entry is the oldest car and cars[0] the newest.
  await visible(page, cars.at(-1).data.models_uuid__toone.data.name).waitFor();
  await button(page, '先估价 再卖车').click();
  await field(page, '请输入联系人姓名').fill('桑吉');
  await button(page, '更改车辆').click();
  await button(page, '选择').first().click();
  // The first choice in the list is taken to be the newest car, and its mileage must appear in the
  // form.
  await visible(page, `${cars[0].data.mileage}公里`).waitFor();
  assert.equal(await field(page, '请输入联系人姓名').inputValue(), '桑吉');
  await button(page, '返回').click();
  await visible(page, '以旧换新').waitFor();
  assert.deepEqual(problems, []);
});

test('a member cancels a request and asks for a refund', async () => {
  const { page, problems } = await app.open('/app_usedcar-order_list', { as: MEMBER });
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  await tab('审核失败');
  // Waits for the cards of the previous tab to go, or the next press could cancel a sale from the
  // wrong list.
  await button(page, '编辑').waitFor({ state: 'hidden' });
  await button(page, '取消出售').click();
  await answer(page, '是否确定取消出售');
  await button(page, '重新提交').waitFor({ state: 'hidden' });

  await tab('审核成功');
  await button(page, '申请退款').first().click();
  await answer(page, '是否确定申请退款');
  await visible(page, '申请成功').waitFor();
  assert.deepEqual(problems, []);
});
