import { memberTable, notFound, Refused, type Key, type Records } from '../../records/index.ts';
import { carTable } from '../cars/tables.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { toWholeFen } from '../orders/dues.ts';
import { createListing, type ListingTerms } from './createListing.ts';
import { fee } from './fee.ts';
import { hasTwinOnSale, isListed } from './isListed.ts';
import { saleTable, vehicleTable, type Sale } from './tables.ts';

// The company's side of a sale request. No page takes these steps.

type SaleData = Sale['data'];

/** Lays `changes` over the request, all or nothing, if it is in a state that `allows` the step. */
function step(
  records: Records,
  key: Key,
  allows: (data: SaleData) => unknown,
  changes: (sale: Sale) => Partial<SaleData>,
): Sale {
  return records.transaction(() => {
    const sale = records.get(saleTable, key);
    if (!sale) throw notFound();
    if (!allows(sale.data)) throw new Refused('卖车申请的当前状态不允许此操作');
    return records.update(saleTable, sale, changes(sale));
  });
}

const isUndecided = ({ sale_car_status }: SaleData) => sale_car_status === 'key_0' || sale_car_status === 'key_1';

/** From now on the seller can neither edit nor cancel it. `reviewer` is a member's uuid. */
export const startReview = (records: Records, key: Key, reviewer: string) =>
  step(
    records,
    key,
    ({ sale_car_status }) => sale_car_status === 'key_0',
    () => ({ sale_car_status: 'key_1', audit_user: reviewer }),
  );

export const rejectSale = (records: Records, key: Key, reason: string) =>
  step(records, key, isUndecided, ({ data }) => {
    sendMessage(records, records.get(memberTable, data.member_uuid)!.data.siteuser_id!, {
      message_type: 'car',
      name: '卖车申请未通过',
      description: `您的卖车申请未通过审核：${reason}`,
      vykhref: 'app_usedcar-order_list',
    });
    return { sale_car_status: 'key_3', audit_reason: reason };
  });

/** Asks a fee of `yuan` of the seller. */
export const approveSale = (records: Records, key: Key, yuan: number) =>
  step(records, key, isUndecided, (sale) => {
    fee.demand(records, records.update(saleTable, sale, { service_fee: toWholeFen(yuan) }));
    return { sale_car_status: 'key_2', refund_status: false };
  });

/** The transfer, or the cash, that the seller announced has come. */
export function confirmFee(records: Records, key: Key): void {
  const sale = records.get(saleTable, key);
  if (!sale) throw notFound();
  fee.receive(records, sale);
}

export function refuseFeeTransfer(records: Records, key: Key): void {
  const sale = records.get(saleTable, key);
  if (!sale) throw notFound();
  fee.refuseTransfer(records, sale);
}

function list(records: Records, sale: Sale, terms: ListingTerms): Partial<SaleData> {
  const vehicle = records.get(vehicleTable, sale.data.user_vehicle_uuid);
  if (isListed(records, sale.data.user_vehicle_uuid) || hasTwinOnSale(records, vehicle))
    throw new Refused('该车辆已经上架，不能重复出售');
  return { push_car: 'key_1', car_info_uuid: createListing(records, sale, terms).uuid };
}

/** Puts the car on sale, once; the answer's `car_info_uuid` names it. */
export const listSale = (records: Records, key: Key, terms: ListingTerms) =>
  step(
    records,
    key,
    ({ pay_service_fee, apply_refund, push_car }) => pay_service_fee && !apply_refund && push_car === 'key_0',
    (sale) => list(records, sale, terms),
  );

/**
 * Grants the refund that the seller asked for, into their balance. The garage knows no "refunded", so the request ends
 * as a failed one that says why: it can be cancelled, or submitted anew.
 */
export const refundFee = (records: Records, key: Key) =>
  step(
    records,
    key,
    ({ apply_refund }) => apply_refund,
    (sale) => {
      fee.payBack(records, sale);
      return {
        sale_car_status: 'key_3',
        audit_reason: '已按您的申请终止出售，服务费已退回余额。',
        pay_service_fee: false,
        apply_refund: false,
        refund_status: true,
      };
    },
  );

/** Notes that the proceeds of a sold car have gone to the seller's bank account. */
export const payOut = (records: Records, key: Key) =>
  step(
    records,
    key,
    ({ car_info_uuid, uer_payment }) =>
      !uer_payment && records.count(carTable, { uuid: car_info_uuid, car_status: 'key_2' }),
    () => ({ uer_payment: true }),
  );
