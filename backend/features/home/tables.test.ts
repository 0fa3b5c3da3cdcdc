/*
 * Checks which menu entries guests, members and staff are given, and in what order.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Guest } from '../../sample/person.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';

const { guest, member, staff } = openTestBackend();
/**
 * The limit of 20 leaves room for the 19 entries that staff see; a longer menu would be cut off
 * here.
 */
const menuOf = (person: Guest): string[] =>
  person
    .run('app_menu_admin.list', { aggs: {}, limit: 20, offset: 0, filters: {}, order_by: ['data__sort'] })
    .objects.map(({ data }: { data: { path: string } }) => data.path);

test('the menu fills three lines, and staff alone get their own pages after them', () => {
  const menu = menuOf(guest);
  assert.equal(menu.length, 15);
  assert.deepEqual(menuOf(member), menu);
  assert.deepEqual(menuOf(staff), [...menu, 'work_index', 'car_list', 'store_list', 'staff_list']);
});
