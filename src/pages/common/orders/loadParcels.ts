import type { DarurVykProxy } from '../../../runtime/proxy';
import { listRecords } from '../records';
import type { Parcel, ParcelData } from './orderRecords';

/** All parcels of an order, each with its trace oldest first. A refusal rejects. */
export const loadParcels = (vyk: DarurVykProxy, orderUuid: string | null | undefined): Promise<Parcel[]> =>
  listRecords<ParcelData>(vyk, 'qorexp_express_api.get_delivery_list', { filters: { item_uuid: orderUuid } });
