/*
 * Keeps promoters' commissions from the placing of an order to their payment. Each order line can
 * raise one commission for the buyer's inviter and one for the inviter's own inviter. They then
 * copy the order's state and get a payout time, until the settle rule pays them in or a refund
 * cancels them. The unsettled filter is shared by all later steps and keeps them away from
 * finished records.
 */
import { clock, days, later, wallClock } from '../../clock.ts';
import { changeBalance } from '../../payments/index.ts';
import { defineRules, siteuserTable, type Records, type RowOf } from '../../records/index.ts';
import { sum } from '../../sum.ts';
import { hasOpenRequest } from '../afterSales/refund.ts';
import { commissionOn, percentOf } from '../mall/prices.ts';
import { productTable } from '../mall/tables.ts';
import { isPaid, linesOf, orderConfig, type Order, type OrderLine } from '../orders/order.ts';
import { passed, UNSET_TIME } from '../orders/unsetTime.ts';
import { inviterOf } from './invitations.ts';
import { isRunning, settingsOf } from './promoter.ts';
import { commissionTable } from './tables.ts';

type Commission = RowOf<typeof commissionTable>;

/**
 * A promoter who isn't running counts as no inviter. When that is the first level, nothing is
 * raised for the second level either.
 */
function runningInviterOf(records: Records, siteuserId: number): number | null {
  const inviter = inviterOf(records, siteuserId);
  return inviter && isRunning(records, inviter) ? inviter : null;
}

/** Each piece earns what its product's page promises, but no line more than it costs. */
export function raiseCommissions(records: Records, order: Order): void {
  const { siteuser_id: buyer, order_id, state } = order.data;
  const first = runningInviterOf(records, buyer);
  if (!first) return;
  const second = runningInviterOf(records, first);

  for (const { uuid, data } of linesOf(records, order)) {
    const product = records.get(productTable, data.product_uuid);
    // With 1000 a piece, two pieces earn 2000, but only 1500 if the line was paid with 1500. A
    // product that no longer exists earns nothing.
    const money = product ? Math.min(commissionOn(product) * data.product_quantity, data.paid_price) : 0;
    if (money === 0) continue;
    const { product_name, product_image } = data;
    const onLine = { order_uuid: order.uuid, line_uuid: uuid, order_id, state, product_name, product_image };
    records.create(commissionTable, {
      ...onLine,
      money,
      money_type: 'first',
      siteuser_id: first,
      child_siteuser_id: buyer,
    });

    // The second level gets a share of the first level's money, not of the price: 30 percent of
    // 1000 is 300.
    const share = percentOf(money, settingsOf(records).second_percent);
    if (!second || share === 0) continue;
    records.create(commissionTable, {
      ...onLine,
      money: share,
      money_type: 'second',
      siteuser_id: second,
      child_siteuser_id: first,
      child_child_siteuser_id: buyer,
    });
  }
}

/** When the line can't be refunded any more, as far as that is known. */
function payoutTime(records: Records, order: Order, line_uuid: string): string {
  const { state, success_end_date, refund_end_date } = order.data;
  // Until receipt is confirmed this is a forecast: the refund days are counted from
  // success_end_date.
  if (state === 'send') return later(days(orderConfig(records).refund_days), success_end_date);
  // An open refund request on this line holds back its commissions only; other lines of the order
  // go on.
  const isHeld = !isPaid(order) || hasOpenRequest(records, { orderitem_uuid: line_uuid });
  if (state !== 'success' || isHeld) return UNSET_TIME;
  // If the refund period ended while the commission was held, it becomes due now and not at a
  // moment in the past.
  return refund_end_date > wallClock() ? refund_end_date : wallClock();
}

/**
 * Not cancelled and without a wallet entry. Once payIn has stored the entry's id, a commission
 * matches none of the queries here, so it is neither paid twice nor cancelled afterwards.
 */
const unsettled = { state: { not: 'cancel' }, pshopwalletitem_id: { isnull: true } } as const;

/** A commission goes along with its order until it is paid in or closed. */
export function followOrder(records: Records, order: Order): void {
  const { state } = order.data;
  for (const commission of records.all(commissionTable, { ...unsettled, order_uuid: order.uuid })) {
    const pshop_confirm_date = payoutTime(records, order, commission.data.line_uuid);
    records.update(commissionTable, commission, { state, pshop_confirm_date });
  }
}

function payIn(commission: Commission, records: Records): void {
  const { siteuser_id, money, order_id } = commission.data;
  const entry = changeBalance(records, siteuser_id, { type: 'orderitem', money, remark: `订单 ${order_id} 佣金` });
  // Read after the balance has changed, so that the total is added to the current record.
  const account = records.get(siteuserTable, siteuser_id)!;
  records.update(siteuserTable, account, { pshop_total_money: account.data.pshop_total_money + money });
  records.update(commissionTable, commission, { pshopwalletitem_id: entry?.id });
}

/** Paid in before, it could be spent by the time that the buyer gets their money back. */
export const commissionRules = defineRules(commissionTable, {
  settle: {
    // The later state replaces the one spread from unsettled, so only commissions of successful
    // orders are paid.
    due: (now) => ({ ...unsettled, state: 'success', pshop_confirm_date: passed(now) }),
    run: (commission, records) => clock.at(commission.data.pshop_confirm_date, () => payIn(commission, records)),
  },
});

/**
 * Both levels carry the line's uuid, so one refund cancels the two together.
 */
export function cancelCommissions(records: Records, line: OrderLine): void {
  for (const commission of records.all(commissionTable, { ...unsettled, line_uuid: line.uuid }))
    records.update(commissionTable, commission, { state: 'cancel' });
}

export const pendingMoney = (records: Records, siteuser_id: number) =>
  sum(records.all(commissionTable, { ...unsettled, siteuser_id }).map(({ data }) => data.money));
