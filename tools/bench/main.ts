/*
 * Runs the measurements in the order of the table and prints the lines each returns. One argument,
 * such as `pages`, picks a single key. An unknown key ends the process with code 1 before anything
 * is measured.
 */
import { measureLists } from './lists.ts';
import { measureMemory } from './memory.ts';
import { measurePages } from './pages.ts';
import { measureRedraw } from './redraw.ts';
import { measureSizes } from './sizes.ts';
import { measureStart } from './start.ts';

const measurements: Record<string, () => Promise<string[]>> = {
  start: measureStart,
  pages: measurePages,
  redraw: measureRedraw,
  lists: measureLists,
  memory: measureMemory,
  device: measureSizes,
};

const only = process.argv[2];
if (only && !measurements[only]) {
  console.error(
    `There is no figure "${only}": choose one of ${Object.keys(measurements).join(', ')}, or none for all.`,
  );
  process.exit(1);
}
for (const [name, measure] of Object.entries(measurements)) {
  if (only && name !== only) continue;
  // The handler exits, so a failed measurement also skips the ones after it.
  const lines = await measure().catch((error: Error) => {
    console.error(`The figure "${name}" could not be measured: ${error.message}`);
    // Its browser and servers would keep the process alive.
    process.exit(1);
  });
  for (const line of lines) console.log(line);
}
