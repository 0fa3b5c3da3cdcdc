/*
 * Goes through the settings and the pages around them: privacy, notifications, language, help,
 * feedback, account deletion, agreements and the share poster. The tests act through the visible
 * page, and two of them then ask the app for the stored record, so that a mere change on the
 * screen isn't enough. They share one app but open pages of their own, and most end by checking
 * that the page reported no problems.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { answer, button, field, MEMBER, NEWCOMER, pickFile, startApp, visible } from './app.ts';
import { goBack, tap } from './flows/moving.ts';

const app = await startApp();
after(() => app.close());

/**
 * Names match by part here, and several pages may hold the same control. Keeping the visible one
 * avoids Playwright's error for a locator with more than one match.
 */
const control = (page: Page, role: 'radio' | 'switch' | 'tab', name: string) =>
  page.getByRole(role, { name }).filter({ visible: true });

async function addPictures(page: Page, count: number) {
  for (let added = 1; added <= count; added += 1) {
    await pickFile(page, [button(page, '上传图片'), visible(page, '从手机相册选择')]);
    // The delete button carries the picture's number, counted from 1. With a count of 2 the loop
    // waits for 删除图片 1 before it picks the second file, so the uploads don't overlap.
    await button(page, `删除图片 ${added}`).waitFor();
  }
}

test('a member’s choices are stored, and the language outlasts a cleared cache and a restart', async () => {
  const { page, problems } = await app.open('/app_usedcar-qoraccount_center', { as: MEMBER });
  // Anchored at both ends, as other button names may contain the same word.
  await button(page, /^设置$/).click();
  await tap(page, '隐私设置');
  await button(page, '谁可以私信我').click();
  await tap(page, '没有人', '确定');
  await visible(page, '更新成功').waitFor();
  await control(page, 'switch', '隐藏我的粉丝列表').click();
  await goBack(page);

  await tap(page, '通知设置');
  // Until the record is there, the switch looks the same and does nothing.
  const master = control(page, 'switch', '是否接收消息推送');
  // The state is read before each tap, so a switch that has gone off isn't turned on again. The
  // limit of 50 ends the loop if it never does, and the check below then fails.
  for (let taps = 0; taps < 50 && (await master.isChecked()); taps += 1) await master.click();
  await visible(page, '是否接收点赞通知').waitFor({ state: 'hidden' });
  await goBack(page);

  await tap(page, '关于应用', '检查更新');
  await answer(page, '已经是最新版本了');
  await goBack(page);
  const { data } = (await app.call(MEMBER, 'qoruser_config_web.get_create_member_config', {})).object;
  // The switch for likes is hidden once the master is off, but its stored value stays true: the
  // master doesn't overwrite the single choices.
  assert.deepEqual(
    [data.chat_privacy_type, data.hide_fans, data.receive_push, data.receive_push_like],
    ['none', true, false, true],
  );

  // Japanese can't be loaded, and the user must stay in the list with a message, so that English
  // can be chosen next.
  await tap(page, '通用设置', '选择语言', '日文(日本語)');
  await visible(page, '语言包加载失败，请稍后重试').waitFor();
  await tap(page, '英文(English)');
  await visible(page, 'Done').waitFor();
  await button(page, 'Back').click();
  await tap(page, 'Clear cache');
  // The question may appear in either language, so both texts are accepted.
  await answer(page, /是否确定清除缓存|Clear the cache/);
  await visible(page, 'Cache cleared').waitFor();

  // Loading an address starts the app afresh in the same browser. What is still English now comes
  // from storage and not from memory.
  await page.goto(`${app.url}/app_usedcar-qorsts_settings`);
  await visible(page, 'Log out').waitFor();
  await tap(page, 'General', 'Language');
  await page.getByRole('radio', { name: 'English', checked: true }).waitFor();
  assert.deepEqual(problems, []);
});

test('a member reads help, dials the service, sends feedback with pictures and closes it', async () => {
  const { page, problems } = await app.open('/app_usedcar-qorsts_settings', { as: NEWCOMER });
  await tap(page, '帮助与反馈', '账号安全', '收不到验证码怎么办？');
  await visible(page, /不会向您索要验证码/).waitFor();
  await goBack(page);
  await visible(page, '如何预约看车？').waitFor();

  await tap(page, '联系客服');
  await visible(page, /客服工作时间/).waitFor();
  // Catches the call before the button is pressed. A navigation to a tel: address is noted in
  // window.dialled and cancelled, so the browser doesn't try to leave the page; other navigations
  // pass untouched.
  await page.evaluate(`navigation.addEventListener('navigate', (event) => {
    if (!event.destination.url.startsWith('tel:')) return;
    window.dialled = event.destination.url;
    event.preventDefault();
  })`);
  await button(page, '联系客服').click();
  await page.waitForFunction('window.dialled === "tel:4000000100"');
  await goBack(page);

  await tap(page, '反馈意见', '体验建议');
  await field(page, /说说您的建议/).fill('希望能按颜色找车');
  await addPictures(page, 2);
  await tap(page, '提交意见反馈', '我的反馈', '希望能按颜色找车');
  // The label counts the pictures, so 2/2 shows that both were sent with the feedback.
  await button(page, '查看大图 2/2').waitFor();
  await visible(page, '体验建议').waitFor();
  await tap(page, '关闭反馈');
  await answer(page, '是否确定关闭反馈？');
  await button(page, '关闭反馈').waitFor({ state: 'hidden' });
  await goBack(page);
  await control(page, 'tab', '已创建').click();
  // The closed feedback was the only one, so this tab must be empty before the other one is
  // checked.
  await visible(page, '暂无数据').waitFor();
  await control(page, 'tab', '已关闭').click();
  await visible(page, '希望能按颜色找车').waitFor();
  assert.deepEqual(problems, []);
});

test('a member reads an agreement, asks for deletion, and is back in the menu, logged in', async () => {
  const { page, problems } = await app.open('/app_usedcar-qoraccount_account', { as: NEWCOMER });
  await tap(page, '全部协议条款', '隐私政策');
  await visible(page, '一、我们收集哪些信息').waitFor();
  await goBack(page);
  await visible(page, '服务协议列表').waitFor();
  await goBack(page);

  await tap(page, '申请注销', '担心个人信息安全');
  await field(page, /您的意见和反馈/).fill('不再使用');
  await addPictures(page, 2);
  await button(page, '删除图片 1').click();
  // After one of the two pictures is deleted, the other is renumbered to 1/1. The same count
  // returns in the stored record below, where one image is expected.
  await button(page, '查看大图 1/1').click();
  await button(page, '关闭').click();
  await button(page, '申请注销').click();
  await answer(page, '申请成功，等待管理员审核之后注销账号');
  // The log-out entry shows that the request alone doesn't end the login.
  await visible(page, '退出登录').waitFor();

  const [{ data }] = (await app.call(NEWCOMER, 'qorapplyd_web.list', {})).objects;
  assert.deepEqual([data.applydelete_reason_uuid__toone.data.name, data.images.length], ['担心个人信息安全', 1]);
  assert.deepEqual(problems, []);
});

test('a guest reads the terms from the login', async () => {
  const { page, problems } = await app.open('/feature-login');
  await visible(page, /服务协议|用户协议/).click();
  await visible(page, '一、服务内容').waitFor();
  assert.deepEqual(problems, []);
});

test('a member picks a poster and saves it', async () => {
  const { page, problems } = await app.open('/app_usedcar-qorshare_share', { as: MEMBER });
  const poster = page.getByRole('img', { name: '分享海报' }).last();
  const first = await poster.getAttribute('src');
  await control(page, 'radio', '海报模版 2').click();
  // Matches the poster only once its address differs from the first one, so the save below can't
  // fetch the old picture.
  await poster.and(page.locator(`:not([src="${first}"])`)).waitFor();

  await tap(page, '微信分享');
  await answer(page, '请先安装微信 App');
  // The wait begins before the tap, as the download may start at once.
  const download = page.waitForEvent('download');
  await tap(page, '保存到相册');
  assert.match((await download).suggestedFilename(), /\.png$/);
  await visible(page, '保存成功').waitFor();
  assert.deepEqual(problems, []);
});
