/*
 * Fills in the forms for selling a car, adds a photo and fills in a bank account on a page where
 * the form is already open; of the three, describeCar alone also saves.
 */
import type { Page } from 'playwright-core';
import { button, field, pickFile } from '../steps.ts';
import { tap } from './moving.ts';

/** Fills in the form of a new car with the first model of a series, registered in Lhasa, and saves it. */
export async function describeCar(page: Page, car: { brand: string; series: string; mileage: string }): Promise<void> {
  for (const [row, name] of Object.entries({ 品牌: car.brand, 车系: car.series, 车型: '款' })) {
    // The rows are handled in the order written above: brand, series, model. A string name matches
    // part of a button's name, so '款' fits a model with that character in its name.
    await button(page, row).first().click();
    await page.locator('[aria-modal=true]').getByRole('button', { name }).first().click();
  }
  await page.getByLabel('行驶里程').fill(car.mileage);
  await tap(page, '选择地区');
  const province = page.getByRole('slider').first();
  // The slider is moved by key until it reads 西藏自治区. After 40 presses the loop gives up without an
  // error.
  for (let turn = 0; turn < 40 && (await province.getAttribute('aria-valuetext')) !== '西藏自治区'; turn += 1)
    await province.press('ArrowDown');
  await button(page, '确定').click();
  await button(page, '保存').click();
}

export async function addCarPhoto(page: Page): Promise<void> {
  await pickFile(page, button(page, '驾驶位'));
  await button(page, '驾驶位').locator('img').first().waitFor();
}

export async function fillInBankAccount(page: Page): Promise<void> {
  await field(page, '请输入开户银行').fill('雪域银行');
  await field(page, '请输入银行开户名').fill('桑吉');
  await field(page, '请输入银行卡号').fill('99001200');
}
