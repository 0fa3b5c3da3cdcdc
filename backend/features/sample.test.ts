import assert from 'node:assert/strict';
import { test } from 'node:test';
import { drawPicture } from '../media/picture.ts';
import { openStock } from '../testing/openStock.ts';

const everything = (stock: ReturnType<typeof openStock>) =>
  Object.fromEntries(
    [...stock.records.tables].map(([name, table]) => [name, JSON.stringify(stock.records.all(table))]),
  );

test('the sample data is the same every time, and every picture in it can be drawn', () => {
  const data = everything(openStock());
  assert.deepEqual(everything(openStock()), data);

  // Of cars that differ only in series and place, one tells for all.
  const keys = JSON.stringify(data).match(/[a-z]+\/[\w-]+\.svg/g) ?? [];
  const kinds = new Map(keys.map((key) => [key.replace(/\d+e?-\d\.svg$/, ''), key]));
  assert.ok(kinds.size > 200);
  for (const key of kinds.values()) assert.ok(drawPicture(key), `${key}: no such picture`);
});

test('a stock of any size can be had for measuring long lists', () => {
  process.env.SEED_CARS = '1000';
  const { run } = openStock();
  delete process.env.SEED_CARS;
  const total = run('car_complex_query', { filters: {}, limit: 1 }).meta.total_count;
  assert.ok(Math.abs(total - 1000) < 10, `${total} cars`);
});
