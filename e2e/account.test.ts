/*
 * Plays a person's account life in a real browser: logging in and out, editing the profile,
 * changing number and password, reading messages. One app serves the whole file, so the tests
 * share its accounts and its clock, and each one that creates accounts uses phone numbers of its
 * own. Codes are read from the backend after a page has asked for them, and the clock is moved by
 * hand where the pause between two codes would hold a test up. Each test ends by checking that the
 * `problems` list it got with its page has stayed empty.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { clock, minutes } from '../backend/clock.ts';
import { answer, button, field, MEMBER, pickFile, startApp, visible } from './app.ts';
import { logOut } from './flows/account.ts';
import { goBack } from './flows/moving.ts';
import { readCode } from './readCode.ts';

const app = await startApp();
after(() => app.close());

const TAB = '/?tab=app_usedcar-page5';
const PASSWORD = 'correct horse';

/**
 * Asks for a code and waits until the caption has turned into a countdown, a number in brackets,
 * before it reads the code. Read any sooner, the code might not exist yet, or be an earlier one
 * for the same number.
 */
async function typeCode(page: Page, mobile: string, placeholder = '验证码'): Promise<void> {
  await visible(page, '发送验证码').click();
  await visible(page, /^验证码\(\d+\)$/).waitFor();
  await field(page, placeholder).fill(await readCode(app, mobile));
}

// Starts without a login, so the click on the orders entry leads to the login page, and the tab
// has to come back filled by itself once the code is accepted.
test('a guest logs in from the tab, finds their counts, changes their profile and logs out again', async () => {
  const { page, problems } = await app.open(TAB);
  await visible(page, '未登录').waitFor();
  await button(page, '买车订单').click();
  await visible(page, '验证码登录').click();
  await field(page, '请输入手机号').fill(MEMBER);
  await visible(page, '我已阅读并同意').click();
  await typeCode(page, MEMBER);
  await button(page, '验证码登录').click();
  await visible(page, '林小满').waitFor();
  await visible(page, /^ID:\d+$/).waitFor();
  // For a member the captions carry a count in front. The last lines of this test wait for the
  // same kind of entry without one, which is how a guest sees it.
  await button(page, /^\d+\s*收藏车辆$/).waitFor();
  await button(page, /^\d+\s*待收货$/).waitFor();

  await button(page, '个人设置').click();
  await field(page, '请输入昵称').fill('小满同学');
  await button(page, /^生日/).click();
  // Home goes to the first year on offer and one step down to the second, 1971, which the check of
  // the stored birthday expects. Only the year is compared, since month and day stay where the
  // picker put them.
  await page.getByRole('slider', { name: '年' }).press('Home');
  await page.getByRole('slider', { name: '年' }).press('ArrowDown');
  await button(page, '确定').click();
  await button(page, /^性别/).click();
  await visible(page, '男').click();
  await button(page, '确定').click();
  // The wait is set up before the picture is picked, because a response that came earlier would be
  // missed. It is the page fetching the stored picture back, so the upload is over by the time the
  // profile is saved.
  const upload = page.waitForResponse(
    (response) => response.request().method() === 'GET' && /\/media\/.*\.png/.test(response.url()),
  );
  await pickFile(page, button(page, '更换头像'));
  await upload;
  await button(page, '保存').click();
  await visible(page, '保存成功').waitFor();
  await goBack(page);
  await visible(page, '小满同学').waitFor();
  // Asks the backend rather than the page, so that a form which merely kept its own input would
  // not pass.
  const { data } = (await app.call(MEMBER, 'qoruser_member_web.get_create_member')).object;
  assert.deepEqual([data.sex, data.birthday.slice(0, 4)], ['male', '1971']);
  assert.match(data.siteuser_id__toone.avatar, /\.png$/);

  await button(page, '账号与安全').click();
  await logOut(page);
  // The way back leads over the security page, which still opens for a guest, and then to the tab.
  await goBack(page);
  await visible(page, '申请注销').waitFor();
  await goBack(page);
  await visible(page, '未登录').waitFor();
  await button(page, /^待收货$/).waitFor();
  assert.deepEqual(problems, []);
});

// Runs through one account in order: the number is unbound first, so that resetting the password
// has to lead by way of binding a new one.
test('a member moves to another number, removes a device and sets a password', async () => {
  const [old, next] = ['13900001201', '13900001202'];
  // A second login of the same account, opened first so that the device list has an entry besides
  // the current device.
  const other = await app.open(TAB, { as: old });
  await visible(other.page, '用户1201').waitFor();
  const { page, problems } = await app.open(TAB, { as: old });
  await button(page, '账号与安全').click();

  await button(page, '登录设备管理').click();
  await visible(page, '当前设备').waitFor();
  await button(page, '移除').click();
  await answer(page, '是否移除此设备');
  // The entry must be gone before the other page reloads, or that page could still find its login
  // valid.
  await button(page, '移除').waitFor({ state: 'detached' });
  await other.page.reload();
  await visible(other.page, '未登录').waitFor();
  await goBack(page);

  await button(page, '绑定/解绑手机').click();
  // Unbinding is confirmed by a code to the old number, binding by one to the new number.
  await typeCode(page, old);
  await button(page, '解绑手机号').click();
  await visible(page, /解绑成功.*仍能登录/).waitFor();
  await button(page, '重置密码').click();
  await button(page, '前往绑定手机').click();
  await field(page, '手机号').fill(next);
  await typeCode(page, next);
  await button(page, '绑定手机号').click();

  // The number has just had a code, and gets the next only after a pause.
  await field(page, '确认新密码').fill(PASSWORD);
  // Anchored at both ends, because the caption of the field that confirms the password contains
  // the same words.
  await field(page, /^新密码$/).fill(PASSWORD);
  await visible(page, '发送验证码').click();
  await answer(page, '验证码发送过于频繁');
  // Ends the pause at once instead of waiting a real minute. The refusal just before proves that
  // there is a pause.
  clock.advance(minutes(1));
  await typeCode(page, next);
  await button(page, '重置密码').click();
  await visible(page, '重置成功').waitFor();
  await goBack(page);
  // The name still ends in 1201 although the number now ends in 1202: it doesn't follow a change
  // of number.
  await visible(page, '用户1201').waitFor();
  assert.deepEqual(problems, []);
});

test('in the account centre a member reads messages, and the unread count falls', async () => {
  const { page, problems } = await app.open('/', { as: MEMBER });
  // The count is taken from the backend, so the test holds however many unread messages the sample
  // data has, as long as there are more than two.
  const { message_unread_count: unread } = await app.call(MEMBER, 'qoraccount_zcenter.summary');
  await button(page, '个人中心').click();
  await button(page, /^\d+\.\d\d\s*余额$/).waitFor();
  await button(page, `消息(${unread})`).click();
  await visible(page, '我的消息').waitFor();
  await button(page, '车载好物限时秒杀').click();
  await page.waitForURL(/qorkill_seckilllist$/);
  await goBack(page);
  await button(page, '长途出行前').click();
  await answer(page, '长途出行前');
  await goBack(page);
  // Two messages were opened, so a count of 5 would have to read 3 here. Marking the rest as read
  // then leaves an entry without a number.
  await button(page, `消息(${unread - 2})`).click();
  await button(page, '一键已读').click();
  await visible(page, '标记成功').waitFor();
  await goBack(page);
  await button(page, '消息中心').waitFor();
  assert.deepEqual(problems, []);
});

test('the figures of the account centre are the backend’s, and each entry opens its page', async () => {
  const { page, problems } = await app.open('/app_usedcar-qoraccount_center', { as: MEMBER });
  const { data } = (await app.call(MEMBER, 'qoruser_member_web.get_create_member')).object;
  const { member_card_count } = await app.call(MEMBER, 'qoraccount_zcenter.summary');
  await visible(page, '尊贵VIP').waitFor();
  // Pairs a caption with the end of the address it opens. Amounts are stored in hundredths, so
  // 10500 is expected as "105.00 余额".
  for (const [caption, target] of [
    [`${(data.siteuser_id__toone.pshop_money / 100).toFixed(2)} 余额`, 'qorcharge_walletitem'],
    [`${data.credit} 积分`, 'qorcredit_history'],
    [`${member_card_count} 会员卡`, 'qorcard_list'],
    [`${data.growth} 成长值`, 'qorcard_growthhistory'],
    ['去购物', 'qorprod_list'],
    ['先领券再购物', 'qorcoupon_list'],
    ['待发货', 'qororder_orderlist?state=tosend'],
    ['退款/售后', 'qororder_refundlist'],
    ['收货地址', 'qoraddress_list'],
    ['我的收藏', 'qorstar_list'],
    ['签到', 'qorcheckin_checkin'],
  ]) {
    await button(page, caption).click();
    // Compares the end of the whole address, query included, so the entry for orders to be sent
    // must also choose the right state.
    await page.waitForURL((url) => url.href.endsWith(target));
    await goBack(page);
    // Waits for the centre to be back, or the next click could fall on the page that is just
    // closing.
    await visible(page, '更多功能').waitFor();
  }
  assert.deepEqual(problems, []);
});

// The two designs word the button that submits a sign-up differently, hence a pattern for each.
for (const [design, mobile, signUp] of [
  ['default', '13900001205', /^注册新用户$/],
  ['blue', '13900001206', /^注册$/],
] as const) {
  test(`on the ${design} login a person signs up, and later logs in by a code`, async () => {
    // Two rounds with the same number, and the order matters: the first creates the account that
    // the second logs in to. The last entry lists which password fields to fill, none for a login
    // by code.
    for (const [link, submit, passwords] of [
      ['注册新用户', signUp, [0, 1]],
      ['验证码登录', /^验证码登录$/, []],
    ] as const) {
      // Both rounds ask for a code for the same number, which is refused within a minute of the
      // last.
      clock.advance(minutes(1));
      const { page, problems } = await app.open(`/app_usedcar-qorlogin_${design}`);
      await visible(page, link).click();
      await field(page, '请输入手机号').fill(mobile);
      await visible(page, '我已阅读并同意').click();
      await typeCode(page, mobile);
      for (const place of passwords) await field(page, /密码$/).nth(place).fill(PASSWORD);
      await button(page, submit).click();
      await page.getByRole('tab', { name: '我的' }).click();
      // A new account is named after the last four digits, so 13900001205 becomes 用户1205.
      await visible(page, `用户${mobile.slice(-4)}`).waitFor();
      assert.deepEqual(problems, []);
    }
  });
}

for (const [design, mobile] of [
  ['default', '13900001203'],
  ['blue', '13900001204'],
]) {
  test(`on the ${design} login a forgotten password is set anew, and logs in`, async () => {
    // Created directly in the backend with a name of its own, so that the name on the tab later
    // proves which account was entered.
    app.backend.accounts.signUp(mobile, '忘性大');
    const { page, problems } = await app.open(`/app_usedcar-qorlogin_${design}`);
    await visible(page, '找回密码').click();
    await field(page, '请输入手机号').fill(mobile);
    await visible(page, '我已阅读并同意').click();
    await typeCode(page, mobile);
    for (const place of [0, 1]) await field(page, /密码$/).nth(place).fill(PASSWORD);
    await button(page, '确认更改').click();
    // After the change the page offers the password login, where the phone number serves as user
    // name.
    await field(page, '请输入用户名').fill(mobile);
    await field(page, '请输入密码').fill(PASSWORD);
    await button(page, '立即登录').click();
    await page.getByRole('tab', { name: '我的' }).click();
    await visible(page, '忘性大').waitFor();

    // Opened while logged in, the login page shows the person instead of its forms, and lets them
    // rename themselves or log out.
    await page.goto(`${app.url}/app_usedcar-qorlogin_${design}`);
    await visible(page, '忘性大').click();
    await field(page, '请输入昵称').fill('记住了');
    await button(page, '保存').click();
    await visible(page, '记住了').waitFor();
    await button(page, '退出登录').click();
    await visible(page, '欢迎登录').waitFor();
    assert.deepEqual(problems, []);
  });
}
