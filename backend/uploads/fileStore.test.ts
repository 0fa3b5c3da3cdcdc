import assert from 'node:assert/strict';
import { existsSync, mkdirSync, rmdirSync, rmSync, writeFileSync } from 'node:fs';
import { test } from 'node:test';
import { minutes, wallClock } from '../clock.ts';
import { toPng } from '../media/toPng.ts';
import { startServer } from '../server.ts';
import { fileTable } from './fileStore.ts';

test('a due file that can’t be deleted keeps nobody from an answer, and goes once it can', async (t) => {
  t.mock.method(console, 'error', () => {});
  t.mock.timers.enable({ apis: ['setInterval'] });
  const server = await startServer({ port: 0, dataFile: ':memory:', content: { tables: [], seed: () => {} } });
  t.after(() => server.close());
  const { files, records } = server.backend;
  const [key, other] = ['a', 'b'].map((name) => files.add(`${name}.png`, toPng({ size: [2, 2], content: '' })));
  const { file } = files.find(key)!;

  // Even an administrator can't delete a folder as a file.
  rmSync(file);
  mkdirSync(file);
  records.update(fileTable, records.find(fileTable, { key })!, { removal_date: wallClock() });
  assert.equal((await fetch(`${server.url}/media/${other}`)).status, 200);
  assert.equal(records.count(fileTable), 2);

  rmdirSync(file);
  writeFileSync(file, '');
  t.mock.timers.tick(minutes(1));
  assert.deepEqual([existsSync(file), records.count(fileTable)], [false, 1]);
});
