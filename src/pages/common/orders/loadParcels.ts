import type { DarurVykProxy } from '../../../runtime/proxy';
import { rowsOf, type ListReply } from '../records';
import type { Parcel, ParcelData } from './orderRecords';

/** All parcels of an order, each with its trace oldest first. A refusal rejects. */
export async function loadParcels(vyk: DarurVykProxy, orderUuid: string | null | undefined): Promise<Parcel[]> {
  const reply: ListReply<ParcelData> = await vyk.app.run('qorexp_express_api.get_delivery_list', {
    filters: { item_uuid: orderUuid },
  });
  if (!Array.isArray(reply?.objects)) throw new Error(`The parcels were refused: ${reply?.message}`);
  return rowsOf(reply);
}
