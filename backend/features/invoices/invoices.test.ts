/*
 * Tests invoices from the payment of an order through application, merging and issue to refunds.
 * Buyers act through the public methods, while the company's steps are called directly on the
 * records. All tests share one backend and its sample data, and what one leaves behind is there
 * for the next, so their order matters. The member's sample invoices serve the tests of applying
 * and merging; later tests make their own orders for the newcomer.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { agreeToRefund } from '../afterSales/company.ts';
import { shipOrder } from '../orders/company.ts';
import { linesOf } from '../orders/order.ts';
import { confirmReceipt } from '../orders/progress.ts';
import { goodsLine, payOnline, placeOrder } from '../orders/sampleOrders.ts';
import { messageTable } from '../messages/tables.ts';
import { INVOICES, issueInvoice } from './steps.ts';
import { invoiceTable } from './tables.ts';

const { records, guest, member, newcomer, staff } = openTestBackend();

const title = { type: 'person', name: '央金' };
/**
 * The member needs at least three of these at the start: the test of an application uses up one,
 * and the merging test two more.
 */
const waiting = () => records.all(invoiceTable, { siteuser_id: member.siteuserId, state: 'toopen' });
/**
 * Reads the row afresh, because the one passed in may date from before a change.
 */
const stateOf = ({ uuid }: { uuid: string }) => records.get(invoiceTable, uuid)!.data.state;

test('titles and records are their owner’s alone, whatever owner is sent', () => {
  // The newcomer names the member as owner, and the record must still become the newcomer's.
  const { object } = newcomer.run('qorpiao_web.create', { data: { ...title, siteuser_id: member.siteuserId } });
  assert.equal(object.data.siteuser_id, newcomer.siteuserId);
  const [{ id, uuid }] = waiting();
  for (const stranger of [guest, staff]) {
    // A title that can't be had shows as a missing object, whereas the calls below must answer
    // with an error.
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
  // Lists answer a stranger with nothing instead of an error. This has to run before staff get
  // invoices of their own, which a later test gives them.
  assert.deepEqual(staff.run('qorpiao_web.list', {}).objects, []);
  assert.deepEqual(staff.run('qorpiao_item_web.list', {}).objects, []);
});

test('a record comes with the payment of an order that named a title', () => {
  const place = (more = {}) => placeOrder(records, newcomer, [goodsLine(records, '机油')], more);
  const listed = () => newcomer.run('qorpiao_item_web.list', { filters: { data__state: null } }).objects;
  // This order names no title, so its payment must open no invoice.
  payOnline(records, place());
  const order = place({ receipt_data: { data: title } });
  // Covers two cases at once: the paid order without a title, and the one with a title that is not
  // paid yet.
  assert.equal(listed().length, 0);
  payOnline(records, order);
  const [{ is_active, data }, ...others] = listed();
  assert.deepEqual([is_active, data.order_uuid, data._state_display, others], [true, order.uuid, '待申请', []]);
});

test('whoever can merge invoices hears of it once', () => {
  const links = () => records.count(messageTable, { siteuser_id: staff.siteuserId, vykhref: INVOICES });
  const told = [1, 2, 3].map(() => {
    payOnline(records, placeOrder(records, staff, [goodsLine(records, '机油')], { receipt_data: { data: title } }));
    return links();
  });
  // After the first payment one invoice waits, which can't be merged. The second makes two and
  // brings the message. The third finds that message and sends no other.
  assert.deepEqual(told, [0, 1, 1]);
});

test('an application takes the title alone, once, and keeps it when the saved one goes', () => {
  const [{ id, uuid, data }] = waiting();
  const saved = member.run('qorpiao_web.create', { data: title }).object;
  // None of these fields is in the schema of an application, so they must leave no trace in the
  // record.
  const forged = { state: 'success', price: 1, receipt_files: [{ id: 1 }] };
  const kwargs = { id, data: { ...forged, receipt_uuid: saved.uuid, receipt_data: saved } };
  member.run('qorpiao_item_web.update', kwargs);
  assert.equal(member.attempt('qorpiao_item_web.update', kwargs).message, '该发票已经申请过了');
  assert.equal(records.get(invoiceTable, uuid)!.data.receipt_uuid, saved.uuid);

  // Deleting the saved title must not touch the name, which the invoice holds as a copy.
  member.run('qorpiao_web.delete', { id: saved.id });
  const { state, price, receipt_files, receipt_data } = records.get(invoiceTable, uuid)!.data;
  assert.deepEqual([state, price, receipt_files, receipt_data?.data.name], ['apply', data.price, [], '央金']);
});

test('merging takes two or more distinct waiting records of the caller, all or none', () => {
  const [first, second] = waiting();
  const issued = records.find(invoiceTable, { state: 'success' })!;
  const merge = (qorpiao_items: object[], person = member) =>
    person.attempt('qorpiao_item_web.create', { data: { ...title, state: 'success', qorpiao_items } });
  // None, one, the same one twice, and one that is issued already. The schema stops the first
  // three; the last fails only in `applyFor`, when the merged record exists and `first` is already
  // changed.
  for (const rows of [[], [first], [first, first], [first, issued]]) assert.equal(merge(rows).status, 'error');
  assert.equal(merge([first, second], newcomer).status, 'error');
  // Shows that the failed merge was undone as a whole, including the change to `first`.
  assert.equal(stateOf(first), 'toopen');

  // The price of 1 sent along must not count: the sum comes from the stored rows.
  const { object } = merge([{ uuid: first.uuid, data: { price: 1 } }, second]);
  assert.deepEqual([object.data.state, object.data.price], ['apply', first.data.price + second.data.price]);
  issueInvoice(records, object.uuid, []);
  assert.deepEqual([first, second].map(stateOf), ['success', 'success']);
});

/** A received order of two lines, of 30 and 70 yuan, with its waiting invoice. */
function invoicedOrder() {
  const lines = [3000, 7000].map((product_price) => ({ ...goodsLine(records, '雨刷'), product_price }));
  const order = placeOrder(records, newcomer, lines, { receipt_data: { data: title } });
  payOnline(records, order);
  shipOrder(records, order);
  confirmReceipt(records, order);
  function refund(line: number) {
    const form = { orderitem_uuid: linesOf(records, order)[line].uuid, request_description: '坏了', images: [] };
    agreeToRefund(records, newcomer.run('qororder_refund_web.apply', { ...form, type: 'refund_money' }).object, '已退');
  }
  return { invoice: records.find(invoiceTable, { order_uuid: order.uuid })!, refund };
}
/**
 * Unlike `stateOf`, this allows for a row that is gone and then gives undefined.
 */
const priceOf = ({ uuid }: { uuid: string }) => records.get(invoiceTable, uuid)?.data.price;

test('a refund lowers a waiting invoice, and the last one leaves nothing to apply for', () => {
  const { invoice, refund } = invoicedOrder();
  refund(0);
  // 10000 - 3000 = 7000 fen. The second refund leaves 0, and the waiting invoice is removed.
  assert.equal(priceOf(invoice), 7000);
  refund(1);
  assert.equal(priceOf(invoice), undefined);
});

test('a refund lowers a merged invoice until it is issued', () => {
  const [first, second] = [invoicedOrder(), invoicedOrder()];
  const qorpiao_items = [first.invoice, second.invoice];
  const merged = newcomer.run('qorpiao_item_web.create', { data: { ...title, qorpiao_items } }).object;
  first.refund(0);
  // The refund of 3000 lowers both the part, from 10000 to 7000, and the merged invoice, from
  // 20000 to 17000. The other part keeps its price.
  assert.deepEqual([first.invoice, second.invoice, merged].map(priceOf), [7000, 10000, 17000]);
  issueInvoice(records, merged.uuid, []);
  // The parts were issued along with the merged invoice, so this refund finds no open invoice to
  // lower.
  second.refund(0);
  assert.equal(priceOf(merged), 17000);
});

test('an application for an order that is then refunded whole is refused', () => {
  const { invoice, refund } = invoicedOrder();
  newcomer.run('qorpiao_item_web.update', { id: invoice.id, data: { receipt_data: { data: title } } });
  // `forEach` passes further arguments too, but `refund` takes only the line. The price goes from
  // 10000 to 7000 to 0, and as the invoice is applied for by then, it is refused and not removed.
  [0, 1].forEach(refund);
  assert.equal(stateOf(invoice), 'refuse');
});
