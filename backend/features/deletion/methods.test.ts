import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { approveDeletion, refuseDeletion } from './review.ts';

const { records, guest, member, newcomer, staff } = openTestBackend();

const file = (more = {}, person: typeof guest = newcomer) =>
  person.attempt('qorapplyd_web.submit_applydelete', { name: '不用了', applydelete_reason_uuid: null, ...more });

test('a guest, an empty description and an unknown reason are refused', () => {
  assert.equal(file({}, guest).message, '请先登录');
  assert.equal(file({ name: '' }).message, '请填写描述');
  assert.equal(file({ applydelete_reason_uuid: 'gone' }).message, '注销原因不存在，请重新选择');
});

test('a user has one waiting request, which they and staff read', () => {
  const { uuid, data } = file({ siteuser_id: member.siteuserId }).object;
  assert.equal(data.siteuser_id, newcomer.siteuserId);
  assert.equal(file().message, '您已提交过注销申请，请等待管理员审核');
  const counts = [newcomer, staff, member].map((person) => person.run('qorapplyd_admin.list').objects.length);
  assert.deepEqual(counts, [1, 1, 0]);

  refuseDeletion(records, uuid);
  assert.throws(() => approveDeletion(records, uuid), /不在审核中/);
  assert.equal(file().status, 'success');
});
