/*
 * Checks giving points to a friend, the refusals, and the expiry of granted points. Balances are
 * read before and after each step, and the tests rely on starting balances that earlier tests have
 * not changed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { clock, days, later } from '../../clock.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { approveDeletion } from '../deletion/review.ts';
import { expirePoints, grantPoints } from './company.ts';

const { records, member, newcomer, staff, backend } = openTestBackend();

const send = (credit: unknown, mobile = newcomer.mobile) =>
  member.attempt('qorcredit_user.send_to_siteuser', { credit, mobile });

test('all points can be given, and the friend finds them without the whole number of the giver', () => {
  const all = member.points;
  assert.equal(send(all).status, 'success');
  assert.deepEqual([member.points, newcomer.points], [0, all]);
  assert.partialDeepStrictEqual(newcomer.run('qorcredit_user.list', { limit: 16, offset: 0 }).objects, [
    { data: { credit: all, remark: '来自好友 138****0001', _end_date_display: '长期有效' } },
  ]);
});

test('a refused transfer moves nothing', () => {
  const before = member.points;
  // Deleting the staff account makes its number count as unregistered in the cases below.
  approveDeletion(records, staff.run('qorapplyd_web.submit_applydelete', { name: '不用了' }).object.id);
  // The cases also fix the order of the checks: too large an amount to an empty number reports the
  // shortage, while one point to it reports the number.
  for (const [credit, mobile, message] of [
    [-5, newcomer.mobile, '请填写正确的积分'],
    [1.5, newcomer.mobile, '请填写正确的积分'],
    [before + 1, newcomer.mobile, '积分不足'],
    [before + 1, '', '积分不足'],
    [1, member.mobile, '不能赠送给自己'],
    [1, staff.mobile, '该手机号尚未注册'],
    [1, '', '该手机号尚未注册'],
  ] as const) {
    assert.equal(send(credit, mobile).message, message);
  }
  backend.content.configs.qorcredit_allow_send_to_siteuser = false;
  assert.equal(send(1).message, '暂未开放积分赠送');
  // One comparison after all the attempts shows that none of them moved a point.
  assert.deepEqual([member.points, newcomer.points], [before, 0]);
});

test('granted points lapse once, after their end, and no more than are left', () => {
  const grant = (credit: number, end_date?: string) =>
    grantPoints(records, newcomer.siteuserId, { credit, remark: '活动', end_date })!;
  const { id } = grant(100, later(days(1)));
  assert.throws(() => expirePoints(records, id), /尚未到期/);
  // Leaves 70 of the 100, so the expiry must take min(100, 70) = 70 and not push the balance below
  // zero.
  newcomer.run('qorcredit_user.send_to_siteuser', { credit: 30, mobile: member.mobile });
  clock.advance(days(2));
  expirePoints(records, id);
  assert.equal(newcomer.points, 0);
  grant(50);
  // The fresh 50 would be taken if the grant could lapse twice; the expiry entry already in the
  // ledger stops it.
  expirePoints(records, id);
  assert.equal(newcomer.points, 50);
});
