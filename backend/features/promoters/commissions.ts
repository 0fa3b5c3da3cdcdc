import { wallClock } from '../../clock.ts';
import { changeBalance } from '../../payments/index.ts';
import { siteuserTable, type Records, type RowOf, type Where, type DataOf } from '../../records/index.ts';
import { commissionOn, percentOf } from '../mall/prices.ts';
import { productTable } from '../mall/tables.ts';
import { linesOf, type Order, type OrderLine } from '../orders/order.ts';
import { inviterOf } from './invitations.ts';
import { isRunning, settingsOf } from './promoter.ts';
import { commissionTable } from './tables.ts';

type Commission = RowOf<typeof commissionTable>;

function runningInviterOf(records: Records, siteuserId: number): number | null {
  const inviter = inviterOf(records, siteuserId);
  return inviter && isRunning(records, inviter) ? inviter : null;
}

/** The amounts are fixed now, from what each line costs after all reductions. */
export function raiseCommissions(records: Records, order: Order): void {
  const { siteuser_id: buyer, order_id, state } = order.data;
  const first = runningInviterOf(records, buyer);
  if (!first) return;
  const second = runningInviterOf(records, first);

  for (const { uuid, data } of linesOf(records, order)) {
    const product = records.get(productTable, data.product_uuid);
    const money = product ? commissionOn(product, data.paid_price) : 0;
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

function addToEarnings(records: Records, siteuserId: number, money: number): void {
  const account = records.get(siteuserTable, siteuserId)!;
  records.update(siteuserTable, account, { pshop_total_money: account.data.pshop_total_money + money });
}

function payIn(records: Records, commission: Commission, order: Order): void {
  const { siteuser_id, money, order_id } = commission.data;
  const entry = changeBalance(records, siteuser_id, { type: 'orderitem', money, remark: `订单 ${order_id} 佣金` });
  addToEarnings(records, siteuser_id, money);
  records.update(commissionTable, commission, {
    state: 'success',
    pshopwalletitem_id: entry?.id,
    pshop_confirm_date: wallClock(),
    held_until: order.data.refund_end_date,
  });
}

const unsettled: Where<DataOf<typeof commissionTable>> = { state: { in: ['topay', 'tosend', 'send'] } };

/** A commission goes along with its order until it is paid in or closed. */
export function followOrder(records: Records, order: Order): void {
  const { state, success_end_date } = order.data;
  for (const commission of records.all(commissionTable, { ...unsettled, order_uuid: order.uuid })) {
    if (state === 'success') payIn(records, commission, order);
    else records.update(commissionTable, commission, { state, pshop_confirm_date: success_end_date });
  }
}

/** The buyer's refund must not fail on a promoter's spent balance, so no more is taken back than is there. */
function takeBack(records: Records, { data: { siteuser_id, money: earned, order_id } }: Commission) {
  const money = Math.min(earned, records.get(siteuserTable, siteuser_id)!.data.pshop_money);
  addToEarnings(records, siteuser_id, -money);
  return changeBalance(records, siteuser_id, {
    type: 'system_deduct',
    money,
    remark: `订单 ${order_id} 退款，撤销佣金`,
  });
}

export function reverseCommissions(records: Records, line: OrderLine): void {
  for (const commission of records.all(commissionTable, { line_uuid: line.uuid, state: { not: 'cancel' } })) {
    const entry = commission.data.pshopwalletitem_id ? takeBack(records, commission) : null;
    records.update(commissionTable, commission, { state: 'cancel', cancel_pshopwalletitem_id: entry?.id ?? null });
  }
}

const sumOf = (commissions: Commission[]) => commissions.reduce((sum, { data }) => sum + data.money, 0);

export const pendingMoney = (records: Records, siteuser_id: number) =>
  sumOf(records.all(commissionTable, { ...unsettled, siteuser_id }));

export const heldMoney = (records: Records, siteuser_id: number) =>
  sumOf(records.all(commissionTable, { siteuser_id, state: 'success', held_until: { gt: wallClock() } }));
