import type { Translate } from '../net/translations';
import { formatByTemplate } from './filters';

/** What a screen reader says of a control whose texts alone wouldn't tell its use: its name, then what they say. */
export const spoken = (t: Translate, name: string, shown?: string | false): string =>
  [name, shown].filter(Boolean).join(t('，'));

export const grouped = (number: number): string => String(Math.round(number) || 0).replace(/\B(?=(\d{3})+$)/g, ',');

/**
 * A sentence with values in it. It is translated while it still has its blanks, which a language may put elsewhere.
 * A long number may take the blank "${whole}", which sets its thousands apart.
 */
export const phrase = (t: Translate, template: string, t1: unknown, t2?: unknown): string =>
  formatByTemplate(t(template), { t1, t2, whole: grouped(Number(t1)) });
