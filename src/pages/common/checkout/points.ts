/*
 * Works out how many points a member may spend on an order and what they take off it. The limits
 * and the deduction both start from the order's amount with points already applied added back. The
 * exchange ratio is in yuan for each point while amounts are in fen, hence the factors of 100.
 */
import type { Translate } from '../../../net/translations';
import { phrase } from '../../../runtime/phrase';
import type { Member } from '../records';
import type { CartData, CheckoutConfig } from './cartRecords';

interface CreditTips {
  /** Whether points can be used on this order. */
  exchange: boolean;
  summary: string;
  credit_exchange_ratio_summary: string;
  maxCredit: number;
}

interface Figures {
  member: Member | null;
  config: CheckoutConfig | null;
  cartData: CartData | null;
  /** As it was typed. */
  use_credit?: string | number;
}

/** 100 times 0.29 is not quite 29. */
const floor = (value: number) => Math.floor(value + 1e-6);

/**
 * A total of 4500 with 500 taken off for points gives 5000. Without adding that back, the limit
 * would shrink once points had been applied.
 */
const amountBeforePoints = (cartData: CartData | null) => (cartData?.totalPrice ?? 0) + (cartData?.creditPrice ?? 0);

export function creditTipsOf({ member, config, cartData }: Figures, t: Translate): CreditTips {
  if (!member || !config?.data || !cartData)
    return { exchange: false, summary: '', credit_exchange_ratio_summary: '', maxCredit: 0 };
  const ratio = config.data.credit_exchange_ratio ?? 0;
  const least = config.data.credit_min_exchange ?? 0;
  const balance = member.data.credit ?? 0;
  // The cap is in fen: the lower of the amount and the worth of the most points allowed. A missing
  // maximum counts as 0 and so rules points out.
  const cap = floor(Math.min(amountBeforePoints(cartData), (config.data.credit_max_exchange ?? 0) * ratio * 100));
  // With a cap of 1000 fen and a ratio of 0.03 this gives 333 points, or the balance if that is
  // lower. The check on the ratio avoids dividing by zero.
  const maxCredit = ratio > 0 ? Math.min(balance, floor(cap / ratio / 100)) : 0;
  // The first test matters when the minimum is 0, as 0 points would otherwise pass.
  const exchange = maxCredit > 0 && maxCredit >= least;
  return {
    exchange,
    summary: exchange ? phrase(t, '本单可使用${t1}-${t2}积分', least, maxCredit) : t('无法使用积分抵扣'),
    credit_exchange_ratio_summary: phrase(t, '100积分抵${t1}元', floor(100 * ratio)),
    maxCredit,
  };
}

/**
 * Empty or unreadable input gives NaN, which becomes 0.
 */
export const pointsOf = ({ use_credit }: Pick<Figures, 'use_credit'>) => Number.parseFloat(String(use_credit)) || 0;

/** What the typed points would take off, in fen. */
export function clacCreditPrice(figures: Figures): number {
  const deduction = pointsOf(figures) * (figures.config?.data?.credit_exchange_ratio ?? 0) * 100;
  return floor(Math.min(amountBeforePoints(figures.cartData), deduction));
}
