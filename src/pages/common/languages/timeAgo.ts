import type { Translate } from '../../../net/translations';
import { dateformat } from '../../../runtime/dateformat';

/** "5分钟前" with its words translated; after a week, the date. */
export const timeAgo = (time: string | undefined, t: Translate): string =>
  String(dateformat(time, 'recent') ?? '').replace(/\D+$/, (words) => t(words));
