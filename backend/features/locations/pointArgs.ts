/*
 * Turns points and circles, sent as text or as number pairs, into checked values with the latitude
 * first.
 */
import { z } from 'zod';
import type { Point } from '../../geo/position.ts';

/** As far as maps reach. */
const LAST_LATITUDE = 85;
export const WIDEST_RADIUS = 3000;

const NUMBER = String.raw`(-?\d+(?:\.\d+)?)`;
const POINT = new RegExp(`^${NUMBER},${NUMBER}$`);
/**
 * The closing 0 or 1 is accepted but not captured, so it has no effect.
 */
const CIRCLE = new RegExp(String.raw`^nearby\(${NUMBER},${NUMBER},(\d+)(?:,[01])?\)$`);

const isOnMap = ([latitude, longitude]: number[]) => Math.abs(latitude) <= LAST_LATITUDE && Math.abs(longitude) <= 180;

/**
 * Text that doesn't fit the form becomes an empty list; its missing latitude gives NaN in
 * `isOnMap`, which fails the comparison, so one message covers both faults.
 */
const numbersIn = (form: RegExp, message: string) =>
  z
    .string(message)
    .transform((text) => form.exec(text)?.slice(1).map(Number) ?? [])
    .refine(isOnMap, message);

export const pointAsText = numbersIn(POINT, '坐标应为“纬度,经度”').transform(([lat, lng]): Point => [lat, lng]);

const NO_PAIR = '坐标应为 [纬度, 经度]';
export const pointAsNumbers = z.tuple([z.number(NO_PAIR), z.number(NO_PAIR)], NO_PAIR).refine(isOnMap, NO_PAIR);

export const circleAsText = numbersIn(CIRCLE, '搜索范围应为“nearby(纬度,经度,半径)”')
  .transform(([lat, lng, radius]) => ({ centre: [lat, lng] as Point, radius }))
  .refine(({ radius }) => radius <= WIDEST_RADIUS, `搜索半径最大为 ${WIDEST_RADIUS} 米`);
