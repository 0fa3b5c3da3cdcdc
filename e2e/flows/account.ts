import type { Page } from 'playwright-core';
import type { App } from '../app.ts';
import { seeLoginPageGo } from '../logInByCode.ts';
import { readCode } from '../readCode.ts';
import { button, field, visible } from '../steps.ts';
import { tap } from './moving.ts';

/** Goes through the login page, which has just opened, as somebody who has no account yet. */
export async function signUp(app: App, page: Page, mobile: string): Promise<void> {
  await visible(page, '欢迎登录').waitFor();
  await tap(page, '注册新用户');
  await field(page, '请输入手机号').fill(mobile);
  await tap(page, '我已阅读并同意', '发送验证码');
  await visible(page, /^验证码\(\d+\)$/).waitFor();
  await field(page, '请输入验证码').fill(await readCode(app, mobile));
  await field(page, '请输入密码').fill('correct horse');
  await field(page, '请再次输入密码').fill('correct horse');
  await button(page, '注册新用户').last().click();
  await seeLoginPageGo(page);
}

/** From a menu's row to the login page, whose button ends the login. */
export async function logOut(page: Page): Promise<void> {
  await button(page, '退出登录').click();
  await visible(page, '返回上一页').waitFor();
  await button(page, '退出登录').click();
  await visible(page, '欢迎登录').waitFor();
}
