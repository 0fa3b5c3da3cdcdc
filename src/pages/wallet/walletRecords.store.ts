/*
 * Holds the state behind the wallet's records. `pagedList` brings the rows, and beside them it
 * dispatches `loadMember` for the balance and `loadQorconf` for the switch that the withdraw
 * button depends on.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { goToHref } from '../common/account/goToHref';
import { pagedList, pagedState, together, type PagedState } from '../common/behaviours';
import { loadUserInfo, type MemberState } from '../common/ledger';
import { readConfigs } from '../common/records';

/** A flat row. `money` is in fen and never negative: the type says which way it went. */
export interface WalletItem {
  id: number;
  type?: string;
  money?: number;
  remark?: string;
  created?: string;
}

interface WalletState extends PagedState<WalletItem>, MemberState {
  qorconf: { qorcharge_is_open_charge?: boolean };
}

/**
 * With no member and an empty `qorconf`, the page offers no withdrawal until both have been
 * loaded.
 */
const initialState: WalletState = { ...pagedState(10), member: null, qorconf: {} };

export const walletRecordsStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...pagedList<WalletState, 'loadMember' | 'loadQorconf'>(vyk, {
      method: 'qorcharge_user.get_walletitem_list',
      isFlat: true,
      needsLogin: true,
      // Dispatched by name: both must be among the type arguments of `pagedList` and be defined
      // below.
      beside: ({ dispatch }) => together(dispatch('loadMember'), dispatch('loadQorconf')),
    }),
    loadMember: loadUserInfo(vyk),
    goToHref: goToHref(vyk),

    async loadQorconf({ commit }) {
      // The commit waits for the answer, so `state.qorconf` stays as it was if reading throws.
      commit('setState', { 'state.qorconf': await readConfigs(vyk, ['qorcharge_is_open_charge']) });
    },
  });

export type WalletRecordsProps = PageProps<typeof walletRecordsStore>;
