import { days, hours, later } from '../../clock.ts';
import { changeChannel, payCharge, type Channel } from '../../payments/index.ts';
import type { Records } from '../../records/index.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { activeSkusOf } from '../mall/skus.ts';
import { productTable } from '../mall/tables.ts';
import { extendDeadline, shipOrder } from './company.ts';
import { createOrder, type NewLine, type NewOrder } from './createOrder.ts';
import type { Order } from './order.ts';
import { trackParcel, type Parcel, type Waybill } from './parcels.ts';
import { expressTable, orderTable } from './tables.ts';

// The steps from which the features make their sample orders.

const sampleAddress = {
  id: 1,
  data: {
    name: '林小满',
    mobile: '13800000001',
    address: '西藏自治区拉萨市城关区',
    detail: '江苏路 36 号阳光小区 2 栋 301',
  },
};

/** A line of the first goods whose name holds `name`, in their first variant that is in stock. */
export function goodsLine(records: Records, name: string, quantity = 1): NewLine {
  const product = records.find(productTable, { name: { contains: name } });
  if (!product) throw new Error(`No sample goods are called "${name}".`);
  const { uuid, data } = product;
  const sku = activeSkusOf(data).find(({ config }) => config.stock >= quantity);
  return {
    product_uuid: uuid,
    product_name: data.name,
    product_image: data.image,
    product_price: sku?.config.price ?? data.price,
    product_quantity: quantity,
    sku: sku && { key: sku.key, description: sku.description },
    store_uuid: data.store_uuid,
  };
}

/** An order of any lines at any price, past the checkout, as only the company can enter one. */
export const placeOrder = (
  records: Records,
  { siteuserId }: { siteuserId: number },
  lines: NewLine[],
  more: Partial<NewOrder> = {},
) =>
  createOrder(records, { siteuser_id: siteuserId, type: 'product', addressbook_data: sampleAddress, lines, ...more });

export function payOnline(records: Records, { uuid }: { uuid: string }, channel: Channel = 'WXPAY'): void {
  const { data } = records.get(orderTable, uuid)!;
  changeChannel(records, data.charge_id, channel);
  payCharge(records, data.charge_id);
}

/** The company gives an unpaid sample order a week, or it would lapse on the data's first day. */
export const keepOpen = ({ records }: Seeder, order: Order) => extendDeadline(records, order, days(6));

export function sampleWaybill({ records, random }: Seeder): Waybill {
  const express = random.pick(records.all(expressTable));
  return { express_uuid: express.uuid, express_no: `7${random.whole(100000, 999999)}${random.whole(100000, 999999)}` };
}

export const wayToBuyer = [
  '【成都市】快件已揽收',
  '【成都市】快件已从成都转运中心发出，下一站拉萨转运中心',
  '【拉萨市】快件已到达拉萨转运中心',
  '【拉萨市】城关区网点的快递员正在为您派送，请保持电话畅通',
  '【拉萨市】快件已签收，签收人：本人',
];

/** The parcel passes a station every eleven hours. */
export function travel(seeder: Seeder, parcel: Parcel, stations: string[]): void {
  for (const [index, station] of stations.entries()) {
    seeder.at(later(hours(2 + 11.2 * index), parcel.created), () => trackParcel(seeder.records, parcel, station));
  }
}

/** Ships a paid order five hours after it was made; its parcel gets as far as that many `stations`. */
export function ship(seeder: Seeder, order: Order, stations = wayToBuyer.length): void {
  const parcel = seeder.at(later(hours(5), order.created), () =>
    shipOrder(seeder.records, order, sampleWaybill(seeder)),
  );
  if (parcel) travel(seeder, parcel, wayToBuyer.slice(0, stations));
}

/** Ships a paid order, and has its buyer confirm the receipt three days after ordering. */
export function deliver(seeder: Seeder, order: Order, buyer = seeder.member): void {
  ship(seeder, order);
  seeder.at(later(hours(73), order.created), () =>
    buyer.run('qororder_user.create_action_user_success', { order_uuid: order.uuid }),
  );
}
