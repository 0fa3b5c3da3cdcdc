/*
 * Checks a car's page in the browser against the records of the backend behind it: what shows
 * before any answer, the prices and the down payment, the view history, and how the layout and the
 * saving cope with unusual answers. The tests share one app, so views recorded by one stay for the
 * next, and expected prices are worked out from the records. Some tests hold back or rewrite the
 * backend's answers with page.route, which has to be in place before the car is opened.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { startApp, visible, type App } from './app.ts';
import { promotionTable, carTable } from '../backend/features/cars/tables.ts';
import { visitTable } from '../backend/features/history/tables.ts';
import { modelTable } from '../backend/features/catalogue/tables.ts';
import { button } from './steps.ts';

let app: App;
before(async () => {
  app = await startApp();
});
after(() => app.close());

const priceOf = (page: Page) => visible(page, /^¥ [\d.]+万元$/);

test('a car shows before the backend answers, and the list is where it was', async () => {
  const { page, problems } = await app.open('/?tab=app_usedcar-page2');
  const cards = page.getByRole('button').filter({ hasText: '万公里', visible: true });
  await cards.nth(5).scrollIntoViewIfNeeded();
  const name = await cards
    .nth(5)
    .getByText(/\d{4}款/)
    .innerText();
  const place = await cards.nth(5).boundingBox();

  // The promise's executor runs at once, so answer is the real resolve before the route can need
  // it. Until it is called, each /zapi/ request waits, and what shows can only come from what the
  // page already had.
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/zapi/**', async (route) => {
    await answered;
    await route.continue();
  });
  await cards.nth(5).click();
  await visible(page, name).waitFor();
  await button(page, '查看大图 1/6').waitFor();
  // count() doesn't wait, so this looks at the page while the answers are still held back.
  assert.equal(await priceOf(page).count(), 0, 'a price shows before its promotion is known');
  answer();
  await priceOf(page).waitFor();

  await button(page, '返回').click();
  await visible(page, '筛选').waitFor();
  // The same box means the same scroll position too, as it is measured from the viewport.
  assert.deepEqual(await cards.filter({ hasText: name }).first().boundingBox(), place);
  assert.deepEqual(problems, []);
});

test('the pictures open full screen, the plan follows the chips, and the parameters take the page’s place', async () => {
  const promotion = app.backend.records.find(promotionTable, {})!;
  const { page, problems } = await app.open('/?tab=app_usedcar-page2');
  await visible(page, '筛选').waitFor();
  await page.goto(`${app.url}/app_usedcar-car_detail?car_uuid=${promotion.data.car_info_uuid}`);
  await button(page, '查看大图 1/6').click();
  await visible(page, '1 / 6').waitFor();
  await page.keyboard.press('Escape');

  // With a price of 88000 the page would have to show 8.80万元, and 40 percent down as 35200: Number
  // drops the trailing zeros that toFixed adds.
  const [price, car_price] = [promotion.data.price!, promotion.data.car_price!];
  await visible(page, `¥ ${(price / 10000).toFixed(2)}万元`).waitFor();
  await visible(page, `¥ ${(car_price - price).toFixed(2)}元`).waitFor();
  await page.getByRole('radio', { name: '40%' }).click();
  await visible(page, `首付${Number((price * 0.4).toFixed(2))}元`).waitFor();

  await button(page, '首次上牌').click();
  await visible(page, '基本信息').waitFor();
  await page.getByRole('tab', { name: '全部参数' }).click();
  await visible(page, '整备质量(kg)').waitFor();
  // One step back has to lead to the list, not to the car, because the parameters took the car's
  // place.
  await button(page, '返回').click();
  await visible(page, '买车').waitFor();
  assert.deepEqual(problems, []);
});

test('today’s views are in the history; a car opens from it, and home leads past it to the tabs', async () => {
  const objects = app.backend.records.all(carTable, { car_status: 'key_1' }, { limit: 2 });
  const { page, problems } = await app.open('/app_usedcar-page7', { as: '13800000077' });
  await visible(page, '暂未找到浏览记录~').waitFor();
  for (const { uuid } of objects) {
    const views = () => app.backend.records.count(visitTable, { car_info_uuid: uuid });
    const earlier = views();
    await page.goto(`${app.url}/app_usedcar-car_detail?car_uuid=${uuid}`);
    // Leaving before the view is recorded could lose it, so the next car waits until the count has
    // changed, for at most 20 seconds.
    for (let waited = 0; views() === earlier; waited += 100) {
      assert.ok(waited < 20_000, 'The view is not recorded.');
      await setTimeout(100);
    }
  }

  await page.goto(`${app.url}/app_usedcar-page7`);
  await visible(page, '共浏览了2辆车').waitFor();
  await visible(page, '共浏览了0辆车').waitFor();
  // The newest view comes first, so the last card is objects[0], the car that was opened first.
  const firstView = page.getByRole('button').filter({ hasText: '公里', visible: true }).last();
  await firstView.click();
  await visible(page, '车辆信息').waitFor();
  await visible(page, app.backend.records.get(modelTable, objects[0].data.models_uuid)!.data.name!).waitFor();
  await button(page, '返回').click();
  await visible(page, '共浏览了2辆车').waitFor();
  await firstView.click();
  await button(page, '首页').click();
  await page.getByRole('tab', { name: '买车' }).waitFor();
  assert.deepEqual(problems, []);
});

test('a long engine name is whole, and keeps its distance from the title of its row', async () => {
  const objects = app.backend.records.all(carTable, { car_status: 'key_1' }, { limit: 1 });
  const { page } = await app.open();
  await page.route(/action=car_detail\w*\.list/, async (route) => {
    const answer = await (await route.fetch()).text();
    // Only the first engine_model in the answer is replaced, as the pattern has no g flag.
    await route.fulfill({ body: answer.replace(/"engine_model":"[^"]*"/, '"engine_model":"纯电动 284马力"') });
  });
  await page.goto(`${app.url}/app_usedcar-car_detail?car_uuid=${objects[0].uuid}`);
  const engine = visible(page, '纯电动 284马力');
  const [value, title] = [(await engine.boundingBox())!, (await visible(page, '参数').boundingBox())!];
  assert.ok(value.x - (title.x + title.width) >= 8);
  // Text that is cut off is wider inside than its box.
  assert.ok(await engine.evaluate((text) => text.scrollWidth <= text.clientWidth));
});

test('a promotion without a price promises no saving', async () => {
  const car = app.backend.records.find(carTable, { car_status: 'key_1' })!;
  const { page } = await app.open();
  await page.route(/action=promo_car_admin\.list/, async (route) => {
    const answer = await (await route.fetch()).json();
    await route.fulfill({ json: { ...answer, result: [{ car_price: car.data.price }] } });
  });
  await page.goto(`${app.url}/app_usedcar-car_detail?car_uuid=${car.uuid}`);
  await visible(page, `¥ ${(car.data.price! / 10000).toFixed(2)}万元`).waitFor();
  // Counted after the price has shown; on a page still loading, 0 would prove nothing.
  assert.equal(await visible(page, '活动直减').count(), 0);
});
