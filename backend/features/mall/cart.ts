import { z } from 'zod';
import { arg, forMembers, type MemberContext, type Methods } from '../../methods/index.ts';
import { Refused, type Records } from '../../records/index.ts';
import { describeCart } from './describeCart.ts';
import { priceCart } from './priceCart.ts';
import { obstacleTo } from './stock.ts';
import { cartLineTable, productTable } from './tables.ts';

/** Newest first. */
export const cartLinesOf = (records: Records, siteuser_id: number) =>
  records.all(cartLineTable, { siteuser_id, kind: { in: ['cart', 'buy_now'] } }, { order: ['-id'] });

const badQuantity = '购买数量必须是正整数';

/** The page sends a whole SKU, with its price and stock; only the key is believed. */
export const purchaseArgs = {
  uuid: arg.uuid,
  sku: arg.optional(z.object({ key: z.string() })),
  quantity: arg.number(z.int(badQuantity).min(1, badQuantity)),
};

type Purchase = z.output<z.ZodObject<typeof purchaseArgs>>;

/** Adding once more raises a line's quantity; buying once more replaces it. */
function putLine(kind: 'cart' | 'buy_now', { uuid, sku, quantity }: Purchase, { records, caller }: MemberContext) {
  const product = records.get(productTable, uuid);
  if (!product) throw new Refused('商品已下架');
  const sku_key = product.data.is_property ? (sku?.key ?? null) : null;
  const identity = { siteuser_id: caller.siteuser.id, kind, product_uuid: product.uuid };
  const held = records.all(cartLineTable, identity).find(({ data }) => data.sku_key === sku_key);

  const product_quantity = quantity + (held && kind === 'cart' ? held.data.product_quantity : 0);
  const obstacle = obstacleTo(records, product, sku_key, product_quantity);
  if (obstacle) throw new Refused(obstacle);

  const values = { ...identity, sku_key, store_uuid: product.data.store_uuid, product_quantity, selected: true };
  return held ? records.update(cartLineTable, held, values) : records.create(cartLineTable, values);
}

export const cartMethods: Methods = {
  // The product's page reads this right after a direct purchase, so it may tidy nothing away.
  'qorprod_cart.get_cart_data': forMembers({}, (_, { records, caller }) => {
    const lines = cartLinesOf(records, caller.siteuser.id);
    const cartData = describeCart(priceCart(records, caller.siteuser.id, lines));
    return { status: 'success', cartData, meta: { total_count: lines.length } };
  }),

  'qorprod_cart.add': forMembers(purchaseArgs, (purchase, context) => ({
    status: 'success',
    object: putLine('cart', purchase, context),
  })),

  'qorprod_cart.buy_now': forMembers(purchaseArgs, (purchase, context) => {
    const { records, caller } = context;
    for (const line of cartLinesOf(records, caller.siteuser.id))
      records.update(cartLineTable, line, { selected: false });
    return { status: 'success', object: putLine('buy_now', purchase, context) };
  }),
};
