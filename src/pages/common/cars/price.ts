import type { Translate } from '../../../net/translations';
import { formatByTemplate, priceformat } from '../../../runtime/filters';
import { grouped } from '../../../runtime/phrase';

/**
 * Chinese counts in ten thousands ("${t1}万元"); a translation may take the `whole` number instead ("126,800").
 * What is missing or no number counts as 0.
 */
export function inTenThousands(template: string, value: unknown, t: Translate): string {
  const number = Number(value) || 0;
  return formatByTemplate(t(template), { t1: priceformat(number / 10000, 'float'), whole: grouped(number) });
}

/** Yuan as "¥ 12.30万元", unless another template is given. A car without a price shows none. */
export const carPrice = (yuan: unknown, t: Translate, template = '¥ ${t1}万元'): string =>
  Number(yuan) ? inTenThousands(template, yuan, t) : '';

/** Kilometres as "5.13万公里". */
export const carMileage = (kilometres: unknown, t: Translate): string => inTenThousands('${t1}万公里', kilometres, t);
