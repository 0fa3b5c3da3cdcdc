/*
 * Describes the car deposit as a due: its amount in yuan, its payer and its pages. Payment changes
 * both fields that isDepositDue tests, so a paid order, like a cancelled one, is no longer due.
 */
import { defineDue } from '../orders/dues.ts';
import { carOrderTable, type CarOrder } from './tables.ts';

export const isDepositDue = ({ order_status, deposit_type }: CarOrder['data']) =>
  order_status === 'key_0' && deposit_type === 'key_0';

export const deposit = defineDue(carOrderTable, {
  name: 'car deposit',
  caption: '购车定金',
  occasion: '已为您保留车辆',
  reminder: '请先支付定金',
  detailPage: 'app_usedcar-buy_car_order_detail',
  paymentPage: 'app_usedcar-buy_payment',
  resultPage: 'app_usedcar-buy_result',
  yuanOf: (data) => data.deposit,
  payerOf: ({ siteuser_id }) => siteuser_id,
  isDue: isDepositDue,
  paid: { deposit_type: 'key_1', order_status: 'key_1' },
});
