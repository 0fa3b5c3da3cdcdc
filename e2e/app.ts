import { execFileSync } from 'node:child_process';
import { chromium, type Browser, type Page } from 'playwright-core';
import { startServer } from '../backend/server.ts';

export const findBrowser = () =>
  process.env.CHROMIUM ||
  execFileSync('sh', ['-c', 'command -v chromium || command -v google-chrome'], { encoding: 'utf8' }).trim();

interface OpenOptions {
  /** Shows the agreement as on the very first start. */
  isFirstStart?: boolean;
  width?: number;
  height?: number;
}

export interface OpenedApp {
  page: Page;
  /** Everything that went wrong in the page: uncaught errors, and errors written to the console. */
  problems: string[];
}

/** A backend of its own with fresh sample data, and the built app in a real browser. */
export async function startApp(options: Parameters<typeof startServer>[0] = {}) {
  const server = await startServer({ port: 0, dataFile: ':memory:', ...options });
  const browser: Browser = await chromium.launch({
    executablePath: findBrowser(),
    // Whatever network the machine has, the outside services are not there.
    args: ['--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost'],
  });

  async function open(
    path = '/',
    { isFirstStart = false, width = 390, height = 844 }: OpenOptions = {},
  ): Promise<OpenedApp> {
    const context = await browser.newContext({ viewport: { width, height }, locale: 'zh-CN', hasTouch: true });
    if (!isFirstStart) {
      // Frames within the app run it too, and may have no storage.
      await context.addInitScript(() => {
        if (window === window.top) localStorage.setItem('rovaly\\app:isAgreeAgreement', 'true');
      });
    }
    const page = await context.newPage();
    page.setDefaultTimeout(10_000);
    const problems: string[] = [];
    page.on('pageerror', (error) => problems.push(String(error.stack ?? error)));
    page.on('console', (message) => message.type() === 'error' && problems.push(message.text()));
    await page.goto(server.url + path);
    return { page, problems };
  }

  return {
    url: server.url,
    backend: server.backend,
    open,
    async close() {
      await browser.close();
      await server.close();
    },
  };
}

export type App = Awaited<ReturnType<typeof startApp>>;

/** The text on the screen that the user sees; screens beneath it stay in the page, but hidden. */
export const visible = (page: Page, text: string | RegExp) =>
  page
    .getByText(text, { exact: typeof text === 'string' })
    .filter({ visible: true })
    .first();
