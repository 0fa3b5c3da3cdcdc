/*
 * Decides which buttons and notes the card of a sale request offers. `offeredSteps` tests the
 * request's review state, payment and push and the linked car's listing against a table, and joins
 * the offers of all rows that hold. A button carries the event string that names its store action,
 * while a note has no key.
 */
import type { SaleData } from '../common/cars/saleRecords';

/**
 * The review has succeeded, as key_2 is the tab 审核成功, and the service fee is still unpaid.
 */
export const isFeeDue = (sale: SaleData) => sale.sale_car_status === 'key_2' && !sale.pay_service_fee;

/**
 * The middle part of a key is the event, the last the action in the garage's store. `pay` and
 * `changeTransfer` share a key, which works because only one of them is offered at a time.
 */
const steps = {
  cancelWaiting: { key: 'View63:onClick:取消出售:', caption: '取消出售' },
  edit: { key: 'View59:onClick:编辑:', caption: '编辑' },
  cancelRejected: { key: 'View62:onClick:取消出售:', caption: '取消出售' },
  resubmit: { key: 'View61:onClick:编辑:', caption: '重新提交' },
  cancelUnpaid: { key: 'View64:onClick:取消出售:', caption: '取消出售' },
  pay: { key: 'View22:onClick:去支付:', caption: '去支付', isMain: true },
  changeTransfer: { key: 'View22:onClick:去支付:', caption: '修改转账凭证', isMain: true },
  refund: { key: 'View69:onClick:申请退款:', caption: '申请退款' },
  viewOrder: { key: 'View55:onClick:clickItem:', caption: '查看订单' },
  withdraw: { key: 'View57:onClick:已推送车源库的车辆-取消出售:', caption: '取消出售' },
  relist: { key: 'View38:onClick:再次发布:', caption: '再次发布', isMain: true },
} as const;

/** A button, or a note that stands among them. */
type Offer =
  | { key: (typeof steps)[keyof typeof steps]['key']; caption: string; isMain?: boolean }
  | { key?: undefined; caption: string; value?: number | null };

/** What a request's card offers, from left to right. Several groups can hold at once. */
export function offeredSteps(sale: SaleData): Offer[] {
  const { sale_car_status: review, push_car, pay_service_fee: isPaid } = sale;
  // Without a linked car both are undefined, and the two rows about the listing cannot hold.
  const { car_status: listing, is_withheld } = sale.car_info_uuid__toone?.data ?? {};
  const groups: [holds: unknown, ...offers: Offer[]][] = [
    [push_car === 'key_0' && review === 'key_0', steps.cancelWaiting, steps.edit],
    [review === 'key_3', steps.cancelRejected, steps.resubmit],
    [
      isFeeDue(sale),
      { caption: '订单号：', value: sale.order_id },
      steps.cancelUnpaid,
      sale.bank_data ? steps.changeTransfer : steps.pay,
    ],
    [
      review === 'key_2' && isPaid && push_car === 'key_0',
      sale.apply_refund ? { caption: '退款审核中...' } : steps.refund,
    ],
    [push_car === 'key_1', steps.viewOrder],
    [listing === 'key_1' && isPaid, steps.withdraw],
    [listing === 'key_4', is_withheld ? { caption: '平台已下架，请联系客服' } : steps.relist],
  ];
  // A paid request with review key_2, `push_car` key_1 and listing key_1 gives 查看订单 and then 取消出售.
  return groups.flatMap(([holds, ...offers]) => (holds ? offers : []));
}
