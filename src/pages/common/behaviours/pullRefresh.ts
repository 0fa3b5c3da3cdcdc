import type { Action, StoreContext } from '../../../runtime/store';
import { onceAtATime, wait } from './running';

interface PullOptions {
  /** How long the indicator stays after the load, in milliseconds. */
  pause?: number;
}

/** Pull-to-refresh for a page whose indicator is the state's `flag`. */
export const pullRefreshAt = <Flag extends string, State extends Record<Flag, boolean>, Name extends string = never>(
  flag: Flag,
  reload: (context: StoreContext<State, Name>) => Promise<unknown>,
  { pause = 150 }: PullOptions = {},
): Action<State, Name> =>
  onceAtATime(async (context: StoreContext<State, Name>) => {
    const indicate = (isOn: boolean) => context.commitAt(`state.${flag}`, isOn as never);
    indicate(true);
    try {
      await reload(context);
      if (pause > 0) await wait(pause);
    } finally {
      indicate(false);
    }
  });

/** Pull-to-refresh: the indicator shows while `reload` runs, and goes when it ends, also when it failed. */
export const pullRefresh = <State extends { refresherTriggered: boolean }, Name extends string = never>(
  reload: (context: StoreContext<State, Name>) => Promise<unknown>,
  options?: PullOptions,
): Action<State, Name> => pullRefreshAt('refresherTriggered', reload, options);
