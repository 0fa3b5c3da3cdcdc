/*
 * Turns a member's priced goods and choices into the answer that the checkout pages draw. The sums
 * come from `priceCheckout`, which also refuses choices that can't stand, so what follows it runs
 * only for a checkout that could be priced. Asking for this answer also writes: the payable lines
 * become the member's last basket, which the listener in `index.ts` hands to the coupons.
 */
import { z } from 'zod';
import { arg, type MemberContext } from '../../methods/index.ts';
import { describeCart } from '../mall/describeCart.ts';
import type { PricedCart } from '../mall/priceCart.ts';
import { basketLinesOf, priceCheckout, type Choices } from './priceCheckout.ts';
import { lastBasketTable } from './tables.ts';

export const choiceArgs = {
  use_credit: z.number().default(0),
  shipment_uuid: arg.uuid,
  couponitem_uuid: arg.uuid,
  addressbook_uuid: arg.uuid,
};

/**
 * Takes whole fen, so 1050 becomes `¥ 10.50`.
 */
const yuan = (fen: number) => `¥ ${(fen / 100).toFixed(2)}`;

/** Without the lines that can't be bought now. */
const payableOnly = (goods: PricedCart): PricedCart => ({
  ...goods,
  groups: goods.groups
    .map((group) => ({ ...group, lines: group.lines.filter(({ obstacle }) => !obstacle) }))
    .filter(({ lines }) => lines.length > 0),
});

/** Prices `goods` with the buyer's choices, as the checkout pages draw it. */
export function describeCheckout({ records, caller }: MemberContext, goods: PricedCart, choices: Choices) {
  const siteuser_id = caller.siteuser.id;
  const { config, shipment, freight, coupon, creditPrice, totalPrice } = priceCheckout(
    records,
    siteuser_id,
    goods,
    choices,
  );
  // Stays after the pricing, so a refused checkout leaves the earlier basket as it was.
  records.update(lastBasketTable, records.ensure(lastBasketTable, { siteuser_id }), { lines: basketLinesOf(goods) });
  return {
    status: 'success',
    config,
    cartData: { ...describeCart(payableOnly(goods)), totalPrice, creditPrice, useCredit: choices.use_credit },
    shipment_data: shipment
      ? { name: shipment.data.name, summary: freight > 0 ? yuan(freight) : '包邮', detail: shipment.data.detail }
      : {},
    coupon_data: coupon && { summary: coupon.coupon ? `-${yuan(coupon.reduction)}` : `未使用：${coupon.obstacle}` },
  };
}
