import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreContext } from '../../../runtime/store';
import { listRecords } from '../records/listRecords';
import { requireMember, type Member } from '../records/member';
import { type Car, type DataRecord, listKwargs } from '../records/records';

/** A car that a member keeps. */
export type Favourite = DataRecord<{
  car_info_uuid?: string;
  member_uuid?: string;
  car_info_uuid__toone?: Car | null;
}>;

export interface FavouritesState {
  member: Member | null;
  /** What favourites are asked for: the cars' status, "" for any, and whose they are. */
  formData: { data__car_status: string; data__member_uuid: string | null };
}

const MOST = 999;

/** Loads the member behind the login gate; answers whether there is one. */
export async function loadOwner(vyk: DarurVykProxy, { commit }: StoreContext<FavouritesState>): Promise<boolean> {
  const member = await requireMember(vyk);
  commit('setState', { 'state.member': member, 'state.formData.data__member_uuid': member?.uuid ?? null });
  return member !== null;
}

/** The member's favourites. Without a member the filter would be empty, and find everybody's. */
export async function loadFavourites(vyk: DarurVykProxy, { formData }: FavouritesState): Promise<Favourite[]> {
  if (!vyk.getLoginSiteuserId()) return [];
  if (!formData.data__member_uuid) throw new Error('The favourites need their member, who could not be loaded.');
  return listRecords(vyk, 'collect_vehicle_admin.list', listKwargs({ limit: MOST, filters: formData }));
}
