import type { Page } from 'playwright-core';
import { button, field, visible, type App } from './app.ts';
import { readCode } from './readCode.ts';

/** It shows who has logged in for a moment, and then closes by itself. */
export const seeLoginPageGo = (page: Page) => page.waitForURL(({ pathname }) => !pathname.includes('login'));

/** Goes through the login page, which has just opened. */
export async function logInByCode(app: App, page: Page, mobile: string): Promise<void> {
  await visible(page, '欢迎登录').waitFor();
  await visible(page, '验证码登录').click();
  await field(page, '请输入手机号').fill(mobile);
  await visible(page, '我已阅读并同意').click();
  await visible(page, '发送验证码').click();
  await visible(page, /^验证码\(\d+\)$/).waitFor();
  await field(page, '请输入验证码').fill(await readCode(app, mobile));
  await button(page, '验证码登录').click();
  await seeLoginPageGo(page);
}
