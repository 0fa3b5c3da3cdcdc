import type { Page } from 'playwright-core';
import { startServer } from '../backend/server.ts';
import { launchBrowser, newPhone, type Phone } from './browser.ts';
import { callAs, logIn } from './logIn.ts';
import { arrivalOf, findVisits } from './visit.ts';

/** How long a step may take. Only a failure ever waits for it, so it allows for a very busy machine. */
export const STEP_LIMIT = 20_000;

interface OpenOptions extends Omit<Phone, 'stored'> {
  /** The number that is logged in already. One that the sample data doesn't know is a new member. */
  as?: string;
  /** Shows the agreement as on the very first start. */
  isFirstStart?: boolean;
  /** The language that was chosen before, such as "en-us". */
  lang?: string;
}

interface OpenedApp {
  page: Page;
  /** Everything that went wrong in the page: uncaught errors, and errors written to the console. */
  problems: string[];
}

/** A backend of its own with fresh sample data, and the built app in a real browser. */
export async function startApp(options: Parameters<typeof startServer>[0] = {}) {
  const [server, browser] = await Promise.all([
    startServer({ port: 0, dataFile: ':memory:', ...options }),
    launchBrowser(),
  ]);

  async function open(path = '/', { as, lang, isFirstStart = false, ...phone }: OpenOptions = {}): Promise<OpenedApp> {
    const context = await newPhone(browser, server.url, {
      ...phone,
      stored: {
        ...(!isFirstStart && { 'app:isAgreeAgreement': 'true' }),
        ...(lang && { 'app:lang': lang }),
        ...(as && (await logIn(server, as))),
      },
    });
    const page = await context.newPage();
    page.setDefaultTimeout(STEP_LIMIT);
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
    /** Opens a page as its file in visits/ says. */
    async visit(label: string, options: OpenOptions = {}): Promise<OpenedApp> {
      const [declared] = findVisits(label);
      const visit = { ...declared, as: options.as ?? declared.as };
      const { path, ...handOffs } = await arrivalOf(visit, server);
      return open(path, { as: visit.as, ...handOffs, ...options });
    },
    /** Calls a method as this number, for what a journey needs to have happened before it begins. */
    call: (mobile: string, method: string, kwargs?: object) => callAs(server, mobile, method, kwargs),
    async close() {
      await browser.close();
      await server.close();
    },
  };
}

export type App = Awaited<ReturnType<typeof startApp>>;

export * from './people.ts';
export * from './steps.ts';
