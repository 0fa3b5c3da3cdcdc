/*
 * Reshapes a priced cart for the pages, keeping each stored line and adding its price, notice and
 * promotions.
 */
import type { PricedCart, PricedLine } from './priceCart.ts';

function describeLine({ line, product, sku, unitPrice, discounts, obstacle }: PricedLine) {
  const quantity = line.data.product_quantity;
  // Relies on the discounts arriving with the best first; with none, `best` is undefined and so is
  // `_maxPromotionResult`.
  const [best] = discounts;
  return {
    ...line,
    data: {
      ...line.data,
      is_property: product.data.is_property,
      sku,
      product_price: unitPrice,
      _cart_notice: obstacle ?? '',
    },
    _selfPromotionsResults: discounts.map(({ promotion }) => ({ id: promotion.id, summary: promotion.data.name })),
    _maxPromotionResult: best && {
      price: unitPrice * quantity,
      afterPromotionPrice: best.unitPrice * quantity,
      displayAfterPromotionPrice: best.unitPrice,
    },
  };
}

/** A priced cart as the `cartData` that cart and checkout draw. */
export const describeCart = ({ groups, totalPrice }: PricedCart) => ({
  groupItems: groups.map(({ promotions, lines }) => {
    // Promotions 3 and 7 give `promotion-3,promotion-7`; no promotions join to an empty text,
    // hence `default`.
    const groupName = promotions.map(({ id }) => `promotion-${id}`).join() || 'default';
    return { id: groupName, groupName, promotions, cartitems: lines.map(describeLine) };
  }),
  totalPrice,
});
