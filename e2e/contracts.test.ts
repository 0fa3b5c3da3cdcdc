/*
 * Drives the contract pages from end to end in a browser, against one app that is started before
 * the first test and closed after the last. The tests open a page, reach the contract itself
 * through the signing page drawn inside it, and mostly finish by comparing the problems that the
 * page logged with the ones they expect. The backend's records are shared, so what one test writes
 * is still there for those after it. One test needs no page: it compares the generated script
 * module with a fresh run of its generator.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { after, before, test } from 'node:test';
import { contractEntryTable } from '../backend/features/contracts/tables.ts';
import { generate } from '../tools/embedPageScripts.mts';
import { answer, button, field, MEMBER, startApp, visible, type App } from './app.ts';
import { fillInContract, signContract, signingPage } from './flows/signing.ts';
import { webPageIn } from './webPage.ts';

/**
 * Assigned in the hook below, so it can be read inside tests and hooks but not while the module
 * loads.
 */
let app: App;
before(async () => {
  app = await startApp();
});
after(() => app.close());

const detail = '/app_usedcar-qorsigned_contractdetail';

test('the script of the web pages is the one in its folder', () => {
  const file = new URL('../src/webview/page/scripts.generated.ts', import.meta.url);
  // Comparing inside assert.ok makes a failure print the command to run instead of a diff of two
  // whole scripts.
  assert.ok(readFileSync(file, 'utf8') === generate(), 'Run: node tools/embedPageScripts.mts');
});

test('without a contract the sample is drawn, and a stranger’s contract is not', async () => {
  const { page, problems } = await app.open(detail);
  await signingPage(page).getByText('二手车买卖合同（示例）').waitFor();
  // The %27 is an encoded apostrophe, so the uuid that arrives has a quote in it as well as
  // belonging to nobody here.
  await page.goto(`${app.url}${detail}?uuid=somebody%27s`);
  await visible(page, '合同不存在，或不属于当前账号').waitFor();
  assert.deepEqual(problems, []);
});

test('a contract without blanks to fill in is shown, and without a network another try is offered', async () => {
  const { records } = app.backend;
  const sample = records.find(contractEntryTable, { url: '/signing/sample' })!;
  // Changed before a page asks for the record, and not put back afterwards.
  records.update(contractEntryTable, sample, { doctemplatefillurl: '' });
  const { page } = await app.open('/');
  // Matches the method calls alone, so the document and its scripts still load and the page can
  // draw its retry button.
  const methods = '**/run_ccode*';
  await page.route(methods, (route) => route.abort());
  await page.goto(app.url + detail);
  const retry = button(page, '加载失败，点击重试');
  await retry.waitFor();
  // The network has to be back before the tap, or the second try would fail like the first.
  await page.unroute(methods);
  await retry.click();
  await signingPage(page).getByText('二手车买卖合同（示例）').waitFor();
});

test('a buyer previews a template, starts a contract, fills it in and signs it, and one step leads back', async () => {
  const { page, problems } = await app.visit('qorsigned_contracttemple');
  await field(page, '请输入合同名称搜索').fill('上牌');
  await button(page, '搜索').click();
  await visible(page, '上牌代办委托书').waitFor();
  // Keeps the address in an attribute of the body instead of opening a window. The comma
  // expression returns window, so the caller still gets an opened window back. This must be in
  // place before the preview is tapped.
  await page.evaluate(() => {
    window.open = (address) => ((document.body.dataset.opened = String(address)), window);
  });
  await button(page, '预览').click();
  const opened = await page.locator('body[data-opened]').getAttribute('data-opened');
  // Fetched inside the page, so that an address which means something only there still resolves; a
  // PDF begins with these characters.
  assert.match(await page.evaluate(async (address) => (await fetch(address!)).text(), opened), /^%PDF-/);

  await button(page, '发起签署').click();
  await field(page, '请输入发起方联系方式').fill('138');
  await button(page, '下一步').click();
  await answer(page, '请填写正确的发起方电话！');
  await field(page, '请输入发起方联系方式').fill(MEMBER);
  await field(page, '请输入签署主题').fill('以旧换新');
  await button(page, '下一步').click();

  const form = signingPage(page);
  await fillInContract(page, '王小明', MEMBER);
  // Aborts one submission only, so that the next attempt gets through.
  await page.route('**/signing/*/fill', (route) => route.abort(), { times: 1 });
  await form.getByText('保存并查看合同').click();
  await form.getByText('提交失败，请检查网络后重试').waitFor();
  await signContract(page);
  await page.evaluate(() => history.back());
  assert.equal(await field(page, '请输入签署主题').inputValue(), '以旧换新');
  // The one aborted submission accounts for this entry; a second message of any kind fails the
  // test.
  assert.deepEqual(problems, ['Failed to load resource: net::ERR_FAILED']);
});

test('a completed order lists its contracts, and each state leads to its page', async () => {
  const { page, problems } = await app.visit('buy_car_order_detail');
  await button(page, '查看合同').click();
  for (const [name, caption, text] of [
    ['二手车买卖合同', '查看合同', /签署完成/],
    ['过户代办委托书', '立即填写', /保存并查看合同/],
    ['车辆交接确认书', '立即签署', /确认并签署/],
  ] as const) {
    // For the second row this becomes 过户代办委托书, the two parties and 立即填写, in that order, with
    // anything between them.
    await button(page, new RegExp(`${name}.*林小满.*Rovaly.*${caption}`)).click();
    await signingPage(page).getByText(text).waitFor();
    // In this state the text that was waited for is itself the button that signs.
    if (caption === '立即签署') {
      await signingPage(page).getByText(text).click();
      await signingPage(page)
        .getByText(/签署完成/)
        .waitFor();
    }
    await page.evaluate(() => history.back());
  }
  // The row signed in the last round must now read as completed, so the list may not show what it
  // held before.
  await button(page, /车辆交接确认书.*已完成.*查看合同/).waitFor();
  assert.deepEqual(problems, []);
});

test('the app hears only the page that it loaded', async () => {
  const { page } = await app.open(detail);
  const frame = await webPageIn(page);
  await signingPage(page).getByText('二手车买卖合同（示例）').waitFor();
  // Well formed but for its guessed key: if the app obeyed it, the path checked at the end would
  // change.
  const message = { action: 'bridge:navigate', params: { path: 'default-home' }, uuid: '1', key: 'guess' };
  const text = `json:${JSON.stringify(message)}`;
  // From the document within the page, from the page without its channel, and from a page that the frame moved on to.
  await frame.childFrames()[0].evaluate((data) => window.top!.postMessage(data, '*'), text);
  await frame.evaluate((data) => window.parent.postMessage(data, '*', [new MessageChannel().port2]), text);
  // The timer lets evaluate return before the navigation destroys the context it runs in.
  await frame.evaluate(() => void setTimeout(() => window.location.replace('/terms/service')));
  await page.frameLocator('iframe[srcdoc]').getByText('服务协议').first().waitFor();
  // Nothing happens when a message is ignored, so there is no event to wait for, just time to
  // give.
  await page.waitForTimeout(300);
  assert.equal(new URL(page.url()).pathname, detail);
});
