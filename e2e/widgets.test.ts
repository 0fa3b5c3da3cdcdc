/*
 * Drives the widget gallery with keys, clicks and taps in one page, and checks mostly the JSON
 * that a card shows after each change. The tests share the page that `before` opens and run in
 * order, so a later one starts from what an earlier one left: the date of 2021-02-28 passes from
 * one test to the next. What goes wrong in the page gathers in `problems` meanwhile, and the
 * closing test reads it, so that one has to stay last.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { fileURLToPath } from 'node:url';
import type { Locator, Page } from 'playwright-core';
import { pickFile, startApp, type App } from './app.ts';

let app: App;
let page: Page;
let problems: string[];
before(async () => {
  // A build of its own: the one for users has no gallery.
  const webRoot = process.env.GALLERY_ROOT ?? fileURLToPath(new URL('../dist/gallery', import.meta.url));
  app = await startApp({ webRoot });
  ({ page, problems } = await app.open('/widget-gallery'));
});
after(() => app.close());

/** The gallery's card of one widget. It shows the value that the widget told last, as JSON. */
const card = (title: string): Locator => page.getByRole('heading', { name: title, exact: true }).locator('xpath=../..');
/**
 * Waits for the text instead of comparing once, so a wrong value shows as a timeout. The value is
 * written as JSON prints it: a string brings its own quotes, as in '"007"', and a number has none.
 */
const told = (title: string, value: string) => card(title).getByText(value, { exact: true }).first().waitFor();
/**
 * Looks in the open dialog alone, so that a button of the same name in the page beneath is not
 * pressed.
 */
const sheetButton = (name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true });

test('a number field tells a number only for what is written like one', async () => {
  const mileage = card('数字输入行').getByRole('textbox', { name: '里程' });
  // Only the first survives being turned into a number and back. 1.50 would come back as 1.5 and
  // 007 as 7, so both have to stay strings.
  for (const [typed, value] of [
    ['13800138000', '13800138000'],
    ['1.50', '"1.50"'],
    ['007', '"007"'],
  ]) {
    await mileage.fill(typed);
    await told('数字输入行', value);
  }
});

test('every control says what it is, and the space bar presses it', async () => {
  for (const [title, role, name, state] of [
    ['标签栏', 'tab', '参数配置', 'selected'],
    ['开关行', 'switch', '需要上门', ''],
    ['开关', 'switch', '接收通知', 'checked'],
    ['勾选框', 'checkbox', '同意条款', 'checked'],
    ['单选组', 'radio', '300平米以上', 'checked'],
    ['规格选择', 'radio', '星空灰', 'checked'],
    ['星级评分', 'radio', '5星', 'checked'],
  ] as const) {
    // Found by role and name alone, because its state changes with the press. The lookup after the
    // press adds the state, and so waits until the change is drawn.
    const control = card(title).getByRole(role, { name }).first();
    await control.press(' ');
    // An empty state means that the control has to be off after the press. Any other names the
    // option of `getByRole` that has to be true.
    const pressed = state ? { [state]: true } : { checked: false };
    await card(title)
      .getByRole(role, { name, ...pressed })
      .first()
      .waitFor();
  }
  // The name of the button carries its present direction, here ascending. The press turns it
  // round, which puts a minus before the price field.
  await card('排序开关').getByRole('button', { name: '价格，升序' }).click();
  await told('排序开关', '["-data__price__float","-created"]');
  await card('数量步进器').getByRole('button', { name: '增加' }).nth(1).click();
  await told('数量步进器', '1000');
});

test('date wheels turn by keys and stay on real days; Escape leaves the date as it was', async () => {
  await card('日期行').getByRole('button', { name: '上牌日期，2021-06-18' }).press('Enter');
  // June has 30 days, so End turns to the 30th. Home and one step down then lead to February, and
  // as 2021 is no leap year the day has to come back to 28.
  await page.getByRole('slider', { name: '日' }).press('End');
  await page.getByRole('slider', { name: '月' }).press('Home');
  await page.getByRole('slider', { name: '月' }).press('ArrowDown');
  await sheetButton('确定').press('Enter');
  await told('日期行', '"2021-02-28"');

  // The button's name contains the date, so finding it shows that the choice above was taken.
  await card('日期行').getByRole('button', { name: '上牌日期，2021-02-28' }).click();
  await page.getByRole('slider', { name: '年' }).press('ArrowUp');
  await page.getByRole('dialog').press('Escape');
  // The old date is what the card showed all along, so the check has to wait until the dialog has
  // gone to mean anything.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await told('日期行', '"2021-02-28"');
});

test('each of several quick taps on the next row turns a wheel by one, by mouse and finger', async () => {
  await card('日期行').getByRole('button', { name: '上牌日期，2021-02-28' }).click();
  const month = page.getByRole('slider', { name: '月' });
  // Both are called without their object below, so each is bound to it first.
  for (const press of [page.mouse.click.bind(page.mouse), page.touchscreen.tap.bind(page.touchscreen)]) {
    // Starts either round at January, from where six taps lead to 07月.
    await month.press('Home');
    const { x, y, width, height } = (await month.boundingBox())!;
    // A point at 0.7 of the height lies below the middle row, on the next one. No pause is made
    // between the taps, so a wheel that is still turning must count them too.
    for (let tap = 0; tap < 6; tap++) await press(x + width / 2, y + height * 0.7);
    // Read once, without waiting: the wheel has to name its new month as soon as the last tap is
    // done.
    assert.equal(await month.getAttribute('aria-valuetext'), '07月');
  }
  await sheetButton('取消').click();
});

test('choices come from a fixed list or from the backend', async () => {
  await card('选项选择').getByRole('button', { name: '类别，SUV' }).click();
  await page.getByText('跑车').last().click();
  await sheetButton('确定').click();
  await told('选项选择', '"key_2"');

  // The name is matched by its beginning, so the same locator still finds the button when a brand
  // has taken the place of the prompt.
  const brand = card('远程选择').getByRole('button', { name: '品牌名称，' }).first();
  await brand.click();
  await page.getByRole('slider').press('ArrowDown');
  await sheetButton('确定').click();
  assert.doesNotMatch((await brand.textContent()) ?? '', /请选择/);
});

test('a region just turned to is the one taken, and a picker left without a choice forgets its turns', async () => {
  const region = card('地区选择').getByRole('button', { name: '上牌城市' });
  const province = page.getByRole('slider').first();
  await region.click();
  await province.press('Home');
  await sheetButton('取消').click();
  await region.click();
  // Home had turned the wheel to another province. As that was cancelled, the picker has to open
  // at 浙江省 again.
  assert.equal(await province.getAttribute('aria-valuetext'), '浙江省');
  // Confirmed straight after the city is tapped. The district is never picked: 海曙区 has to follow
  // from the new city.
  await page.getByText('宁波市', { exact: true }).click();
  await sheetButton('确定').click();
  await region.getByText('浙江省宁波市海曙区').waitFor();
});

test('a picture that did not arrive is sent again without a new pick, and those before it stay', async () => {
  const field = card('多图上传');
  const add = field.getByRole('button', { name: '付款凭证，选择图片' });
  const pictures = field.getByRole('button', { name: '长按删除' });
  const pick = () => pickFile(page, add);
  await pick();
  await pictures.first().waitFor();

  // Every upload fails from here on, until the route is taken away again.
  await page.route('**/upload/', (route) => route.abort());
  await pick();
  await field.getByText('上传失败').waitFor();
  assert.equal(await pictures.count(), 1);

  await page.unroute('**/upload/');
  // With a failed picture waiting, this button offers to send it again. `pickFile` is not called,
  // so the second picture can only be the one picked before.
  await add.click();
  await page.getByText('重新上传').click();
  await pictures.nth(1).waitFor();
  // The key does what a long press does for a finger. Once no second picture is left, the count
  // below confirms that one remains.
  await pictures.first().press('Delete');
  await pictures.nth(1).waitFor({ state: 'detached' });
  assert.equal(await pictures.count(), 1);
});

test('a form keeps all answers together', async () => {
  const form = card('自定义表单');
  await form.getByRole('textbox', { name: '称呼' }).fill('李女士');
  await form.getByRole('switch', { name: '需要发票' }).click();
  await form.getByRole('button', { name: '都可以的时段' }).click();
  // Ticked evening first. The button lists the choices in the order of the day, while the value
  // keeps the order of the ticks: choice3, then choice1.
  for (const name of ['晚上', '上午']) await page.getByRole('checkbox', { name }).click();
  // Here Escape keeps what was ticked, unlike in the date picker, where it drops the turns.
  await page.getByRole('dialog').press('Escape');
  await form.getByRole('button', { name: '都可以的时段，上午, 晚上' }).waitFor();
  await told('自定义表单', '{"text":"李女士","bool":true,"checkbox":["choice3","choice1"]}');
});

test('without its service a map is drawn, moves by keys, and tells the tapped marker', async () => {
  const map = card('地图').getByRole('group', { name: '地图' }).nth(1);
  await map.getByRole('button', { name: '放大' }).click();
  await map.press('ArrowRight');
  // Moving to the right changes the longitude alone, so its decimals are left open while the
  // latitude has to be exactly 31.228.
  await card('地图')
    .getByText(/^\["121\.\d+","31\.228"\]$/)
    .waitFor();
  await map.getByRole('button', { name: '门店' }).press('Enter');
  await told('地图', '{"markerId":"store"}');
});

test('nothing went wrong in the page meanwhile', () => {
  // The uploads aborted in the picture test make the browser report a failed load, which is no
  // fault of the page.
  assert.deepEqual(
    problems.filter((problem) => !problem.startsWith('Failed to load resource')),
    [],
  );
});
