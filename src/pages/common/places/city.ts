import type { Point } from '../../../config/placeSettings';
import type { DarurVykProxy, VykProxyBase } from '../../../runtime/proxy';
import { momentOf, toTimeText } from '../../../runtime/dateformat';
import type { StoreContext } from '../../../runtime/store';
import { findRecord } from '../records';

export interface City {
  code: string;
  name: string;
  longitude?: string;
  latitude?: string;
}

/** Where the device was found to be, kept for half an hour. */
export interface CachedPosition {
  time: string;
  name: string;
  longitude_latitude: string;
  type: 'qposition';
  longitude: number;
  latitude: number;
  address?: string;
  province?: string;
  city: string;
  district?: string;
  adcode: string;
}

declare global {
  interface PageStorage {
    /** The one that the user chose. */
    city: City;
    position: CachedPosition;
  }
}

const DEFAULT_CITY: City = { code: '540100', name: '拉萨市' };
const POSITION_LIFE = 30 * 60 * 1000;

/** The city that the user chose; the default one, which is not stored, until there is one. */
const readChosenCity = async (vyk: VykProxyBase): Promise<City> => (await readStoredCity(vyk)) ?? DEFAULT_CITY;

export async function readStoredCity(vyk: VykProxyBase): Promise<City | null> {
  const stored = await vyk.getStorage('city');
  return stored?.code ? stored : null;
}

export const storeCity = (vyk: VykProxyBase, city: City) => vyk.setStorage('city', city);

/** A city's record keeps its uuid, so it is looked up once, by whichever page comes first. */
const cityUuids = new Map<string, Promise<string>>();

async function loadCityUuid(vyk: DarurVykProxy, code: string): Promise<string> {
  const city = await findRecord(vyk, 'regions_admin.list', { data__regions_id: code }, 10);
  if (!city) cityUuids.delete(code);
  return city?.uuid ?? '';
}

function findCityUuid(vyk: DarurVykProxy, { code }: City): Promise<string> {
  const known = cityUuids.get(code);
  if (known) return known;
  const found = loadCityUuid(vyk, code);
  cityUuids.set(code, found);
  found.catch(() => cityUuids.delete(code));
  return found;
}

export interface CityState {
  adcode_item: City | null;
  /** The uuid of the city's own record, by which cars are filtered; "" when the backend knows no such city. */
  city_uuid: string;
}

/** How the pages that show the cars of one city find it. */
export const cityActions = (vyk: DarurVykProxy) => ({
  async loadIpInfo({ commit }: StoreContext<CityState>) {
    commit('setState', { 'state.adcode_item': await readChosenCity(vyk) });
  },

  /** Answers the uuid, too: each load of cars asks for it, and a failure is that load's own. */
  async 查询省市区({ state, commit }: StoreContext<CityState>) {
    const city = state.adcode_item ?? DEFAULT_CITY;
    const uuid = await findCityUuid(vyk, city);
    const isShown = city.code === (state.adcode_item ?? DEFAULT_CITY).code;
    if (isShown && uuid !== state.city_uuid) commit('setState', { 'state.city_uuid': uuid });
    return uuid;
  },
});

export const isFresh = ({ time }: CachedPosition, now = Date.now()) => momentOf(time) + POSITION_LIFE >= now;

const cityCode = (adcode: string) => `${adcode.slice(0, 4)}00`;

export const locationQuestion = {
  beforeModalTitle: '权限使用说明',
  beforeModalBody: '是否允许申请地理位置权限用于查找附近的门店？',
};

export interface Area {
  adcode: string;
  province?: string;
  city: string;
  district?: string;
}

/** Keeps where the device is and what the lookup calls that. */
export function storePosition(
  vyk: VykProxyBase,
  { latitude, longitude }: Point,
  { address, ad_info: { adcode, city, province, district } }: { address?: string; ad_info: Area },
) {
  const position: CachedPosition = {
    time: toTimeText(),
    name: city,
    longitude_latitude: `${longitude},${latitude}`,
    type: 'qposition',
    longitude,
    latitude,
    address,
    province,
    city,
    district,
    adcode,
  };
  return vyk.setStorage('position', position);
}

/** Whether a kept position spares asking the device. */
export const isUsable = (cached: CachedPosition) => Boolean(cached.adcode) && isFresh(cached);

interface FoundPlace {
  address?: string;
  ad_info: Area;
  location?: { lng?: number; lat?: number };
}

/** Asks the device where it is and the backend which city that is; null when either can't tell. */
async function locate(vyk: VykProxyBase): Promise<City | null> {
  const position = await vyk.getLocation({ type: 'gcj02', altitude: false, ...locationQuestion });
  if (position.status === 'error') return null;
  const { latitude, longitude } = position;
  const { data } = await vyk.fetch('post/ptools_lbs/gcoder_verbose', { location: [latitude, longitude] });
  const place = data.object as FoundPlace | undefined;
  if (data.status !== 'success' || !place?.ad_info?.adcode) return null;
  const { adcode, city } = place.ad_info;
  await storePosition(vyk, { latitude, longitude }, place);
  const { lng, lat } = place.location ?? {};
  return { code: cityCode(adcode), name: city, ...(lng && lat && { longitude: String(lng), latitude: String(lat) }) };
}

/** The city that the device is in: from the last half hour's position, or found anew. */
export async function findLocatedCity(vyk: VykProxyBase): Promise<City | null> {
  const cached = await vyk.getStorage('position');
  if (cached && isUsable(cached)) return { code: cityCode(cached.adcode), name: cached.city };
  if (cached) await vyk.setStorage('position', null);
  return locate(vyk);
}
