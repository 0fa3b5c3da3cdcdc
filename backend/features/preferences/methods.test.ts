/*
 * Checks, through methods run as different people, that members read and change only their own
 * configuration, and that wrong callers and values are refused.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';

const { guest, member, newcomer } = openTestBackend();

const read = (person = newcomer) => person.run('qoruser_config_web.get_create_member_config').object;

test('a member has one configuration, and a save writes only its choices, of the caller’s record', () => {
  const { id, data } = read();
  assert.deepEqual([data.chat_privacy_type, data.hide_fans, data.receive_push_like], ['all', false, true]);

  const others = read(member);
  // Besides one real choice, the form names the other member's record and owner, and a field that
  // the table doesn't have. These extras are dropped without failing the save.
  const formData = {
    ...data,
    chat_privacy_type: 'none',
    id: others.id,
    siteuser_id: member.siteuserId,
    is_staff: true,
  };
  // The id beside the form is the other member's too, and must not pick the record.
  newcomer.run('qoruser_config_web.update', { id: others.id, formData });
  const saved = read();
  assert.deepEqual([saved.id, saved.data.chat_privacy_type, saved.data.siteuser_id], [id, 'none', newcomer.siteuserId]);
  assert.deepEqual(read(member), others);
});

test('a guest and an unknown choice are refused', () => {
  assert.equal(guest.attempt('qoruser_config_web.get_create_member_config').status, 'error');
  assert.equal(guest.attempt('qoruser_config_web.update', { formData: {} }).status, 'error');
  assert.equal(member.attempt('qoruser_config_web.update', { formData: { chat_privacy_type: 'x' } }).status, 'error');
});
