/*
 * Checks that a guest and staff who list agreements by kind both get the newest active one.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { agreementTable } from './tables.ts';

const { records, guest, staff } = openTestBackend();

test('asked by kind, everybody gets the newest active agreement', () => {
  records.create(agreementTable, { type: 'privacy', name: '第二版' });
  // Created last, this draft would head the list if inactive rows were not filtered out.
  records.create(agreementTable, { type: 'privacy', name: '草稿', active: false });
  for (const person of [guest, staff]) {
    const { objects } = person.run('qorterms_terms_web.list', { limit: 1, filters: { data__type: 'privacy' } });
    assert.equal(objects[0].data.name, '第二版');
  }
});
