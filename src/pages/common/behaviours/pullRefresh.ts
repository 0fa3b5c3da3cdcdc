import type { Action, StoreContext } from '../../../runtime/store';
import { onceAtATime, wait } from './running';

interface PullState {
  refresherTriggered: boolean;
}

const PAUSE = 150;

/** Pull-to-refresh: the indicator shows while `reload` runs, and goes when it ends, also when it failed. */
export const pullRefresh = <State extends PullState, Name extends string = never>(
  reload: (context: StoreContext<State, Name>) => Promise<unknown>,
  { pause = PAUSE } = {},
): Action<State, Name> =>
  onceAtATime(async (context: StoreContext<State, Name>) => {
    const { commit }: StoreContext<PullState> = context;
    commit('setState', { 'state.refresherTriggered': true });
    try {
      await reload(context);
      if (pause > 0) await wait(pause);
    } finally {
      commit('setState', { 'state.refresherTriggered': false });
    }
  });
