import { days, later, wallClock } from '../../clock.ts';
import { Refused, type Records } from '../../records/index.ts';
import { createOrder } from '../orders/createOrder.ts';
import { isTransferInCheck, linesOf, type Order } from '../orders/order.ts';
import { cancelOrder } from '../orders/progress.ts';
import { orderTable } from '../orders/tables.ts';
import { cardTable, configTable, levelTable, periodTable, type Card, type Level } from './tables.ts';

const isRunning = (card: Card | null) => Boolean(card?.data.end_date && card.data.end_date >= wallClock());

/** The levels whose benefits a member has now. */
export const validLevelsOf = (records: Records, siteuser_id: number) =>
  records
    .all(cardTable, { siteuser_id })
    .filter((card) => card.data.type === 'free' || isRunning(card))
    .map(({ data }) => data.member_level_uuid);

/** A member has one paid card whatever its level, and one benefit card for each level. */
const cardFor = (records: Records, siteuser_id: number, { uuid, data: { type } }: Level) =>
  records.find(cardTable, { siteuser_id, type, ...(type === 'card' && { member_level_uuid: uuid }) });

/** A paid card has one level, so days ordered at another would become days of this one. */
function cancelOtherLevels(records: Records, siteuser_id: number, level: Level): void {
  for (const order of records.all(orderTable, { siteuser_id, type: 'qorcard', state: 'topay' })) {
    const ordered = records.get(levelTable, String(linesOf(records, order)[0].data.terms.level_uuid));
    if (ordered?.data.type !== 'pay' || ordered.uuid === level.uuid) continue;
    // Its money has left the buyer's bank, and a cancelled order would bring neither the card nor a refund.
    if (isTransferInCheck(order)) throw new Refused('您的会员卡转账正在审核中，暂不能购买其他等级');
    cancelOrder(records, order, '买家改选了其他等级');
  }
}

export function orderCard(records: Records, siteuserId: number, periodUuid?: string): Order {
  const period = records.get(periodTable, periodUuid);
  const level = period && records.related(period, 'member_level_uuid', levelTable);
  if (!period || !level) throw new Refused('该会员卡不存在或已下架');
  const { type, name } = level.data;
  if (type === 'free') throw new Refused('免费会员卡无需购买');
  if (type === 'pay') {
    if (!records.ensure(configTable).data.is_pay_member_card) throw new Refused('付费会员卡暂未开放购买');
    if (isRunning(cardFor(records, siteuserId, level))) throw new Refused('您的会员卡仍在有效期内，无需续费');
    cancelOtherLevels(records, siteuserId, level);
  }

  const { day, price } = period.data;
  const line = {
    product_uuid: period.uuid,
    product_type: 'qorcard',
    product_name: `${name} ${day}天`,
    product_image: `card/${type}-badge.svg`,
    product_price: price,
    product_quantity: 1,
    terms: { level_uuid: level.uuid, day },
  };
  return createOrder(records, { siteuser_id: siteuserId, type: 'qorcard', lines: [line] });
}

/** The days count from now, or from the end of a card that still runs. */
export function handOverCard(records: Records, order: Order): void {
  const { type, siteuser_id } = order.data;
  if (type !== 'qorcard') return;
  const { level_uuid, day } = linesOf(records, order)[0].data.terms;
  const level = records.get(levelTable, String(level_uuid));
  if (!level) throw new Refused('该会员卡不存在或已下架');

  const held = cardFor(records, siteuser_id, level);
  const start = isRunning(held) ? held!.data.end_date! : wallClock();
  const bought = { member_level_uuid: level.uuid, end_date: later(days(Number(day)), start) };
  if (held) records.update(cardTable, held, bought);
  else records.create(cardTable, { siteuser_id, type: level.data.type, ...bought });
}
