import { z } from 'zod';
import { areaTree, type Area } from '../../geo/areaTree.ts';
import { describePoint, majorCities, metresBetween, toChineseMap, type Point } from '../../geo/position.ts';
import { arg, forAll, type Methods } from '../../methods/index.ts';
import { refuse } from '../../records/index.ts';
import { cities } from '../stores/sample.ts';
import { pointAsNumbers, pointAsText } from './pointArgs.ts';

/** In metres a second, through a town. */
const speeds = { driving: 9, bicycling: 4, walking: 1.2 };
/** How much longer roads are than the straight line. */
const DETOUR = 1.3;

const found = (object: unknown) => ({ status: 'success', object });

const withDescendants = (areas: Area[] = []): Area[] =>
  areas.flatMap((area) => [area, ...withDescendants(area.children)]);

const idOf = ({ code }: Area) => code.padEnd(6, '0');
const toRegions = (areas: Area[] = []) => areas.map((area) => ({ id: idOf(area), name: area.name }));

/** As exact as the known points are: the middle of the city that the text names. */
const findCity = (text: string): Point | undefined =>
  majorCities().find(({ name }) => text.includes(name.replace(/市$/, '')))?.point;

export const geoTools = {
  'qzapi__ptools_lbs.distance': forAll({ from: pointAsNumbers, to: pointAsNumbers }, ({ from, to }) =>
    found({ distance: metresBetween(from, to) }),
  ),

  'qzapi__ptools_lbs.distance_matrix': forAll(
    { from: pointAsText, to: pointAsText, mode: z.enum(['driving', 'bicycling', 'walking'], '不支持该出行方式') },
    ({ from, to, mode }) => {
      const distance = Math.round(metresBetween(from, to) * DETOUR);
      return found({ rows: [{ elements: [{ distance, duration: Math.round(distance / speeds[mode]) }] }] });
    },
  ),

  'qzapi__ptools_lbs.gcoder': forAll({ location: pointAsNumbers }, ({ location }) =>
    found({ address: describePoint(location).address }),
  ),

  'qzapi__ptools_lbs.gcoder_verbose': forAll({ location: pointAsNumbers }, ({ location }) =>
    found(describePoint(location)),
  ),

  'qzapi__ptools_lbs.geocoder': forAll({ address: arg.text }, ({ address }) => {
    const point = findCity(address);
    return point ? found(describePoint(point)) : refuse('没有找到该地址');
  }),

  /** There is no table of networks here: whoever reaches this backend is taken to be in the company's home city. */
  'qzapi__ptools_lbs.ip': forAll({ ip: z.ipv4('IP 地址格式不正确') }, ({ ip }) =>
    found({ ip, ...describePoint(findCity(cities[0].name)!) }),
  ),

  /** The regions of that name, or those within the one with that id; with neither, the provinces. */
  'qzapi__ptools_lbs.region': forAll({ id: arg.text, keyword: arg.text }, ({ id, keyword }) => {
    const areas = withDescendants(areaTree());
    if (keyword) return found(toRegions(areas.filter(({ name }) => name.includes(keyword))));
    if (!id) return found(toRegions(areaTree()));
    const area = areas.find((known) => idOf(known) === id);
    return area ? found(toRegions(area.children)) : refuse('没有该行政区划');
  }),

  'qzapi__ptools_lbs.translate': forAll({ locations: z.array(pointAsNumbers, '请提供坐标列表') }, ({ locations }) =>
    found({ locations: locations.map(toChineseMap).map(([lat, lng]) => ({ lat, lng })) }),
  ),
} satisfies Methods;
