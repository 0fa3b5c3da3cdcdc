import { describeDistrict } from './areaTree.ts';

export type Point = [latitude: number, longitude: number];

/** The middle of a central district of each large city: enough to tell in which city somebody is. */
const centres: [adcode: string, ...Point][] = [
  ['110101', 39.929, 116.416],
  ['120101', 39.117, 117.215],
  ['130102', 38.037, 114.539],
  ['140106', 37.863, 112.563],
  ['150105', 40.808, 111.702],
  ['210102', 41.79, 123.42],
  ['210202', 38.919, 121.645],
  ['220102', 43.864, 125.35],
  ['230102', 45.756, 126.617],
  ['310101', 31.231, 121.485],
  ['310117', 31.032, 121.228],
  ['310118', 31.15, 121.124],
  ['320102', 32.049, 118.798],
  ['320508', 31.311, 120.617],
  ['330106', 30.26, 120.13],
  ['330203', 29.86, 121.551],
  ['340104', 31.852, 117.26],
  ['350102', 26.082, 119.304],
  ['350203', 24.446, 118.083],
  ['360102', 28.685, 115.899],
  ['370102', 36.667, 117.077],
  ['370202', 36.075, 120.413],
  ['410105', 34.8, 113.661],
  ['420102', 30.6, 114.309],
  ['430102', 28.185, 113.033],
  ['440106', 23.125, 113.362],
  ['440304', 22.522, 114.055],
  ['450103', 22.786, 108.495],
  ['460106', 20.031, 110.329],
  ['500103', 29.553, 106.569],
  ['510104', 30.656, 104.082],
  ['520102', 26.568, 106.715],
  ['530102', 25.036, 102.707],
  ['540102', 29.654, 91.141],
  ['610104', 34.265, 108.944],
  ['620102', 36.057, 103.825],
  ['630104', 36.628, 101.766],
  ['640104', 38.474, 106.289],
  ['650102', 43.795, 87.632],
];

/** One point for each large city. */
export const majorCities = (): { name: string; point: Point }[] =>
  [...new Map(centres.map(([adcode, ...point]) => [describeDistrict(adcode).city, point]))].map(([name, point]) => ({
    name,
    point,
  }));

const toRadians = Math.PI / 180;

/** Good for comparing distances within one country. */
const squaredDistance = ([latitude, longitude]: Point, other: Point) =>
  (latitude - other[0]) ** 2 + ((longitude - other[1]) * Math.cos(latitude * toRadians)) ** 2;

/** The known district that lies nearest to a point. */
export function findDistrict(point: Point) {
  const distances = centres.map(([, ...centre]) => squaredDistance(point, centre));
  return describeDistrict(centres[distances.indexOf(Math.min(...distances))][0]);
}

/** Where a point lies, as the location service tells it. */
export function describePoint([lat, lng]: Point) {
  const ad_info = findDistrict([lat, lng]);
  const address = [...new Set([ad_info.province, ad_info.city, ad_info.district])].join('');
  return { address, location: { lat, lng }, ad_info };
}

export const METRES_PER_DEGREE = 6371000 * toRadians;

/** The way between two points as the crow flies, in whole metres. */
export function metresBetween([latitude, longitude]: Point, other: Point): number {
  const halfChord = (degrees: number) => Math.sin((degrees * toRadians) / 2) ** 2;
  const narrowing = Math.cos(latitude * toRadians) * Math.cos(other[0] * toRadians);
  const angle = 2 * Math.asin(Math.sqrt(halfChord(other[0] - latitude) + narrowing * halfChord(other[1] - longitude)));
  return Math.round((angle / toRadians) * METRES_PER_DEGREE);
}

/** The semi-major axis and the squared eccentricity of the ellipsoid that the Chinese system is defined on. */
const axis = 6378245;
const eccentricity = 0.00669342162296594;

const waves = (value: number, steps: [size: number, frequency: number][]) =>
  (steps.reduce((sum, [size, frequency]) => sum + size * Math.sin(value * frequency * Math.PI), 0) * 2) / 3;

/** From the satellites' coordinates (WGS-84) to those of Chinese maps (GCJ-02), which are the same outside China. */
export function toChineseMap([latitude, longitude]: Point): Point {
  if (longitude < 72.004 || longitude > 137.8347 || latitude < 0.8293 || latitude > 55.8271)
    return [latitude, longitude];
  const x = longitude - 105;
  const y = latitude - 35;
  const root = Math.sqrt(Math.abs(x));
  const ripple = waves(x, [
    [20, 6],
    [20, 2],
  ]);
  const north =
    -100 +
    2 * x +
    3 * y +
    0.2 * y * y +
    0.1 * x * y +
    0.2 * root +
    ripple +
    waves(y, [
      [20, 1],
      [40, 1 / 3],
      [160, 1 / 12],
      [320, 1 / 30],
    ]);
  const east =
    300 +
    x +
    2 * y +
    0.1 * x * x +
    0.1 * x * y +
    0.1 * root +
    ripple +
    waves(x, [
      [20, 1],
      [40, 1 / 3],
      [150, 1 / 12],
      [300, 1 / 30],
    ]);
  const sine = Math.sin(latitude * toRadians);
  const bend = 1 - eccentricity * sine * sine;
  return [
    latitude + north / (((axis * (1 - eccentricity)) / bend ** 1.5) * toRadians),
    longitude + east / ((axis / Math.sqrt(bend)) * Math.cos(latitude * toRadians) * toRadians),
  ];
}
