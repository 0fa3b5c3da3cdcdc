import { offersOn, type Offers } from './offers.ts';
import { activeSkusOf, withConfigs } from './skus.ts';
import type { Product } from './tables.ts';

/** A share of an amount in whole fen; the half fen goes to the buyer. */
export const percentOf = (fen: number, percent: number) => Math.floor((fen * percent) / 100);

/** What the buyer pays for one unit with this regular price: the best of their member prices. */
export const buyerPrice = (product: Product, regular: number, offers: Offers) =>
  Math.min(regular, ...offersOn(product, offers).benefits.map(({ data }) => percentOf(regular, data.percent)));

/** What a promoter earns when `paid` fen are spent on the product. */
export const commissionOn = ({ data }: Product, paid = data.price) =>
  data.is_pshop ? percentOf(paid, data.pshop_percent) : 0;

function rangeText(prices: number[]): string {
  const [lowest, highest] = [Math.min(...prices), Math.max(...prices)].map((fen) => (fen / 100).toFixed(2));
  return lowest === highest ? `¥ ${lowest}` : `¥ ${lowest}-${highest}`;
}

function regularPrices({ data }: Product): number[] {
  const prices = activeSkusOf(data).map(({ config }) => config.price);
  return prices.length > 0 ? prices : [data.price];
}

export const priceRangeOf = (product: Product) => rangeText(regularPrices(product));

/** The price texts that the pages show as they come. */
export function priceBundleOf(product: Product, offers: Offers) {
  const { id, uuid, data } = product;
  const lower = (regular: number) => buyerPrice(product, regular, offers);
  const hasMemberPrice = offersOn(product, offers).benefits.length > 0;
  const memberRange = rangeText(regularPrices(product).map(lower));
  const property = withConfigs(data.property, ({ config }) => ({ price: lower(config.price) }));
  return {
    is_member_benefit_product: hasMemberPrice,
    price_property_range: priceRangeOf(product),
    price_member_range: memberRange,
    price_member_range_full: hasMemberPrice ? `会员价 ${memberRange}` : memberRange,
    ...(hasMemberPrice && { memberBenefitProduct: { id, uuid, data: { price: lower(data.price), property } } }),
  };
}
