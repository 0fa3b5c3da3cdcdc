/*
 * Drives the car search of the running app through a browser: city, brand and price filters, the
 * way back to a list, and pages whose data fails or never comes. One app is started before the
 * tests and closed after them; the thousand-car test starts and closes its own. Where a test needs
 * counts or prices it computes them from the backend's records, so they follow the sample data.
 * Each test opens a fresh page, and the waits are checks too, since a text that never appears
 * fails the test.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { startApp, visible, type App } from './app.ts';
import { chooseCity, goBack } from './flows/moving.ts';
import { type Where } from '../backend/records/index.ts';
import { carTable, type Car } from '../backend/features/cars/tables.ts';
import { brandTable } from '../backend/features/catalogue/tables.ts';
import { regionTable } from '../backend/features/regions/tables.ts';

let app: App;
before(async () => {
  app = await startApp();
});
after(() => app.close());

/**
 * The mileage unit tells a car's card from other buttons, and hidden ones are left out.
 */
const cards = (page: Page) => page.getByRole('button').filter({ hasText: '万公里', visible: true });
/**
 * Conditions in `where` are spread last and so override the two defaults. The `!` checks nothing
 * at run time: cars that come through here need a price for the comparisons and the minimum below.
 */
const onSale = (where: Where<Car['data']>) =>
  app.backend.records
    .all(carTable, { car_status: 'key_1', car_type: 'key_1', ...where })
    .map(({ data }) => ({ ...data, price: data.price! }));

/** Waits until the list holds just so many cars. */
const hasCars = (page: Page, count: number) =>
  page.waitForFunction(
    (expected) =>
      [...document.querySelectorAll<HTMLElement>('[role=button]')].filter(
        (card) => card.checkVisibility() && card.innerText.includes('万公里'),
      ).length === expected,
    count,
  );

/** Pulls the page down with the mouse. */
async function pull(page: Page) {
  // Eight steps of 32.5 pixels make this a drag of 260 pixels; without them the pointer would jump
  // there in one move.
  await page.mouse.move(190, 300);
  await page.mouse.down();
  await page.mouse.move(190, 560, { steps: 8 });
  await page.mouse.up();
}

test('from the home page to just the cars that one wants, and back to the same place', async () => {
  const { page, problems } = await app.open();
  await visible(page, '限时促销车辆').waitFor();
  await chooseCity(page, '拉萨市', '杭州市');
  const region = app.backend.records.find(regionTable, { regions_id: '330100' })!;
  const inCity = onSale({ city_regions_uuid: region.uuid });

  await visible(page, '买车').click();
  // The list starts with at most ten cars: 25 in the city make it wait for 10, 7 for 7.
  await hasCars(page, Math.min(inCity.length, 10));

  // The brand with the most cars comes first after sorting. Its count isn't capped at ten as the
  // city's is, so the step relies on that brand fitting into what the list shows at first.
  const ofBrand = Map.groupBy(inCity, (car) => app.backend.records.get(brandTable, car.brand_uuid)!.data.brand_name!);
  const [brand, cars] = [...ofBrand].sort(([, one], [, other]) => other.length - one.length)[0];
  await visible(page, '品牌').click();
  await visible(page, brand).click();
  await hasCars(page, cars.length);

  // The lower bound belongs to the range and the upper doesn't: 50000 counts, 80000 does not.
  const dear = cars.filter(({ price }) => price >= 50000 && price < 80000);
  await visible(page, '筛选').click();
  await visible(page, '5-8万').click();
  await visible(page, '查找车辆').click();
  await visible(page, '5-8万').waitFor();
  await hasCars(page, dear.length);

  await visible(page, '清空').click();
  await visible(page, '价格').click();
  // Clearing has to lift brand and price range together, so the city's own count is back.
  await hasCars(page, Math.min(inCity.length, 10));
  const cheapest = Math.min(...inCity.map(({ price }) => price));
  // A price of 52800 reads 5.28 here, with two decimals even for round sums, as in 5.00.
  await visible(page, `售价：¥ ${(cheapest / 10000).toFixed(2)}万元`).waitFor();

  await page.getByRole('button', { name: '条件搜索' }).filter({ visible: true }).click();
  // The percent sign has to be taken literally: it comes back unchanged in the button's name and
  // matches no car.
  await page.getByPlaceholder('请输入').filter({ visible: true }).fill('100%');
  await visible(page, '搜索').click();
  await visible(page, '100%').waitFor();
  await page.getByRole('button', { name: '条件搜索，100%' }).filter({ visible: true }).waitFor();
  await visible(page, '暂时没有符合条件的车源').waitFor();
  assert.deepEqual(problems, []);
});

test('a list that has grown is where it was when one comes back from a car', async () => {
  const { page } = await app.open('/?tab=app_usedcar-page2');
  await cards(page).first().waitFor();
  const ad = page.getByRole('button', { name: '广告' }).filter({ visible: true });
  // Scrolls until an advertisement shows, which marks that the list has grown, and gives up after
  // 20 turns. The wait after the loop then fails the test if none has come.
  for (let turn = 0; turn < 20 && (await ad.count()) === 0; turn += 1) {
    await page.mouse.move(190, 600);
    await page.mouse.wheel(0, 800);
    await page.waitForTimeout(150);
  }
  await ad.first().waitFor();
  // A locator is looked up anew at each use, so `last()` could mean another card after the return.
  // The price text pins it down, and among equal prices the first card is taken.
  const price = await cards(page).last().getByText('售价').innerText();
  const card = cards(page).filter({ hasText: price }).first();
  await card.scrollIntoViewIfNeeded();
  // Measured after scrolling, because the click would otherwise scroll the card itself. The box is
  // relative to the viewport, so an equal box later means an equal scroll position.
  const place = await card.boundingBox();
  await card.click();
  await visible(page, '车辆信息').waitFor();
  await goBack(page);
  await visible(page, '筛选').waitFor();
  assert.deepEqual(await card.boundingBox(), place);
});

test('the new cars keep their one place while a brand is chosen for them', async () => {
  const { page } = await app.open();
  await visible(page, '新车').click();
  await cards(page).first().waitFor();
  await visible(page, '品牌').click();
  await visible(page, '不限品牌').click();
  await visible(page, '柏澜').click();
  await page.getByRole('button', { name: '清空 柏澜' }).filter({ visible: true }).waitFor();
  // A single step back has to reach the home page, so choosing a brand may not add a place to the
  // history.
  await goBack(page);
  await visible(page, '精选车源').waitFor();
});

test('without an answer pages show what they can, and a pull loads the rest', async () => {
  const { page } = await app.open();
  for (const [path, shown] of [
    ['/', '精选车源'],
    ['/?tab=app_usedcar-page2', '万公里'],
    ['/app_usedcar-the_charts', 'TOP1'],
    ['/app_usedcar-condition_select?page_name=page2', '价格 (万)'],
    ['/app_usedcar-brand_select?page_name=page2', '柏澜'],
  ]) {
    // Blocked before the page opens and released before the pull, so that the first load fails and
    // only the pull can bring the data.
    await page.route('**/run_ccode*', (route) => route.abort());
    await page.goto(app.url + path);
    await visible(page, '加载失败，请下拉重试').waitFor();
    await page.unroute('**/run_ccode*');
    await pull(page);
    await visible(page, '加载失败，请下拉重试').waitFor({ state: 'hidden' });
    // The parentheses in '价格 (万)' are escaped, or the pattern would treat them as a group and look
    // for '价格 万'.
    await visible(page, new RegExp(shown.replace(/[()]/g, '\\$&'))).waitFor();
  }
});

test('the home page shows the first cars although the menus never come', async () => {
  const { page } = await app.open('/app_usedcar-qorsts_about');
  // A handler that neither answers nor aborts leaves the request pending forever, unlike a
  // failure. Another page is opened first so that this is in place before the home page loads.
  await page.route(/action=app_menu_admin/, () => {});
  await page.goto(app.url);
  await visible(page, '精选车源').waitFor();
  await visible(page, /^最低首付/).waitFor();
});

test('of a thousand cars only those in view are drawn', async () => {
  process.env.SEED_CARS = '1000';
  const large = await startApp();
  delete process.env.SEED_CARS;
  try {
    const { page } = await large.open('/app_usedcar-new_car_page');
    await cards(page).first().waitFor();
    // The list may scroll inside any element, so the tallest content of them all is taken.
    const height = () =>
      page.evaluate(() => Math.max(...[...document.querySelectorAll('*')].map((each) => each.scrollHeight)));
    assert.ok((await height()) > 10_000, 'the list is short');
    assert.ok((await cards(page).count()) < 30);
    await page.mouse.move(190, 600);
    await page.mouse.wheel(0, 8000);
    await cards(page).first().waitFor();
    assert.ok((await cards(page).count()) < 30);
  } finally {
    await large.close();
  }
});

test('a page that asks a question while it is first drawn is heard, also as the very first page', async () => {
  const { page, problems } = await app.open('/app_usedcar-city_select');
  await visible(page, '取消').waitFor();
  // Starts the app anew on this page, so that its question comes with the very first drawing.
  await page.reload();
  await visible(page, '取消').click();
  await visible(page, '杭州市').click();
  await visible(page, '已选择杭州市').waitFor();
  const chosen = visible(page, '当前：杭州市').getByText('杭州市', { exact: true });
  assert.equal(await chosen.evaluate((text) => getComputedStyle(text).color), 'rgb(250, 35, 47)');
  assert.equal(await page.title(), '城市选择');
  assert.deepEqual(problems, []);
});
