import { memberTable, notFound, Refused, type Records } from '../../records/index.ts';
import { keptLinesOf } from '../afterSales/refund.ts';
import { linesOf, type Order, type OrderLine } from '../orders/order.ts';
import { orderTable } from '../orders/tables.ts';
import { regradeFreeCard } from './freeCard.ts';
import { growthRuleTable, growthTable, type Growth } from './tables.ts';

type Change = Pick<Growth['data'], 'type' | 'growth' | 'remark'> & { orderitem_uuid?: string };

const losses = new Set<Change['type']>(['buy_cancel', 'buy_money_cancel', 'exchange']);

export const signedGrowth = ({ type, growth }: Pick<Change, 'type' | 'growth'>) =>
  losses.has(type) ? -growth : growth;

/** The only way in which a growth value changes, so that its rows add up to it and the free card follows. */
export function changeGrowth(records: Records, siteuserId: number, change: Change): void {
  if (change.growth === 0) return;
  records.transaction(() => {
    const member = records.find(memberTable, { siteuser_id: siteuserId });
    if (!member) throw notFound();
    const growth = member.data.growth + signedGrowth(change);
    if (growth < 0) throw new Refused('成长值不足');
    records.update(memberTable, member, { growth });
    records.create(growthTable, { ...change, siteuser_id: siteuserId });
    regradeFreeCard(records, siteuserId);
  });
}

const HUNDRED_YUAN = 10000;

/** The growth tasks are done by buying goods; top-ups and cards don't count. */
export function rewardPurchase(records: Records, order: Order): void {
  const { type, siteuser_id, order_id } = order.data;
  if (type !== 'product' && type !== 'qorkill') return;
  const kept = keptLinesOf(records, order);
  if (kept.length === 0) return;

  for (const { data: task } of records.all(growthRuleTable)) {
    if (task.type === 'buy') {
      const remark = `订单 ${order_id}`;
      changeGrowth(records, siteuser_id, { type: 'buy', growth: task.growth, remark, orderitem_uuid: kept[0].uuid });
      continue;
    }
    for (const { uuid, data } of kept) {
      const growth = Math.floor((data.paid_price * task.growth) / HUNDRED_YUAN);
      changeGrowth(records, siteuser_id, {
        type: 'buy_money',
        growth,
        remark: data.product_name,
        orderitem_uuid: uuid,
      });
    }
  }
}

/** The refund must not fail on growth that is gone already, so no more is taken back than is there. */
function undo(records: Records, type: 'buy' | 'buy_money', lines: OrderLine[]): void {
  for (const { data } of records.all(growthTable, { orderitem_uuid: { in: lines.map(({ uuid }) => uuid) }, type })) {
    const { siteuser_id, remark } = data;
    const growth = Math.min(data.growth, records.find(memberTable, { siteuser_id })?.data.growth ?? 0);
    changeGrowth(records, siteuser_id, { type: `${type}_cancel`, growth, remark });
  }
}

/** What the line earned goes back with it, and what the order as such earned with its last line. */
export function takeRewardBack(records: Records, line: OrderLine): void {
  undo(records, 'buy_money', [line]);
  const order = records.related(line, 'order_uuid', orderTable)!;
  if (keptLinesOf(records, order).every(({ uuid }) => uuid === line.uuid))
    undo(records, 'buy', linesOf(records, order));
}
