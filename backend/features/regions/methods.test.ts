/*
 * Asks a seeded backend, as a guest, for its cities by letter, and checks the order of the groups
 * and the place of some telling names.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';

const { guest } = openTestBackend();

test('every city stands once, under the letter that people look it up by', () => {
  const groups: { letter: string; items: { code: string; name: string }[] }[] = guest.run(
    'qorcity_area_tools.get_city_data_by_letter',
  ).city_groups;
  const letters = groups.map(({ letter }) => letter);
  assert.deepEqual(letters, [...letters].sort());
  // Returns the letter of each group that holds the name, so a missing city gives an empty list
  // and one filed under two letters gives both.
  const letterOf = (name: string) =>
    groups.filter(({ items }) => items.some((city) => city.name === name)).map(({ letter }) => letter);
  const expected = {
    拉萨市: 'L',
    重庆市: 'C',
    长沙市: 'C',
    厦门市: 'X',
    西安市: 'X',
    安庆市: 'A',
    巴中市: 'B',
    七台河市: 'Q',
    六安市: 'L',
    遵义市: 'Z',
  };
  for (const [name, letter] of Object.entries(expected)) assert.deepEqual(letterOf(name), [letter], name);
  assert.ok(groups.every(({ items }) => items.every(({ code }) => /^\d{4}00$/.test(code))));
});
