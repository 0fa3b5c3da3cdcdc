import type { People } from '../../sample/people.ts';
import type { Person } from '../../sample/person.ts';
import { addressTable } from '../addresses/tables.ts';
import { couponTable } from '../coupons/tables.ts';
import { saveTitle, type TitleType } from '../invoices/sampleTitles.ts';
import { goodsLine } from '../orders/sampleOrders.ts';
import { orderTable } from '../orders/tables.ts';
import { shipmentTable } from './tables.ts';

// A buyer's way through the real checkout, for sample data and tests.

/** What a buyer may choose beyond the standard shipment to their default address. */
export interface Wishes {
  /** The name of one that they hold. */
  coupon?: string;
  title?: TitleType;
  use_credit?: number;
  message?: string;
  formData?: object;
}

/** The uuid of the buyer's default address, which they enter if they have none. */
export function homeOf({ records }: People, buyer: Person): string {
  const formData = {
    name: '扎西',
    mobile: buyer.mobile,
    address: '西藏自治区拉萨市城关区',
    adcode: '540102',
    detail: `北京中路 ${buyer.siteuserId} 号`,
    is_default: true,
  };
  const saved = records.find(addressTable, { siteuser_id: buyer.siteuserId, is_default: true });
  return (saved ?? buyer.run('qoraddress_address_web.create', { formData }).object).uuid;
}

/** Prices and submits what waits at the checkout: the cart's selected lines, or the flash sale's entry that is named. */
export function checkOut(people: People, buyer: Person, { coupon, title, ...wishes }: Wishes = {}, entry?: string) {
  const { records } = people;
  const checkout = entry ? 'qorkill_event_order' : 'qorprod_order';
  const held = { siteuser_id: buyer.siteuserId, name: coupon, status: 'unused' } as const;
  const choices = {
    uuid: entry,
    addressbook_uuid: homeOf(people, buyer),
    shipment_uuid: records.find(shipmentTable, {})!.uuid,
    couponitem_uuid: coupon && records.find(couponTable, held, ['created'])!.uuid,
    receipt_uuid: title && saveTitle(people, buyer, title).uuid,
    formData: { car: '2019 款 1.5T 两驱', fit: false },
    ...wishes,
  };
  const { totalPrice } = buyer.run(`${checkout}.get_checkout_data`, choices).cartData;
  return records.get(orderTable, buyer.run(`${checkout}.submit`, { ...choices, totalPrice }).order.id)!;
}

/** Puts so many of each of the goods, by a part of their name, into the cart and orders them. */
export function buy(people: People, buyer: Person, goods: Record<string, number>, wishes?: Wishes) {
  for (const [name, quantity] of Object.entries(goods)) {
    const { product_uuid: uuid, sku } = goodsLine(people.records, name, quantity);
    buyer.run('qorprod_cart.add', { uuid, sku, quantity });
  }
  return checkOut(people, buyer, wishes);
}
