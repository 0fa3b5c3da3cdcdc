/*
 * Holds what the mall's product lists share: the backend method, the slim row kept for each
 * product and the action that opens one. A list turns each Product into a row with
 * toListedProduct, and a tap sends the row's uuid to openProduct.
 */
import type { DarurVykProxy } from '../../runtime/proxy';
import type { BoundEvent } from '../../runtime/store';
import type { PriceBundle, Product, ProductData } from '../common/products/product';
import type { DataRecord } from '../common/records';

export const PRODUCT_LIST = 'qorprod_product_web.list';

export type ListedProduct = DataRecord<
  Pick<ProductData, 'name' | 'image' | 'price' | 'sales' | '_pshop_money'> & { _priceBundle?: PriceBundle }
>;

/** What the lists keep of a product. */
export function toListedProduct({ id, uuid, data, _priceBundle }: Product): ListedProduct {
  // Names each field to keep, so whatever else the backend sends stays out of the lists' state.
  // The price bundle moves from beside data to inside it; rows must read it from there.
  const { name, image, price, sales, _pshop_money } = data;
  return { id, uuid, data: { name, image, price, sales, _pshop_money, _priceBundle } };
}

/** The action of a tap on a listed product. */
export const openProduct =
  (vyk: DarurVykProxy) =>
  (_context: unknown, { context: { eventData: uuid } }: BoundEvent<{ eventData: string }>) =>
    vyk.app.goToPappUrl('qorprod_detail', { uuid });
