/*
 * Holds the state shared by the offer pages and the sign-up forms, and the action that fills it.
 * The action stores the first record found, then parses its position and adds coordinates and a
 * marker if the place is usable. Text and address therefore do not depend on the place.
 */
import { placeSettings } from '../../config/placeSettings';
import { qiniu } from '../../runtime/filters';
import type { DarurVykProxy } from '../../runtime/proxy';
import type { StoreContext } from '../../runtime/store';
import type { MapMarker } from '../../widgets/map/mapTypes';
import { placeOf } from '../../widgets/map/projection';
import { loadState, type LoadState } from '../common/behaviours';
import { listKwargs, listRecords, type DataRecord, type MediaItem } from '../common/records';

/**
 * The values go to the server as the type filter. as const keeps them literal, so OfferType admits
 * just these four.
 */
export const offerTypes = { driving: 'key_0', logistics: 'key_1', loan: 'key_2', recruitment: 'key_3' } as const;
export type OfferType = (typeof offerTypes)[keyof typeof offerTypes];

export interface AdvertisementData {
  name?: string;
  img_files?: MediaItem[] | null;
  body_img?: string;
  body_text?: string;
  /**
   * Switches the map, and on the offer pages the address block as a whole.
   */
  is_show?: boolean;
  address?: string;
  /** Longitude and latitude, joined by a comma. */
  position?: string | null;
  mobile?: string;
}

export interface AdvertisementState extends LoadState {
  isReady: boolean;
  /** One record, whatever the name says. */
  items: Partial<DataRecord<AdvertisementData>>;
  /**
   * Kept as the text cut from position, not as a number.
   */
  longitude: string;
  latitude: string;
  /** Empty while the record tells no usable place. */
  marks: MapMarker[];
}

export const advertisementState: AdvertisementState = {
  ...loadState,
  isReady: false,
  items: {},
  longitude: '',
  latitude: '',
  marks: [],
};

const MARKER_SIZE = 30;

/** The action that loads the first advertisement of a type, and marks its place. */
export const queryAdvertisement =
  (vyk: DarurVykProxy, type: OfferType) =>
  async ({ commit }: StoreContext<AdvertisementState>) => {
    // Up to ten records are asked for, and the first one is used.
    const [record] = await listRecords<AdvertisementData>(
      vyk,
      'advertisement_admin.list',
      listKwargs({ limit: 10, filters: { data__type: type } }),
    );
    // An empty answer is no error: the state stays as it was, and the page decides what to show
    // without a record.
    if (!record) return;
    // Committed before the place is looked at, so that an unusable position does not hold back the
    // record.
    commit('setState', { 'state.items': record });

    const {
      id,
      uuid,
      data: { name: title, position },
    } = record;
    // "121.47" leaves latitude undefined, and a null position gives an empty longitude; placeOf
    // has to turn both down.
    const [longitude, latitude] = (position ?? '').split(',');
    if (!placeOf({ longitude, latitude })) return;
    const icon = { iconPath: qiniu(placeSettings.markerImage), width: MARKER_SIZE, height: MARKER_SIZE };
    // Coordinates and marker go in together, so the map does not meet a mark without its centre.
    commit('setState', {
      'state.longitude': longitude,
      'state.latitude': latitude,
      'state.marks': [{ id, uuid, longitude, latitude, title, position, ...icon }],
    });
  };
