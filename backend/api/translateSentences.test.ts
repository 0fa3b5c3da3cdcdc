/*
 * Checks which texts in a reply are translated, and how, against the English table that the
 * features really bring along. The cases go through translateSentences as whole replies, because
 * the fields beside a text decide whether it counts as the backend's own sentence. The last test
 * guards the table itself.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { features } from '../features/index.ts';
import { gatherContent } from '../gatherContent.ts';
import { refuse } from '../records/index.ts';
import { translateSentences } from './translateSentences.ts';

const { english } = gatherContent(features);

/**
 * Each case has a title, the message and what becomes of it. 8.8折 leaves 88 of 100, hence 12% off.
 * A message that fits no template, such as 限时5折, comes back unchanged.
 */
const cases = [
  ['a figure', '最少需要使用100积分', 'Use at least 100 points'],
  ['a sentence in a sentence', '未使用：满99.5元可用', 'Not applied: Spend ¥99.5 to use this coupon'],
  ['a caption', '联系人不能超过20个字', 'Name: 20 characters at most'],
  ['a name, and a discount', '换季特惠：8.8折', '换季特惠: 12% off'],
  [
    'a member’s words',
    '《满1元：满2元》已签署完成，可随时查看。',
    '“满1元: 满2元” has been signed. You can view it anytime.',
  ],
  ['words where a figure belongs', '限时5折', '限时5折'],
  ['a fixed text, which is the app’s to translate', '请填写详细地址', '请填写详细地址'],
];
for (const [what, message, expected] of cases)
  test(`a sentence with ${what}`, () =>
    assert.deepEqual(translateSentences({ result: [refuse(message)] }, english), { result: [refuse(expected)] }));

/**
 * A remark is translated only beside fields that mark a history: credit, growth, or money together
 * with type.
 */
const histories = [
  { type: 'system_deduct', money: 100, remark: ['支付订单 20261215', 'Payment of order 20261215'] },
  { type: 'system', money: 100, remark: ['卖车服务费退款，订单 7', 'Refund: Selling fee, order 7'] },
  { type: 'append', credit: -5, remark: ['补签 2026-12-16', 'Caught up on 2026-12-16'] },
  { type: 'send', credit: -5, remark: ['赠送给好友 138****0003', 'Sent to 138****0003'] },
  { type: 'buy', growth: 5, remark: ['订单 20261215', 'Order 20261215'] },
];
// The other fields are compared as well, so a translation that touched them would fail here.
for (const { remark, ...line } of histories)
  test(`a remark in a history: ${remark[0]}`, () =>
    assert.deepEqual(translateSentences({ ...line, remark: remark[0] }, english), { ...line, remark: remark[1] }));

// Each text has the form of a sentence but lacks the neighbour that would make it one: the order
// has no status beside its message, and the withdrawal has money but no type.
test('what a person typed stays as it is', () => {
  const data = { name: '100积分', remark: '8.8折', description: '车况：良好' };
  const order = { state: 'topay', message: '100积分', siteuser_id__toone: { _display_nickname: '8.8折' } };
  const withdrawal = { withdraw_type: 'bank', money: 100, remark: '订单 20261215' };
  assert.deepEqual(translateSentences({ data, order, withdrawal }, english), { data, order, withdrawal });
});

test('every template has the blanks that its translation fills', () => {
  const blanksOf = (text: string): string[] => text.match(/\$\{\w+\}/g) ?? [];
  // Two blanks need no counterpart in the source: off is computed from t1, and templatesOf leaves
  // out translations with whole.
  const unfilled = Object.entries(english).filter(([source, translation]) =>
    blanksOf(translation).some((blank) => !['${off}', '${whole}', ...blanksOf(source)].includes(blank)),
  );
  // Comparing with an empty list makes a failure print the faulty pairs.
  assert.deepEqual(unfilled, []);
});
