import { priceformat } from '../../../runtime/filters';

/** Yuan as "¥ 12.30", to be followed by "万元"; what is missing or no number counts as 0. */
export const inTenThousands = (yuan: unknown): string => priceformat((Number(yuan) || 0) / 10000, 'cnyfloat');

/** Kilometres in units of 万公里. */
export const mileageInTenThousands = (kilometres: unknown): string =>
  priceformat((Number(kilometres) || 0) / 10000, 'float');
