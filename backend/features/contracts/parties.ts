import { memberTable, type Records } from '../../records/index.ts';
import { carOrderTable, type CarOrder } from '../carOrders/tables.ts';
import { carTable } from '../cars/tables.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import type { ContractEntry } from './tables.ts';

// Buyer and seller each have a contract of their own with the company, so neither reads the other's identity number.

/** Null for a car of the company's own. */
function sellerOf(records: Records, carUuid: string): number | null {
  const car = records.get(carTable, carUuid);
  return (car && records.related(car, 'sale_car_user_uuid', memberTable)?.data.siteuser_id) ?? null;
}

export const isParty = (records: Records, siteuser_id: number, car_info_uuid: string): boolean =>
  sellerOf(records, car_info_uuid) === siteuser_id ||
  records.count(carOrderTable, { car_info_uuid, siteuser_id, order_status: { not: 'key_2' } }) > 0;

/** The company stands by what it has sealed, and by a deal: the buyer's paid deposit, or the seller's sold car. */
export function isAgreed(records: Records, { data }: ContractEntry): boolean {
  const { is_sealed, car_info_uuid, member_uuid } = data;
  if (is_sealed || !car_info_uuid) return is_sealed;
  const siteuser_id = records.get(memberTable, member_uuid)?.data.siteuser_id ?? null;
  if (siteuser_id !== null && sellerOf(records, car_info_uuid) === siteuser_id)
    return records.count(carTable, { uuid: car_info_uuid, car_status: 'key_2' }) > 0;
  return records.count(carOrderTable, { car_info_uuid, siteuser_id, deposit_type: 'key_1' }) > 0;
}

/** No page leads to the templates: this message does. */
export function askPartiesToSign(records: Records, { data: { siteuser_id, car_info_uuid } }: CarOrder): void {
  const ask = (party: number, name: string, news: string) =>
    sendMessage(records, party, {
      message_type: 'order',
      name,
      description: `${news}，请选择合同模板，在线填写并签署。`,
      vykhref: `app_usedcar-qorsigned_contracttemple?car_uuid=${car_info_uuid}&id=${party}`,
    });
  ask(siteuser_id, '请签署购车合同', '您的车辆已交付');
  const seller = sellerOf(records, car_info_uuid);
  if (seller) ask(seller, '请签署售车合同', '您的车辆已售出');
}
