import type { Records } from '../records/index.ts';
import { majorCities, type Point } from './position.ts';

interface MapPlace {
  name: string;
  latitude: number;
  longitude: number;
  /** The zoom from which a map has room for the name. */
  zoom: number;
}

const place = (name: string, [latitude, longitude]: Point, zoom: number): MapPlace => ({
  name,
  latitude,
  longitude,
  zoom,
});

/** What a map without the map service can name: the large cities and the company's stores. */
export function listPlaces(records: Records): MapPlace[] {
  const cities = majorCities().map(({ name, point }) => place(name, point, 4));
  const stores = records.all(records.table('store_info')).flatMap(({ data: { name, lon_lat } }) => {
    const [longitude, latitude] = String(lon_lat ?? '')
      .split(',')
      .map(Number);
    return name && longitude && latitude ? [place(String(name), [latitude, longitude], 11)] : [];
  });
  return [...cities, ...stores];
}
