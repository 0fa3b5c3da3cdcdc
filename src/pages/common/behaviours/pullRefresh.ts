import type { Action, StoreContext } from '../../../runtime/store';
import { onceAtATime, wait } from './running';

interface PullState {
  refresherTriggered: boolean;
}

const PAUSE = 150;

/** Pull-to-refresh: the indicator shows while `reload` runs, and goes when it ends, also when it failed. */
export const pullRefresh = <State extends PullState, Name extends string = never>(
  reload: (context: StoreContext<State, Name>) => Promise<unknown>,
): Action<State, Name> =>
  onceAtATime(async (context: StoreContext<State, Name>) => {
    const { commit }: StoreContext<PullState> = context;
    commit('setState', { 'state.refresherTriggered': true });
    try {
      await reload(context);
      await wait(PAUSE);
    } finally {
      commit('setState', { 'state.refresherTriggered': false });
    }
  });
