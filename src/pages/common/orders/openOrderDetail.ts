import type { GoToOptions } from '../../../runtime/navigate';
import type { DarurVykProxy } from '../../../runtime/proxy';
import type { PayableData } from './orderRecords';

/** Opens the detail page that an order names for its kind, or else the general one. */
export function openOrderDetail(
  vyk: DarurVykProxy,
  { uuid, data }: { uuid: string; data?: PayableData },
  options: GoToOptions,
): void {
  if (data?.vykhref_orderdetail) vyk.goToHref(`${data.vykhref_orderdetail}?uuid=${uuid}`, options);
  else vyk.app.goToPappUrl('qororder_orderdetail', { uuid }, options);
}
