import type { Page } from 'playwright-core';

/** The signing service's page, within the app's web page. */
export const signingPage = (page: Page) => page.frameLocator('iframe[srcdoc]').frameLocator('iframe');

export async function fillInContract(page: Page, name: string, mobile: string): Promise<void> {
  const blanks = { 姓名: name, 身份证号: '540102199001010019', 联系电话: mobile, 交车地点: '拉萨门店' };
  for (const [label, text] of Object.entries(blanks)) await signingPage(page).getByLabel(label).fill(text);
}

/** Sends what is filled in, and signs. */
export async function signContract(page: Page): Promise<void> {
  const form = signingPage(page);
  await form.getByText('保存并查看合同').click();
  await form.getByText('确认并签署').click();
  await form.getByText(/签署完成/).waitFor();
}
