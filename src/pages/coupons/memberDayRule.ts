/*
 * Puts a store's member-day settings into one sentence for display.
 */
import type { Translate } from '../../net/translations';
import { formatByTemplate } from '../../runtime/filters';
import { phrase } from '../../runtime/phrase';

export interface MemberDay {
  todayIsMemberDay?: boolean;
  member_day_type?: string | null;
  _member_day_weekday_display?: string;
  member_day_month_day?: number | null;
}

/** Empty for a store that has no rule. */
export function memberDayRule(store: MemberDay, t: Translate): string {
  const { member_day_type: type, _member_day_weekday_display: weekday, member_day_month_day: day } = store;
  // For type "month" and day 15, `t1` is 每月 and `t2` is 15号, which gives 商家会员日：每月15号 before
  // translation.
  const [t1, t2] =
    type === 'week'
      ? [t('每'), weekday && t(weekday)]
      : [type === 'month' ? t('每月') : '', day && phrase(t, '${t1}号', day)];
  // A missing weekday or day leaves `t2` falsy, and no half sentence is shown.
  return t2 ? formatByTemplate(t('商家会员日：${t1}${t2}'), { t1, t2 }) : '';
}
