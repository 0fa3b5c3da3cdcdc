/*
 * Reports the size of the Android bundle on disk and of the code a browser loads at the start, as
 * plain figures without a goal.
 */
import { readdir, stat } from 'node:fs/promises';
import { join } from 'node:path';
import { quantity } from './figure.ts';
import { loadStart } from './loadStart.ts';
import { openBench, project } from './openBench.ts';

/** The code of the Android app: one bundle in the form that its engine runs. */
async function androidBundle(): Promise<number> {
  const folder = join(project, 'dist/android/_expo/static/js/android');
  // Takes the first name in the folder, so a second file there could be measured instead.
  const [bundle] = await readdir(folder);
  return (await stat(join(folder, bundle))).size / 1024;
}

export async function measureSizes(): Promise<string[]> {
  const bench = await openBench();
  const { code, transferred } = await loadStart(bench, 'web');
  await bench.close();
  return [
    `${quantity(await androidBundle(), 'KiB')}  Device, the Android bundle`,
    `${quantity(code, 'KiB')}  Device, what a browser loads before the first page can be used: ${quantity(transferred, 'KiB')} compressed`,
  ];
}
