import { memberTable, siteuserTable, type Records } from '../../records/index.ts';
import { hasOpenRequest } from '../afterSales/refund.ts';
import { carOrderTable } from '../carOrders/tables.ts';
import { carTable } from '../cars/tables.ts';
import { merchantTable } from '../merchants/tables.ts';
import { lineTable, orderTable } from '../orders/tables.ts';
import { pendingMoney } from '../promoters/commissions.ts';
import { withdrawalTable } from '../promoters/tables.ts';
import { saleTable, type Sale } from '../selling/tables.ts';

/** A car that the company sells, or has sold and not paid for yet. One that its seller withdrew can be lost. */
function hasOpenSale(records: Records, siteuser_id: number): boolean {
  const member_uuid = records.find(memberTable, { siteuser_id })?.uuid;
  const carOf = (sale: Sale) => records.related(sale, 'car_info_uuid', carTable);
  return (
    records.count(carTable, { sale_car_user_uuid: member_uuid, car_status: { in: ['key_1', 'key_5'] } }) > 0 ||
    records
      .all(saleTable, { member_uuid, uer_payment: false })
      .some((sale) => (sale.data.pay_service_fee || sale.data.bank_data) && carOf(sale)?.data.car_status !== 'key_4')
  );
}

const isOpen = { state: { in: ['topay', 'tosend', 'send'] } } as const;

/** Buyers wait for goods of the user's store. */
function owesGoods(records: Records, siteuser_id: number): boolean {
  const store_uuid = records.find(merchantTable, { siteuser_id })?.uuid;
  const ordered = records.all(lineTable, { store_uuid }).map(({ data }) => data.order_uuid);
  return records.count(orderTable, { ...isOpen, uuid: { in: ordered } }) > 0;
}

const yuan = (fen: number) => (fen / 100).toFixed(2);

/** What would be lost with the account, as its owner is told; null when it can go. */
export function obstacleToDeletion(records: Records, siteuser_id: number): string | null {
  const balance = records.get(siteuserTable, siteuser_id)?.data.pshop_money ?? 0;
  if (balance > 0) return `账户还有余额 ¥${yuan(balance)}，请用完后再申请注销`;
  // One that is refused comes back into the balance.
  if (records.count(withdrawalTable, { siteuser_id, state: 'open' }) > 0)
    return '您有提现申请正在处理，请完成后再申请注销';

  const commission = pendingMoney(records, siteuser_id);
  if (commission > 0) return `您还有佣金 ¥${yuan(commission)} 尚未到账，请到账并用完后再申请注销`;

  const order = records.find(orderTable, { ...isOpen, siteuser_id });
  if (order) return `订单“${order.data.product_name}”尚未完成，请完成或取消后再申请注销`;
  if (hasOpenRequest(records, { siteuser_id })) return '您有售后申请正在处理，请完成后再申请注销';
  if (owesGoods(records, siteuser_id)) return '您的店铺还有未完成的订单，请暂停营业，待订单完成后再申请注销';

  const carOrder = records.find(carOrderTable, { siteuser_id, order_status: { in: ['key_0', 'key_1'] } });
  if (carOrder) return '您有购车订单尚未完成，请完成或取消后再申请注销';
  return hasOpenSale(records, siteuser_id) ? '您有车辆正在出售或待结清车款，请取消出售或结清后再申请注销' : null;
}
