import type { Page } from 'playwright-core';

const MIB = 1024 * 1024;

/** In MiB, after what nobody needs any more has been cleared away: what scripts hold, and what the browser keeps for them. */
export async function readHeap(page: Page): Promise<{ scripts: number; browser: number }> {
  const session = await page.context().newCDPSession(page);
  // What one clearing lets go of may hold on to more.
  for (let clearing = 0; clearing < 3; clearing++) await session.send('HeapProfiler.collectGarbage');
  const { usedSize, embedderHeapUsedSize } = await session.send('Runtime.getHeapUsage');
  return { scripts: usedSize / MIB, browser: embedderHeapUsedSize / MIB };
}
