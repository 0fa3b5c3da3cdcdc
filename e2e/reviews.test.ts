/*
 * Drives product reviews through a browser against one app that starts when the module loads and
 * closes after the tests. The first test takes an order past payment and shipping in the backend,
 * then lets the buyer confirm and review it in pages and a guest look it up. The second holds back
 * an upload to see that sending waits for it. Both tests share the backend records and find their
 * own review by its text.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { sampleProductName } from '../backend/features/mall/sampleGoods.ts';
import { shipOrder } from '../backend/features/orders/company.ts';
import { goodsLine, payOnline, placeOrder } from '../backend/features/orders/sampleOrders.ts';
import { expressTable } from '../backend/features/orders/tables.ts';
import { reviewTable } from '../backend/features/reviews/tables.ts';
import { People } from '../backend/sample/people.ts';
import { button, field, MEMBER, pickFile, startApp, visible } from './app.ts';
import { confirmReceipt, writeReview } from './flows/orders.ts';

const app = await startApp();
after(() => app.close());

const TEXT = '下雪天用了一周，很好清理。';

test('a buyer confirms an order and reviews it; a guest finds the review', async () => {
  const { records } = app.backend;
  const order = placeOrder(records, new People(app.backend).member, [goodsLine(records, sampleProductName)]);
  payOnline(records, order);
  shipOrder(records, order, { express_uuid: records.all(expressTable)[0].uuid, express_no: '7100200300400' });

  const receipt = await app.open(`/app_usedcar-qororder_orderdetail?uuid=${order.uuid}`, { as: MEMBER });
  await confirmReceipt(receipt.page);

  const { page, problems } = await app.open('/app_usedcar-qoraccount_center', { as: MEMBER });
  await visible(page, '待评价').click();
  await visible(page, '去评价').click();
  await writeReview(page, TEXT);
  await page.getByRole('tab', { name: '已评价' }).click();
  await visible(page, '查看评价').click();
  await visible(page, TEXT).waitFor();
  const { data } = records.find(reviewTable, { name: TEXT })!;
  // The two scores differ on purpose of the check: if the overall 4 and the 2 of the first part
  // were swapped, this would fail.
  assert.deepEqual([data.score, data.score_data[0].score, data.is_images], [4, 2, true]);

  const guest = await app.open(`/app_usedcar-qorprod_detail?uuid=${data.product_uuid}`);
  await visible(guest.page, '评价').click();
  await visible(guest.page, '用户评价(19)').click();
  await guest.page.getByRole('checkbox', { name: '质量好' }).click();
  await visible(guest.page, TEXT).waitFor();
  await guest.page.getByRole('tab', { name: '差评(2)' }).click();
  // With an overall score of 4 the new review has to leave the list under this tab.
  await visible(guest.page, TEXT).waitFor({ state: 'hidden' });
  await visible(guest.page, '第一次发错了年款，来回换了一个星期。').click();
  await visible(guest.page, '新的一套已经寄出，运费由我们承担。').waitFor();
  assert.deepEqual([...problems, ...guest.problems], []);
});

test('a review that is sent while its picture is on its way arrives with it', async () => {
  const { page, problems } = await app.visit('qorreview_create');
  const text = '照片还在路上。';
  await field(page, '请输入你的评价').fill(text);
  let letThrough = () => {};
  // The executor runs at once, so letThrough is already the resolver when the route below is set
  // up; calling it frees the held uploads.
  const isHeld = new Promise<void>((resolve) => (letThrough = resolve));
  await page.route('**/upload/', (route) => isHeld.then(() => route.continue()));
  await pickFile(page, [button(page, '上传图片'), visible(page, '从手机相册选择')]);
  await visible(page, '0%').waitFor();

  await button(page, '提交').click();
  await visible(page, '图片上传中，请稍候').waitFor();
  // This must be read before letThrough runs, as it shows that pressing the button has stored
  // nothing yet.
  assert.equal(app.backend.records.find(reviewTable, { name: text }), null);
  letThrough();
  await visible(page, '评价成功').waitFor();
  assert.equal(app.backend.records.find(reviewTable, { name: text })?.data.images?.length, 1);
  assert.deepEqual(problems, []);
});
