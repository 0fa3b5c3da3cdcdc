import type { Outcome } from '../../net/api';
import type { PageProps } from '../../runtime/definePage';
import { phrase } from '../../runtime/phrase';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import {
  newestOnly,
  onceAtATime,
  pagedList,
  pagedState,
  runLater,
  together,
  write,
  type PagedState,
} from '../common/behaviours';
import { loadUserInfo, type MemberState } from '../common/ledger';
import { listRecords, recordOf, type DataRecord } from '../common/records';

export interface DayCell {
  index: number;
  day?: number;
  isCurrent?: boolean;
  isCheckin?: boolean;
  isReward?: boolean;
  remark?: string;
}

type Week = { index: number; week?: DayCell[] };
type ConfigData = { allow_append?: boolean; checkin_description?: string };
type Rule = DataRecord<{ days?: number }> & { summary?: string; canApply?: boolean };

export type HistoryEntry = DataRecord<{
  _type_display?: string;
  checkin_date?: string;
  daily_reward_remark?: string | null;
  reward_remark?: string | null;
}>;

interface CheckInState extends PagedState<HistoryEntry>, MemberState {
  year: number;
  month: number;
  monthTitle: string | null;
  weeks: Week[];
  todayCheckin: boolean | null;
  checkinConfig: DataRecord<ConfigData> | null;
  showAppend: boolean;
  appendRules: Rule[];
  rewardRules: Rule[];
  showPopupAppend: boolean;
  showPopupDescription: boolean;
  /** Not named `activeTab`, by which a paged list would take each tab for another list. */
  shownTab: 'award' | 'record';
}

type Loads = 'loadUserInfo' | 'loadCalendar' | 'loadCheckinConfig' | 'loadRewardRules';
type Context = StoreContext<CheckInState, Loads>;
type RuleTap = BoundEvent<{ eventData: Rule }>;

const createState = (today = new Date()): CheckInState => ({
  ...pagedState(16),
  member: null,
  year: today.getFullYear(),
  month: today.getMonth() + 1,
  monthTitle: null,
  weeks: [],
  todayCheckin: null,
  checkinConfig: null,
  showAppend: false,
  appendRules: [],
  rewardRules: [],
  showPopupAppend: false,
  showPopupDescription: false,
  shownTab: 'award',
});

function loadBeside({ dispatch }: Context) {
  for (const name of ['loadCalendar', 'loadCheckinConfig', 'loadRewardRules'] as const)
    runLater(0, () => dispatch(name));
  return dispatch('loadUserInfo');
}

const turnMonth =
  (step: number) =>
  ({ state, commit, dispatch }: Context) => {
    const first = new Date(state.year, state.month - 1 + step, 1);
    commit('setState', { 'state.year': first.getFullYear(), 'state.month': first.getMonth() + 1 });
    return dispatch('loadCalendar');
  };

export function checkInStore(vyk: DarurVykProxy) {
  const list = pagedList<CheckInState, Loads>(vyk, {
    method: 'qorcheckin_user.get_checkin_history_list',
    kwargs: () => ({ aggs: {}, filters: {}, order_by: [] }),
    needsLogin: true,
    beside: loadBeside,
  });

  return defineStore(createState(), {
    ...list,
    loadUserInfo: loadUserInfo(vyk),

    loadCalendar: newestOnly(async ({ state: { year, month }, commit }: StoreContext<CheckInState>) => {
      const reply = await vyk.app.run<Outcome & { weeks?: Week[]; todayCheckin?: boolean }>(
        'qorcheckin_user.new_get_calendar',
        { year, month },
      );
      if (!Array.isArray(reply?.weeks)) throw new Error(`The calendar was refused: ${reply?.message}`);
      commit('setState', {
        'state.weeks': reply.weeks,
        'state.monthTitle': phrase(vyk.t, '${t1}年${t2}月', year, month),
        'state.todayCheckin': reply.todayCheckin ?? false,
      });
    }),

    async loadCheckinConfig({ commit }) {
      const config = recordOf<ConfigData>(await vyk.app.run('qorcheckin_config_admin.get_or_create', {}));
      commit('setState', { 'state.checkinConfig': config });
      if (!config?.data.allow_append) return;
      const plans = await listRecords<Rule['data']>(vyk, 'qorcheckin_user.get_checkin_append_rules', {});
      if (plans.length > 0) commit('setState', { 'state.showAppend': true, 'state.appendRules': plans });
    },

    loadRewardRules: newestOnly(async ({ commit }: StoreContext<CheckInState>) => {
      const rewards = await listRecords<Rule['data']>(vyk, 'qorcheckin_user.get_checkin_reward_list', {});
      if (rewards.length > 0) commit('setState', { 'state.rewardRules': rewards });
    }),

    gotoPrev: turnMonth(-1),
    gotoNext: turnMonth(1),

    checkin: onceAtATime((context: Context) =>
      write(vyk, {
        send: () => vyk.app.run('qorcheckin_user.checkin', {}),
        success: '签到成功',
        reload: () => together(list.refresh(context), loadBeside(context)),
      }),
    ),

    append: onceAtATime((context: Context, { context: { eventData: plan } }: RuleTap) =>
      write(vyk, {
        confirm: phrase(vyk.t, '是否确定${t1}?', plan.summary),
        send: () => vyk.app.run('qorcheckin_user.append', { rule_uuid: plan.uuid }),
        success: '补签成功',
        reload() {
          context.commit('setState', { 'state.showPopupAppend': false });
          return together(list.loadItems(context), loadBeside(context));
        },
      }),
    ),

    reward: onceAtATime((context: Context, { context: { eventData: reward } }: RuleTap) =>
      write(vyk, {
        confirm: phrase(vyk.t, '是否确定领取${t1}?领取之后连续签到天数清零', reward.summary),
        send: () => vyk.app.run('qorcheckin_user.reward', { reward_uuid: reward.uuid }),
        success: '领取成功',
        reload: () => together(list.loadItems(context), loadBeside(context)),
      }),
    ),

    handleTabs: ({ commit }, { data }: { data: CheckInState['shownTab'] }) =>
      commit('setState', { 'state.shownTab': data }),
    handleShowPopupAppend: ({ commit }) => commit('setState', { 'state.showPopupAppend': true }),
    handleHidePopupAppend: ({ commit }) => commit('setState', { 'state.showPopupAppend': false }),
    handleShowPopupDescription: ({ commit }) => commit('setState', { 'state.showPopupDescription': true }),
    handleHidePopupDescription: ({ commit }) => commit('setState', { 'state.showPopupDescription': false }),
  });
}

export type CheckInProps = PageProps<typeof checkInStore>;
