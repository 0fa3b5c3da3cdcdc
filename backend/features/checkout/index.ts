/*
 * Connects the product checkout to the backend. Both methods read the goods from the stored cart
 * through `selectedGoods`, not from the request, so showing and submitting price the same
 * selection unless the cart changes in between.
 */
import type { Feature } from '../../feature.ts';
import { forMembers, type MemberContext } from '../../methods/index.ts';
import { lastBasketOf } from '../coupons/spend.ts';
import { cartLinesOf } from '../mall/cart.ts';
import { priceCart } from '../mall/priceCart.ts';
import { choiceArgs, describeCheckout } from './describeCheckout.ts';
import { english } from './english.ts';
import { seedCart, setUpCheckout } from './sample.ts';
import { submitArgs, submitCheckout } from './submitCheckout.ts';
import * as tables from './tables.ts';

function selectedGoods({ records, caller }: MemberContext) {
  // Selected lines that can't be bought stay in, because pricing and submitting take from them the
  // reason to tell the buyer.
  const lines = cartLinesOf(records, caller.siteuser.id).filter(({ data }) => data.selected);
  return priceCart(records, caller.siteuser.id, lines);
}

export const checkout = {
  tables,
  methods: {
    'qorprod_order.get_checkout_data': forMembers(choiceArgs, (choices, context) =>
      describeCheckout(context, selectedGoods(context), choices),
    ),
    'qorprod_order.submit': forMembers(submitArgs, (submission, context) =>
      submitCheckout(context, selectedGoods(context), submission, { type: 'product' }),
    ),
  },
  doneOnce: ['qorprod_order.submit'],
  listeners: [
    lastBasketOf.on((records, siteuserId) => {
      // There is no row before the first checkout, nor after an order, as submitting removes it.
      const last = records.find(tables.lastBasketTable, { siteuser_id: siteuserId });
      return last && { siteuserId, item_type: 'qorprod', lines: last.data.lines };
    }),
  ],
  english,
  setUp: setUpCheckout,
  sample: seedCart,
} satisfies Feature;
