export interface Point {
  latitude: number;
  longitude: number;
}

function toPoint(text: string): Point {
  const [latitude, longitude] = text.split(',').map(Number);
  return { latitude, longitude };
}

/** What the operator chooses for the pages with places and maps. A point is written "latitude,longitude". */
export const placeSettings = {
  /** Where the nearby search and the suggestions look, and the city in which that is. */
  defaultPoint: toPoint(process.env.EXPO_PUBLIC_DEFAULT_POINT || '29.660361,91.132212'),
  defaultCity: process.env.EXPO_PUBLIC_DEFAULT_POINT_CITY || '拉萨市',
  /** Stands in for the device's position on the address picker's map. */
  defaultFix: toPoint(process.env.EXPO_PUBLIC_DEFAULT_FIX || '29.654,91.141'),

  /** Stored keys: what marks a place on a map, and the middle of the address picker's. */
  markerImage: process.env.EXPO_PUBLIC_MARKER_IMAGE || 'map/pin.svg',
  centreImage: process.env.EXPO_PUBLIC_MAP_CENTRE_IMAGE || 'map/centre.svg',

  /** What the page of the geo tools sends. */
  secondTestPoint: toPoint(process.env.EXPO_PUBLIC_SECOND_TEST_POINT || '29.671204,91.14863'),
  thirdTestPoint: toPoint(process.env.EXPO_PUBLIC_THIRD_TEST_POINT || '29.648932,91.102715'),
  testAddress: process.env.EXPO_PUBLIC_TEST_ADDRESS || '拉萨市城关区青枫街道云杉路18号',
  testIp: process.env.EXPO_PUBLIC_TEST_IP || '203.0.113.18',
};
