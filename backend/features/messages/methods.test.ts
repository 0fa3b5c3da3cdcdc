/*
 * Checks the order of messages, the unread count and that members can't touch each other's
 * messages. Both tests share one backend and one recipient: the second expects a count of 1, which
 * holds only because the first leaves everything read.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { sendMessage } from './sendMessage.ts';

const { records, guest, member, newcomer, staff } = openTestBackend();
const send = (name: string) => sendMessage(records, newcomer.siteuserId, { name, message_type: 'order' });
const unread = () => newcomer.run('qoraccount_zcenter.summary').message_unread_count;

test('messages come newest first, and the unread count falls as they are read', () => {
  // `uuid` belongs to '已付款', the oldest of the three, while `newest` should be '已签收'.
  const [{ uuid }] = ['已付款', '已发货', '已签收'].map(send);
  const [newest] = newcomer.run('qoruser_message_user.list', { limit: 10, offset: 0, filters: {} }).objects;
  assert.deepEqual([newest.data.name, newest.data._message_type_display, unread()], ['已签收', '订单消息', 3]);
  newcomer.run('qoruser_message_user.mark_read', { uuid, is_read: true });
  assert.equal(unread(), 2);
  newcomer.run('qoruser_message_user.mark_all_read');
  assert.equal(unread(), 0);
});

test('nobody else reads, marks or writes a member’s messages', () => {
  const { uuid } = send('已发货');
  for (const other of [guest, member, staff]) {
    // Searching the whole answer for the uuid covers a refusal as well as a list.
    assert.doesNotMatch(JSON.stringify(other.attempt('qoruser_message_user.list')), new RegExp(uuid));
    assert.equal(other.attempt('qoruser_message_user.mark_read', { uuid }).status, 'error');
    assert.equal(other.attempt('qoruser_message_user.create', { formData: { name: '中奖了' } }).status, 'error');
    // This may succeed on the caller's own messages, so only the count below judges it.
    other.attempt('qoruser_message_user.mark_all_read');
  }
  assert.equal(unread(), 1);
});
