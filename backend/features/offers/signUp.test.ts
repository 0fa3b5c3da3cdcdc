/*
 * Tests sign-ups by calling the backend's methods as four different callers. They share one
 * backend, so rows stored by one step are still there for the next.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';

const { guest, member, newcomer, staff } = openTestBackend();
const create = 'external_records_admin.create';
/**
 * It names `member` even when somebody else sends it, which is what the first test turns on.
 */
const form = { member_uuid: member.memberUuid, source: 'key_0', name: '桑吉', mobile: '13900000001' };

test("a sign-up is its sender's, whomever it names, and only staff read it besides", () => {
  for (const sender of [newcomer, staff]) {
    assert.equal(sender.run(create, { formData: form }).object.data.member_uuid, sender.memberUuid);
  }
  // Two rows exist by now: `newcomer` reads the one it sent, staff read both, and `member`, though
  // named in each form, reads none.
  const counts = [member, newcomer, staff].map((reader) => reader.run('external_records_admin.list').objects.length);
  assert.deepEqual(counts, [0, 1, 2]);
});

test('a guest, and a form that is of no use, are refused in plain words', () => {
  assert.equal(guest.attempt(create, { formData: form }).message, '请先登录');
  // With two captions to choose from, key_1 is the last valid source, so key_2 is refused.
  const faults = [
    [{ name: ' ' }, /姓名/],
    [{ mobile: '1390000' }, /手机号码/],
    [{ source: 'key_2' }, /服务类型/],
  ] as const;
  for (const [fault, message] of faults) {
    assert.match(member.attempt(create, { formData: { ...form, ...fault } }).message, message);
  }
});
