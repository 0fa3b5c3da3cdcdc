/*
 * Drives the app through the ways it can start: a first launch, reloads, links, several window
 * sizes, a missing network and an update. One app is started before the tests and closed after
 * them, and each test asks it for a page through open. The tests hold back, abort or falsify
 * requests with Playwright routes and then reload, so that what is drawn can be checked at a
 * moment that would otherwise pass too quickly.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { button, startApp, visible, type App } from './app.ts';

let app: App;
before(async () => {
  app = await startApp();
});
after(() => app.close());

test('the first start asks for the agreement, and the next one does not', async () => {
  const { page, problems } = await app.open('/', { isFirstStart: true });
  await visible(page, '协议条款').waitFor();
  await visible(page, '同意并继续').click();
  await visible(page, '首页').waitFor();
  await page.reload();
  await visible(page, '首页').waitFor();
  // This count takes in hidden text too, so the agreement has to be absent from the page and not
  // merely covered by the home tab.
  assert.equal(await page.getByText('协议条款').count(), 0);
  assert.deepEqual(problems, []);
});

test('the splash screen stands in the page itself, and stays until the app draws', async () => {
  const { page } = await app.open();
  // Matches the root while it is still empty and the #splash element afterwards. A locator is
  // looked up anew at each use, so this one follows the splash from the bare page into the drawn
  // app.
  const splash = page.locator('#root:empty, #splash');
  const look = () =>
    splash.evaluate((element) => {
      const { width, height } = element.getBoundingClientRect();
      return [width, height, getComputedStyle(element).background];
    });
  // Two separate gates let the test stop twice: before any script file has arrived, and again with
  // the scripts running but the launch request unanswered.
  const [scripts, launch] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()];
  await page.route('**/*.js', (route) => scripts.promise.then(() => route.continue()));
  await page.route('**/zapi/darur/launch*', (route) => launch.promise.then(() => route.continue()));

  // Waiting for the load event, as reload does by default, would hang here, because the scripts
  // are held until the first look has been taken.
  await page.reload({ waitUntil: 'commit' });
  const first = await look();
  // The list joins to "390,844," and then the background. A data: picture needs no request of its
  // own, so it can show this early.
  assert.match(first.join(), /^390,844,.*url\("data:/);
  scripts.resolve();
  await page.locator('#splash').waitFor();
  // Size and background must equal the first look, or the user would see a jump when the app takes
  // over.
  assert.deepEqual(await look(), first);
  assert.equal(await page.getByRole('progressbar').count(), 0);
  launch.resolve();
  await visible(page, '首页').waitFor();
  assert.equal(await splash.count(), 0);
});

test('the start looks the city up with its first questions, and only once', async () => {
  const { page } = await app.open();
  await visible(page, /^最低/).waitFor();
  const addresses = await page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
  const actions = addresses.flatMap((address) => new URL(address).searchParams.getAll('action'));
  // Keeps the positions of the look-ups among the requests that carry an action. With the look-up
  // second the result is [1], which passes; a position of 3 or later, or two positions, fails.
  const lookUps = actions.flatMap((action, place) => (action === 'regions_admin.list' ? [place] : []));
  assert.ok(lookUps.length === 1 && lookUps[0] < 3, actions.join());
});

test('a tab keeps its place through a reload, and a page opens from it and returns to it', async () => {
  const { page } = await app.open();
  await visible(page, '买车').click();
  await visible(page, /万公里/).waitFor();
  await page.reload();
  await visible(page, /万公里/).waitFor();
  await visible(page, '筛选').click();
  await page.waitForURL(/app_usedcar-condition_select\?page_name=page2/);
  await page.goBack();
  await visible(page, /万公里/).waitFor();
});

test('a link opens its page with its parameters and the tabs beneath it; an unknown one says so', async () => {
  const { page } = await app.open('/app_usedcar-qorsts_about?from=%E9%93%BE%E6%8E%A5');
  await visible(page, '关于').waitFor();
  await page.getByRole('button', { name: '返回' }).click();
  await visible(page, '卖车').waitFor();

  await page.goto(`${app.url}/nowhere`);
  await visible(page, 'This screen not exist.').waitFor();
  await visible(page, 'Go to home screen!').click();
  await visible(page, '买车').waitFor();
});

test('a wide window shows the app in a phone, a phone shows nothing but the app', async () => {
  // The wide window's frame keeps the phone's proportions: 760 * 390 / 844 is about 351.
  for (const [size, expected] of [
    [
      { width: 1280, height: 800 },
      { width: 351, height: 760 },
    ],
    [
      { width: 390, height: 844 },
      { width: 390, height: 844 },
    ],
  ] as const) {
    const { page } = await app.open('/', size);
    await visible(page, '首页').waitFor();
    const box = await page.locator('#root').boundingBox();
    assert.deepEqual({ width: box?.width, height: box?.height }, expected);
    const [first, fifth] = await Promise.all(['二手车', '分期购车'].map((name) => button(page, name).boundingBox()));
    assert.equal(first?.y, fifth?.y, 'the menu has five tiles a row, whatever scrollbars the browser has');
  }
});

test('an open keyboard leaves the app as wide as the phone', async () => {
  const { page } = await app.open();
  const tab = visible(page, '我的');
  await tab.waitFor();
  const { x } = (await tab.boundingBox())!;
  // Only the height shrinks, as under a keyboard. If the app fitted its width to the height here,
  // as it does in a wide window, the tab would move sideways.
  await page.setViewportSize({ width: 390, height: 430 });
  // The expected result is that nothing moves, which leaves no event to wait for, so a layout
  // change gets a fixed time to show itself.
  await page.waitForTimeout(300);
  assert.equal((await tab.boundingBox())!.x, x);
});

test('without a network the stored registration lets the app open behind an alert', async () => {
  const { page } = await app.open();
  await visible(page, '首页').waitFor();
  // Only the launch request fails; the page and its scripts still load, and the registration comes
  // from the start above.
  await page.route('**/zapi/darur/launch*', (route) => route.abort());
  await page.reload();
  await visible(page, '应用启动失败: 请检查网络连接').waitFor();
  await page.keyboard.press('Enter');
  await visible(page, '买车').waitFor();
});

test('without a network a tab keeps what it has, and one left open over an update finds the new version', async () => {
  const { page } = await app.open('/?tab=app_usedcar-page2');
  const car = visible(page, /万公里/);
  const retry = button(page, '页面加载失败，点击重试');
  await car.waitFor();
  // Counts requests for a whole new document. Listening begins once the car list is drawn, so the
  // opening itself is not counted.
  let starts = 0;
  page.on('request', (request) => (starts += Number(request.isNavigationRequest())));

  await page.context().setOffline(true);
  await visible(page, '筛选').click();
  // The wait is set up before the click so that the failure cannot slip past. The failed request
  // is for the page's own address, yet it is no navigation, since starts is still 0 below.
  await Promise.all([page.waitForEvent('requestfailed', (request) => request.url() === page.url()), retry.click()]);
  await page.context().setOffline(false);
  await retry.click();
  await visible(page, '车龄 (年)').waitFor();
  assert.equal(starts, 0);

  // An update takes the old version's files away.
  await page.goBack();
  // The app's files answer 404 until a navigation has been requested, so retrying can only succeed
  // by loading the document again.
  await page.route('**/_expo/**', (route) => (starts === 0 ? route.fulfill({ status: 404 }) : route.continue()));
  await car.click();
  await retry.click();
  await button(page, '立即订购').waitFor();
  // Exactly one new start: the retry reloads, and does not go on reloading.
  assert.equal(starts, 1);
});
