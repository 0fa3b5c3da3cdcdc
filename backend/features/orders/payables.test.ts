/*
 * Checks that the payment methods work for something that is not an order. A message acts as the
 * thing to be paid: a charge kind says when it is due, and a `findPayable` listener presents it to
 * the methods.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { chargeTable, createCharge, defineChargeKind } from '../../payments/index.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { messageTable } from '../messages/tables.ts';
import { findPayable } from './payables.ts';

const { records, backend, member, newcomer } = openTestBackend();

// A message stands in for another feature's record; it is paid once it is read.
const fee = defineChargeKind('test fee', messageTable, {
  // Paying marks the message as read, which makes it no longer due; that is what stops a second
  // payment.
  isDue: ({ data }) => !data.is_read,
  onPaid: (message) => void records.update(messageTable, message, { is_read: true }),
});
backend.content.chargeKinds.push(fee);
backend.content.listeners.push(
  findPayable.on((_, { uuid, siteuserId }) => {
    // The user's id is part of the search, so for anybody else the listener finds no charge and
    // the method answers `not_found`.
    const charge = records.find(chargeTable, { kind: fee.name, subject: uuid, siteuser_id: siteuserId });
    return (
      charge && { chargeId: charge.id, detailPage: 'fee', remark: '服务费', onCashOnDelivery() {}, onTransfer() {} }
    );
  }),
);

test('another feature’s record is paid like an order, by its owner and once', () => {
  const subject = sendMessage(records, member.siteuserId, { name: '服务费' });
  const charge = createCharge(records, fee, { subject, siteuserId: member.siteuserId, amount: 1999 });
  const [key, balance] = [{ uuid: subject.uuid }, member.balance];

  assert.equal(newcomer.attempt('qororder_user.submit_money_pay', key).message_type, 'not_found');
  assert.equal(member.run('qororder_user.detail', key).object.data.vykhref_orderdetail, 'fee');
  // No order has this number, so the method takes it as the id of a charge.
  member.run('qororder_payment.update_return_url', { order_id: charge.id, paymethod_code: 'ALIPAY' });
  assert.equal(records.get(chargeTable, charge.id)!.data.code, 'ALIPAY');

  member.run('qororder_user.submit_money_pay', key);
  for (const way of ['money_pay', 'codpay'])
    assert.equal(member.attempt(`qororder_user.submit_${way}`, key).status, 'error');
  assert.equal(member.balance, balance - 1999);
});
