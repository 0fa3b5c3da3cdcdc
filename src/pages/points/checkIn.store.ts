/*
 * Holds the state and actions of the check-in page: a paged history list, with the member,
 * calendar, configuration and rewards loaded beside it. Year and month in the state decide which
 * calendar is fetched, so turning a month changes them first and then loads. Checking in, making
 * up a day and claiming a reward each go through `write` and end by loading the page again, which
 * brings the calendar, points and lists in line with the backend.
 */
import type { PageProps } from '../../runtime/definePage';
import type { MethodName } from '../../runtime/backendNames';
import { toTimeText } from '../../runtime/dateformat';
import { phrase } from '../../runtime/phrase';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import {
  granted,
  newestOnly,
  onceAtATime,
  pagedList,
  type PagedState,
  pagedState,
  runLater,
  together,
  write,
} from '../common/behaviours';
import { loadUserInfo, type MemberState } from '../common/ledger';
import { recordOf, type DataRecord, type PageReply } from '../common/records';

export interface DayCell {
  index: number;
  /**
   * Optional like the rest: only `index` is sure to be there, and it serves as the cell's key.
   */
  day?: number;
  isCurrent?: boolean;
  isCheckin?: boolean;
  isReward?: boolean;
  remark?: string;
}

type Week = { index: number; week?: DayCell[] };
type ConfigData = { allow_append?: boolean; checkin_description?: string };

/** A make-up plan or a streak reward. Only a reward has anything to say under `data`. */
interface Rule {
  id: number;
  uuid: string;
  summary?: string;
  /**
   * Decides whether the claim button is shown beside a reward.
   */
  canApply?: boolean;
  data?: { days?: number };
}

export type HistoryEntry = DataRecord<{
  _type_display?: string;
  checkin_date?: string;
  daily_reward_remark?: string | null;
  reward_remark?: string | null;
}>;

interface CheckInState extends PagedState<HistoryEntry>, MemberState {
  /**
   * Kept apart from the list's own failure flag, as the page can fail on either.
   */
  hasMemberFailed: boolean;
  year: number;
  month: number;
  monthTitle: string | null;
  weeks: Week[];
  /**
   * Null until the first calendar answers; the page treats null like false and offers the
   * check-in.
   */
  todayCheckin: boolean | null;
  checkinConfig: DataRecord<ConfigData> | null;
  /**
   * Set only when make-up is allowed and there is at least one plan to choose from.
   */
  showAppend: boolean;
  appendRules: Rule[];
  rewardRules: Rule[];
  showPopupAppend: boolean;
  showPopupDescription: boolean;
  shownTab: 'award' | 'record';
}

type Loads = 'loadUserInfo' | 'loadCalendar' | 'loadCheckinConfig' | 'loadRewardRules';
type Context = StoreContext<CheckInState, Loads | 'load' | 'handleHidePopupAppend'>;
type RuleTap = BoundEvent<{ eventData: Rule }>;

/**
 * Year and month are cut from the time text by position: characters 0 to 3 and 5 to 6, so "03"
 * becomes 3. The month is therefore 1-based. The default is evaluated on each call, so a store
 * starts in the month in which it is created.
 */
const createState = (today = toTimeText()): CheckInState => ({
  ...pagedState(16),
  member: null,
  hasMemberFailed: false,
  year: Number(today.slice(0, 4)),
  month: Number(today.slice(5, 7)),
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

/** The page waits for the member; the other three fill in their parts as they arrive. */
async function loadBeside({ state, commit, dispatch }: StoreContext<CheckInState, Loads>) {
  // All three are scheduled, but only the first is kept to be awaited; a slow configuration or
  // reward list does not hold up the end of a load.
  const [calendar] = (['loadCalendar', 'loadCheckinConfig', 'loadRewardRules'] as const).map((name) =>
    runLater(0, () => dispatch(name)),
  );
  // Takes back an earlier failure before the new attempt.
  commit('setState', { 'state.hasMemberFailed': false });
  await together(dispatch('loadUserInfo'));
  // Judged by the state and not by the call's outcome: a member still held from an earlier load
  // counts as success.
  commit('setState', { 'state.hasMemberFailed': !state.member });
  // Until it has come, the page still offers the check-in that was just made.
  await calendar;
}

async function listRules(vyk: DarurVykProxy, method: MethodName): Promise<Rule[]> {
  // A reply without `objects` becomes an empty list, and empty slots are filtered out so that
  // callers can read `id` and `uuid` from each rule.
  const { objects = [] } = granted(await vyk.app.run<PageReply<Rule>>(method, {}));
  return objects.filter(Boolean);
}

const turnMonth =
  (step: number) =>
  ({ state, commit, dispatch }: Context) => {
    // `Date` counts months from 0 and carries over the year. From January a step of -1 gives index
    // -1, which is December of the year before; from December a step of 1 gives index 12, the next
    // January. Day 1 exists in each month, so no month is skipped.
    const first = new Date(state.year, state.month - 1 + step, 1);
    // Committed before the dispatch because `loadCalendar` reads both from the state. The old
    // weeks and title stay until the reply arrives.
    commit('setState', { 'state.year': first.getFullYear(), 'state.month': first.getMonth() + 1 });
    return dispatch('loadCalendar');
  };

export function checkInStore(vyk: DarurVykProxy) {
  // Passing `loadBeside` here ties the side loads to the list's own loading; `load` below runs the
  // same pair on request.
  const list = pagedList<CheckInState, Loads>(vyk, {
    method: 'qorcheckin_user.get_checkin_history_list',
    kwargs: () => ({ aggs: {}, filters: {}, order_by: [] }),
    needsLogin: true,
    beside: loadBeside,
  });

  return defineStore(createState(), {
    ...list,
    // Serves the page's retry and the reload after each write. Standing after the spread, it would
    // win over an entry of the same name in `list`.
    load: (context: Context) => together(list.loadItems(context), loadBeside(context)),
    loadUserInfo: loadUserInfo(vyk),

    loadCalendar: newestOnly(async ({ state: { year, month }, commit }: StoreContext<CheckInState>) => {
      const reply = granted(
        await vyk.app.run<{ weeks?: Week[]; todayCheckin?: boolean }>('qorcheckin_user.new_get_calendar', {
          year,
          month,
        }),
      );
      // Thrown before the commit, so a reply without weeks leaves the displayed month untouched.
      if (!reply.weeks) throw new Error('The calendar came without its weeks.');
      // Weeks and title go in together, and the title uses the year and month that were requested,
      // so the two cannot disagree even if the state has moved on.
      commit('setState', {
        'state.weeks': reply.weeks,
        'state.monthTitle': phrase(vyk.t, '${t1}年${t2}月', year, month),
        'state.todayCheckin': reply.todayCheckin ?? false,
      });
    }),

    async loadCheckinConfig({ commit }) {
      const config = recordOf<ConfigData>(await vyk.app.run('qorcheckin_config_admin.get_or_create', {}));
      // Committed before the plans are requested, so the rules text need not wait for them.
      commit('setState', { 'state.checkinConfig': config });
      // A missing configuration and one that forbids make-up both end here, without a request for
      // plans.
      if (!config?.data.allow_append) return;
      const plans = await listRules(vyk, 'qorcheckin_user.get_checkin_append_rules');
      if (plans.length > 0) commit('setState', { 'state.showAppend': true, 'state.appendRules': plans });
    },

    loadRewardRules: newestOnly(async ({ commit }: StoreContext<CheckInState>) => {
      const rewards = await listRules(vyk, 'qorcheckin_user.get_checkin_reward_list');
      if (rewards.length > 0) commit('setState', { 'state.rewardRules': rewards });
    }),

    gotoPrev: turnMonth(-1),
    gotoNext: turnMonth(1),

    checkin: onceAtATime((context: Context) =>
      write(vyk, {
        // No date is sent.
        send: () => vyk.app.run('qorcheckin_user.checkin', {}),
        success: '签到成功',
        reload: () => context.dispatch('load'),
      }),
    ),

    append: onceAtATime((context: Context, { context: { eventData: plan } }: RuleTap) =>
      write(vyk, {
        confirm: phrase(vyk.t, '是否确定${t1}?', plan.summary),
        send: () => vyk.app.run('qorcheckin_user.append', { rule_uuid: plan.uuid }),
        success: '补签成功',
        // Hiding the sheet belongs to the reload, so it is not closed by the tap itself.
        reload: () => together(context.dispatch('handleHidePopupAppend'), context.dispatch('load')),
      }),
    ),

    reward: onceAtATime((context: Context, { context: { eventData: reward } }: RuleTap) =>
      write(vyk, {
        confirm: phrase(vyk.t, '是否确定领取${t1}?领取之后连续签到天数清零', reward.summary),
        send: () => vyk.app.run('qorcheckin_user.reward', { reward_uuid: reward.uuid }),
        success: '领取成功',
        reload: () => context.dispatch('load'),
      }),
    ),

    // The tab bar delivers its value as `data`, unlike the taps above, which carry theirs in
    // `context.eventData`.
    handleTabs: ({ commit }, { data }: { data: CheckInState['shownTab'] }) =>
      commit('setState', { 'state.shownTab': data }),
    handleShowPopupAppend: ({ commit }) => commit('setState', { 'state.showPopupAppend': true }),
    handleHidePopupAppend: ({ commit }) => commit('setState', { 'state.showPopupAppend': false }),
    handleShowPopupDescription: ({ commit }) => commit('setState', { 'state.showPopupDescription': true }),
    handleHidePopupDescription: ({ commit }) => commit('setState', { 'state.showPopupDescription': false }),
  });
}

export type CheckInProps = PageProps<typeof checkInStore>;
