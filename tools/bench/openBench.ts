/*
 * Sets up what the measurements share: a server for each build, all on one temporary data file,
 * and a browser. A measurement opens a bench, takes users and addresses from it and closes it at
 * the end. The builds are served from dist/ as they are; nothing here makes them.
 */
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { chromium } from 'playwright-core';
import { startServer } from '../../backend/server.ts';
import { findBrowser } from '../../e2e/browser.ts';
import { store } from '../../e2e/stored.ts';
import { carTable } from '../../backend/features/cars/tables.ts';

export const project = resolve(import.meta.dirname, '../..');
const builds = ['web', 'bench/tabsOnly', 'bench/plainHome', 'bench/views'] as const;
export type Build = (typeof builds)[number];

/** One data file behind a server for each build, and a browser whose users have opened the app before. */
export async function openBench({ cars, browserArguments = [] }: { cars?: number; browserArguments?: string[] } = {}) {
  const folder = await mkdtemp(join(tmpdir(), 'bench-'));
  if (cars) process.env.SEED_CARS = String(cars);
  const servers = new Map<Build, Awaited<ReturnType<typeof startServer>>>();
  for (const build of builds) {
    const webRoot = join(project, 'dist', build);
    // Port 0 has the system pick a free port, so the servers run side by side and `urlOf` must ask
    // each for its address.
    servers.set(build, await startServer({ port: 0, dataFile: join(folder, 'data.sqlite'), webRoot }));
  }
  // A later bench in this process would otherwise inherit the number: memory asks for 200 cars,
  // the others for none.
  delete process.env.SEED_CARS;
  const installation = servers.get('web')!.backend.accounts.register({});
  const browser = await chromium.launch({ executablePath: findBrowser(), args: browserArguments });

  return {
    /** The first cars of the stock, as a list method answers them. */
    cars: (limit: number) => servers.get('web')!.backend.records.all(carTable, {}, { limit }),
    urlOf: (build: Build) => `${servers.get(build)!.url}/`,
    async newUser() {
      const context = await browser.newContext({
        viewport: { width: 390, height: 844 },
        locale: 'zh-CN',
        hasTouch: true,
      });
      // Init scripts run before a page's own, so the app finds these entries when it starts.
      await context.addInitScript(store, {
        'app:isAgreeAgreement': 'true',
        'login:installation': JSON.stringify(installation),
      } as const);
      return context;
    },
    async close() {
      // The folder goes last, because the servers keep their data file in it.
      await browser.close();
      for (const server of servers.values()) await server.close();
      await rm(folder, { recursive: true, force: true });
    },
  };
}

export type Bench = Awaited<ReturnType<typeof openBench>>;
