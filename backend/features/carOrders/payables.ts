/*
 * Answers findPayable for car deposits and for sellers' service fees. Each listener looks for a
 * row with the given uuid that belongs to the asking user, and returns null if it finds none.
 * Choosing cash or a transfer records how the money is to come, without marking anything as paid.
 */
import { memberTable } from '../../records/index.ts';
import { findPayable } from '../orders/payables.ts';
import { saleTable } from '../selling/tables.ts';
import { carOrderTable } from './tables.ts';

export const payableDeposit = findPayable.on((records, { uuid, siteuserId }) => {
  const order = records.find(carOrderTable, { uuid, siteuser_id: siteuserId });
  if (!order) return null;
  return {
    chargeId: order.data.order_id,
    detailPage: 'app_usedcar-buy_car_order_detail',
    remark: `购车定金，订单 ${order.data.order_id}`,
    onCashOnDelivery: () => records.update(carOrderTable, order, { payment_code: 'CODPAY' }),
    onTransfer: (bank_data) => records.update(carOrderTable, order, { payment_code: 'BANK', bank_data }),
  };
});

export const payableFee = findPayable.on((records, { uuid, siteuserId }) => {
  // A sale names its seller by member uuid, not by user id, so the member is looked up first.
  const seller = records.find(memberTable, { siteuser_id: siteuserId });
  const sale = records.find(saleTable, { uuid, member_uuid: seller?.uuid });
  if (!sale) return null;
  return {
    chargeId: sale.data.order_id,
    detailPage: 'app_usedcar-sale_car_order_detail',
    remark: `卖车服务费，订单 ${sale.data.order_id}`,
    onCashOnDelivery: () => records.update(saleTable, sale, { payment_code: 'CODPAY' }),
    onTransfer: (bank_data) => records.update(saleTable, sale, { payment_code: 'BANK', bank_data }),
  };
});
