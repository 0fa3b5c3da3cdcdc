/*
 * Supplies the stores behind the two subordinate lists, both for logged-in users. The plain one
 * pages through the first level. The other asks for both levels on each load, passes on the active
 * level's page and writes both totals into the tabs.
 */
import type { DarurVykProxy } from '../../../runtime/proxy';
import { defineStore } from '../../../runtime/store';
import { isGranted, pagedList, pagedState, type PagedState } from '../../common/behaviours';
import type { DataRecord, PageReply } from '../../common/records';

export type SubUser = DataRecord<{
  siteuser_id?: number;
  siteuser_id__toone?: {
    _display_avatar?: string;
    _hide_mobile_nickname?: string;
    _hide_mobile?: string;
    _display_pshop_state?: string;
    created?: string;
  } | null;
}>;

/**
 * The order counts: totals are matched to levels by index, and the plain store takes the first
 * entry's method. `fallback` is what the user is told when a refusal gives no reason.
 */
const levels = [
  { id: 'first', name: '一级', method: 'qorpsp_user.get_child_list', fallback: '操作错误(action23)' },
  { id: 'second', name: '二级', method: 'qorpsp_user.get_child_child_list', fallback: '操作错误(action75)' },
] as const;

export const subUsersStore = (vyk: DarurVykProxy) =>
  defineStore(pagedState<SubUser>(10), {
    ...pagedList<PagedState<SubUser>>(vyk, { method: levels[0].method, needsLogin: true }),
  });

interface LevelsState extends PagedState<SubUser> {
  tabs: { id: string; name: string; count: number }[];
  activeTab: string;
}

/**
 * A missing count becomes 0, so an empty list gives the tabs their starting state.
 */
const tabsWith = (counts: number[]) => levels.map(({ id, name }, index) => ({ id, name, count: counts[index] ?? 0 }));

const levelsState: LevelsState = { ...pagedState<SubUser>(10), tabs: tabsWith([]), activeTab: 'first' };

/** The active level's page, with the counts of both. */
type LevelsReply = PageReply<SubUser> & { counts?: number[] };

export const subUserLevelsStore = (vyk: DarurVykProxy) =>
  defineStore(levelsState, {
    ...pagedList<LevelsState>(vyk, {
      needsLogin: true,
      // Hands the tab to `method` beside the paging. It is split off there, so the backend gets
      // the paging alone.
      kwargs: ({ activeTab }) => ({ activeTab }),
      async method({ activeTab, ...paging }): Promise<LevelsReply> {
        const replies = await Promise.all(
          levels.map(async ({ method, fallback }) => {
            // Both levels are asked with the same paging, although the inactive one is needed only
            // for its total.
            const reply = await vyk.app.run<PageReply<SubUser>>(method, paging);
            return isGranted(vyk, reply, fallback) ? reply : null;
          }),
        );
        const counts = replies.map((reply) => reply?.meta?.total_count ?? 0);
        // A refused level is null here, and spreading null adds nothing: if the active level is
        // refused, the reply holds only `counts`.
        return { ...replies[levels.findIndex(({ id }) => id === activeTab)], counts };
      },
      onReply: ({ commit }, { counts = [] }: LevelsReply) => commit('setState', { 'state.tabs': tabsWith(counts) }),
    }),
  });
