/*
 * Checks, as a guest, what the two config methods answer, with one small feature declared just for
 * these tests.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';

const { guest } = openTestBackend({ tea: { modules: ['tea'], configs: { tea_is_hot: true, tea_cups: 2 } } });

test('everybody learns the modules that features declare, in the account summary too', () => {
  const qormods = guest.run('qoruser_base.get_all_qormods');
  // A module that nobody declares is absent, not false.
  assert.deepEqual([qormods.tea, qormods.qortuan], [true, undefined]);
  assert.deepEqual(guest.run('qoraccount_zcenter.summary'), { status: 'success', qormods });
});

test('only the keys that were asked for are answered', () => {
  // `toString` is inherited by ordinary objects, so the null shows that only declared keys are
  // looked up.
  const answer = guest.run('qorconf_group.get_configs', { keys: ['tea_is_hot', 'toString'] });
  assert.deepEqual(answer, { tea_is_hot: true, toString: null });
  assert.equal(guest.attempt('qorconf_group.get_configs', { keys: 'tea_is_hot' }).status, 'error');
});
