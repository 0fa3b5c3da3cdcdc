/*
 * Checks that backend and page start on a chosen day and move on together.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { clock, dayOf, days } from '../backend/clock.ts';
import { startApp, visible } from './app.ts';
import { passTime } from './passTime.ts';
import { STAFF } from './people.ts';

/**
 * The backend's day comes first, the page's second, both written by the same function.
 */
const daysOf = async (page: Page) => [dayOf(), dayOf(await page.evaluate(() => Date.now()))];

test('the app runs on a chosen day, and its clock moves on with the backend’s', async (t) => {
  // Set before the app starts, so that its data and pages begin on this day.
  clock.set('2027-03-01T12:00');
  t.after(clock.reset);
  const app = await startApp();
  t.after(app.close);
  const { page, problems } = await app.open('/', { as: STAFF });
  await visible(page, '员工管理').waitFor();
  assert.deepEqual(await daysOf(page), ['2027-03-01', '2027-03-01']);

  await passTime(days(2), page);
  assert.deepEqual(await daysOf(page), ['2027-03-03', '2027-03-03']);
  assert.deepEqual(problems, []);
});
