/*
 * Finds a flash sale offer, prices it, and tells what keeps a buyer from taking it. The buy, the
 * checkout page and the submit go through the same checks here, so a line put in earlier is judged
 * again by the time, limit and stock of the moment. priceFlashLine turns the stored line into the
 * cart shape that the checkout takes.
 */
import { Refused, type Key, type Records } from '../../records/index.ts';
import type { PricedCart } from '../mall/priceCart.ts';
import { findSku, type Sku } from '../mall/skus.ts';
import { obstacleTo } from '../mall/stock.ts';
import { cartLineTable, productTable } from '../mall/tables.ts';
import { linesOf } from '../orders/order.ts';
import { orderTable } from '../orders/tables.ts';
import { entryTable, eventTable } from './tables.ts';
import { timingOfEvent } from './timing.ts';

/** An entry with its event and its product. */
export function findOffer(records: Records, entryKey: Key) {
  const entry = records.get(entryTable, entryKey);
  const event = entry && records.related(entry, 'event_uuid', eventTable);
  const product = entry && records.related(entry, 'product_uuid', productTable);
  if (!entry || !event || !product?.data.is_onsale) throw new Refused('秒杀商品已下架');
  return { entry, event, product };
}

type Offer = ReturnType<typeof findOffer>;

/**
 * A SKU's surcharge over the product price is added, never a reduction: entry 6890, product 10000
 * and SKU 12000 make 8890, while a SKU at 9000 or none leaves 6890.
 */
export const flashPrice = ({ entry, product }: Offer, sku: Sku | null) =>
  entry.data.price + Math.max(0, (sku?.config.price ?? 0) - product.data.price);

/**
 * Counts pieces over all entries of the event, unpaid orders included, so a cancelled order frees
 * its share of the limit.
 */
function piecesTaken(records: Records, siteuser_id: number, { event }: Offer): number {
  const orders = records.all(orderTable, { siteuser_id, type: 'qorkill', state: { not: 'cancel' } });
  const lines = orders
    .flatMap((order) => linesOf(records, order))
    .filter(({ data }) => data.terms.event_uuid === event.uuid);
  return lines.reduce((sum, { data }) => sum + data.product_quantity, 0);
}

/** Why this buyer can't have that many now; null when they can. */
export function obstacleToFlash(
  records: Records,
  siteuserId: number,
  offer: Offer,
  skuKey: string | null,
  quantity: number,
) {
  const { is_stock, stock, limit } = offer.event.data;
  const { state } = timingOfEvent(records, offer.event);
  if (state !== 'going') return state === 'end' ? '活动已结束' : '活动未开始';
  // With a limit of 2 and one piece taken, one more passes and two are refused.
  if (limit > 0 && piecesTaken(records, siteuserId, offer) + quantity > limit) return `每人限购${limit}件`;
  if (is_stock && quantity > stock) return '秒杀库存不足';
  return obstacleTo(records, offer.product, skuKey, quantity);
}

export const flashLineOf = (records: Records, siteuser_id: number) =>
  records.find(cartLineTable, { siteuser_id, kind: 'qorkill' });

/** The buyer's flash line as a cart: at its flash price, which no other reduction of goods joins. */
export function priceFlashLine(records: Records, siteuserId: number): PricedCart {
  const line = flashLineOf(records, siteuserId);
  if (!line) return { groups: [], payable: [], totalPrice: 0 };
  const { event_product_uuid, sku_key, product_quantity } = line.data;
  const offer = findOffer(records, event_product_uuid);
  const sku = findSku(offer.product.data, sku_key);
  const unitPrice = flashPrice(offer, sku);
  const obstacle = obstacleToFlash(records, siteuserId, offer, sku_key, product_quantity);
  const priced = {
    line,
    product: offer.product,
    sku,
    unitPrice,
    discounts: [],
    obstacle,
    total: unitPrice * product_quantity,
  };
  // A line that can't be bought is still shown in its group, but is not payable and adds nothing
  // to the total.
  const payable = obstacle ? [] : [priced];
  return { groups: [{ promotions: [], lines: [priced] }], payable, totalPrice: obstacle ? 0 : priced.total };
}
