import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { startApp, visible, type App } from './app.ts';

let app: App;
before(async () => {
  app = await startApp();
});
after(() => app.close());

const cards = (page: Page) => page.getByRole('button').filter({ hasText: '万元', visible: true });
const back = (page: Page) => page.getByRole('button', { name: '返回' }).filter({ visible: true }).click();
const onSale = (filters: object) =>
  app.backend.records
    .list('car_info', { filters: { data__car_status: 'key_1', data__car_type: 'key_1', ...filters } })
    .objects.map(({ data }) => data);

/** Waits until the list holds just so many cars. */
const hasCars = (page: Page, count: number) =>
  page.waitForFunction(
    (expected) =>
      [...document.querySelectorAll<HTMLElement>('[role=button]')].filter(
        (card) => card.checkVisibility() && card.innerText.includes('万公里'),
      ).length === expected,
    count,
  );

async function chooseCity(page: Page, from: string, city: string) {
  await visible(page, from).click();
  await visible(page, '取消').click();
  await visible(page, city).click();
  await visible(page, `已选择${city}`).waitFor();
  await back(page);
  await visible(page, city).waitFor();
}

test('from the home page to just the cars that one wants, and back to the same place', async () => {
  const { page, problems } = await app.open();
  await visible(page, '限时促销车辆').waitFor();
  await chooseCity(page, '拉萨市', '杭州市');
  const [region] = app.backend.records.list('regions', { filters: { data__regions_id: '330100' } }).objects;
  const inCity = onSale({ data__city_regions_uuid: region.uuid });

  await visible(page, '买车').click();
  await hasCars(page, Math.min(inCity.length, 10));

  const ofBrand = Map.groupBy(inCity, (car) => car.brand_uuid__toone.data.brand_name as string);
  const [brand, cars] = [...ofBrand].sort(([, one], [, other]) => other.length - one.length)[0];
  await visible(page, '品牌').click();
  await visible(page, brand).click();
  await hasCars(page, cars.length);

  const dear = cars.filter(({ price }) => price >= 50000 && price < 80000);
  await visible(page, '筛选').click();
  await visible(page, '5-8万').click();
  await visible(page, '查找车辆').click();
  await visible(page, '5-8万').waitFor();
  await hasCars(page, dear.length);

  await visible(page, '清空').click();
  await visible(page, '价格').click();
  await hasCars(page, Math.min(inCity.length, 10));
  const cheapest = Math.min(...inCity.map(({ price }) => price));
  await visible(page, `售价：¥ ${(cheapest / 10000).toFixed(2)}万元`).waitFor();

  await page.getByRole('button', { name: '条件搜索' }).filter({ visible: true }).click();
  await page.getByPlaceholder('请输入').filter({ visible: true }).fill('100%');
  await visible(page, '搜索').click();
  await visible(page, '100%').waitFor();
  await visible(page, '暂时符合条件的车源').waitFor();
  assert.deepEqual(problems, []);
});
