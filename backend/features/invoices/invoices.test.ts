import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { goodsLine, payOnline, placeOrder } from '../orders/sampleOrders.ts';
import { issueInvoice } from './steps.ts';
import { invoiceTable } from './tables.ts';

const { records, guest, member, newcomer, staff } = openTestBackend();

const title = { type: 'person', name: '央金' };
const waiting = () => records.all(invoiceTable, { siteuser_id: member.siteuserId, state: 'toopen' });
const stateOf = ({ uuid }: { uuid: string }) => records.get(invoiceTable, uuid)!.data.state;

test('titles and records are their owner’s alone, whatever owner is sent', () => {
  const { object } = newcomer.run('qorpiao_web.create', { data: { ...title, siteuser_id: member.siteuserId } });
  assert.equal(object.data.siteuser_id, newcomer.siteuserId);
  const [{ id, uuid }] = waiting();
  for (const stranger of [guest, staff]) {
    assert.equal(stranger.attempt('qorpiao_web.detail', { uuid: object.uuid }).object, undefined);
    for (const [method, kwargs] of [
      ['qorpiao_web.update', { id: object.id, data: title }],
      ['qorpiao_web.delete', { id: object.id }],
      ['qorpiao_item_admin.get_item_detail', { uuid }],
      ['qorpiao_item_web.update', { id, data: { receipt_data: { data: title } } }],
    ] as const) {
      assert.equal(stranger.attempt(method, kwargs).status, 'error', method);
    }
  }
  assert.deepEqual(staff.run('qorpiao_web.list', {}).objects, []);
  assert.deepEqual(staff.run('qorpiao_item_web.list', {}).objects, []);
});

test('a record comes with the payment of an order that named a title', () => {
  const place = (more = {}) => placeOrder(records, newcomer, [goodsLine(records, '机油')], more);
  const listed = () => newcomer.run('qorpiao_item_web.list', { filters: { data__state: null } }).objects;
  payOnline(records, place());
  const order = place({ receipt_data: { data: title } });
  assert.equal(listed().length, 0);
  payOnline(records, order);
  const [{ is_active, data }, ...others] = listed();
  assert.deepEqual([is_active, data.order_uuid, data._state_display, others], [true, order.uuid, '待申请', []]);
});

test('an application takes the title alone, once, and keeps it when the saved one goes', () => {
  const [{ id, uuid, data }] = waiting();
  const saved = member.run('qorpiao_web.create', { data: title }).object;
  const forged = { state: 'success', price: 1, receipt_files: [{ id: 1 }] };
  const kwargs = { id, data: { ...forged, receipt_uuid: saved.uuid, receipt_data: saved } };
  member.run('qorpiao_item_web.update', kwargs);
  assert.equal(member.attempt('qorpiao_item_web.update', kwargs).message, '该发票已经申请过了');
  assert.equal(records.get(invoiceTable, uuid)!.data.receipt_uuid, saved.uuid);

  member.run('qorpiao_web.delete', { id: saved.id });
  const { state, price, receipt_files, receipt_data } = records.get(invoiceTable, uuid)!.data;
  assert.deepEqual([state, price, receipt_files, receipt_data?.data.name], ['apply', data.price, [], '央金']);
});

test('merging takes two or more distinct waiting records of the caller, all or none', () => {
  const [first, second] = waiting();
  const issued = records.find(invoiceTable, { state: 'success' })!;
  const merge = (qorpiao_items: object[], person = member) =>
    person.attempt('qorpiao_item_web.create', { data: { ...title, state: 'success', qorpiao_items } });
  for (const rows of [[], [first], [first, first], [first, issued]]) assert.equal(merge(rows).status, 'error');
  assert.equal(merge([first, second], newcomer).status, 'error');
  assert.equal(stateOf(first), 'toopen');

  const { object } = merge([{ uuid: first.uuid, data: { price: 1 } }, second]);
  assert.deepEqual([object.data.state, object.data.price], ['apply', first.data.price + second.data.price]);
  issueInvoice(records, object.uuid, []);
  assert.deepEqual([first, second].map(stateOf), ['success', 'success']);
});
