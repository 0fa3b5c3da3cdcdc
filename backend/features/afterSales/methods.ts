/*
 * Lets a buyer ask for a return, exchange or refund for one order line, follow the request, and
 * report the parcel sent back. Opening the form and submitting it go through the same check of
 * line and order, so a form that was allowed when opened can still be refused when sent. A new
 * request starts as 'open', the table's default, and a return parcel is accepted only while it is
 * 'doing'.
 */
import { z } from 'zod';
import { arg, forMembers, listArgs, type MemberContext, type Methods } from '../../methods/index.ts';
import { refuse, Refused } from '../../records/index.ts';
import { canRefund } from '../orders/canRefund.ts';
import { checkPictures, picturesArg } from '../../uploads/checkPictures.ts';
import { takeStep } from '../orders/order.ts';
import { sendParcel } from '../orders/parcels.ts';
import { lineTable, orderTable } from '../orders/tables.ts';
import { refundTypes } from './kinds.ts';
import { isOver, kindOf, requestFor, returnParcelOf } from './refund.ts';
import { refundTable } from './tables.ts';

/** The caller's own line with its order, if a request may be made for it now. */
function openLine({ records, generic }: MemberContext, uuid: string | undefined) {
  const line = generic.own(lineTable, uuid);
  const order = generic.own(orderTable, line.data.order_uuid);
  const earlier = requestFor(records, line.uuid);
  // A request refused while the order was 'tosend' blocks a new one until the order's state
  // changes; a paid-back line stays blocked.
  if (earlier && !isOver(earlier, order)) throw new Refused('该商品已申请过售后');
  if (!canRefund(order)) throw new Refused('该订单当前不能申请售后');
  return { line, order, earlier };
}

/**
 * The first picture doubles as the cover; an empty list gives 'blank.png'.
 */
const withCover = (images: { value: string }[]) => ({ images, image: images[0]?.value ?? 'blank.png' });

export const methods = {
  'qororder_refund_web.list': forMembers(listArgs, (kwargs, { generic }) =>
    generic.list(refundTable, kwargs, { is_replaced: false }),
  ),

  'qororder_refund_web.detail': forMembers({ orderitem_uuid: arg.uuid }, ({ orderitem_uuid }, { records, caller }) => {
    const object = requestFor(records, orderitem_uuid);
    // The lookup goes by line alone, so ownership is tested here, and another member's request
    // gets the same answer as no request.
    return object?.data.siteuser_id === caller.siteuser.id ? { status: 'success', object } : refuse('没有售后申请');
  }),

  'qororder_refund_web.get_apply_data': forMembers({ orderitem_uuid: arg.uuid }, ({ orderitem_uuid }, context) => ({
    status: 'success',
    object: openLine(context, orderitem_uuid).line,
  })),

  'qororder_refund_web.apply': forMembers(
    {
      orderitem_uuid: arg.uuid,
      type: z.enum(refundTypes, '请选择售后类型'),
      request_description: arg.text,
      images: picturesArg,
    },
    ({ orderitem_uuid, type, request_description, images }, context) => {
      const { records, caller } = context;
      const { line, order, earlier } = openLine(context, orderitem_uuid);
      if (!request_description.trim()) throw new Refused('请先填写申请理由');
      // Goods that have not left cannot come back, so 'refund', 'exchange' and also 'express' are
      // turned down.
      if (order.data.state === 'tosend' && type !== 'refund_money') throw new Refused('商品尚未发货，请选择“仅退款”');
      checkPictures(records, images);
      const subject = { siteuser_id: caller.siteuser.id, order_uuid: order.uuid, orderitem_uuid: line.uuid };
      // requestFor expects one request per line with is_replaced false, so the old one gives way
      // before the new one is created.
      if (earlier) records.update(refundTable, earlier, { is_replaced: true });
      const object = records.create(refundTable, { ...subject, type, request_description, ...withCover(images) });
      takeStep(records, order, `买家申请售后：${line.data.product_name}`);
      return { status: 'success', object };
    },
  ),

  'qororder_refund_web.submit_delivery': forMembers(
    {
      refund_uuid: arg.uuid,
      orderitem_uuid: arg.uuid,
      express_uuid: arg.uuid,
      express_no: arg.text,
      remark: arg.text,
      images: picturesArg,
    },
    ({ refund_uuid, orderitem_uuid, express_uuid, express_no, remark, images }, { records, generic }) => {
      const refund = generic.own(refundTable, refund_uuid);
      // The line may be left out, but one that is sent has to match the request.
      if (orderitem_uuid && orderitem_uuid !== refund.data.orderitem_uuid)
        throw new Refused('售后申请与商品不符，请返回后重试');
      if (!kindOf(refund).returnsGoods || refund.data.state !== 'doing') throw new Refused('当前售后申请无需寄回商品');
      if (returnParcelOf(records, refund)) throw new Refused('已提交过寄回物流信息');
      checkPictures(records, images);
      const order = generic.own(orderTable, refund.data.order_uuid);
      takeStep(records, order, '买家已寄回商品');
      // The type 'tocompany' and refund_uuid are what returnParcelOf searches by, so this row is
      // what makes a second submission fail above.
      const more = { type: 'tocompany' as const, item_uuid: order.uuid, refund_uuid, remark, ...withCover(images) };
      return { status: 'success', object: sendParcel(records, { express_uuid, express_no }, more) };
    },
  ),
} satisfies Methods;
