import type { Area } from '../../widgets/region/areaTree';
import { divisions } from './divisions.generated';

/** A division and those that it lies in, from the province down. Empty for a code that is not exactly a key. */
export function divisionsOf(code: string | number | null | undefined): Area[] {
  const key = String(code);
  if (!Object.hasOwn(divisions, key)) return [];
  const codes = new Set([key.slice(0, 2), key.slice(0, 4), key]);
  return [...codes].map((own) => ({ code: own, name: divisions[own] }));
}

/** From a division's code to its full name, as "北京市 市辖区 东城区". */
export const adcodeNames = {
  get: (code: string | number | null | undefined): string | undefined =>
    divisionsOf(code)
      .map(({ name }) => name)
      .join(' ') || undefined,
};
