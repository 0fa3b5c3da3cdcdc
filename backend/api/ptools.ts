/*
 * Answers questions about places: the tree of areas, the district around a point, the list of
 * places and the shift to the coordinates of Chinese maps. Points from a request pass through
 * readPoint, which throws an InputError instead of returning a refusal.
 */
import { areaTree } from '../geo/areaTree.ts';
import { listPlaces } from '../geo/places.ts';
import { describePoint, toChineseMap, type Point } from '../geo/position.ts';
import { PreparedReply } from '../http/json.ts';
import { refuse } from '../records/index.ts';
import { InputError } from '../records/inputError.ts';
import type { Endpoints } from './endpoint.ts';

/**
 * Filled by the first request for the tree and then kept for as long as the process runs.
 */
let areas: PreparedReply | undefined;

/**
 * Takes latitude before longitude. Numeric strings are converted, so ["31.2", "121.5"] gives
 * [31.2, 121.5]; a text such as "here" is no array and throws.
 */
function readPoint(value: unknown): Point {
  const point = Array.isArray(value) ? value.map(Number) : [];
  if (point.length !== 2 || !point.every(Number.isFinite)) throw new InputError('坐标应为 [纬度, 经度]');
  return [point[0], point[1]];
}

export const ptools: Endpoints = {
  'post/ptools/get_area_data': ({ type }: { type?: unknown }) => {
    if (type !== 'area_tree_legacy') return refuse(`没有地区数据 ${String(type)}`);
    return (areas ??= new PreparedReply({ status: 'success', object: areaTree() }));
  },

  'post/ptools_lbs/gcoder_verbose': ({ location }: { location?: unknown }) => ({
    status: 'success',
    object: describePoint(readPoint(location)),
  }),

  'post/ptools_lbs/places': (_kwargs, { records }) => ({ status: 'success', object: listPlaces(records) }),

  /** `type` 1 says that the point comes from the satellites; others are those of Chinese maps already. */
  'post/ptools_lbs/translate': ({ locations, type }: { locations?: unknown; type?: unknown }) => {
    const point = readPoint(locations);
    // Number lets the type come as 1 or as "1".
    return { status: 'success', object: Number(type) === 1 ? toChineseMap(point) : point };
  },
};
