import { z } from 'zod';
import { arg, forMembers, type MemberContext, type Methods } from '../../methods/index.ts';
import {
  changeChannel,
  channelCodes,
  chargeTable,
  checkUnannounced,
  dueCharge,
  payChargeFromBalance,
} from '../../payments/index.ts';
import { notFound, Refused } from '../../records/index.ts';
import { checkPictures, picturesArg } from '../../uploads/checkPictures.ts';
import type { PaymentCode } from './kinds.ts';
import { unpaidChildOf } from './order.ts';
import { findPayable, type Payable } from './payables.ts';
import { checkOffered, checkPayable, combinePayment, payableOrder } from './paying.ts';
import { orderTable } from './tables.ts';

/** The caller's own order, or whatever else of theirs is paid like one. */
export function ownPayable({ records, caller }: MemberContext, uuid = ''): Payable {
  const siteuserId = caller.siteuser.id;
  const order = records.find(orderTable, { uuid, siteuser_id: siteuserId });
  const payable = order ? payableOrder(records, order) : findPayable.call(records, { uuid, siteuserId }).find(Boolean);
  if (!payable) throw notFound();
  return payable;
}

function duePayable(context: MemberContext, uuid: string | undefined, code: PaymentCode): Payable {
  const payable = ownPayable(context, uuid);
  checkOffered(context.records, code);
  payable.check?.(code);
  const { charge } = dueCharge(context.records, payable.chargeId);
  if (code !== 'BANK') checkUnannounced(charge);
  return payable;
}

const done = { status: 'success' };

export const paymentMethods = {
  'qororder_order.get_payment_data': forMembers({ uuid: arg.uuid }, ({ uuid }, { records, generic }) => {
    const asked = generic.own(orderTable, uuid);
    // Once the balance has paid its part, what is left to pay is the child order.
    const order = unpaidChildOf(records, asked) ?? asked;
    // Each payment begins with this call, and only Alipay announces itself after it: so WeChat Pay is set here.
    changeChannel(records, order.data.charge_id, 'WXPAY');
    return { ...done, object: order, related_url: '', afterpays: [] };
  }),

  /** A charge keeps the return link that it was made with, whatever `return_url` is sent. */
  'qororder_payment.update_return_url': forMembers(
    { order_id: arg.text, paymethod_code: z.enum([...channelCodes, 'BANK']) },
    ({ order_id, paymethod_code: code }, { records, generic, caller }) => {
      // An order is named by its number, anything else by its charge.
      const order = records.find(orderTable, { order_id, siteuser_id: caller.siteuser.id });
      const charge = generic.own(chargeTable, order?.data.charge_id ?? (Number(order_id) || null));
      const { subject } = dueCharge(records, charge.id);
      const paidFor = records.get(orderTable, subject.uuid);
      checkOffered(records, code);
      if (paidFor) checkPayable(paidFor, code);
      if (code !== 'BANK') changeChannel(records, charge.id, code);
      return done;
    },
  ),

  'qororder_user.submit_money_pay': forMembers({ uuid: arg.uuid }, ({ uuid }, context) => {
    const { chargeId, remark } = duePayable(context, uuid, 'MONEY');
    payChargeFromBalance(context.records, chargeId, remark);
    return done;
  }),

  /** The parts are worked out here: the page's `composeList` is not read. */
  'qororder_user.submit_money_wxpay_pay': forMembers({ uuid: arg.uuid }, ({ uuid }, { records, generic }) => {
    const child = combinePayment(records, generic.own(orderTable, uuid));
    return { ...done, system_order: records.get(chargeTable, child.data.charge_id) };
  }),

  'qororder_user.submit_codpay': forMembers({ uuid: arg.uuid }, ({ uuid }, context) => {
    duePayable(context, uuid, 'CODPAY').onCashOnDelivery();
    return done;
  }),

  'qororder_user.submit_bank_data': forMembers(
    { uuid: arg.uuid, bank_remark: arg.text, bank_images: picturesArg },
    ({ uuid, bank_remark, bank_images }, context) => {
      const payable = duePayable(context, uuid, 'BANK');
      if (!bank_remark) throw new Refused('请输入付款备注');
      if (bank_images.length === 0) throw new Refused('请上传转账凭证');
      checkPictures(context.records, bank_images);
      payable.onTransfer({ bank_remark, bank_images });
      return done;
    },
  ),
} satisfies Methods;
