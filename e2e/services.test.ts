/*
 * Walks through the app's services as a member or a guest: sign-ups, partner applications, places
 * and cities, transport orders and the ways to customer service. Each test opens its own page on
 * one shared app and checks what appears; for the sign-up and the partner application it also asks
 * the app for the stored record. Records stay from test to test, so the counts of one hold because
 * no other test here writes to the same list.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { answer, button, field, MEMBER, pickFile, startApp, visible } from './app.ts';
import { logInByCode } from './logInByCode.ts';

const app = await startApp();
after(() => app.close());

/** The map service can't be reached from a test, so the map is the drawn one. */
const besidesTheMap = (problems: string[]) => problems.filter((text) => !text.includes('ERR_NAME_NOT_RESOLVED'));

test('a member goes from the home menu to the driving school and signs up', async () => {
  const { page, problems } = await app.open('/', { as: MEMBER });
  await button(page, /驾校/).first().click();
  await button(page, '立即报名').click();
  // Three digits are too few, so the form has to answer with a message about the number and stay
  // open for the right one.
  await field(page, '请输入手机号码').fill('139');
  await button(page, '提交报名信息').click();
  await answer(page, '手机号码');
  await field(page, '请输入手机号码').fill('13900000001');
  await button(page, '提交报名信息').click();
  await visible(page, '提交成功').waitFor();
  await page.waitForURL(/page1/);
  const { objects } = await app.call(MEMBER, 'external_records_admin.list', {});
  // One record in total means that the refused attempt left nothing behind. The person's name was
  // not typed in this test, yet it must be in the record.
  assert.deepEqual([objects.length, objects[0].data.name, objects[0].data.source], [1, '林小满', 'key_0']);
  assert.deepEqual(besidesTheMap(problems), []);
});

test('a member applies as a partner, and later finds and changes the application', async () => {
  const { page, problems } = await app.open('/app_usedcar-partner', { as: MEMBER });
  await button(page, '立即成为合伙人').click();
  // Digits 7 to 14 of an identity number are the date of birth: in 540102 19900517 001X they read
  // 1990-05-17, which the form must fill in by itself.
  await field(page, '请输入身份证号').fill('54010219900517001X');
  await visible(page, '1990-05-17').waitFor();
  for (const side of ['人像面', '国徽面']) {
    await pickFile(page, button(page, side));
    // Pictures with "identity" in their address don't count, so the wait ends only when another
    // picture is shown on that side.
    await button(page, side).locator('img:not([src*=identity])').first().waitFor();
  }
  await button(page, '立即提交').click();
  await visible(page, '提交成功').waitFor();

  const later = await app.open('/app_usedcar-add_partner', { as: MEMBER });
  // The date is visible without typing, so the earlier application has been loaded. Submitting
  // before that could send an empty form.
  await visible(later.page, '1990-05-17').waitFor();
  await visible(later.page, /中型门店/).click();
  await button(later.page, '立即提交').click();
  await visible(later.page, '提交成功').waitFor();
  const { objects } = await app.call(MEMBER, 'partner_list_admin.list', {});
  // Still one record, now with the new store size: the second submission changed the first and
  // didn't add another.
  assert.deepEqual([objects.length, objects[0].data.store_scale], [1, 'key_2']);
  assert.deepEqual(besidesTheMap([...problems, ...later.problems]), []);
});

test('a guest picks a city, and the home tab shows it', async () => {
  const { page, problems } = await app.open('/app_usedcar-qorcity_list', { isLocated: true });
  await button(page, '上海市').first().click();
  await visible(page, '已选择上海市').waitFor();
  await button(page, '返回').click();
  await visible(page, /^上海/).waitFor();
  assert.deepEqual(besidesTheMap(problems), []);
});

test('a guest moves the map, types a name and picks a place', async () => {
  const { page, problems } = await app.open('/app_usedcar-qorlbs_selectaddress', { isLocated: true });
  // The first places must be there before the map is moved, so that the key press starts from a
  // known position.
  await button(page, /杭州市/)
    .first()
    .waitFor();
  await page.getByRole('group', { name: '地图' }).press('ArrowLeft');
  await button(page, /\dkm/).first().waitFor();
  await field(page, '搜索地点').fill('酒店');
  // nth counts from zero, so this is the eleventh match. The click waits until the list is that
  // long.
  await button(page, /酒店/).nth(10).click();
  await field(page, '搜索地点').waitFor({ state: 'hidden' });
  assert.deepEqual(besidesTheMap(problems), []);
});

test('a guest has a name completed', async () => {
  const { page, problems } = await app.open('/app_usedcar-qorlbs_tencent_suggestion');
  await field(page, '输入地点名称').fill('甜茶');
  await button(page, /拉萨市-城关区/)
    .first()
    .click();
  // The two typed characters have become a full name, with two more in front and one behind, so
  // the field holds the suggestion and not the input.
  assert.match(await field(page, '输入地点名称').inputValue(), /^..甜茶馆$/);
  assert.deepEqual(besidesTheMap(problems), []);
});

test('a guest who orders a transport logs in on the way, and finds the form filled in', async () => {
  const { page } = await app.open('/');
  await button(page, '物流托运').click();
  await button(page, '我要下单').click();
  await logInByCode(app, page, MEMBER);
  // The number given at login must already be in the form. The selector looks at the value
  // attribute, which is why the number is part of it.
  await page.locator(`input[placeholder=请输入手机号码][value="${MEMBER}"]`).waitFor();
  await button(page, '提交下单信息').click();
  await visible(page, '提交成功').waitFor();
});

test('the home menu leads to the service centre, and through the loan to customer service', async () => {
  const { page, problems } = await app.open('/', { as: MEMBER });
  await button(page, '汽车后市场').click();
  await visible(page, '汽车服务中心').waitFor();
  // count() answers at once and doesn't wait, so the heading above has to be visible first;
  // otherwise zero would prove nothing.
  assert.equal(await button(page, '在线咨询').count(), 0);
  await button(page, '返回').click();
  await button(page, '分期购车').first().click();
  await button(page, '立即联系客服').click();
  await page.waitForURL(/qorsts_support/);
  assert.deepEqual(problems, []);
});

test('a guest searches nearby, and picks from the cities where the company trades', async () => {
  const { page } = await app.open('/app_usedcar-qorlbs_tencent_surround_search');
  await field(page, '输入文字搜索周边').fill('酒店');
  await button(page, '搜索').click();
  await button(page, /酒店/).first().waitFor();

  await page.goto(`${app.url}/app_usedcar-qorcity_partlist`);
  await button(page, '成都市').click();
  // The notice that no city is chosen has to disappear, which shows that the choice was taken
  // over.
  await visible(page, '未选择城市').waitFor({ state: 'hidden' });
});
