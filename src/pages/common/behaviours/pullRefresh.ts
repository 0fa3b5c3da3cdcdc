import type { Action, StoreContext } from '../../../runtime/store';
import { onceAtATime, wait } from './running';

/** Pull-to-refresh: the indicator shows while `reload` runs, and goes when it ends, also when it failed. */
export const pullRefresh = <State>(
  reload: (context: StoreContext<State>) => Promise<unknown>,
  { flag = 'refresherTriggered', pause = 150 } = {},
): Action<State> =>
  onceAtATime(async (context: StoreContext<State>) => {
    context.commit('setState', { [`state.${flag}`]: true });
    try {
      await reload(context);
      await wait(pause);
    } finally {
      context.commit('setState', { [`state.${flag}`]: false });
    }
  });
