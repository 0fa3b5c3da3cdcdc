/*
 * Decides whether a quantity of a product can be bought, and moves units between stock and sales.
 * An order goes through `takeStock`, which asks `obstacleTo` before `sell` writes anything;
 * `returnStock` uses the same `sell` with the quantity negated. Units are counted on the SKU when
 * `is_property` is set, otherwise on the product.
 */
import { Refused, type Records } from '../../records/index.ts';
import { sum } from '../../sum.ts';
import { merchantTable, type Merchant } from '../merchants/tables.ts';
import { findSku, withConfigs } from './skus.ts';
import { productTable, type Product } from './tables.ts';

type SkuKey = string | null | undefined;

export const stockOf = ({ data }: Product, skuKey: SkuKey) =>
  data.is_property ? (findSku(data, skuKey)?.config.stock ?? 0) : data.stock;

/** Why that many can't be bought now; null when they can. */
export function obstacleTo(records: Records, product: Product, skuKey: SkuKey, quantity: number): string | null {
  const { data } = product;
  if (!data.is_onsale) return '商品已下架';
  const store = records.related(product, 'store_uuid', merchantTable)?.data;
  // A product without a store passes; one whose store can't be found counts as paused.
  if (data.store_uuid && (store?.state !== 'open' || !store.accepted)) return '店铺暂停营业';
  // A missing or unknown key ends here too, as no SKU is found for it.
  if (data.is_property && !findSku(data, skuKey)?.config.active) return '该规格已下架';
  return quantity > stockOf(product, skuKey) ? '库存不足' : null;
}

/** A store has sold what its goods have. */
function countStoreSales(records: Records, store: Merchant): void {
  const goods = records.all(productTable, { store_uuid: store.uuid });
  records.update(merchantTable, store, { sales: sum(goods.map(({ data }) => data.sales)) });
}

function sell(records: Records, product: Product, skuKey: SkuKey, quantity: number): void {
  const { is_property, property, stock, sales } = product.data;
  const left = is_property
    ? {
        property: withConfigs(property, ({ key, config }) =>
          key === skuKey ? { stock: config.stock - quantity } : {},
        ),
      }
    : { stock: stock - quantity };
  // Returning 3 units when 2 were sold gives 0, as the field allows nothing below.
  records.update(productTable, product, { ...left, sales: Math.max(0, sales + quantity) });
  const store = records.get(merchantTable, product.data.store_uuid);
  // Has to follow the update, because the store's total is summed from the saved products.
  if (store) countStoreSales(records, store);
}

/** For an order: the units leave the stock and count as sold. Refuses what can't be bought. */
export function takeStock(records: Records, productUuid: string, skuKey: SkuKey, quantity: number): void {
  const product = records.get(productTable, productUuid);
  if (!product) throw new Refused('商品已下架');
  const obstacle = obstacleTo(records, product, skuKey, quantity);
  if (obstacle) throw new Refused(obstacle);
  sell(records, product, skuKey, quantity);
}

/**
 * Goods that are off sale get their units back too; a deleted product is passed over.
 */
export function returnStock(records: Records, productUuid: string, skuKey: SkuKey, quantity: number): void {
  const product = records.get(productTable, productUuid);
  if (product) sell(records, product, skuKey, -quantity);
}
