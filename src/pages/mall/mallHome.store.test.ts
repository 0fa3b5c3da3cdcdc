/*
 * Shows the home four times, twice logged out and twice logged in, and counts the product
 * requests: only the first show and the login add one.
 */
import { openPage } from '../common/testing';
import { PRODUCT_LIST } from './listedProduct';
import { mallHomeStore } from './mallHome.store';

test('the mall’s home loads once, and anew with the prices of whoever has logged in', async () => {
  const page = openPage(mallHomeStore, { isLoggedIn: false });
  const loads = [];
  for (const isLoggedIn of [false, false, true, true]) {
    page.isLoggedIn = isLoggedIn;
    await page.show();
    loads.push(page.kwargsOf(PRODUCT_LIST).length);
  }
  expect(loads).toEqual([1, 1, 2, 2]);
});
