/*
 * Keeps a member's cart as table rows, whose `kind` tells an ordinary line from a direct purchase.
 * Adding and buying directly both go through `putLine`, which merges with a matching line and
 * checks the resulting quantity before it writes. Reading prices the lines with `priceCart` and
 * shapes them with `describeCart`. Changes to quantity or selection look for the line among the
 * caller's own.
 */
import { z } from 'zod';
import { arg, forMembers, type MemberContext, type Methods } from '../../methods/index.ts';
import { notFound, Refused, type Records } from '../../records/index.ts';
import { describeCart } from './describeCart.ts';
import { priceCart } from './priceCart.ts';
import { obstacleTo, stockOf } from './stock.ts';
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

/**
 * What a purchase looks like after validation, derived from the arguments so that the two can't
 * drift apart.
 */
type Purchase = z.output<z.ZodObject<typeof purchaseArgs>>;

/** Adding once more raises a line's quantity. */
function putLine(kind: 'cart' | 'buy_now', { uuid, sku, quantity }: Purchase, { records, caller }: MemberContext) {
  const product = records.get(productTable, uuid);
  if (!product) throw new Refused('商品已下架');
  // A product without properties ignores any key that was sent. One with properties but no key
  // gets null, which `obstacleTo` then has to judge.
  const sku_key = product.data.is_property ? (sku?.key ?? null) : null;
  // `kind` is part of the identity, so a direct purchase doesn't merge with the same product in
  // the cart.
  const identity = { siteuser_id: caller.siteuser.id, kind, product_uuid: product.uuid };
  const held = records.all(cartLineTable, identity).find(({ data }) => data.sku_key === sku_key);

  // The check covers the sum: with 3 held and 2 added, stock must suffice for 5.
  const product_quantity = quantity + (held?.data.product_quantity ?? 0);
  const obstacle = obstacleTo(records, product, sku_key, product_quantity);
  if (obstacle) throw new Refused(obstacle);

  // Adding to a line that was deselected selects it again.
  const values = { ...identity, sku_key, store_uuid: product.data.store_uuid, product_quantity, selected: true };
  return held ? records.update(cartLineTable, held, values) : records.create(cartLineTable, values);
}

/**
 * Someone else's line gives the same not-found error as an id that doesn't exist, and so does an
 * undefined id.
 */
function ownLine({ records, caller }: MemberContext, id: number | undefined) {
  const line = cartLinesOf(records, caller.siteuser.id).find((held) => held.id === id);
  if (!line) throw notFound();
  return line;
}

export const cartMethods = {
  // The product's page reads this right after a direct purchase, so it may tidy nothing away.
  'qorprod_cart.get_cart_data': forMembers({}, (_, { records, caller }) => {
    const lines = cartLinesOf(records, caller.siteuser.id);
    const cartData = describeCart(priceCart(records, caller.siteuser.id, lines));
    // Counts lines, not pieces: one line of 3 and one of 2 give 2.
    return { status: 'success', cartData, meta: { total_count: lines.length } };
  }),

  'qorprod_cart.add': forMembers(purchaseArgs, (purchase, context) => ({
    status: 'success',
    object: putLine('cart', purchase, context),
  })),

  'qorprod_cart.update_quantity': forMembers(
    { id: arg.id, quantity: purchaseArgs.quantity },
    ({ id, quantity }, context) => {
      // Replaces the line's quantity, unlike adding, which raises it.
      const { records } = context;
      const line = ownLine(context, id);
      // The line of something sold out stays, with one piece and its notice.
      const most = Math.max(1, stockOf(records.related(line, 'product_uuid', productTable)!, line.data.sku_key));
      if (quantity > most) throw new Refused('库存不足');
      return { status: 'success', object: records.update(cartLineTable, line, { product_quantity: quantity }) };
    },
  ),

  'qorprod_cart.update_selected': forMembers({ id: arg.id, selected: z.boolean() }, ({ id, selected }, context) => ({
    status: 'success',
    object: context.records.update(cartLineTable, ownLine(context, id), { selected }),
  })),

  'qorprod_cart.update_selected_all': forMembers({ selected: z.boolean() }, ({ selected }, { records, caller }) => {
    for (const line of cartLinesOf(records, caller.siteuser.id)) records.update(cartLineTable, line, { selected });
    return { status: 'success' };
  }),

  // Also a flash sale's line.
  'qorprod_cart.delete': forMembers({ id: arg.id }, ({ id }, { records, generic }) => {
    // `ownLine` sees only the kinds `cart` and `buy_now`, so a flash sale's line must be found
    // another way.
    records.remove(cartLineTable, generic.own(cartLineTable, id));
    return { status: 'success' };
  }),

  'qorprod_cart.buy_now': forMembers(purchaseArgs, (purchase, context) => {
    const { records, caller } = context;
    // One that was given up leaves nothing in the cart.
    for (const line of cartLinesOf(records, caller.siteuser.id)) {
      // The earlier direct purchase has to go before `putLine` runs, or it would be found as the
      // held line: buying 5 and then 2 would give 7. The other lines are deselected so that the
      // new one is paid for alone.
      if (line.data.kind === 'buy_now') records.remove(cartLineTable, line);
      else records.update(cartLineTable, line, { selected: false });
    }
    return { status: 'success', object: putLine('buy_now', purchase, context) };
  }),
} satisfies Methods;
