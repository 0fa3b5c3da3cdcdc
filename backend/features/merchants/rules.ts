import { defineRules } from '../../records/index.ts';
import { isMemberDay } from './memberDay.ts';
import { merchantTable } from './tables.ts';

export const merchantRules = defineRules(merchantTable, {
  compute({ data }) {
    if (data.apply_state === 'success') return { ...data.change, change: null, accepted: true };
    // Where no change was refused, the store itself was: staff have taken it out of the mall.
    return data.apply_state === 'refuse' && !data.change ? { accepted: false } : {};
  },
  derived: (store) => ({
    score: store.data.rating ? store.data.rating.toFixed(1) : '暂无评分',
    todayIsMemberDay: isMemberDay(store),
  }),
});
