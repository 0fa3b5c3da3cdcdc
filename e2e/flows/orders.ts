import type { Page } from 'playwright-core';
import { answer, button, field, pickFile, visible } from '../steps.ts';
import { tap } from './moving.ts';

/** At the top of an order's detail. */
export const seeState = (page: Page, state: string) =>
  page.getByRole('heading', { name: state }).filter({ visible: true }).waitFor();

export async function confirmReceipt(page: Page): Promise<void> {
  await button(page, '确认收货').click();
  await answer(page, '是否确认收货？');
  await answer(page, '确认成功！');
  await seeState(page, '已完成');
}

async function addPicture(page: Page) {
  await pickFile(page, [visible(page, '上传图片'), visible(page, '从手机相册选择')]);
  await button(page, '删除图片 1').waitFor();
}

/** Fills in the form: four stars in all, two for the first criterion, a tag and a picture. */
export async function writeReview(page: Page, text: string): Promise<void> {
  await page.getByRole('checkbox', { name: '质量好' }).click();
  await field(page, '请输入你的评价').fill(text);
  await page.getByRole('radio', { name: '4星' }).nth(0).click();
  await page.getByRole('radio', { name: '2星' }).nth(1).click();
  await addPicture(page);
  await button(page, '提交').click();
}

/** Fills in the form, and ends on the request's detail. */
export async function askForReturn(page: Page, reason: string): Promise<void> {
  await field(page, '请输入申请理由').fill(reason);
  await addPicture(page);
  await button(page, '提交').click();
  await answer(page, '是否确认提交售后申请？');
  await visible(page, '申请图片').waitFor();
}

/** On the detail of a request that the company has agreed to. */
export async function sendBack(page: Page): Promise<void> {
  await button(page, '去填写物流信息').click();
  await tap(page, '选择物流公司', '雪域快运');
  await button(page, '确定').click();
  await field(page, '填写物流单号').fill('7700123');
  await button(page, '提交').click();
  await visible(page, '暂无物流信息(XYKY-7700123)').waitFor();
}
