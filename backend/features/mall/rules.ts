/*
 * Adds computed fields to products and promotions, with prices taken from prices.ts. Product texts
 * about member prices depend on the caller's offers; the price range and commission don't.
 */
import { defineRules, displayOf, type RuleContext } from '../../records/index.ts';
import { offersFor } from './offers.ts';
import { commissionOn, priceBundleOf, priceRangeOf } from './prices.ts';
import { activeSkusOf } from './skus.ts';
import { productTable, promotionTable } from './tables.ts';

const offersOfCaller = ({ records, caller }: RuleContext) => offersFor(records, caller.siteuser?.id);

export const productRules = defineRules(productTable, {
  compute({ data }) {
    if (!data.is_property) return {};
    const configs = activeSkusOf(data).map(({ config }) => config);
    // With no active variant the product keeps its own price, but its stock is 0.
    return {
      price: configs.length > 0 ? Math.min(...configs.map(({ price }) => price)) : data.price,
      stock: configs.reduce((total, { stock }) => total + stock, 0),
    };
  },
  derived: (product) => ({ _price_range: priceRangeOf(product), _pshop_money: commissionOn(product) }),
  beside: (product, { once }) => ({ _priceBundle: priceBundleOf(product, once(offersOfCaller)) }),
});

export const promotionRules = defineRules(promotionTable, {
  derived: ({ data }) => ({ promotion_item: { data: { summary: displayOf(promotionTable, 'kind', data.kind) } } }),
  beside({ data }) {
    // Percent is what remains to be paid, so 85 reads 8.5折. Amounts are in fen: 30000 and 3000
    // read 满300元减30元.
    const terms =
      data.kind === 'discount' ? `${data.percent / 10}折` : `满${data.min_price / 100}元减${data.reduction / 100}元`;
    return { _display_summary: terms, _display_name: `${data.name}：${terms}` };
  },
});
