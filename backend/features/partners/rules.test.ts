/*
 * Checks partner applications from sending to review and back, through the methods that members
 * call and the company's own functions. The tests share one backend and form, yet each applies as
 * the same member, which works only if the data starts afresh for each test.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { approvePartner, refusePartner } from './review.ts';

const { records, member, newcomer, staff } = openTestBackend();
const form = {
  name: '桑吉',
  mobile: '13900000001',
  id_card: '540102199005170011',
  id_card_img1: 'identity/portrait.svg',
  id_card_img2: 'identity/emblem.svg',
};
/**
 * Uses `attempt`, so that a refusal comes back as a result with a message to compare.
 */
const apply = (more = {}) => member.attempt('partner_list_admin.create', { formData: { ...form, ...more } });

test('a member has one application, with real pictures, which they cannot approve themselves', () => {
  assert.match(apply({ id_card_img2: 'nowhere.png' }).message, /图片无效/);
  // The sender tries to set the owner and the review fields; the result must show the sender as
  // owner and an undecided review.
  const { data } = apply({
    partner_uuid: newcomer.memberUuid,
    audit_status: 'key_1',
    audit_reason: '好',
    member_uuid: staff.memberUuid,
  }).object;
  assert.deepEqual(
    [data.partner_uuid, data.audit_status, data.audit_reason || '', data.member_uuid],
    [member.memberUuid, 'key_0', '', null],
  );
  assert.match(apply().message, /已提交过/);
  // The owner sees one, another member none, and staff one by their right to read.
  const counts = [member, newcomer, staff].map((reader) => reader.run('partner_list_admin.list').objects.length);
  assert.deepEqual(counts, [1, 0, 1]);
});

test('a change sends an application back to review', () => {
  const { id } = apply().object;
  approvePartner(records, id, staff.memberUuid);
  // The approval has already moved it out of 'key_0', so a second answer must throw.
  assert.throws(() => refusePartner(records, id, staff.memberUuid, '照片不清晰'), /不在审核中/);
  const [{ data }] = member.run('partner_list_admin.list').objects;
  const update = (sender: typeof member, more: object) =>
    sender.attempt('partner_list_admin.update', { id, formData: { ...data, ...more } });
  assert.equal(update(newcomer, { name: '别人' }).status, 'error');
  // The age alone keeps the approval, while the next change, to the premises, loses it.
  assert.equal(update(member, { age: 37 }).object.data.audit_status, 'key_1');
  assert.equal(update(member, { store_scale: 'key_3' }).object.data.audit_status, 'key_0');
});

test('a refusal tells its reason until the application is mended', () => {
  const { id } = apply().object;
  refusePartner(records, id, staff.memberUuid, '照片不清晰');
  const [{ data }] = member.run('partner_list_admin.list').objects;
  assert.deepEqual([data.audit_status, data.audit_reason], ['key_2', '照片不清晰']);
  // The new picture is valid but differs from the reviewed one, which is enough to reset the
  // status and clear the reason.
  const mended = member.run('partner_list_admin.update', { id, formData: { id_card_img1: form.id_card_img2 } }).object;
  assert.deepEqual([mended.data.audit_status, mended.data.audit_reason], ['key_0', '']);
});
