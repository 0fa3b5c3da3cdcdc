/*
 * Follows stores from both sides: a merchant's application up to opening and pausing, a guest's
 * way through the directory, and a member's favourites. The tests share one app. In the first, the
 * page belongs to the applicant while the staff's decisions go straight to the backend, so the
 * page has to move on before it shows them.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { answer, button, field, MEMBER, pickFile, scrollTo, startApp, visible } from './app.ts';

const app = await startApp();
after(() => app.close());

const APPLICANT = '13800000002';
const STAFF = '13800000003';

test('a merchant applies, is refused, applies again, and opens and pauses the store', async () => {
  const { page, problems } = await app.open('/', { as: APPLICANT });
  // Finds the store as the applicant, whose own record needs no id, then changes it as staff. It
  // has to run after the form was submitted and before the page is led to the place that shows the
  // decision.
  const review = async (data: object) => {
    const { object } = await app.call(APPLICANT, 'qorstore_web.get', {});
    await app.call(STAFF, 'qorstore_store_admin.update', { id: object.id, data });
  };
  await visible(page, '商家入驻').click();
  await visible(page, '前往申请入驻').click();
  await visible(page, '旗舰店').click();
  await button(page, '下一步').click();

  await field(page, '请输入店铺名称').fill('高原车饰');
  await visible(page, '主营类目').click();
  await visible(page, '脚垫').click();
  await button(page, '选好了').click();
  await field(page, '请输入联系人姓名').fill('张三');
  await field(page, '请输入联系人手机号').fill(APPLICANT);
  await field(page, '请输入详细地址').fill('北京中路 1 号');
  // Confirming without turning the picker accepts whatever it offers first.
  for (const picker of ['选择地区', '请选择发货方式']) {
    await visible(page, picker).click();
    await button(page, '确定').click();
  }
  await button(page, '继续完善资料').click();
  // The brand name was left empty, so the form holds the applicant back until it is filled in.
  await answer(page, '品牌名称 必须填写');
  await page.getByRole('textbox', { name: '品牌名称' }).fill('高原');
  await button(page, '继续完善资料').click();

  await button(page, '提交审核').click();
  await answer(page, '请上传店铺门脸图');
  for (const photo of ['门脸图片', '营业执照']) {
    await pickFile(page, button(page, photo));
    // A button may show a specimen picture before anything is uploaded. Waiting for an image from
    // another source keeps the submission from overtaking the upload.
    await button(page, photo).locator('img:not([src*="specimen"])').first().waitFor({ state: 'attached' });
  }
  await button(page, '提交审核').click();
  await visible(page, '申请成功').waitFor();
  await visible(page, '资料审核中').waitFor();

  await review({ apply_state: 'refuse', refuse_reason: '照片模糊' });
  await button(page, '返回').last().click();
  await visible(page, '商家中心').click();
  // A refused store must not open; the same button works further down, once the state is
  // "success".
  await button(page, '开始营业').click();
  await answer(page, '店铺通过审核后才能营业');
  await visible(page, '您提交的信息未通过审核').click();
  await visible(page, '未通过原因：照片模糊').waitFor();
  await button(page, '重新提交').click();
  await answer(page, '是否更改信息？');
  // Nothing is typed again: the form has to bring back the earlier entries and photos, or one of
  // these steps would stop. The question about changes comes twice, on starting over and on
  // submitting.
  for (const caption of ['下一步', '继续完善资料', '提交审核']) await button(page, caption).click();
  await answer(page, '是否更改信息？');
  await visible(page, '资料审核中').waitFor();

  await review({ apply_state: 'success' });
  await button(page, '返回').last().click();
  await button(page, '开始营业').click();
  await visible(page, '营业中').waitFor();
  await button(page, '暂停营业').click();
  await button(page, '开始营业').waitFor();
  assert.deepEqual(problems, []);
});

test("a guest goes from one store through the directory to another store's goods", async () => {
  const { page, problems } = await app.open('/app_usedcar-qorstore_detail');
  await visible(page, '购买商品').click();
  await visible(page, '更多店铺').click();
  await page.getByRole('radio', { name: '维修配件' }).click();
  await visible(page, '央金汽配行').waitFor();
  await field(page, '搜索商家名称').fill('格桑');
  // The choice of category alone still lists this store, so its removal shows that the name
  // narrows the list further.
  await visible(page, '央金汽配行').waitFor({ state: 'detached' });
  await visible(page, '格桑汽配').last().click();
  await visible(page, /机油|轮胎/).waitFor();
  assert.match(page.url(), /qorprod_storedetail\?uuid=/);
  assert.deepEqual(problems, []);
});

test('a member keeps a store and reopens it from the favourites', async () => {
  const { objects } = await app.call(MEMBER, 'qorstore_web.list', { filters: { data__name: '格桑汽配' } });
  const { page, problems } = await app.open(`/app_usedcar-qorstore_detail?uuid=${objects[0].uuid}`, { as: MEMBER });
  await button(page, '收藏').click();
  await visible(page, '收藏成功').waitFor();
  // A full load drops what the page held in memory, so the favourite has to come from what was
  // stored.
  await page.goto(`${app.url}/app_usedcar-qorstore_center`);
  await visible(page, '我的收藏').click();
  await page.getByRole('tab', { name: '店铺' }).click();
  await (await scrollTo(page, '格桑汽配')).click();
  // This caption shows that the reopened store knows it is kept.
  await button(page, '取消收藏').waitFor();
  await visible(page, /纳金路 126 号/).waitFor();
  assert.deepEqual(problems, []);
});
