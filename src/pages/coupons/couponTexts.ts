import type { Translate } from '../../net/translations';
import { dateformat, formatByTemplate } from '../../runtime/filters';
import { phrase } from '../../runtime/phrase';
import type { CouponTerms } from '../common/coupons/coupon';

/** Without fixed decimals: 1990 is "19.9". */
const yuan = (fen?: number | null) => String((Number(fen) || 0) / 100);

interface Reward {
  sign?: string;
  figure?: string;
  unit?: string;
  condition: string;
}

/** Chinese names the tenths that are left to pay ("8.8折"); a translation may name the percentage that is taken off. */
function discountOf(tenths: number, t: Translate) {
  const text = formatByTemplate(t('${t1}折'), { t1: tenths, off: Math.round(100 - 10 * tenths) });
  const figure = /^[\d.]*/.exec(text)![0];
  return { figure, unit: text.slice(figure.length) };
}

export function rewardOf(terms: CouponTerms, t: Translate): Reward {
  const condition = phrase(t, '满${t1}元', yuan(terms.min_price));
  switch (terms.reward_type) {
    case 'reduce':
      return { sign: '¥', figure: yuan(terms.reduce_price), condition };
    case 'fixed':
      return { sign: '¥', figure: yuan(terms.fixed_price), condition: t('一口价') };
    case 'discount':
      return { ...discountOf(terms.discount_value ?? 0, t), condition };
    default:
      return { condition };
  }
}

export const endOf = ({ end_date }: CouponTerms, t: Translate) =>
  `${t('有效期至')} ${dateformat(end_date ?? '', 'datetime')}`.trim();

/** A model without a period has no end yet: its days count from the claim. */
export const validityOfModel = (terms: CouponTerms, t: Translate) =>
  terms.is_period ? endOf(terms, t) : phrase(t, '领取后${t1}天内使用', terms.days ?? 0);

export const dailyWindowOf = ({ is_useperiod, start_time, end_time }: CouponTerms, t: Translate) =>
  is_useperiod ? formatByTemplate(t('仅限每天的${t1}至${t2}可用'), { t1: start_time ?? '', t2: end_time ?? '' }) : '';
