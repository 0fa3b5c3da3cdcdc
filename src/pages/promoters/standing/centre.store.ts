/*
 * Builds the store of the promoter centre page. The shared standing actions load member and
 * settings, and two loads of this page's own run beside them: the summary behind the figures, and
 * qormods, which decides the list of tools.
 */
import type { PageProps } from '../../../runtime/definePage';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { defineStore, type StoreContext } from '../../../runtime/store';
import { readModules } from '../../common/records';
import { loadSummary, type PromoterSummary } from '../promoterLoads';
import { standingActions, standingState, type StandingState } from './standing';

interface CentreState extends StandingState {
  summary: PromoterSummary | null;
  qormods: { qorprod?: boolean };
}

/**
 * With qormods empty, the page leaves out the goods tool until loadQormods has committed.
 */
const initialState: CentreState = { ...standingState, summary: null, qormods: {} };

async function loadQormods(vyk: DarurVykProxy, { commit }: StoreContext<CentreState>) {
  commit('setState', { 'state.qormods': await readModules<'qorprod'>(vyk) });
}

export const centreStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...standingActions<CentreState>(vyk, {
      beside: (context) => [loadSummary(vyk, context), loadQormods(vyk, context)],
    }),
  });

export type CentreProps = PageProps<typeof centreStore>;
