import type { Frame, Page } from 'playwright-core';

/** The frame in which the app shows one of its own web pages, once that has joined the app. */
export async function webPageIn(page: Page): Promise<Frame> {
  const element = await page.waitForSelector('iframe[srcdoc]');
  const frame = (await element.contentFrame())!;
  await frame.waitForFunction(() => 'vyk' in window);
  return frame;
}

/** Calls a function of the app as a web page does; the page's own pages have the same ones. */
export const callRuntime = (frame: Frame, apiName: string, option?: unknown): Promise<any> =>
  frame.evaluate((call) => (window as any).vyk.app.DarurBridge.call('callVykRuntime', call), { apiName, option });
