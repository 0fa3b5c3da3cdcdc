/*
 * Describes the service fee of a sale request to the shared handling of dues: its amount, its
 * payer, and when it is owed.
 */
import { memberTable } from '../../records/index.ts';
import { defineDue } from '../orders/dues.ts';
import { saleTable } from './tables.ts';

export const fee = defineDue(saleTable, {
  name: 'sale fee',
  caption: '卖车服务费',
  occasion: '您的卖车申请已通过审核',
  reminder: '请先支付服务费',
  detailPage: 'app_usedcar-sale_car_order_detail',
  paymentPage: 'app_usedcar-payment_page',
  resultPage: 'app_usedcar-payment_result',
  yuanOf: ({ service_fee }) => service_fee,
  // The request holds a member's uuid, while the payer is a site user, hence the lookup.
  payerOf: ({ member_uuid }, records) => records.get(memberTable, member_uuid)!.data.siteuser_id!,
  // An unreviewed request has a fee of 0 too, and nothing to pay.
  isDue: ({ sale_car_status, pay_service_fee }) => sale_car_status === 'key_2' && !pay_service_fee,
  paid: { pay_service_fee: true },
});
