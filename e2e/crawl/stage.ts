import { availableParallelism } from 'node:os';
import type { Browser } from 'playwright-core';
import { translationsFor } from '../../backend/api/ctransitem.ts';
import { newPhone, type Phone } from '../browser.ts';
import { startForgetfulServer } from '../forgetfulServer.ts';
import { arrivalOf, type PageVisit } from '../visit.ts';
import { installCrawler } from './crawler.ts';
import type { Reply, Situation } from './situations.ts';

/** These settle what the app needs to know of itself; a start without them is a journey of its own. */
const callsOfPages = /\/zapi\/(?!darur\/)/;

/** Where one page after another is shown: backends of its own, and phones that talk to them. */
export function openStage(browser: Browser) {
  const servers = new Map<Situation['content'], ReturnType<typeof startForgetfulServer>>();
  const serverOf = (content?: Situation['content']) => {
    if (!servers.has(content)) servers.set(content, startForgetfulServer(content));
    return servers.get(content)!;
  };

  return {
    /** Sets the scene for a visit. Its parameters always come from the sample data, whatever the situation has. */
    async set(visit: PageVisit, situation: Situation) {
      const [sample, server] = [await serverOf(), await serverOf(situation.content)];
      if (sample !== server) await sample.reset();
      const login = await server.reset(situation.isLoggedIn ? visit.as : undefined);

      async function openPhone(phone: Phone = {}) {
        const { change, lang, width } = situation;
        const stored = {
          'app:isAgreeAgreement': 'true',
          ...login,
          ...(lang && { 'app:lang': lang }),
          ...phone.stored,
        } as const;
        const context = await newPhone(browser, server.url, { isLocated: true, width, ...phone, stored });
        await context.addInitScript(installCrawler);
        if (lang) {
          const texts = translationsFor(server.backend.content, lang)!;
          await context.addInitScript((known) => void (window.visitorsLanguage = known), { lang, texts });
        }
        if (change) {
          await context.route(callsOfPages, async (route) => {
            try {
              const reply = await change(async () => (await (await route.fetch()).json()) as Reply);
              await (reply ? route.fulfill({ json: reply }) : route.abort());
            } catch {
              // The page has gone meanwhile, and its request with it.
            }
          });
        }
        return context.newPage();
      }
      return {
        url: server.url,
        login,
        arrival: await arrivalOf(visit, sample),
        countWrites: server.countWrites,
        openPhone,
      };
    },
    async close() {
      for (const server of servers.values()) await (await server).close();
    },
  };
}

export type Stage = ReturnType<typeof openStage>;

/** Shares the jobs out among stages that work side by side. A stage costs a start, so a few jobs get few of them. */
export async function onStages<Job>(
  browser: Browser,
  jobs: Job[],
  work: (stage: Stage, jobs: Iterable<Job>) => Promise<void>,
): Promise<void> {
  const waiting = jobs.values();
  const count = Math.min(Math.ceil(Math.sqrt(jobs.length / 2)), availableParallelism(), 8);
  const stages = Array.from({ length: count }, () => openStage(browser));
  const results = await Promise.allSettled(stages.map((stage) => work(stage, waiting)));
  for (const stage of stages) await stage.close();
  for (const result of results) if (result.status === 'rejected') throw result.reason;
}
