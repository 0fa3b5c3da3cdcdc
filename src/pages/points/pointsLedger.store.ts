/*
 * Keeps a member's points ledger: the paged entries, the member whose balance heads them, and two
 * flags for the buttons beside it. The list logic comes from `pagedList`, which is handed three
 * further loads to run beside its own. Both flags start lowered and are raised when the
 * configuration allows them.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { pagedList, pagedState, pullRefresh, together, type PagedState } from '../common/behaviours';
import { loadUserInfo, type MemberState } from '../common/ledger';
import { readConfigs, readModules, type DataRecord } from '../common/records';

export type PointsEntry = DataRecord<{
  _type_display?: string;
  state?: string;
  _state_display?: string;
  remark?: string;
  /** Negative for a spending. */
  credit?: number;
  _end_date_display?: string;
}>;

interface LedgerState extends PagedState<PointsEntry>, MemberState {
  showCheckin: boolean;
  showSend: boolean;
}

type Loads = 'loadUserInfo' | 'loadConfig' | 'loadCheckinConfig';

const MAY_SEND = 'qorcredit_allow_send_to_siteuser';

const initialState: LedgerState = { ...pagedState(16), member: null, showCheckin: false, showSend: false };

export function pointsLedgerStore(vyk: DarurVykProxy) {
  const list = pagedList<LedgerState, Loads>(vyk, {
    method: 'qorcredit_user.list',
    needsLogin: true,
    // All three are dispatched before any is awaited, so a slow one does not hold up the start of
    // the others.
    beside: ({ dispatch }) => together(dispatch('loadUserInfo'), dispatch('loadConfig'), dispatch('loadCheckinConfig')),
  });

  // A pull reads the list and the member again, since both change with a new entry. The two flags
  // are not asked for again.
  return defineStore(initialState, {
    ...list,
    handlePullRefresh: pullRefresh(
      (context: StoreContext<LedgerState, Loads>) => together(list.refresh(context), context.dispatch('loadUserInfo')),
      { pause: 0 },
    ),
    loadUserInfo: loadUserInfo(vyk),

    // Commits nothing when the setting is empty or missing, which leaves the send button hidden.
    async loadConfig({ commit }) {
      const configs = await readConfigs(vyk, [MAY_SEND]);
      if (configs[MAY_SEND]) commit('setState', { 'state.showSend': true });
    },

    async loadCheckinConfig({ commit }) {
      const modules = await readModules<'qorcheckin'>(vyk);
      if (modules.qorcheckin) commit('setState', { 'state.showCheckin': true });
    },

    gotoCheckin: () => vyk.app.goToPappUrl('qorcheckin_checkin'),
    gotoSend: () => vyk.app.goToPappUrl('qorcredit_send'),
  });
}

export type PointsLedgerProps = PageProps<typeof pointsLedgerStore>;
