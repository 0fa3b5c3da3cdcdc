/*
 * Walks through logging in by SMS code, by registration and by password, and through logging out,
 * checking where the user ends up each time. The tests share one app and run in order: the third
 * logs in with the number and password that the second has registered. Most begin at a page that
 * needs a login, so that the way back to it is tested too. readCode supplies the code that a phone
 * would have received, after the page shows its countdown.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { button, field, MEMBER, startApp, visible, type App } from './app.ts';
import { readCode } from './readCode.ts';
import { logInByCode } from './logInByCode.ts';

let app: App;
before(async () => {
  app = await startApp();
});
after(() => app.close());

/**
 * Counts places among the visible car buttons, starting at 0, and stops after the click on 加入收藏.
 * What follows depends on the login, so the caller waits for it: a guest gets the login page, a
 * member the button 取消收藏.
 */
async function keepCar(page: Page, place: number): Promise<void> {
  await page.getByRole('button').filter({ hasText: '万公里', visible: true }).nth(place).click();
  await button(page, '加入收藏').click();
}

test('a guest keeps a car: logs in by SMS code, comes back to it, and finds it among the favourites', async () => {
  const { page, problems } = await app.open('/?tab=app_usedcar-page2');
  await keepCar(page, 0);
  await logInByCode(app, page, '13900000001');
  // The click that led to the login isn't carried out afterwards, so the car is kept by a second
  // one.
  await button(page, '加入收藏').click();
  await button(page, '取消收藏').waitFor();
  // Taken from the car's page to recognise the first car among the favourites later.
  const name = await visible(page, /\d{4}款/).innerText();

  await button(page, '返回').click();
  // These two are kept without a login in between. With the first car that makes three favourites,
  // which the comparison and the removal below count on.
  for (const place of [1, 2]) {
    await keepCar(page, place);
    await button(page, '取消收藏').waitFor();
    await button(page, '返回').click();
  }
  await visible(page, '筛选').waitFor();
  await page.getByRole('tab', { name: '收藏' }).click();
  await visible(page, '我的收藏').waitFor();
  await visible(page, name).waitFor();
  // nth(2) is the third button, so this waits until the three kept cars are listed.
  await button(page, '取消收藏').nth(2).waitFor();

  await visible(page, '车辆对比').click();
  // Pressed with nothing ticked, to see that at least two cars are asked for.
  await visible(page, '开始对比车辆').click();
  await visible(page, '请至少选择两辆车进行对比').waitFor();
  const rows = page.getByRole('checkbox').filter({ hasText: '公里', visible: true });
  for (const place of [0, 1, 2]) await rows.nth(place).click();
  await visible(page, '开始对比车辆').click();
  await visible(page, '首次上牌').waitFor();
  await visible(page, '参数配置').click();
  await visible(page, '厂商').waitFor();

  await button(page, '返回').click();
  await button(page, '返回').click();
  await button(page, '取消收藏').first().click();
  await visible(page, '已取消收藏').waitFor();
  // With three buttons, the one at index 2 disappears when a car is removed. Waiting for that
  // first matters because count() reads the number at once; it is then 2.
  await button(page, '取消收藏').nth(2).waitFor({ state: 'detached' });
  assert.equal(await button(page, '取消收藏').count(), 2);
  assert.deepEqual(problems, []);
});

test('the favourites ask a guest to log in, and a wrong code keeps what was typed', async () => {
  const { page } = await app.open();
  await visible(page, '收藏').click();
  await visible(page, '欢迎登录').waitFor();
  await visible(page, '注册新用户').click();
  await field(page, '请输入手机号').fill('13900000002');
  await visible(page, '我已阅读并同意').click();
  await visible(page, '发送验证码').click();
  await visible(page, /^验证码\(\d+\)$/).waitFor();
  const code = await readCode(app, '13900000002');
  // Makes sure that the code is wrong: '000000' normally, and '000001' should the real one happen
  // to be '000000'.
  await field(page, '请输入验证码').fill(code === '000000' ? '000001' : '000000');
  await field(page, '请输入密码').fill('correct horse');
  await field(page, '请再次输入密码').fill('correct horse');
  await button(page, '注册新用户').last().click();
  await visible(page, '验证码错误').waitFor();
  await visible(page, '确定').click();
  // Only the code is typed again. The registration can succeed only if the number, both passwords
  // and the consent have survived the error.
  await field(page, '请输入验证码').fill(code);
  await button(page, '注册新用户').last().click();
  // The empty list shows that the new account is logged in and back at the favourites, where it
  // began.
  await visible(page, '您还未收藏心仪车辆哦~').waitFor();
});

test('a password logs in on another device, the profile takes a name, and a logout ends it', async () => {
  const { page } = await app.open('/feature-login');
  await visible(page, '欢迎登录').waitFor();
  await field(page, '请输入用户名').fill('13900000002');
  await field(page, '请输入密码').fill('correct horse');
  await visible(page, '我已阅读并同意').click();
  await page.keyboard.press('Tab');
  await button(page, '立即登录').click();
  await visible(page, '首页').waitFor();

  // Opening the login page while logged in shows the profile. Its first name, 用户0002, ends in the
  // last four digits of 13900000002.
  await page.goto(`${app.url}/feature-login`);
  await visible(page, '用户0002').click();
  await field(page, '请输入昵称').fill('慢慢开');
  await visible(page, '保存').click();
  await visible(page, '慢慢开').waitFor();
  await visible(page, '退出登录').click();
  await visible(page, '欢迎登录').waitFor();
});

test('a logout is told while the page is built anew, and the next login still leads back', async () => {
  const { page, problems } = await app.open('/app_usedcar-qorsts_settings', { as: MEMBER });
  await button(page, '退出登录').click();
  // The settings' button leads to a page with a logout button of the same name. This text tells
  // that the second page is there, so the next click lands on it.
  await visible(page, '返回上一页').waitFor();
  // The toast lasts only until the user is loaded again.
  const reload = Promise.withResolvers<void>();
  // Must be in place before the logout, which triggers this request. Later ones pass at once, as
  // the promise stays resolved.
  await page.route('**/get_siteuser_info_or_blank*', (route) => reload.promise.then(() => route.continue()));
  await button(page, '退出登录').click();
  await visible(page, '退出登录成功').waitFor();
  reload.resolve();
  await logInByCode(app, page, '13900000003');
  // The settings are back after a login with another number, so the page to return to has outlived
  // the logout.
  await visible(page, '申请注销').waitFor();
  assert.deepEqual(problems, []);
});

test('the back key leads out of the blue page, whose profile dialog only a save closes', async () => {
  const { page } = await app.open('/app_usedcar-qorlogin_blue', { as: MEMBER });
  await visible(page, '林小满').click();
  await field(page, '请输入昵称').fill('不保存');
  // In a browser the layer hears the key only once it has faded in, which is when it gets its role.
  await page.getByRole('dialog').waitFor();
  // Escape stands in for the back key. The typed name is left unsaved, and the home page has to
  // appear all the same.
  await page.keyboard.press('Escape');
  await visible(page, '限时促销车辆').waitFor();
});

test('whoever goes back from the login leaves the page that asked for it, a tab as well as a page above', async () => {
  const { page } = await app.open('/');
  // Two ways to the login: a tab of the home page, and a page that opens above it. Both have to
  // end on the home page after one step back.
  for (const asking of [page.getByRole('tab', { name: '收藏' }), visible(page, '浏览记录')]) {
    await asking.click();
    await visible(page, '欢迎登录').waitFor();
    await page.waitForTimeout(100);
    await button(page, '返回').click();
    await visible(page, '限时促销车辆').waitFor();
    // A page that still asked for the login would open it again within moments. The pause gives it
    // time to do so, since the count below doesn't wait.
    await page.waitForTimeout(500);
    assert.equal(await page.getByText('欢迎登录').filter({ visible: true }).count(), 0);
  }
});
