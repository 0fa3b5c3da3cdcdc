/*
 * Checks that nothing of one person is left for the next on the same device, however the first
 * login ends: by a logout, by the backend, or by another login taking its place. Each test first
 * fills pages with the sample member's data, then ends that login, lets a newcomer in, and
 * searches the screens and the stores through which pages hand things to each other. Screens
 * further down the stack count too, since the newcomer can go back to them.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { clock, minutes } from '../../backend/clock.ts';
import { button, field, MEMBER, NEWCOMER, scrollTo, startApp, visible } from '../app.ts';
import { eventually } from '../eventually.ts';
import { logOut } from '../flows/account.ts';
import { chooseCity, goBack, goFrom, openTab, pressBackKey, see, TABS, tap } from '../flows/moving.ts';
import { buyNow, findProduct } from '../flows/shopping.ts';
import { accountOf } from '../logIn.ts';
import { logInByCode } from '../logInByCode.ts';

const app = await startApp();
after(() => app.close());

const LOGIN_ENDED = '登录已失效，请重新登录';
const PRODUCT = '雪域 双缸快充充气泵';
const CAR_WORD = '给妈妈的车';
const COUPON = '-¥ 5.00';
/** What the sample member's pages show of them, or what they type on the way. */
const THEIRS = ['林小满', MEMBER, CAR_WORD, '有限公司', COUPON, '越野车'];

/** Of all screens, the covered ones too, with what is typed into their fields. */
async function assertNothingOfTheirs(page: Page, more: string[] = []) {
  // Runs in the browser. `textContent` includes hidden elements, which visible text would leave
  // out, but not what is typed into fields, so their values are added.
  const held = await page.evaluate(() => {
    const fields = document.querySelectorAll<HTMLInputElement>('input, textarea');
    return [document.getElementById('root')!.textContent, ...[...fields].map(({ value }) => value)].join('\n');
  });
  // Compares the list of finds with an empty one, so that a failure names the texts that stayed.
  assert.deepEqual(
    [...THEIRS, ...more].filter((text) => held.includes(text)),
    [],
  );
}

/** The keys of what pages have left for each other. */
const leftBehind = (page: Page) =>
  page.evaluate(() => {
    const { storage, locals } = window.readHandOffs();
    // Entries without a value count as cleared, and `position` is left out because it may stay.
    return Object.entries({ ...storage, ...locals }).flatMap(([key, value]) =>
      value && key !== 'position' ? key : [],
    );
  });

/** A number gets a code only once a minute. */
async function logIn(page: Page, mobile: string) {
  clock.advance(minutes(1));
  await logInByCode(app, page, mobile);
}

/**
 * Leaves a checkout open with the member's coupon, invoice title, address and a typed remark, each
 * of which is among the texts searched for later.
 */
async function fillCheckout(page: Page) {
  await findProduct(page, PRODUCT);
  await buyNow(page);
  await tap(page, '选择优惠券', '无门槛券');
  await see(page, COUPON);
  await tap(page, '选择发票', /有限公司/);
  await field(page, /^请输入$/).fill('越野车');
  await see(page, /林小满/);
}

test('after a logout the next person finds nothing of the first, on no tab, no page and in no store', async () => {
  const { page, problems } = await app.open();
  // The city belongs to the device and not to the person, so it is the one thing that must outlive
  // the logout.
  await chooseCity(page, '拉萨市', '杭州市');
  await goFrom(page, '我的', '买车订单');
  await logIn(page, MEMBER);
  await see(page, '林小满');

  // The first person leaves a trace on every tab, and wherever pages hand something on.
  await openTab(page, '收藏');
  // The titles of the favourite and of the member's own car are read from the page, to be searched
  // for after the logout.
  const favourite = await visible(page, /\d{4}款/).innerText();
  await openTab(page, '卖车');
  const ownCar = await visible(page, /\d{4}款/).innerText();
  await openTab(page, '买车');
  await button(page, '条件搜索').click();
  await field(page, '请输入').fill(CAR_WORD);
  await tap(page, '搜索');
  // No car matches the words, and seeing that said proves that the search was run and not just
  // typed.
  await see(page, '暂时没有符合条件的车源');
  await fillCheckout(page);
  await goFrom(page, '首页', '个人中心', /^消息/);
  await (await scrollTo(page, /合并开票/)).click();
  await tap(page, '合并开票');
  for (const place of [0, 1]) await page.getByRole('checkbox').nth(place).click();
  await button(page, '确认合并开票').click();
  await field(page, '填写发票抬头').waitFor();
  await goFrom(page, '首页', '个人中心');
  await button(page, /^设置$/).click();
  await tap(page, '帮助与反馈', '我的反馈');
  await see(page, /^回复：/);
  await goBack(page);
  await goBack(page);
  // A checkout takes these as soon as it is shown again; they stay when it never is.
  await page.evaluate(() =>
    window.handOver({
      storage: { qoraddress_addressbook: { data: { name: '林小满' } }, qorcoupon_item: { data: {} } },
      locals: { qorpiao_receipt: { data: { name: '有限公司' } } },
    }),
  );
  // Makes sure that there is something to clear. Without these traces the checks after the logout
  // would pass even if nothing were ever removed.
  const left = await leftBehind(page);
  for (const key of ['search_name', 'search:history:qorprod_search', 'qorpiao_items', 'feedback_web_list'])
    assert.ok(left.includes(key), key);

  await logOut(page);
  // Somebody who logs out by choice must not be told that their login has expired.
  assert.equal(await visible(page, LOGIN_ENDED).count(), 0);
  // Polled, since the stores may be cleared a moment after the page has changed.
  await eventually(() => leftBehind(page), ['city']);
  await assertNothingOfTheirs(page, [favourite, ownCar, '尊贵VIP']);

  // The pages that were in the stack are the second person's now.
  await logIn(page, NEWCOMER);
  await see(page, '隐私设置');
  await goBack(page);
  await button(page, /^0\.00\s*余额$/).waitFor();
  await see(page, '未开通VIP');
  await assertNothingOfTheirs(page);
  await pressBackKey(page);

  // A text for each tab that the second person must see. Waiting for it first matters, because a
  // tab that hasn't loaded yet would hold nothing of the first person either.
  const shown = { 首页: '杭州市', 买车: /万公里/, 卖车: '先估价 再卖车', 收藏: '您还未收藏心仪车辆哦~', 我的: 'ID:2' };
  for (const tab of TABS) {
    await openTab(page, tab);
    await see(page, shown[tab]);
    await assertNothingOfTheirs(page);
    if (tab === '卖车') assert.equal(await visible(page, ownCar).count(), 0);
  }
  await button(page, /^0\s*收藏车辆$/).waitFor();
  await button(page, /^待付款$/).waitFor();

  await goFrom(page, '首页', '车品商城', '搜索关键词');
  await see(page, '轮胎刹车');
  // The search page has loaded by now, so the first person's product would show if their search
  // history were still there.
  assert.equal(await visible(page, PRODUCT).count(), 0);
  await findProduct(page, PRODUCT);
  await buyNow(page);
  // The three prompts show that address, coupon and invoice are all unchosen again.
  await see(page, '选择收货地址', '选择优惠券', '选择发票');
  await assertNothingOfTheirs(page);
  assert.deepEqual(problems, []);
});

test('a login that the backend ends takes the filled checkout and the search beneath it along', async () => {
  const { page, problems } = await app.open('/', { as: MEMBER });
  await fillCheckout(page);
  // The page isn't told. It finds out with the tap on the invoice title that follows, whose
  // request the backend refuses.
  app.backend.accounts.logoutEverywhere(accountOf(app.backend, MEMBER));
  await tap(page, /有限公司/);

  await see(page, LOGIN_ENDED, '欢迎登录');
  // No city was chosen in this test, so here nothing at all may remain.
  await eventually(() => leftBehind(page), []);
  await assertNothingOfTheirs(page);
  await logIn(page, NEWCOMER);
  // The login returns to the invoice titles, now the newcomer's and empty. Two steps back, past
  // the checkout, lies the search page.
  await button(page, '新增发票抬头').waitFor();
  await pressBackKey(page);
  await pressBackKey(page);
  await see(page, '轮胎刹车');
  assert.equal(await visible(page, PRODUCT).count(), 0);
  await assertNothingOfTheirs(page);
  assert.deepEqual(problems, []);
});

test('so does a login that takes the place of another without a logout', async () => {
  const { page } = await app.open('/', { as: MEMBER });
  await findProduct(page, PRODUCT);
  await goFrom(page, '我的', '账号与安全');
  // The login page offers its forms when the backend doesn't tell who is logged in.
  const refusal = { json: { status: 'error', message: '请稍后再试' } };
  // Answers a single request with an error, and has to be in place before the click that opens the
  // login page. Later requests reach the backend again, so the newcomer's login itself is real.
  await page.route('**/get_siteuser_info_or_blank*', (route) => route.fulfill(refusal), { times: 1 });
  await button(page, '退出登录').click();
  await logIn(page, NEWCOMER);

  await see(page, '申请注销');
  // The first login was replaced and not refused, so no message about an expired one may appear.
  assert.equal(await visible(page, LOGIN_ENDED).count(), 0);
  await eventually(() => leftBehind(page), []);
  await assertNothingOfTheirs(page);
  await goBack(page);
  await see(page, 'ID:2');
});
