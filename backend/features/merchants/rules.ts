import { defineRules } from '../../records/index.ts';
import { isMemberDay } from './memberDay.ts';
import { merchantTable } from './tables.ts';

export const merchantRules = defineRules(merchantTable, {
  compute: ({ data }) => (data.apply_state === 'success' ? { ...data.change, change: null, accepted: true } : {}),
  derived: (store) => ({
    score: store.data.rating ? store.data.rating.toFixed(1) : '暂无评分',
    todayIsMemberDay: isMemberDay(store),
  }),
});
