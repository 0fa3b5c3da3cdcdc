/*
 * Turns priced goods into an order, provided that it still matches what the buyer saw.
 * `submitCheckout` prices again with the same function as the checkout page, checks the remaining
 * choices, compares the digest and the total, and only then calls `createOrder`. The cart lines
 * and the last basket go after that, so a refusal on the way leaves them in place. The smaller
 * functions copy form answers, delivery times, products and the address into the shapes that an
 * order keeps. Goods and order type come from the caller, so the steps don't depend on where the
 * goods were picked.
 */
import { z } from 'zod';
import { later, minutes, wallClock } from '../../clock.ts';
import { formAnswers } from '../../methods/formAnswers.ts';
import { arg, type MemberContext } from '../../methods/index.ts';
import { Refused } from '../../records/index.ts';
import type { Address } from '../addresses/tables.ts';
import { titleTable } from '../invoices/tables.ts';
import { copyOfTitle } from '../invoices/titles.ts';
import type { PricedCart, PricedLine } from '../mall/priceCart.ts';
import { cartLineTable } from '../mall/tables.ts';
import { createOrder, type NewLine, type NewOrder } from '../orders/createOrder.ts';
import { linesOf } from '../orders/order.ts';
import { orderTable } from '../orders/tables.ts';
import type { OrderAddress } from '../orders/values.ts';
import { choiceArgs } from './describeCheckout.ts';
import { isShown } from './isShown.ts';
import { priceCheckout } from './priceCheckout.ts';
import { lastBasketTable, type CheckoutConfig } from './tables.ts';

export const submitArgs = {
  ...choiceArgs,
  totalPrice: z.int(),
  message: arg.optional(z.string().max(500, '留言不能超过500字')),
  formData: arg.optional(formAnswers),
  receipt_uuid: arg.uuid,
  is_delivery_datetime: z.boolean().default(false),
  delivery_start_datetime: arg.text,
  delivery_end_datetime: arg.text,
};

type Submission = z.output<z.ZodObject<typeof submitArgs>>;

/** Keeps the answers to the form's own fields. */
function answersTo({ data: { is_order_form, order_form } }: CheckoutConfig, { formData }: Submission) {
  // With the form switched off or not set, the order gets neither the form nor answers, whatever
  // was sent.
  if (!is_order_form || !order_form) return {};
  const fields = order_form.fields ?? [];
  // If several are missing, the last one in the form is named. Any falsy answer counts as missing,
  // so a required `bool` field has to be true.
  const missing = fields.findLast(({ key, required }) => required && !formData?.[key]);
  if (missing) throw new Refused(`选项 ${missing.label} 必须填写`);
  // The form is kept beside its answers, so they can be read with the labels of that time. Keys
  // that the form doesn't have are dropped, and an optional field without an answer becomes null.
  return { order_form, order_formdata: Object.fromEntries(fields.map(({ key }) => [key, formData?.[key] ?? null])) };
}

/**
 * `local` also admits a time without an offset, such as `2030-05-01T09:00:00`.
 */
const isMoment = (text: string) => z.iso.datetime({ local: true }).safeParse(text).success;

function deliveryWindow(config: CheckoutConfig, submission: Submission) {
  const { delivery_start_datetime: start, delivery_end_datetime: end } = submission;
  // Both the shop's setting and the buyer's wish are needed; otherwise the times that were sent
  // are ignored, even malformed ones.
  if (!config.data.is_delivery_datetime || !submission.is_delivery_datetime) return {};
  if (!isMoment(start) || !isMoment(end)) throw new Refused('请选择配送时间');
  // This and the next check compare text, which follows the order of time for ISO datetimes
  // written in the same form. The format therefore has to be checked first.
  if (end < start) throw new Refused('配送结束时间不能早于开始时间');
  if (start < wallClock()) throw new Refused('配送时间不能早于当前时间');
  return { delivery_start_datetime: start, delivery_end_datetime: end };
}

/**
 * Two pieces at 5000 with a total of 9000 give a `promotion` with `price` 10000 and
 * `afterPromotionPrice` 9000. Where the total equals the list price, `promotion` is null. The
 * picture is the first that the chosen sku's properties have, or else the product's own.
 */
function toOrderLine({ line, product, sku, unitPrice, discounts: [best], total }: PricedLine): NewLine {
  const quantity = line.data.product_quantity;
  const price = unitPrice * quantity;
  return {
    product_uuid: product.uuid,
    product_name: product.data.name,
    product_image: sku?.property_details.find(({ image }) => image)?.image ?? product.data.image,
    product_price: unitPrice,
    product_quantity: quantity,
    sku: sku && { key: sku.key, description: sku.description },
    store_uuid: product.data.store_uuid,
    promotion:
      total === price
        ? null
        : { price, afterPromotionPrice: total, displayAfterPromotionPrice: best?.unitPrice ?? unitPrice },
  };
}

/**
 * Holds the four fields that `isShown` digests; leaving one out would make the digest differ from
 * the one the client sends.
 */
const copyOfAddress = ({ id, data: { name, mobile, address, detail } }: Address): OrderAddress => ({
  id,
  data: { name, mobile, address, detail },
});

interface Kind extends Pick<NewOrder, 'type'> {
  /** What each line must remember. */
  terms?: NewLine['terms'];
}

/** The page answers this by showing what there is now. */
const changed = (message: string) => new Refused(message, { message_data: { type: 'order_changed' } });

/** Prices once more and makes the order, which takes stock, coupon and points; the lines leave the cart. */
export function submitCheckout(
  context: MemberContext,
  goods: PricedCart,
  submission: Submission,
  { type, terms = {} }: Kind,
) {
  const { records, caller, query } = context;
  const siteuser_id = caller.siteuser.id;
  if (goods.payable.length === 0) {
    // Who submits an empty checkout right after an order has lost that order's answer.
    const same = { siteuser_id, type, price: submission.totalPrice, created: { gte: later(-minutes(1)) } };
    // The newest order that matches wins, and it is returned as if just made. A client that sends
    // no digest is matched by member, type, price and time alone.
    const order = records.all(orderTable, same, { order: ['-id'] }).find((made) =>
      isShown(
        query.shown,
        linesOf(records, made).map(({ data }) => data),
        made.data.addressbook_data,
      ),
    );
    // Goods may be selected and yet not payable; the first such line gives its reason. With
    // nothing selected the buyer is asked to choose.
    const chosen = goods.groups.flatMap(({ lines }) => lines).filter(({ line }) => line.data.selected);
    if (!order) throw new Refused(chosen[0]?.obstacle ?? '请选择商品');
    return { status: 'success', order };
  }
  const { config, address, shipment, freight, coupon, creditPrice, totalPrice } = priceCheckout(
    records,
    siteuser_id,
    goods,
    submission,
  );
  // Pricing refuses an unknown address but accepts none at all, so whether one is required is
  // settled here.
  if (config.data.is_addressbook && !address) throw new Refused('请选择收货地址');
  // In the other mode the goods bring their own shipments. They may have none, and then the order
  // goes without one and without freight.
  if (config.data.shipment_merge_mode === 'user' && !shipment) throw new Refused('请选择配送方式');
  // Searching with the member's id makes another member's title count as missing.
  const title = records.find(titleTable, { uuid: submission.receipt_uuid, siteuser_id });
  if (submission.receipt_uuid && !title) throw new Refused('发票抬头不存在，请重新选择');

  // The coupon's shares are matched by position: `basketLinesOf` maps `payable` in the same order.
  // Filtering or sorting either list alone would give shares to the wrong lines.
  const lines = goods.payable.map((line, index) => ({
    ...toOrderLine(line),
    coupon_price: coupon?.shares[index],
    terms,
  }));
  const addressbook_data = address && copyOfAddress(address);
  // The contents are compared before the total, so changed goods are reported as such even if the
  // price moved too. Both comparisons stay ahead of `createOrder`, while stock, coupon and points
  // are still untouched.
  if (!isShown(query.shown, lines, addressbook_data)) throw changed('订单内容已变化，请核对后重新提交');
  if (submission.totalPrice !== totalPrice) throw changed('订单金额已变化，请核对后重新提交');
  // With a list price of 10000 and goods priced at 9000, `promotion_price` is 1000. Coupon,
  // freight and points are recorded apart from it.
  const listPrice = lines.reduce((sum, line) => sum + line.product_price * line.product_quantity, 0);
  const order = createOrder(records, {
    siteuser_id,
    type,
    lines,
    shipment_name: shipment?.data.name,
    shipment_price: freight,
    promotion_price: listPrice - goods.totalPrice,
    coupon_price: coupon?.reduction ?? 0,
    couponitem_uuid: coupon?.coupon?.uuid,
    credit: submission.use_credit,
    credit_price: creditPrice,
    addressbook_data,
    receipt_data: title && copyOfTitle(title),
    message: submission.message,
    ...answersTo(config, submission),
    ...deliveryWindow(config, submission),
  });
  // Goes through the payable lines only, so a selected line with an obstacle remains in the cart.
  for (const { line } of goods.payable) records.remove(cartLineTable, line);
  // Otherwise the coupon picker would go on advising for goods that are already ordered.
  for (const basket of records.all(lastBasketTable, { siteuser_id })) records.remove(lastBasketTable, basket);
  return { status: 'success', order };
}
