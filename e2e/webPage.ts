import type { Frame, Page } from 'playwright-core';
import type { Answer } from '../backend/sample/person.ts';

interface WebPageWindow {
  vyk: { app: { DarurBridge: { call(name: string, option: object): Promise<unknown> } } };
}

/** The frame in which the app shows one of its own web pages, once that has joined the app. */
export async function webPageIn(page: Page): Promise<Frame> {
  const element = await page.waitForSelector('iframe[srcdoc]');
  const frame = (await element.contentFrame())!;
  await frame.waitForFunction(() => 'vyk' in window);
  return frame;
}

/** Calls a function of the app as a web page does; the page's own pages have the same ones. */
export const callRuntime = (frame: Frame, apiName: string, option?: unknown): Promise<Answer> =>
  frame.evaluate((call) => (window as unknown as WebPageWindow).vyk.app.DarurBridge.call('callVykRuntime', call), {
    apiName,
    option,
  });

/**
 * Presses a button above the web page. The browser may still lead a click or a key to that page's frame when the button
 * has only just appeared, so the button is told itself.
 */
export const press = (page: Page, button: string): Promise<void> =>
  page.getByRole('button', { name: button, exact: true }).filter({ visible: true }).first().dispatchEvent('click');

/** Runs a script in the app itself, as a web page may, for functions that take or answer more than JSON can carry. */
export const runInApp = (frame: Frame, script: string): Promise<Answer> =>
  frame.evaluate((option) => (window as unknown as WebPageWindow).vyk.app.DarurBridge.call('executeScript', option), {
    script,
  });
