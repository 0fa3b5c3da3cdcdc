/*
 * Tests the staff side of the app: browsing cars, managing stores and cars, and turning a member
 * into staff. Staff work in the browser, and the test reads the backend records beside it to know
 * which card must come first and what was saved. Other users open pages on the same app to show
 * that a change reaches them. The helpers lean on one habit: the list is checked to begin with the
 * expected record before its first card is used.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { carTable } from '../backend/features/cars/tables.ts';
import { storeTable } from '../backend/features/stores/tables.ts';
import { departmentTable, memberTable } from '../backend/records/index.ts';
import { answer, button, field, NEWCOMER, scrollTo, STAFF, startApp, visible } from './app.ts';
import { goBack } from './flows/moving.ts';

const app = await startApp();
const { records } = app.backend;
after(() => app.close());

/**
 * The exact match is needed because 名称 is also a part of 门店名称, and both fields are in the store
 * form.
 */
const input = (page: Page, label: string) => page.getByRole('textbox', { name: label, exact: true });
/**
 * 是 and 否 occur in several rows, so the search is first narrowed to the row's own group.
 */
const tag = (page: Page, row: string, name: string) =>
  page.getByRole('radiogroup', { name: row }).getByRole('radio', { name, exact: true });

async function pick(page: Page, opener: string, entry: string) {
  // Only the start of the button's name is matched, so that a value already chosen, if it follows
  // the label, doesn't matter.
  await button(page, new RegExp(`^${opener}`)).click();
  await page.getByRole('slider').getByText(entry, { exact: true }).first().click();
  await answer(page, entry, '确定');
}

/**
 * The toast proves the save, and the list's title shows that the form has closed. Callers go on to
 * press cards in the list, so both waits matter.
 */
async function save(page: Page, toast: string, listTitle: string) {
  await button(page, '保存').click();
  await visible(page, toast).waitFor();
  await visible(page, listTitle).waitFor();
}

/** Waits until the first card is that record's. */
const beginsWith = (page: Page, { id }: { id: number }) =>
  page
    .getByText(/^编号 \d+$/)
    .filter({ visible: true })
    .first()
    .and(page.getByText(`编号 ${id}`, { exact: true }))
    .waitFor();

test('staff see their figures, and sort, page, filter, search and preview the cars', async () => {
  const { page, problems } = await app.open('/', { as: STAFF });
  await button(page, '工作台').click();
  // The expected figure is counted from the records and not written down, so it follows the sample
  // data.
  await visible(page, String(records.count(carTable, { car_status: 'key_1' }))).waitFor();
  await goBack(page);

  await button(page, '车辆管理').click();
  const newest = records.all(carTable, {}, { order: ['-id'] });
  await beginsWith(page, newest[0]);
  // The nineteenth newest car is not expected in view at first; reaching it shows that the list
  // goes on as it is scrolled.
  await (await scrollTo(page, `编号 ${newest[18].id}`)).waitFor();
  await button(page, '创建时间').click();
  await button(page, '创建时间').click();
  // Two presses turn the order round to oldest first, so the last entry of the newest-first array
  // has to lead.
  await beginsWith(page, newest.at(-1)!);
  await page.getByRole('radio', { name: '综合排序' }).click();
  await beginsWith(page, newest[0]);

  await button(page, '筛选').click();
  // Waits until the cards have left the document, so the next presses meet the filter and not the
  // list.
  await page.getByRole('button', { name: '删除' }).first().waitFor({ state: 'detached' });
  await tag(page, '是否上架', '是').click();
  await tag(page, '是否参与活动', '否').click();
  await tag(page, '类别', '二手车').click();
  await pick(page, '车源地-市', '拉萨市');
  await button(page, '收起筛选').click();
  // The region is taken from a store in the sample data, as the records hold its uuid and not its
  // name.
  const lhasa = records.find(storeTable, {})!.data.city_regions_uuid;
  // The same four conditions as chosen in the panel, in the list's default order. If a choice
  // above changes, this query has to change with it.
  const found = records.all(
    carTable,
    { car_status: 'key_1', is_activity: false, car_type: 'key_1', city_regions_uuid: lhasa },
    { order: ['-id'] },
  );
  await beginsWith(page, found[0]);

  await pick(page, '名称', '车辆车架号');
  // Typed in lower case, so the search must find the car whatever the case of its number.
  await field(page, '搜索名称').fill(found[3].data.vin!.toLowerCase());
  await beginsWith(page, found[3]);
  // The end of the list must be reached, so the preview button pressed next belongs to a finished
  // search result.
  await visible(page, '已经到底了').waitFor();
  await button(page, '预览').click();
  await page.waitForURL(new RegExp(`car_detail.*${found[3].uuid}`));
  assert.deepEqual(problems, []);
});

test('a new store takes a new car, which buyers find on sale; both are deleted again', async () => {
  const { page, problems } = await app.open('/', { as: STAFF });
  await button(page, '门店管理').click();
  await button(page, '新增').click();
  await button(page, '保存').click();
  await answer(page, '请填写门店名称');
  await input(page, '名称').fill('河畔店');
  // Filling in the name also fills the store's name, without a second entry.
  assert.equal(await input(page, '门店名称').inputValue(), '河畔店');
  await save(page, '创建成功！', '门店信息管理');
  const store = records.find(storeTable, { name: '河畔店' })!;
  await beginsWith(page, store);
  await goBack(page);

  await button(page, '车辆管理').click();
  await button(page, '新增').click();
  // Not a number in digits, so saving must be refused; the entries made after it have to survive
  // the refusal.
  await input(page, '表显里程').fill('三万');
  await pick(page, '车源地-市', '拉萨市');
  await pick(page, '所属门店', '河畔店');
  await button(page, '保存').click();
  await answer(page, '表显里程必须是数字');
  // Buyers see this in units of ten thousand: 987600 / 10000 = 98.76, which fits the pattern
  // 98.…万公里 used below. The unusual figure is what picks this car out among the others.
  await input(page, '表显里程').fill('987600');
  await save(page, '创建成功！', '车辆信息管理');
  // The car has been given no name yet, so it is found by its store, which is new and holds no
  // other.
  const car = records.find(carTable, { store_info_uuid: store.uuid })!;
  await beginsWith(page, car);

  await button(page, '编辑').first().click();
  await visible(page, `编辑车辆信息: ${car.id}`).waitFor();
  await input(page, '名称').fill('待拍照的新到车');
  // Buyers look for the car below, so it is put on sale first.
  await pick(page, '车源状态', '在售中');
  await save(page, '保存成功！', '车辆信息管理');
  await visible(page, '待拍照的新到车').waitFor();

  const buyer = await app.open('/?tab=app_usedcar-page2');
  await button(buyer.page, /98\.\d+万公里/).click();
  await buyer.page.waitForURL(new RegExp(`car_detail.*${car.uuid}`));
  await visible(buyer.page, /98\.\d+万公里/).waitFor();
  await visible(buyer.page, '分期方案>').waitFor();
  // Many of the car's fields were left empty, so the page is searched for traces of missing values
  // and for a monthly rate of zero.
  assert.doesNotMatch(await buyer.page.locator('body').innerText(), /null|undefined|NaN|页面出现错误|月供0\.00/);

  // Starts from a page one step below the menu and opens the named list. The first card must be
  // the given record before delete is pressed, or another record would be lost.
  const deleteFirst = async (menu: string, record: { id: number }) => {
    await goBack(page);
    await button(page, menu).click();
    await beginsWith(page, record);
    await button(page, '删除').first().click();
    await answer(page, '是否确定删除？');
  };
  // The order is the point: a store with a car can't be deleted, so the first try is refused, then
  // the car goes, and then the store.
  await deleteFirst('门店管理', store);
  await answer(page, '该门店还有车辆，不能删除');
  await deleteFirst('车辆管理', car);
  await visible(page, `编号 ${car.id}`).waitFor({ state: 'hidden' });
  await deleteFirst('门店管理', store);
  await visible(page, `编号 ${store.id}`).waitFor({ state: 'hidden' });
  assert.deepEqual([records.get(carTable, car.id), records.get(storeTable, store.id)], [null, null]);
  assert.deepEqual([...problems, ...buyer.problems], []);
});

test('a member is given a role and departments, and is staff at once', async () => {
  const { page, problems } = await app.open('/', { as: STAFF });
  // The member record is reached through the id of the login account, as the two are separate
  // records.
  const newcomer = records.find(memberTable, { siteuser_id: app.backend.accounts.find(NEWCOMER)!.id })!;
  await button(page, '员工管理').click();
  await field(page, '搜索名称').fill('用户0002');
  await beginsWith(page, newcomer);
  await button(page, '编辑').click();
  await input(page, '名称').fill('桑吉');
  await pick(page, '角色', '评估师');
  await button(page, /^部门/).click();
  // One department is pressed twice and so ends up unchosen, which leaves two of the three.
  for (const name of ['销售部', '门店运营部', '车辆检测部', '门店运营部'])
    await page.getByRole('checkbox', { name }).click();
  // A press at a fixed point away from the boxes, to leave the open list. It depends on the page's
  // layout, so a moved popup could break it.
  await page.mouse.click(190, 100);
  await visible(page, '车辆检测部, 销售部').waitFor();
  await page.getByRole('switch', { name: '是否是内部员工' }).click();
  await save(page, '保存成功！', '会员管理');

  const { department_uuids } = records.get(memberTable, newcomer.id)!.data;
  const names = department_uuids.map((uuid) => records.get(departmentTable, uuid)!.data.name);
  // Stored in the order in which they were pressed, while the form above shows them the other way
  // round.
  assert.deepEqual(names, ['销售部', '车辆检测部']);
  // The old search text would still limit the list, and the member has a new name by now. Clearing
  // it leaves the department as the filter under test.
  await field(page, '搜索名称').fill('');
  await button(page, '筛选').click();
  await pick(page, '部门', '车辆检测部');
  await button(page, '收起筛选').click();
  await visible(page, '桑吉').waitFor();
  await visible(page, '已经到底了').waitFor();

  // The new page belongs to the promoted member, who must see the same figure as the staff did in
  // the first test.
  const promoted = await app.open('/', { as: NEWCOMER });
  await button(promoted.page, '工作台').click();
  await visible(promoted.page, String(records.count(carTable, { car_status: 'key_1' }))).waitFor();
  assert.deepEqual([...problems, ...promoted.problems], []);
});
