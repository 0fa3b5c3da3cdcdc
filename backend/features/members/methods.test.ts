/*
 * Checks on a test backend what a new member's record holds and which changes it accepts, and that
 * a guest has none.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';

const world = openTestBackend();

test('a new member has no points or growth, has a type, and shows under the nickname until they give a name', () => {
  const person = world.signUp('13700001234');
  const { id, data } = person.run('qoruser_member_web.get_create_member').object;
  assert.deepEqual(
    [data.credit, data.growth, data._type_display, data.name, data.siteuser_id__toone.pshop_money],
    [0, 0, '普通会员', '用户1234', 0],
  );
  // The `credit` sent along is ignored without an error: the name changes and the points stay at
  // 0.
  const named = person.run('qoruser_member_web.update', { id, formData: { name: '卓玛', credit: 99 } }).object;
  assert.deepEqual([named.data.name, person.points], ['卓玛', 0]);
});

test('a guest has no member record', () => {
  assert.equal(world.guest.attempt('qoruser_member_web.get_create_member').message_type, 'not_login');
});
