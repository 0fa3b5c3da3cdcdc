/*
 * Checks what the web methods accept as a review and how the lists and counts change after one.
 * The tests share one backend, and a line can be reviewed only once, so each accepted review uses
 * up a line. The first test has all its attempts refused, the second takes three lines and the
 * third one, so the member needs at least four waiting lines.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { lineTable, orderTable } from '../orders/tables.ts';

const { records, guest, member, newcomer } = openTestBackend();

const linesOf = (type: string) => member.run('qorreview_web.list_review', { type, limit: 100 }).objects;
const reviewOf = (item_uuid: string) => ({ item_type: 'qororder_orderitem', item_uuid, name: '不错', score: 3 });

test('a review that breaks a rule is refused', () => {
  const review = reviewOf(linesOf('toreview')[0].uuid);
  const shipped = records.find(orderTable, { siteuser_id: member.siteuserId, state: 'send' })!;
  // Each fault replaces one field of an otherwise valid review, so the message can only come from
  // that field. The tag case sends a real uuid, but that of an order line.
  for (const [fault, message] of [
    [{ score: 6 }, '评分须为 1 至 5 星'],
    [{ score: 4.5 }, '评分须为 1 至 5 星'],
    [{ score_data: [{ name: '性价比', score: 0 }] }, '评分须为 1 至 5 星'],
    [{ tag_uuids: [review.item_uuid] }, '标签无效，请重新选择'],
    [{ images: [{ value: 'https://example.com/a.png' }] }, '图片无效，请重新上传'],
    [{ images: Array(31).fill({ value: 'avatar/1.svg' }) }, '图片过多，请删减后再试'],
    [{ item_uuid: linesOf('reviewed')[0].uuid }, '这件商品已经评价过了'],
    [{ item_uuid: records.find(lineTable, { order_uuid: shipped.uuid })!.uuid }, '订单完成后才能评价'],
  ] as const) {
    assert.equal(member.attempt('qorreview_web.submit_comment', { ...review, ...fault }).message, message);
  }
  // writeReview leaves it to its callers to check whose line it is, so both methods must refuse a
  // stranger.
  for (const method of ['qorreview_web.submit_comment', 'qorreview_web.get_toreview_item']) {
    assert.equal(newcomer.attempt(method, review).status, 'error');
  }
});

test('a review keeps its paragraphs, and no line breaks to bury the others with', () => {
  const send = (name: string) =>
    member.run('qorreview_web.submit_comment', { ...reviewOf(linesOf('toreview')[0].uuid), name }).object.data.name;
  const honest = '优点：\n- 静音\n- 耐磨\n\n缺点：\n- 偏贵';
  assert.equal(send(honest), honest);
  // The Windows line break becomes a plain one, and 600 blank lines with odd spacing shrink to a
  // single empty line.
  assert.equal(send(`好\r\n${'\n \u2028'.repeat(600)}用`), '好\n\n用');
  // These 1990 characters stay under the limit of 2000, so it is the line breaks that get cut, to
  // 80.
  assert.equal(send('好\n'.repeat(995)).split('\n').length, 81);
});

test('a review moves its line to the other tab, and is counted under its class and its tag', () => {
  const [line] = linesOf('toreview');
  const [tag] = guest.run('qorreview_web.get_tag_andi_tem', { item_type: line.data.product_type }).review_config.tags;
  const filters = { data__product_uuid: line.data.product_uuid, data__store_uuid: '' };
  const counts = (): number[] => {
    const { reviewcount, qorreview_tags } = guest.run('qorreview_web.get_review_count', { filters });
    const ofTag = qorreview_tags.find(({ uuid }: { uuid: string }) => uuid === tag.uuid);
    // A tag or class that is absent from the answer counts as 0.
    return [...reviewcount, ofTag].map((entry) => entry?.value ?? 0);
  };
  const before = counts();
  member.run('qorreview_web.submit_comment', { ...reviewOf(line.uuid), tag_uuids: [tag.uuid, tag.uuid] });

  // The last number is the tag's, which rises by one though the tag was sent twice. Of the five
  // before it, a score of 3 without pictures raises only the first and the fourth.
  assert.deepEqual(
    counts().map((count, index) => count - before[index]),
    [1, 0, 0, 1, 0, 1],
  );
  const isLine = ({ uuid }: { uuid: string }) => uuid === line.uuid;
  assert.equal(linesOf('toreview').some(isLine), false);
  assert.equal(linesOf('reviewed').find(isLine)._review.data.score, 3);
});
