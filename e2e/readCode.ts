import type { App } from './app.ts';

/** The last code sent to a number, read where a developer reads it. */
export async function readCode({ url }: App, mobile: string): Promise<string> {
  const inbox = await (await fetch(`${url}/sms`)).text();
  return /验证码 (\d{6})/.exec(inbox.slice(inbox.indexOf(mobile)))![1];
}
