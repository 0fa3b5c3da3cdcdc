/*
 * Calls the runtime functions that an embedded web page can use and compares their answers, and
 * where they act on the app around them, what the user then sees. One app, page and frame are
 * opened before the tests and shared by them. The tests run in order: the login test replaces the
 * frame, and the later ones work in the new one. Plain calls go through callRuntime, while calls
 * that need functions are sent as script text through runInApp.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Frame, Page } from 'playwright-core';
import { startApp, visible, type App } from './app.ts';
import { callRuntime, press, runInApp, webPageIn } from './webPage.ts';
import { siteuserTable } from '../backend/records/index.ts';

let app: App;
let page: Page;
/**
 * Reassigned by the login test, because logging out removes the frame. Read this variable at the
 * time of a call and don't keep a copy of it.
 */
let frame: Frame;
before(async () => {
  app = await startApp();
  ({ page } = await app.open('/app_usedcar-qorsigned_contractdetail'));
  frame = await webPageIn(page);
});
after(() => app.close());

/**
 * An answer of undefined is a real expectation, not a gap: check then insists on undefined and
 * doesn't accept null.
 */
type Call = [name: string, option: unknown, answer: unknown];

/** An object need only hold what is expected of it. */
async function check([name, option, expected]: Call) {
  const answer = await callRuntime(frame, name, option);
  // JSON.stringify gives undefined for a missing option, and the fallback turns that into empty
  // brackets in the message.
  const what = `${name}(${JSON.stringify(option) ?? ''}) answered ${JSON.stringify(answer)}`;
  // The second condition sends null to the strict comparison below, since typeof null is also
  // 'object'. An expected {} accepts an object with more in it, so it pins down little more than
  // the kind of answer.
  if (typeof expected === 'object' && expected) assert.partialDeepStrictEqual(answer, expected, what);
  else assert.equal(answer, expected, what);
}

const ok = (name: string) => ({ errMsg: `${name}:ok` });

test('functions answer what pages rely on', async () => {
  const editorState = { ilexical: 1, editorState: { root: { children: [{ type: 'text', text: '车' }] } } };
  // The order of the rows matters. The city is stored before it is read, and after removeStorage
  // the same read gives null. The language goes to 'en' and back to 'zh-cn', so that later tests
  // meet Chinese texts. The base64 rows work on UTF-8 bytes: 车 is E8 BD A6, which encodes to 6L2m,
  // and the bytes 1 and 2 give AQI=.
  const calls: Call[] = [
    ['hideShareMenu', undefined, ok('hideShareMenu')],
    ['setTabBarBadge', { index: 1, text: '7' }, ok('setTabBarBadge')],
    ['removeTabBarBadge', { index: 1 }, ok('removeTabBarBadge')],
    ['setTabBarItem', { index: 1, text: '买车' }, ok('setTabBarItem')],
    ['setTabBarStyle', { color: '#666' }, ok('setTabBarStyle')],
    ['hideTabBar', undefined, undefined],
    ['showTabBar', undefined, undefined],
    ['setScreenOptionsMap', {}, ok('setScreenOptionsMap')],

    ['setStorage', { key: 'city', data: { code: '540100' } }, ok('setStorage')],
    ['getStorage', 'city', { code: '540100' }],
    ['getStorage', { key: 'city' }, { code: '540100' }],
    ['multiGetStorage', ['none', 'city'], [null, { code: '540100' }]],
    ['getStorageInfo', undefined, { keys: ['vyk:storage:city'], currentSize: 0, limitSize: 0 }],
    ['removeStorage', { key: 'city' }, undefined],
    ['getStorage', 'city', null],
    ['clearStorage', undefined, undefined],

    ['saveImageToPhotosAlbum', { filePath: '' }, { errMsg: 'saveImageToPhotosAlbum:fail' }],
    ['saveImageToPhotosAlbum', { filePath: null }, { errMsg: 'saveImageToPhotosAlbum:fail' }],
    ['makePhoneCall', undefined, { errMsg: 'makePhoneCall:fail parameter error' }],
    ['makePhoneCall', { phoneNumber: '' }, { errMsg: 'makePhoneCall:fail parameter error' }],
    ['makePhoneCall', { phoneNumber: '10086' }, ok('makePhoneCall')],
    ['setClipboardData', { data: 'x' }, { errMsg: 'setClipboardData:fail' }],
    ['getClipboardData', undefined, {}],
    ['getLastHref', undefined, { url: null, path: null, search: null, query: {} }],
    ['clearLastHref', undefined, undefined],
    ['getScreenInfo', undefined, { windowWidth: 390, windowHeight: 844, defaultHeaderHeight: 56 }],
    ['getSystemInfoSync', undefined, { platform: 'web' }],
    ['getReleaseInfo', undefined, { rootUrl: app.url }],
    ['getPlatformPx', 160, 195],
    ['requestAndroidPermission', 'android.permission.CAMERA', 'granted'],
    ['setLang', 'en', 'en'],
    ['getLang', undefined, 'en'],
    ['setLang', undefined, 'zh-cn'],

    ['richtextToText', '<p>a&nbsp;b</p><script>alert(1)</script>', 'ab'],
    ['richtextToText', JSON.stringify(editorState), '车'],
    ['base64Encode', '车', '6L2m'],
    ['base64Decode', '6L2m', '车'],
    ['Uint8ArrayToBase64', [1, 2], 'AQI='],
    ['base64ToUint8Array', 'AQI=', [1, 2]],
  ];
  // One call at a time, as many rows rely on what an earlier row left behind.
  for (const call of calls) await check(call);
});

test('a page logs in and out, and is built anew for the next person', async () => {
  const buyer = app.backend.records.create(siteuserTable, { nickname: '买家' });
  // The token comes straight from the backend, so no login form is needed, and the unknown token
  // below can be told from a real one.
  const token = app.backend.accounts.issueToken(buyer.id);
  await check(['getLoginSiteuserId', undefined, undefined]);
  await check(['loginByToken', 'guess', { status: 'error', message: '登录已失效，请重新登录' }]);
  await check(['loginByToken', token, { status: 'success' }]);
  await check(['getLoginSiteuserId', undefined, buyer.id]);

  // The frame goes with the login, so the answer is kept in the app.
  const isGone = page.waitForEvent('framedetached', (gone) => gone === frame);
  const logOut = "context.packages.wx.callVykRuntime({ apiName: 'logout' })";
  // The frame can vanish while the script is still being evaluated, which makes the evaluation
  // reject. That rejection is expected here and dropped; the real answer is read below.
  await runInApp(frame, `globalThis.loggedOut = ${logOut}`).catch(() => {});
  await isGone;
  // What was kept is the promise of the call, and page.evaluate waits for a promise to settle
  // before it hands back the value.
  assert.partialDeepStrictEqual(await page.evaluate('globalThis.loggedOut'), {
    status: 'success',
    message: '退出登录成功',
  });

  // The old Frame object can't run scripts any more. The new one must start without a user, and
  // the tests after this one use it too.
  frame = await webPageIn(page);
  await check(['getLoginSiteuserId', undefined, undefined]);
  await check(['launchApp', undefined, true]);
});

test('functions that take functions call them', async () => {
  // Builds source text, not a call. The option is pasted in as code, so a string needs its own
  // quotes inside, as in "'Linking'", and an empty option is written out as undefined.
  const call = (name: string, option = '') =>
    `context.packages.wx.callVykRuntime({ apiName: '${name}', option: ${option || undefined} })`;
  // Functions can't be passed into a page as Playwright arguments, so each script creates them
  // where it runs. In the first row the promise's own resolver is the callback, and the answer is
  // the number it was given. The upload row puts a custom uploader in place, and its finally step
  // takes it out again even when the upload fails, so nothing is left for later tests.
  const calls: [script: string, answer: RegExp][] = [
    [`return new Promise((drawn) => ${call('RAF', 'drawn')})`, /^\d/],
    [
      `return ${call('RAF', "() => callback('drawn')")}.then((id) => ${call('CAF', 'id')}).then(() => 'spared')`,
      /spared/,
    ],
    [`return ${call('asPromiseNoReject', "() => 'called'")}`, /called/],
    [`return ${call('asPromiseNoReject')}`, /"asPromiseNoReject:fail /],
    [`return ${call('getNativePackage', "'Linking'")}.then(({ openURL }) => typeof openURL)`, /function/],
    [
      `return ${call('setGlobalUploadFile', "() => ({ key: 'own' })")}
        .then(() => ${call('uploadFileToOSS', '{ file: {} }')})
        .finally(() => ${call('setGlobalUploadFile')})`,
      /"own"/,
    ],
  ];
  // The answers are matched as JSON, which is why some patterns contain double quotes.
  for (const [script, answer] of calls) assert.match(JSON.stringify(await runInApp(frame, script)), answer, script);
});

test('what is shown goes away again', async () => {
  // The toasts last a minute so that they can't run out by themselves while the test waits; their
  // disappearance is then the work of the hide call. The fourth row shows that hideLoading also
  // takes away a toast.
  const shown: [name: string, option: object | string | undefined, text: string, hide: string][] = [
    ['showToast', { title: '已保存', duration: 60_000 }, '已保存', 'hideToast'],
    ['showLoading', undefined, '加载中...', 'hideLoading'],
    ['showLoading', { title: '提交中', mask: true }, '提交中', 'hideLoading'],
    ['showToast', { title: '已更新', duration: 60_000 }, '已更新', 'hideLoading'],
    ['showZconsole', undefined, 'zConsole(混)', 'hideZconsole'],
  ];
  for (const [name, option, text, hide] of shown) {
    await callRuntime(frame, name, option);
    await visible(page, text).waitFor();
    await callRuntime(frame, hide);
    // Waits until the element has left the document, so an earlier message can't be mistaken for
    // one shown by the next row.
    await page.getByText(text).waitFor({ state: 'detached' });
  }
});

test('questions are answered by what the user presses', async () => {
  const pressed = { errMsg: 'showModal:ok', confirm: true, cancel: false };
  const refused = { errMsg: 'showModal:ok', confirm: false, cancel: true };
  const question = { title: '提示', content: '确定吗' };
  const questions: [name: string, option: unknown, button: string, answer: unknown][] = [
    ['alert', '请注意', '确定', undefined],
    ['showModal', question, '确认', pressed],
    ['showModal', { ...question, confirmText: '好' }, '取消', refused],
    ['showModal', { ...question, styleType: 'wechat' }, '确认', pressed],
    ['showModal', { ...question, styleType: 'wechat' }, '取消', refused],
  ];
  for (const [name, option, button, expected] of questions) {
    // Not awaited yet: the answer comes only after the button is pressed, so awaiting it here
    // would block the test for good.
    const answer = callRuntime(frame, name, option);
    await press(page, button);
    assert.deepEqual(await answer, expected);
    // One that still fades away would take the next press.
    await page.getByRole('button', { name: button, exact: true }).waitFor({ state: 'detached' });
  }

  // The answer has to name the chosen entry, so the test adds one of its own with a label that is
  // easy to press.
  const shared = callRuntime(frame, 'showSystemShare', { list: [{ type: 'own', name: '自定义', handler: 'custom' }] });
  await press(page, '自定义');
  assert.partialDeepStrictEqual(await shared, { ...ok('showSystemShare'), item: { type: 'own' }, confirm: true });
  await page.getByText('自定义').waitFor({ state: 'detached' });

  await check(['previewImage', { urls: [`${app.url}/media/banner/welcome.svg`] }, ok('previewImage')]);
  await visible(page, '1 / 1').waitFor();
  await press(page, '关闭');
  await page.getByText('1 / 1').waitFor({ state: 'detached' });
});

test('addresses open beside the app, and a picture is saved', async () => {
  // The first address holds the coordinates with an encoded comma, %2C. No name is passed in, yet
  // one is expected that begins with 查, which is %E6%9F%A5 in UTF-8.
  const opened: [name: string, option: unknown, address: RegExp][] = [
    ['openLocation', { latitude: 29.65, longitude: 91.13 }, /\/map\?q=29.65%2C91.13&name=%E6%9F%A5/],
    ['openURL', { url: `${app.url}/terms/service` }, /\/terms\/service$/],
  ];
  for (const [name, option, address] of opened) {
    // The listener comes before the call, because the new page may open before the call has
    // answered.
    const popup = page.context().waitForEvent('page');
    await callRuntime(frame, name, option);
    await (await popup).waitForURL(address);
    await (await popup).close();
  }
  const download = page.waitForEvent('download');
  await check(['saveImageToPhotosAlbum', { filePath: 'banner/welcome.svg' }, ok('saveImageToPhotosAlbum')]);
  // The saved file is named with digits and keeps the extension of the picture, here svg.
  assert.match((await download).suggestedFilename(), /^\d+\.svg$/);
});
