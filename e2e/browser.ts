import { execFileSync } from 'node:child_process';
import { chromium, type Browser, type BrowserContext } from 'playwright-core';
import { clock } from '../backend/clock.ts';
import { installHandOver, type HandOffs } from './handOver.ts';
import { entriesOf, type Stored } from './stored.ts';

/** The whole browser builds a window with its toolbars for every phone, which costs more than the app's start. */
const browsers = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];

export const findBrowser = () =>
  process.env.CHROMIUM ||
  execFileSync('sh', ['-c', browsers.map((name) => `command -v ${name}`).join(' || ')], { encoding: 'utf8' }).trim();

export const launchBrowser = (): Promise<Browser> =>
  chromium.launch({
    executablePath: findBrowser(),
    args: [
      // Whatever network the machine has, the outside services are not there.
      '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost',
      // A machine without a graphics card would play one, at great cost.
      '--disable-gpu',
    ],
    // As a person's browser has them.
    ignoreDefaultArgs: ['--hide-scrollbars'],
  });

export interface Phone extends HandOffs {
  width?: number;
  height?: number;
  /** Has allowed the app to know where it is. */
  isLocated?: boolean;
  stored?: Stored;
}

/** A phone of its own. What it is given is there at the first start; what the app changes outlives a reload. */
export async function newPhone(
  browser: Browser,
  url: string,
  { width = 390, height = 844, isLocated = false, stored = {}, storage, locals }: Phone,
): Promise<BrowserContext> {
  const context = await browser.newContext({
    viewport: { width, height },
    locale: 'zh-CN',
    hasTouch: true,
    storageState: { cookies: [], origins: [{ origin: url, localStorage: entriesOf(stored) }] },
    ...(isLocated && { geolocation: { latitude: 30.27, longitude: 120.16 }, permissions: ['geolocation'] }),
  });
  // A journey that has set the backend's clock has its phones go by it.
  if (Math.abs(clock.now() - Date.now()) > 1000) await context.clock.setSystemTime(clock.now());
  await context.addInitScript(installHandOver, { storage, locals });
  return context;
}
