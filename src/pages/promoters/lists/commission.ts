/*
 * Turns a commission record into what a card says about it: who ordered, when the payout is due
 * and how it stands. The three exported functions are pure and independent, and each picks out the
 * few fields it needs. As each field may be missing, they answer with a blank or a grey caption
 * instead of failing.
 */
import type { Translate } from '../../../net/translations';
import { dateformat } from '../../../runtime/filters';
import { colors } from '../../../runtime/looks';
import { phrase } from '../../../runtime/phrase';
import type { DataRecord } from '../../common/records';

type Person = { _display_nickname?: string } | null;

export interface CommissionData {
  order_id?: string;
  state?: string;
  _state_display?: string;
  product_image?: string;
  product_name?: string;
  /** In fen. */
  money?: number;
  money_type?: string;
  _money_type_display?: string;
  child_siteuser_id__toone?: Person;
  child_child_siteuser_id__toone?: Person;
  pshopwalletitem_id?: number | null;
  cancel_pshopwalletitem_id?: number | null;
  pshop_confirm_date?: string | null;
}

export type Commission = DataRecord<CommissionData>;

const GREY = '#888888';

const nameOf = (person?: Person) => person?._display_nickname ?? '';

/** Who placed the order. */
export function noteOf(data: CommissionData, t: Translate): string {
  const { money_type, child_siteuser_id__toone: child, child_child_siteuser_id__toone: customer } = data;
  // A first-level commission without its child falls through to a blank, whereas a second-level
  // one keeps its sentence and leaves gaps for missing names.
  if (money_type === 'first' && child) return phrase(t, '下级下单：${t1}', nameOf(child));
  return money_type === 'second'
    ? phrase(t, '下级分销员: ${t1}的客户下单：${t2}', nameOf(child), nameOf(customer))
    : '';
}

/** A closed commission is never paid. A time before 1971 is the backend's way of saying that there is none yet. */
export function payoutTimeOf({ state, pshop_confirm_date: time }: CommissionData): string {
  // Undefined gives a blank, but null goes on to the next line and reads as not known yet.
  if (time === undefined || state === 'cancel') return '';
  // Compared as text, which works because the year comes first: "1970-01-01T08:00:00" sorts below
  // "1971", "2024-06-01T10:05:00" above it.
  return time && time > '1971' ? dateformat(time, 'datetime') : '发货后显示';
}

export function payoutOf({ pshopwalletitem_id: settled, cancel_pshopwalletitem_id: reversed }: CommissionData) {
  // The reversal is tested first because a reversed commission can still carry its settled id. Red
  // marks one that had been settled, grey one that never was.
  if (reversed) return { caption: '已取消', color: settled ? colors.red : GREY };
  return settled ? { caption: '已发放', color: colors.green } : { caption: '未发放', color: GREY };
}
