/*
 * Adds deadlines and display values to orders and their lines. `due` selects the rows whose
 * deadline has passed, and `run` then cancels an unpaid order or confirms the receipt of a sent
 * one, judging by its state. The other functions only compute extra fields from the row and write
 * nothing.
 */
import { clock } from '../../clock.ts';
import { chargeTable } from '../../payments/index.ts';
import { defineRules } from '../../records/index.ts';
import { canRefund } from './canRefund.ts';
import { isTransferInCheck } from './order.ts';
import { cancelOrder, confirmReceipt } from './progress.ts';
import { lineTable, orderTable } from './tables.ts';
import { passed } from './unsetTime.ts';

const named = (name: string | null) => (name ? { data: { name } } : null);

export const orderRules = defineRules(orderTable, {
  settle: {
    // A deadline still at its 1970 default never matches, because `passed` wants a time after
    // 1971. An unpaid order that has a parent is left out.
    due: (now) => ({
      or: [
        { state: 'topay', pay_end_date: passed(now), parent_order_uuid: { isnull: true } },
        { state: 'send', success_end_date: passed(now) },
      ],
    }),
    // It has happened at the deadline, however much later somebody looks.
    run: (order, records) =>
      order.data.state === 'topay'
        ? clock.at(order.data.pay_end_date, () => cancelOrder(records, order, '超时未付款，订单自动取消'))
        : clock.at(order.data.success_end_date, () => confirmReceipt(records, order, '系统自动确认收货，订单已完成')),
  },
  derived: (order, { records }) => ({
    order_id__toone: records.related(order, 'charge_id', chargeTable),
    store_staff_uuid__toone: named(order.data.service_staff_name),
    booking_item_uuid__toone: named(order.data.service_slot_name),
    ...(isTransferInCheck(order) && { _state_display: '转账审核中' }),
  }),
  beside: (order) => ({ _can_refund: canRefund(order) }),
});

export const lineRules = defineRules(lineTable, {
  // The column is marked secret, so the prices go out under this second name.
  beside: ({ data }) => (data.promotion ? { _maxPromotionResult: data.promotion } : {}),
});
