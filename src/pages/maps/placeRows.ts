/*
 * Turns places from a search into rows sorted by their distance from the user. Places without a
 * location are dropped first, since neither distance nor order could be worked out for them.
 */
import type { Point } from '../../config/placeSettings';
import { located, pointOf, type Place } from './locationService';

/** A place with both forms of its area, and how far it is from the user. */
export interface PlaceRow extends Omit<Place, '_distance'> {
  location: NonNullable<Place['location']>;
  /** In whole metres. */
  distance: number;
  _distance: string;
}

const EARTH_RADIUS = 6371000;
const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/**
 * The haversine formula, on a sphere. One degree of latitude gives 6371000 × π / 180, rounded to
 * 111195 metres.
 */
function metresBetween(one: Point, other: Point): number {
  const [from, to] = [toRadians(one.latitude), toRadians(other.latitude)];
  const across = toRadians(other.longitude - one.longitude);
  const chord = Math.sin((to - from) / 2) ** 2 + Math.cos(from) * Math.cos(to) * Math.sin(across / 2) ** 2;
  return Math.round(EARTH_RADIUS * 2 * Math.atan2(Math.sqrt(chord), Math.sqrt(1 - chord)));
}

/**
 * Expects whole metres: 99 gives "100m以内", 1000 stays "1000m" and 1001 becomes "1.00km".
 */
function distanceText(metres: number): string {
  if (metres < 100) return '100m以内';
  return metres > 1000 ? `${(metres / 1000).toFixed(2)}km` : `${metres}m`;
}

/** The nearest first. */
export const placeRows = (places: Place[], user: Point): PlaceRow[] =>
  located(places)
    .map((place) => {
      const { adcode, province, city, district } = place.ad_info ?? place;
      const area = { adcode, province, city, district };
      const distance = metresBetween(user, pointOf(place.location));
      // Later keys win, so the text replaces the numeric `_distance` that the place may have
      // brought.
      return { ...place, ...area, ad_info: place.ad_info ?? area, distance, _distance: distanceText(distance) };
    })
    .sort((one, other) => one.distance - other.distance);
