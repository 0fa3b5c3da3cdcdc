import { memberTable, Refused, type Records } from '../../records/index.ts';
import { addressTable } from '../addresses/tables.ts';
import { checkCoupon, type BasketLine } from '../coupons/spend.ts';
import { couponTable } from '../coupons/tables.ts';
import type { PricedCart, PricedLine } from '../mall/priceCart.ts';
import { checkoutConfigTable, shipmentTable, type CheckoutConfig, type Shipment } from './tables.ts';

export interface Choices {
  use_credit: number;
  shipment_uuid?: string;
  couponitem_uuid?: string;
  addressbook_uuid?: string;
}

/** The page answers each of these in a way of its own; any other refusal sends the buyer back to the cart. */
const refusal = (type: 'shipment_error' | 'credit_error', message: string) =>
  new Refused(message, { message_data: { type } });

export const basketLinesOf = ({ payable }: PricedCart): BasketLine[] =>
  payable.map(({ line, product, total }) => ({
    item_uuid: product.uuid,
    store_uuid: product.data.store_uuid,
    quantity: line.data.product_quantity,
    total,
  }));

function shipmentFor(records: Records, config: CheckoutConfig, lines: PricedLine[], chosen?: string): Shipment | null {
  if (config.data.shipment_merge_mode === 'user') return records.get(shipmentTable, chosen);
  const own = lines.flatMap(({ product }) => records.related(product, 'shipment_uuid', shipmentTable) ?? []);
  return own.sort((one, other) => other.data.price - one.data.price)[0] ?? null;
}

const freightOf = ({ data }: Shipment, goodsPrice: number) =>
  data.free_from !== null && goodsPrice >= data.free_from ? 0 : data.price;

/** What the points take off, in fen. */
function deductionOf(
  records: Records,
  { data: config }: CheckoutConfig,
  siteuser_id: number,
  points: number,
  due: number,
) {
  if (points === 0) return 0;
  const { credit_min_exchange: least, credit_max_exchange: most } = config;
  // The tiny addend keeps a product such as 28.999999999999996 from losing a fen.
  const deduction = Math.floor(points * config.credit_exchange_ratio * 100 + 1e-6);
  const obstacles: [unknown, string][] = [
    [!config.is_credit_pay, '暂不支持积分抵扣'],
    [!Number.isInteger(points), '积分必须是整数'],
    [points < Math.max(1, least), `最少需要使用${least}积分`],
    [points > most, `最多可使用${most}积分`],
    [points > (records.find(memberTable, { siteuser_id })?.data.credit ?? 0), '积分不足'],
    [deduction > due, '积分抵扣不能超过应付金额'],
  ];
  const obstacle = obstacles.find(([holds]) => holds);
  if (obstacle) throw refusal('credit_error', obstacle[1]);
  return deduction;
}

/** The one pricing of a checkout and of its order, in whole fen: goods, less the coupon, plus freight, less the points. */
export function priceCheckout(records: Records, siteuser_id: number, goods: PricedCart, choices: Choices) {
  const { addressbook_uuid, couponitem_uuid, use_credit } = choices;
  const config = records.ensure(checkoutConfigTable);
  // What can't be bought doesn't count, and stays in the cart. If there is nothing else, the buyer is told why.
  const blocked = goods.groups.flatMap(({ lines }) => lines).find(({ obstacle }) => obstacle);
  if (blocked && goods.payable.length === 0) throw new Refused(`${blocked.product.data.name}：${blocked.obstacle}`);

  const address = records.find(addressTable, { uuid: addressbook_uuid, siteuser_id });
  if (addressbook_uuid && !address) throw refusal('shipment_error', '收货地址不存在，请重新选择');
  const shipment = shipmentFor(records, config, goods.payable, choices.shipment_uuid);
  if (address && shipment?.data.unserved_adcodes.some((code) => address.data.adcode.startsWith(code)))
    throw refusal('shipment_error', `${shipment.data.name}暂不配送到该地区，请更换地址或配送方式`);

  if (couponitem_uuid && !records.find(couponTable, { uuid: couponitem_uuid, siteuser_id }))
    throw new Refused('优惠券不存在');
  // No control takes a coupon off again, so one that doesn't fit is named as such and left unspent.
  const coupon = couponitem_uuid
    ? checkCoupon(records, couponitem_uuid, {
        siteuserId: siteuser_id,
        item_type: 'qorprod',
        lines: basketLinesOf(goods),
      })
    : null;

  const freight = shipment && goods.payable.length > 0 ? freightOf(shipment, goods.totalPrice) : 0;
  const due = goods.totalPrice - (coupon?.reduction ?? 0) + freight;
  const creditPrice = deductionOf(records, config, siteuser_id, use_credit, due);
  return { config, address, shipment, freight, coupon, creditPrice, totalPrice: due - creditPrice };
}
