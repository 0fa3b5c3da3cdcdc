/*
 * Pins down the wording of rewards and validities. The translation used returns its input, so the
 * expected strings are the untranslated Chinese ones.
 */
import type { Translate } from '../../net/translations';
import type { CouponTerms } from '../common/coupons/coupon';
import { rewardOf, validityOfModel } from './couponTexts';

const t = ((text: string) => text) as Translate;

// Prices are in hundredths, so 1990 reads 19.9, and a missing one reads 0. The last case has no
// reward type, which leaves only the joining space before its condition.
test.each<[CouponTerms, string]>([
  [{ reward_type: 'reduce', reduce_price: 1990, min_price: 10000 }, '¥19.9 满100元'],
  [{ reward_type: 'reduce' }, '¥0 满0元'],
  [{ reward_type: 'fixed', fixed_price: 1, min_price: 500 }, '¥0.01 一口价'],
  [{ reward_type: 'discount', discount_value: 8.5, min_price: 0 }, '8.5折 满0元'],
  [{ min_price: 500 }, ' 满5元'],
])('the reward of %j reads "%s"', (terms, text) => {
  const { sign = '', figure = '', unit = '', condition } = rewardOf(terms, t);
  expect(`${sign}${figure}${unit} ${condition}`).toBe(text);
});

// `is_period` decides alone, even where both `days` and an end date are given. Without an end date
// the trailing space is trimmed off.
test.each<[CouponTerms, string]>([
  [{ is_period: false, days: 7, end_date: '2025-06-30T23:59:59' }, '领取后7天内使用'],
  [{ is_period: true, days: 7, end_date: '2025-06-30T23:59:59' }, '有效期至 2025-06-30 23:59'],
  [{ is_period: true }, '有效期至'],
])('the validity of %j reads "%s"', (terms, text) => expect(validityOfModel(terms, t)).toBe(text));
