import { mkdir } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { startServer } from '../../backend/server.ts';
import { store } from '../stored.ts';
import { installCrawler, type FindingKind, type PageFinding } from './crawler.ts';
import type { CrawledPage } from './pages.ts';
import type { Reply, Situation } from './situations.ts';

type Server = Awaited<ReturnType<typeof startServer>>;

export interface Finding extends PageFinding {
  page: string;
  situation: string;
  screenshot: string;
}

const screenshots = resolve(import.meta.dirname, '../../dist/crawl');

/** These settle what the app needs to know of itself; a start without them is a journey of its own. */
const callsOfLaunch = /\/zapi\/darur\//;

/** What a code's own mistake looks like in the log, where caught errors end. */
const mistake = /\b(TypeError|ReferenceError|RangeError|SyntaxError)\b(?!: Failed to fetch)/;

/** A buyer to whom some of the sample data belongs. */
function addUser({ records }: Server['backend']): number {
  const user = records.create('siteuser', { nickname: '桑吉', mobile: '13800001234', avatar: 'people/1.svg' });
  const [member] = records.list('qoruser_member', { limit: 1 }).objects;
  if (member) records.update('qoruser_member', member.id, { siteuser_id: user.id });
  return user.id;
}

/** The app, running in one situation, in which pages are opened one after another. */
async function openApp(browser: Browser, server: Server, situation: Situation, userId: number) {
  const { accounts } = server.backend;
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    locale: 'zh-CN',
    hasTouch: true,
    geolocation: { latitude: 30.27, longitude: 120.16 },
    permissions: ['geolocation'],
  });
  const { change } = situation;
  if (change) {
    await context.route('**/zapi/**', async (route) => {
      if (callsOfLaunch.test(route.request().url())) return route.continue();
      try {
        const reply = change((await (await route.fetch()).json()) as Reply);
        await (reply ? route.fulfill({ json: reply }) : route.abort());
      } catch {
        // The page has gone meanwhile, and its request with it.
      }
    });
  }
  const installation = accounts.register({});
  const page = await context.newPage();
  await context.addInitScript(installCrawler);
  await context.addInitScript(store, {
    'app:isAgreeAgreement': 'true',
    'login:installation': JSON.stringify(installation),
  } as const);

  return {
    page,
    /** Puts back what an earlier page may have ended: the app's own view, and the login. */
    async prepare() {
      if (!page.url().startsWith(server.url) || (await page.locator('#root > *').count()) === 0) {
        await page.goto(server.url);
        await page.locator('a[href^="/"]').first().waitFor();
      }
      if (!situation.isLoggedIn) return;
      const token = accounts.issueToken(userId);
      accounts.login(installation.installation_id, token);
      await page.evaluate(store, {
        'login:installation': JSON.stringify({ ...installation, siteuser_token: token }),
        'login:zstoreState': JSON.stringify({ siteuser: { id: userId } }),
      } as const);
    },
  };
}

function watch(page: Page, report: (finding: PageFinding) => Promise<void>): void {
  const tell = (kind: FindingKind, detail: string) => void report({ kind, detail });
  page.on('pageerror', (error) => tell('uncaught error', error.stack ?? String(error)));
  page.on('console', (message) => {
    const text = message.text();
    if (text.startsWith('表达式执行错误')) tell('failed part', text);
    else if (mistake.test(text)) tell('uncaught error', text);
  });
  page.on('popup', (popup) => void popup.close().catch(() => {}));
}

interface CrawlOptions {
  /** How many pages are open side by side. */
  views?: number;
  mostTaps?: number;
  /** Breaks something before each page is opened. */
  sabotage?: (page: Page) => Promise<unknown>;
}

/** Opens the pages one after another in one situation, and tells what is wrong with them. */
export async function crawl(
  browser: Browser,
  situation: Situation,
  pages: CrawledPage[],
  { views = 1, mostTaps = 10, sabotage }: CrawlOptions = {},
): Promise<Finding[]> {
  const server = await startServer({
    port: 0,
    dataFile: ':memory:',
    ...(situation.seed && { content: { seed: situation.seed } }),
  });
  const userId = addUser(server.backend);
  const findings: Finding[] = [];
  const waiting = pages.values();
  await mkdir(screenshots, { recursive: true });

  async function work() {
    const { page, prepare } = await openApp(browser, server, situation, userId);
    let current = '';
    const report = async ({ kind, detail }: PageFinding) => {
      const file = `${situation.name} ${current} ${findings.length + 1}.png`.replaceAll(' ', '-');
      const finding = { page: current, situation: situation.name, kind, detail, screenshot: join(screenshots, file) };
      findings.push(finding);
      await page.screenshot({ path: finding.screenshot }).catch(() => {});
    };
    watch(page, report);
    await page.exposeFunction('reportFinding', report);
    for (const { slug, path, isTab } of waiting) {
      current = slug;
      await prepare();
      await sabotage?.(page);
      const visit = { slug, path: path(server.backend), isTab, mostTaps };
      await page
        .evaluate((each) => window.crawler.visit(each), visit)
        .catch(async (error: Error) => {
          // A link out of the app takes the crawler away with it, too.
          if (!/navigation|context was destroyed/i.test(error.message)) throw error;
          await page.goto(server.url);
        });
    }
    await page.context().close();
  }

  await Promise.all(Array.from({ length: views }, work));
  await server.close();
  return findings;
}
