/*
 * Walks through the app in English, collects the texts it shows, and requires that Chinese occurs
 * only in names and other entered data. Collecting starts before the walk, since an observer
 * inside the page reports texts as they appear, toasts included. The walk goes from guest to
 * login, account pages and a paid order, and each step starts on the page that the one before has
 * left. The words of the data are read afterwards, so they include what the walk has added. A
 * separate short test covers a store's hours.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { answer, button, field, MEMBER, startApp, visible } from './app.ts';
import { see, tap } from './flows/moving.ts';
import { seeLoginPageGo } from './logInByCode.ts';
import { readCode } from './readCode.ts';

const app = await startApp();
after(() => app.close());

/**
 * Also written into the script that runs in the page, as a literal. It has no `g` flag, so
 * repeated tests keep no position between texts.
 */
const CHINESE = /\p{Script=Han}/u;

/** What people, stores and couriers have entered: names of persons, cars, goods, coupons and places, and answers. */
const dataTables = [
  ...['siteuser', 'regions', 'qoraddress_address', 'receipt', 'brand', 'series', 'models'],
  ...['qorstore_store', 'qorprod_product', 'qorcoupon_activity', 'qorcoupon_coupon', 'qorreview_review'],
  ...['qororder_orderitem', 'qororder_payment', 'qororder_refund', 'qorexp_delivery', 'qorsigned_contract_temple'],
  ...['qorhelp_feedback', 'sale_car'],
];

/** The languages go by their own names. */
const languageNames = /中文|繁體中文|日本語/g;

/** Every stretch of Chinese in the data. */
async function wordsOfData(): Promise<Set<string>> {
  const { records } = app.backend;
  // A name in `dataTables` without a table fails here rather than being passed over.
  const data = dataTables.map((name) => records.all(records.tables.get(name)!).map((row) => row.data));
  const devices = await app.call(MEMBER, 'qoraccount_installation_web.list', {});
  // Serializing makes one text of all nested fields, and each unbroken run of Chinese becomes a
  // word: '浙江省杭州市3号' gives '浙江省杭州市' and '号'.
  return new Set(JSON.stringify([data, devices]).match(/\p{Script=Han}+/gu));
}

/** Whether a stretch of Chinese is made of these words alone, as an address is of its province, city and street. */
const consistsOf = (words: Set<string>, text: string): boolean =>
  !text || [...text].some((_, end) => words.has(text.slice(0, end + 1)) && consistsOf(words, text.slice(end + 1)));

/** Collects every text, hint and label from now on, also those that pass as quickly as a toast. */
async function collectTexts(page: Page): Promise<Set<string>> {
  const texts = new Set<string>();
  // Has to exist before the script below runs, as that calls it at once. The set keeps each text
  // once, however often it is reported.
  await page.exposeFunction('noteTexts', (found: string[]) => found.forEach((text) => texts.add(text)));
  // Passed as a string so that the pattern can be inserted. The observer belongs to the present
  // document, so the walk must not load the page anew. Labels and hints are read at every report,
  // but only changes of nodes and text set one off.
  await page.evaluate(`{
    const note = () => noteTexts([...document.querySelectorAll('body *:not(script, style, noscript)')].flatMap((element) => [
      ...[...element.childNodes].map((node) => node.nodeValue ?? ''),
      ...['aria-label', 'placeholder', 'alt'].map((name) => element.getAttribute(name) ?? ''),
    ]).filter((text) => ${CHINESE}.test(text)));
    new MutationObserver(note).observe(document.body, { subtree: true, childList: true, characterData: true });
    note();
  }`);
  return texts;
}

const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).last().click();

/** Goes back to the page that shows `text`. */
async function backTo(page: Page, text: string) {
  await page.goBack();
  await see(page, text);
}

/** Opens each entry of a menu, waits for what its page shows last, and returns. */
async function visitEach(page: Page, entries: Record<string, string | RegExp>) {
  for (const [entry, shown] of Object.entries(entries)) {
    await tap(page, entry);
    await see(page, shown);
    await page.goBack();
    // Until the page has gone, the next entry could be looked for on it instead of in the menu.
    await visible(page, shown).waitFor({ state: 'hidden' });
  }
}

/**
 * The price must be in full figures: '¥128,000' fits, while a sum shortened with a unit or with
 * decimals doesn't.
 */
const guestTabs = { Buy: /^Price: ¥[\d,]+$/, Me: 'Not logged in' };
/**
 * The order matters: the login was opened from the wishlist, so that is seen first, and
 * `seeAccountPages` sets out from the home page, so that comes last.
 */
const memberTabs = { Wishlist: /For sale/, Me: 'Member', Sell: 'When do I get paid?', Home: /^¥[\d,]+$/ };

async function seeTabs(page: Page, tabs: Record<string, string | RegExp>) {
  for (const [name, shown] of Object.entries(tabs)) {
    await openTab(page, name);
    await see(page, shown);
  }
}

async function logIn(page: Page) {
  await see(page, 'Welcome back');
  // The sign-up form is opened just to collect its texts; the login itself goes by code.
  await tap(page, 'Sign up');
  await field(page, 'Repeat password').waitFor();
  await tap(page, 'Code login');
  await field(page, 'Mobile number').fill(MEMBER);
  await page.getByRole('checkbox', { name: 'I agree' }).filter({ visible: true }).click();
  await tap(page, 'Send code');
  // The countdown shows that the code has been requested; only then is it read from the backend.
  await see(page, /^Resend \(\d+\)$/);
  await field(page, 'Code').fill(await readCode(app, MEMBER));
  // An earlier control bears the same name, and the last one sends the form.
  await button(page, 'Code login').last().click();
  await seeLoginPageGo(page);
}

async function seeAccountPages(page: Page) {
  // Each page opened here is left again by one `backTo`, which waits for a text of the page
  // beneath: 'Growth' for the account, 'Privacy' for the settings, 'Selected cars' for the home
  // page. A return too few would leave later taps on the wrong page.
  await tap(page, 'My account');
  await visitEach(page, { 'See all': /^Qty/ });
  await tap(page, /^Messages/);
  await see(page, 'Details');
  await backTo(page, 'Growth');
  await button(page, /^Settings$/).click();
  await visitEach(page, { Privacy: 'Hide my followers', Notifications: 'Likes', 'About the app': 'Check for updates' });
  await tap(page, 'General');
  await visitEach(page, { Language: /^Tibetan/ });
  await backTo(page, 'Privacy');
  await tap(page, 'Account');
  await visitEach(page, {
    'Edit profile': 'Female',
    Devices: 'This device',
    'Mobile number': 'Send code',
    'Reset password': 'Send code',
  });
  await backTo(page, 'Privacy');
  await backTo(page, 'Growth');
  await backTo(page, 'Selected cars');
}

async function buyFloorMats(page: Page) {
  await tap(page, 'Shop', /皮革脚垫/, 'Add to cart');
  // Confirmed without any option chosen, to bring up the notice; the second time both options are
  // set.
  await button(page, 'OK').click();
  await answer(page, 'Choose an available option first');
  await tap(page, '曜石黑', '五座');
  await button(page, 'OK').click();
  await see(page, 'Added to cart');
  await button(page, /^Cart/).first().click();
  await button(page, 'Check out').click();

  // An address outside the shipping area and then an empty address form bring two more notices,
  // before a usable address is picked.
  await tap(page, 'Default', /阿里地区/);
  await answer(page, 'Standard shipping doesn’t reach this area');
  await tap(page, 'Choose an address');
  await button(page, 'Add an address').click();
  await button(page, 'Save').click();
  await answer(page, 'Enter the recipient’s name');
  await backTo(page, 'Make default');
  await tap(page, /阳光小区/, 'Choose a coupon', '无门槛券');
  await button(page, /^Points \(/).click();
  // One point is below the minimum and brings the notice. Then 150 points give ¥1.5 off, a hundred
  // points to the yuan.
  await field(page, 'Points').fill('1');
  await button(page, 'OK').click();
  await answer(page, /Use at least \d+ points/);
  await field(page, 'Points').fill('150');
  await button(page, 'OK').click();
  await see(page, '¥1.5 off');
  await field(page, 'Enter here').fill('SUV');
  await button(page, 'Place order').click();

  await button(page, 'Pay now').click();
  // The canceled payment leaves the order open, so the same order can be paid right after.
  await answer(page, 'WeChat Pay (demo)', 'Cancel');
  await answer(page, 'You canceled the payment');
  await button(page, 'Pay now').last().click();
  await answer(page, 'WeChat Pay (demo)', 'Pay');
  await answer(page, 'Paid with WeChat Pay');
  await tap(page, 'View order');
  await see(page, 'To ship', 'Paid with WeChat Pay');
}

test('in English, the tabs, the account and the way to a paid order show no Chinese but names', async () => {
  const { page, problems } = await app.open('/', { lang: 'en-us' });
  await see(page, 'Selected cars');
  const texts = await collectTexts(page);
  await seeTabs(page, guestTabs);
  await openTab(page, 'Wishlist');
  await logIn(page);
  await seeTabs(page, memberTabs);
  await seeAccountPages(page);
  await buyFloorMats(page);

  const words = await wordsOfData();
  // With '浙江省' and '杭州市' among the words, '浙江省杭州市' passes, while one untranslated label in a
  // stretch makes it fail. Language names are taken out first, and a text without Chinese passes
  // because its list of stretches is empty.
  const isData = (text: string) =>
    (text.replace(languageNames, '').match(/\p{Script=Han}+/gu) ?? []).every((stretch) => consistsOf(words, stretch));
  // Compared as a list, so that a failure names the texts at fault.
  assert.deepEqual(
    [...texts].filter((text) => !isData(text)),
    [],
  );
  assert.deepEqual(problems, []);
});

test('in English, a store tells its hours', async () => {
  const { page, problems } = await app.open('/app_usedcar-qorstore_detail', { lang: 'en-us' });
  await see(page, 'Hours: 09:30–20:00, every day');
  assert.deepEqual(problems, []);
});
