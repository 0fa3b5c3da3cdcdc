import type { Translate } from '../net/translations';
import { formatByTemplate } from './filters';

/** A sentence with values in it. It is translated while it still has its blanks, which a language may put elsewhere. */
export const phrase = (t: Translate, template: string, t1: unknown, t2?: unknown): string =>
  formatByTemplate(t(template), { t1, t2 });
