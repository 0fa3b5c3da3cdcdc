import type { Point } from '../../config/placeSettings';
import type { DarurVykProxy } from '../../runtime/proxy';
import type { Refusal } from '../../runtime/refusal';
import { isGranted } from '../common/behaviours';
import type { Area } from '../common/places/city';

/** A recommendation brings its area under `ad_info`, a suggestion in its own fields. */
export interface Place extends Partial<Area> {
  id: string;
  title?: string;
  address?: string;
  location?: { lat: number; lng: number };
  ad_info?: Partial<Area>;
  /** In metres from where the search was made. */
  _distance?: number;
}

export interface PlacesReply {
  object?: { data?: { data?: Place[] } };
}

export const asText = ({ latitude, longitude }: Point) => `${latitude},${longitude}`;

/** The search area of 1000 metres around a point. */
export const nearby = (point: Point) => `nearby(${asText(point)},1000,1)`;

/** The places of a search's answer; null for a refusal, which the user is told. */
export const placesOf = (vyk: DarurVykProxy, reply: PlacesReply | Refusal, fallback: string): Place[] | null =>
  isGranted(vyk, reply, fallback) ? (reply.object?.data?.data ?? []) : null;

/** The places that can be put on a map. */
export const located = (places: Place[]) =>
  places.flatMap(({ location, ...place }) => (location ? { ...place, location } : []));

export const pointOf = ({ lat, lng }: { lat: number; lng: number }): Point => ({ longitude: lng, latitude: lat });
