import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreContext } from '../../../runtime/store';
import { newestOnly } from '../behaviours';
import { loadMember, type Member } from '../records';

export interface MemberState {
  member: Member | null;
}

/** The action that loads the member, whose balance, points or growth value a page shows. */
export const loadUserInfo = (vyk: DarurVykProxy) =>
  newestOnly(async ({ commit }: StoreContext<MemberState>) =>
    commit('setState', { 'state.member': await loadMember(vyk) }),
  );
