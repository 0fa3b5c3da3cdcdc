/** A point of the whole map, which is 1 wide and 1 high. */
export interface WorldPoint {
  x: number;
  y: number;
}

export interface Place {
  longitude: number;
  latitude: number;
}

const TILE_SIZE = 256;
const toRadians = Math.PI / 180;

/** The width of the whole map in screen pixels. */
export const worldSize = (zoom: number) => TILE_SIZE * 2 ** zoom;

export const toWorld = ({ longitude, latitude }: Place): WorldPoint => ({
  x: (longitude + 180) / 360,
  y: (1 - Math.asinh(Math.tan(latitude * toRadians)) / Math.PI) / 2,
});

export const toPlace = ({ x, y }: WorldPoint): Place => ({
  longitude: x * 360 - 180,
  latitude: Math.atan(Math.sinh(Math.PI * (1 - 2 * y))) / toRadians,
});
