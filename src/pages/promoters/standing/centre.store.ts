import type { PageProps } from '../../../runtime/definePage';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { defineStore, type StoreContext } from '../../../runtime/store';
import { loadSummary, type PromoterSummary } from '../promoterLoads';
import { standingActions, standingState, type StandingState } from './standing';

interface CentreState extends StandingState {
  summary: PromoterSummary | null;
  qormods: { qorprod?: unknown };
}

const initialState: CentreState = { ...standingState, summary: null, qormods: {} };

async function loadQormods(vyk: DarurVykProxy, { commit }: StoreContext<CentreState>) {
  const qormods = await vyk.app.run<CentreState['qormods']>('qoruser_base.get_all_qormods', {});
  commit('setState', { 'state.qormods': qormods ?? {} });
}

export const centreStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...standingActions<CentreState>(vyk, {
      beside: (context) => [loadSummary(vyk, context), loadQormods(vyk, context)],
    }),
  });

export type CentreProps = PageProps<typeof centreStore>;
