/*
 * Checks reviews through the public methods and through `writeReview` itself. All tests share one
 * seeded backend, so the reply that the first one creates is still there for the later ones.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { sampleProductName } from '../mall/sampleGoods.ts';
import { productTable } from '../mall/tables.ts';
import { lineTable, orderTable } from '../orders/tables.ts';
import { reviewTable } from './tables.ts';
import { writeReview } from './writeReview.ts';

const { records, guest, member, staff } = openTestBackend();

test('a product’s reviews come newest first; replies stand under them, and are neither listed nor counted', () => {
  const { uuid } = records.find(productTable, { name: sampleProductName })!;
  const list = () =>
    guest.run('qorreview_web.list', { limit: 10, filters: { data__product_uuid: uuid }, order_by: [] });
  const before = list();
  // `parent_uuid` is what makes this a reply, here to the newest review. A member's attempt must
  // fail before staff create the same one.
  const formData = { name: '再次感谢', parent_uuid: before.objects[0].uuid, product_uuid: uuid };
  assert.equal(member.attempt('qorreview_review_admin.create', { formData }).status, 'error');
  staff.run('qorreview_review_admin.create', { formData });

  const { objects, meta } = list();
  assert.equal(meta.total_count, before.meta.total_count);
  assert.equal(objects[0].uuid, before.objects[0].uuid);
  assert.ok(objects[0].created > objects[9].created);
  // Replies come oldest first, so the new one is last.
  assert.equal(objects[0].data.tomany__qorreview_review__parent_uuid.at(-1).data.name, '再次感谢');
});

test('a review tells of its writer only avatar and masked name, and of its line only when it was ordered', () => {
  const { objects } = guest.run('qorreview_web.list');
  const { siteuser_id__toone: writer, item_uuid__toone: line } = objects[0].data;
  assert.ok(writer._display_avatar && writer._hide_mobile_nickname && line.created);
  // The line's `created` arrives beside an empty `data`, so nothing else of the order shows.
  assert.deepEqual(line.data, {});
  // Searches the whole answer as text, so a mobile or balance nested at any depth would fail the
  // test.
  assert.doesNotMatch(JSON.stringify(objects), /1380000\d{4}|pshop_money/);
});

test('only a line of a finished order is reviewed, and only once', () => {
  const unpaid = records.find(lineTable, { order_uuid: records.find(orderTable, { state: 'topay' })!.uuid })!;
  // Any review with five stars leads to a line that already has one.
  const reviewed = records.get(lineTable, records.find(reviewTable, { score: 5 })!.data.item_uuid)!;
  // Calls `writeReview` directly, which proves that the rule holds there and not just in the
  // method that members call.
  assert.throws(() => writeReview(records, unpaid, { score: 5 }), /订单完成后/);
  assert.throws(() => writeReview(records, reviewed, { score: 5 }), /已经评价/);
});
