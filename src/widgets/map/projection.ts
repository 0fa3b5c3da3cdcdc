import type { MapPoint } from './mapTypes';
import { toWorld, worldSize, type Place } from './mercator';
import type { Camera } from './useMapGestures';

export interface ScreenPoint {
  left: number;
  top: number;
}

/** Where a place stands in the map's view. */
export type Projection = (place: Place) => ScreenPoint;

export interface Size {
  width: number;
  height: number;
}

export function createProjection({ centre, zoom }: Camera, { width, height }: Size): Projection {
  const pixels = worldSize(zoom);
  return (place) => {
    const { x, y } = toWorld(place);
    return { left: (x - centre.x) * pixels + width / 2, top: (y - centre.y) * pixels + height / 2 };
  };
}

/** The place that a page gave in numbers or in texts. */
export function placeOf({ longitude, latitude }: Partial<MapPoint>): Place | null {
  const place = { longitude: parseFloat(String(longitude)), latitude: parseFloat(String(latitude)) };
  return Number.isFinite(place.longitude) && Number.isFinite(place.latitude) ? place : null;
}
