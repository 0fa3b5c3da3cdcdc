/*
 * Searches src/ for browser twins and fails for each that browserFiles.typecheck.ts does not name,
 * since the type check can compare only the pairs listed there.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

test('whatever a browser gets in place of a phone’s file is compared with it', () => {
  const compared = readFileSync(join(__dirname, 'browserFiles.typecheck.ts'), 'utf8');
  const files = readdirSync(join(__dirname, '..'), { recursive: true, encoding: 'utf8' });
  // Keeps the path without its extension: platform/wifi.web.ts becomes platform/wifi.web.
  const twins = files.flatMap((file) => /^(.*\.web)\.tsx?$/.exec(file)?.[1] ?? []);
  // An empty list would pass the check below without comparing anything.
  expect(twins).not.toEqual([]);
  expect(twins.filter((twin) => !compared.includes(`import('../${twin}')`))).toEqual([]);
});
