/*
 * Answers the app's flash sale calls, from the list of slots to the submitted order. A purchase
 * runs through buy_now, which stores one line for the buyer, then the checkout data, then the
 * submit; the last two price that stored line again instead of relying on figures from the first
 * step. The uuid that detail, buy and submit take is that of an event's entry, not of the product.
 */
import { arg, forAll, forMembers, listArgs, type Methods } from '../../methods/index.ts';
import { Refused } from '../../records/index.ts';
import { choiceArgs, describeCheckout } from '../checkout/describeCheckout.ts';
import { submitArgs, submitCheckout } from '../checkout/submitCheckout.ts';
import { purchaseArgs } from '../mall/cart.ts';
import { withConfigs } from '../mall/skus.ts';
import { cartLineTable, mallConfigTable } from '../mall/tables.ts';
import { findOffer, flashLineOf, flashPrice, obstacleToFlash, priceFlashLine } from './flashOffer.ts';
import { eventTable, slotTable, type Slot } from './tables.ts';
import { stateCaptions, timingOfSlot } from './timing.ts';

/**
 * The rank is the place of the state among the keys of stateCaptions, so reordering those keys
 * reorders the slots in the app.
 */
const rankOf = (slot: Slot) => Object.keys(stateCaptions).indexOf(timingOfSlot(slot).state);

export const methods = {
  // Flash sales show the mall's goods, and so share its settings.
  'qorkill_config.get': forAll({}, (_, { records }) => records.ensure(mallConfigTable)),

  // The page opens on the first: the slot that runs.
  'qorkill_time_web.get_list_new': forAll({}, (_, { records }) => ({
    status: 'success',
    objects: records.all(slotTable).toSorted((one, other) => rankOf(one) - rankOf(other)),
  })),

  'qorkill_seckill_web.list': forAll({ ...listArgs, time_uuid: arg.uuid }, ({ time_uuid, ...kwargs }, { generic }) =>
    generic.list(eventTable, kwargs, { time_uuid, is_active: true }),
  ),

  'qorkill_seckill_web.new_detail': forAll({ uuid: arg.uuid }, ({ uuid }, { records }) => {
    const offer = findOffer(records, uuid);
    const { entry, event, product } = offer;
    // With 200 pieces in the product and 58 in the event, 58 are shown; without event stock, 200.
    const onOffer = (stock: number) => (event.data.is_stock ? Math.min(stock, event.data.stock) : stock);
    const property = withConfigs(product.data.property, (sku) => ({
      price: flashPrice(offer, sku),
      stock: onOffer(sku.config.stock),
    }));
    // The order of the spreads matters: the entry's flash price replaces the product's, and the
    // capped stock and configs come last.
    const data = { ...product.data, ...entry.data, property, stock: onOffer(product.data.stock) };
    return { status: 'success', object: { ...entry, data, _priceBundle: undefined }, response: { object: event } };
  }),

  'qorkill_event_cart.buy_now': forMembers(purchaseArgs, ({ uuid, sku, quantity }, { records, caller }) => {
    const siteuser_id = caller.siteuser.id;
    const offer = findOffer(records, uuid);
    const { entry, product } = offer;
    // Of the SKU sent along only the key is used, and that only for a product with SKUs.
    const sku_key = product.data.is_property ? (sku?.key ?? null) : null;
    const obstacle = obstacleToFlash(records, siteuser_id, offer, sku_key, quantity);
    if (obstacle) throw new Refused(obstacle);

    // A new line, so that an earlier checkout which closes late deletes only its own.
    const earlier = flashLineOf(records, siteuser_id);
    // By now the new purchase has passed its checks, so a refused one leaves the earlier line in
    // place.
    if (earlier) records.remove(cartLineTable, earlier);
    const goods = { event_product_uuid: entry.uuid, product_uuid: product.uuid, store_uuid: product.data.store_uuid };
    const object = records.create(cartLineTable, {
      siteuser_id,
      kind: 'qorkill',
      ...goods,
      sku_key,
      product_quantity: quantity,
    });
    return { status: 'success', object };
  }),

  'qorkill_event_order.get_checkout_data': forMembers(choiceArgs, (choices, context) =>
    describeCheckout(context, priceFlashLine(context.records, context.caller.siteuser.id), choices),
  ),

  'qorkill_event_order.submit': forMembers({ ...submitArgs, uuid: arg.uuid }, (submission, context) => {
    const { records, caller } = context;
    const { entry, event } = findOffer(records, submission.uuid);
    if (flashLineOf(records, caller.siteuser.id)?.data.event_product_uuid !== entry.uuid)
      throw new Refused('请返回秒杀商品重新抢购');
    // piecesTaken and the stock listeners look for this event_uuid in the terms of the order's
    // lines.
    const kind = { type: 'qorkill', terms: { event_uuid: event.uuid } } as const;
    return submitCheckout(context, priceFlashLine(records, caller.siteuser.id), submission, kind);
  }),
} satisfies Methods;
