import { newDigits } from '../../chance.ts';
import { later, minutes, wallClock } from '../../clock.ts';
import { changePoints, createCharge, payCharge } from '../../payments/index.ts';
import { Refused, type Records } from '../../records/index.ts';
import { sum } from '../../sum.ts';
import { shareOut } from '../mall/priceCart.ts';
import { orderPlaced } from './hooks.ts';
import { orderKinds, type OrderType } from './kinds.ts';
import { orderConfig, takeStep, type Order, type OrderLine } from './order.ts';
import { orderCharge } from './progress.ts';
import { lineTable, orderTable } from './tables.ts';

type OrderData = Order['data'];
type LineData = OrderLine['data'];

type GivenOfLine = 'product_uuid' | 'product_type' | 'product_image' | 'sku' | 'store_uuid' | 'promotion' | 'terms';

export interface NewLine
  extends Pick<LineData, 'product_name' | 'product_price' | 'product_quantity'>, Partial<Pick<LineData, GivenOfLine>> {
  /** Its share of the order's coupon, which need not be for all lines. */
  coupon_price?: number;
}

type Given =
  | `${'shipment' | 'promotion' | 'coupon' | 'credit'}_price`
  | `delivery_${'start' | 'end'}_datetime`
  | `service_${'date' | 'staff_name' | 'slot_name'}`
  | 'shipment_name'
  | 'couponitem_uuid'
  | 'credit'
  | 'addressbook_data'
  | 'message'
  | 'receipt_data'
  | 'order_form'
  | 'order_formdata'
  | 'pay_end_date';

/** Totals, flags and the store follow from these. All money is in fen. */
export interface NewOrder extends Partial<Pick<OrderData, Given>> {
  siteuser_id: number;
  type: OrderType;
  lines: NewLine[];
}

const totalOf = (line: NewLine) => line.product_price * line.product_quantity;

/** Stores an unpaid order under a new number, with the charge by which it is paid. */
export function openOrder(records: Records, data: Partial<OrderData>): Order {
  const order_id = wallClock().replace(/\D/g, '').slice(0, 14) + newDigits(6);
  const order = records.create(orderTable, { ...data, order_id });
  const charge = createCharge(records, orderCharge, {
    subject: order,
    siteuserId: order.data.siteuser_id,
    amount: order.data.price,
    // The rest of a combined payment returns to the whole order: that is the one the buyer knows, and waits for.
    returnUrl: `app_usedcar-qororder_afterpay?order_uuid=${order.data.parent_order_uuid ?? order.uuid}`,
  });
  return takeStep(records, order, '订单已提交，等待付款', { charge_id: charge.id });
}

function storeOf(records: Records, lines: NewLine[]): Partial<OrderData> {
  const [{ store_uuid }] = lines;
  if (!store_uuid || lines.some((line) => line.store_uuid !== store_uuid)) return {};
  const store = records.get(records.table('qorstore_store'), store_uuid);
  return { store_order_type: 'store', store_uuid, store_name: String(store?.data.name ?? '') };
}

/** Makes an order of any kind and takes its points. One that costs nothing is paid at once. */
export function createOrder(records: Records, { lines, ...given }: NewOrder): Order {
  const { siteuser_id, shipment_price = 0, promotion_price = 0, coupon_price = 0, credit_price = 0 } = given;
  if (lines.length === 0) throw new Refused('订单中没有商品');
  const product_price = sum(lines.map(totalOf));
  const price = product_price + shipment_price - promotion_price - coupon_price - credit_price;
  if (!Number.isSafeInteger(price) || price < 0) throw new Refused('订单金额无效');

  return records.transaction(() => {
    const [first] = lines;
    const order = openOrder(records, {
      ...given,
      ...storeOf(records, lines),
      vykhref_orderdetail: orderKinds[given.type].detailPage,
      product_name: lines.length > 1 ? `${first.product_name} 等${lines.length}种商品` : first.product_name,
      product_image: first.product_image,
      product_quantitys: sum(lines.map((line) => line.product_quantity)),
      product_price,
      price,
      pay_end_date: given.pay_end_date ?? later(minutes(orderConfig(records).pay_minutes)),
      is_addressbook: Boolean(given.addressbook_data),
      is_delivery_datetime: Boolean(given.delivery_start_datetime),
      is_receipt: Boolean(given.receipt_data),
      is_order_form: Boolean(given.order_form),
    });

    const weights = lines.map(
      (line) => (line.promotion?.afterPromotionPrice ?? totalOf(line)) - (line.coupon_price ?? 0),
    );
    const shares = shareOut(Math.max(0, price - shipment_price), weights);
    // The points pay for the goods, and only what is left of them for the freight.
    const points = shareOut(order.data.credit, [...weights, Math.max(0, shipment_price - price)]);
    for (const [index, { coupon_price: _share, ...line }] of lines.entries()) {
      const paid = { paid_price: shares[index], paid_credit: points[index] };
      const own = { order_uuid: order.uuid, siteuser_id, is_property: Boolean(line.sku) };
      records.create(lineTable, { ...line, ...own, ...paid });
    }

    const { credit, order_id, charge_id } = order.data;
    changePoints(records, siteuser_id, { type: 'order', credit: -credit, remark: `订单 ${order_id} 抵扣` });
    orderPlaced.call(records, order);
    if (price === 0) payCharge(records, charge_id);
    return records.get(orderTable, order.id)!;
  });
}
