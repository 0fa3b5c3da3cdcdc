/*
 * Works out the price, stock and pictures that a product page shows for its item and the SKU
 * chosen so far. Nothing is kept between calls: both come from the caller each time. The price,
 * the stock and the popup's picture go through `chosenSku`, which ignores a SKU if the product is
 * not sold by SKU, while the stock range and the gallery read the whole SKU list.
 */
import { priceformat } from '../../../runtime/filters';
import type { Product, ProductData, Sku } from './product';

interface Choice {
  item: Product | null;
  sku: Sku | null;
}

/** A page of the SKU gallery. */
export interface SkuItem {
  key: string;
  description?: string;
  image?: string | null;
}

const skusOf = (data: ProductData | undefined): Sku[] => data?.property?.sku ?? [];

export const findSku = (data: ProductData | undefined, key: string | undefined): Sku | null =>
  skusOf(data).find((sku) => sku.key === key) ?? null;

/** The chosen SKU, where the product is sold by SKU at all. */
export const chosenSku = ({ item, sku }: Choice): Sku | null => (item?.data.is_property ? sku : null);

export function calPrice(choice: Choice): string {
  const sku = chosenSku(choice);
  const bundle = choice.item?._priceBundle;
  if (!sku) return choice.item ? (bundle?.price_property_range ?? '') : '0';
  // The member SKU is matched by key and wins by being there, not by its price: a member price of
  // 0 is shown even if the SKU itself costs 100.
  const memberSku = findSku(bundle?.memberBenefitProduct?.data, sku.key);
  return priceformat((memberSku ?? sku).config?.price, 'cnyint');
}

export function calStockRange({ item }: Choice): string {
  if (!item?.data.is_property) return String(item?.data.stock ?? 0);
  const stocks = skusOf(item.data).map(({ config }) => config?.stock || 0);
  // Without this, `Math.min` and `Math.max` of no stocks would give Infinity and -Infinity.
  if (stocks.length === 0) return '0';
  const [lowest, highest] = [Math.min(...stocks), Math.max(...stocks)];
  return lowest === highest ? String(lowest) : `${lowest}-${highest}`;
}

export function calStock(choice: Choice): number | '0' {
  if (!choice.item) return '0';
  const sku = chosenSku(choice);
  // A chosen SKU without a stock counts as 0; it does not fall back to the product's stock.
  return (sku ? sku.config?.stock : choice.item.data.stock) ?? 0;
}

/** Only the first property's picture counts here; the gallery takes any. */
export const calImage = (choice: Choice) => chosenSku(choice)?.property_details?.[0]?.image || choice.item?.data.image;

/**
 * Keeps the order of the SKU list, one page for each SKU, so a gallery position leads back to its
 * SKU by key.
 */
export const skuItemsOf = ({ data }: Product): SkuItem[] =>
  skusOf(data).map(({ key, description, property_details }) => ({
    key,
    description,
    image: property_details?.find(({ image }) => image)?.image ?? data.image,
  }));
