import type { DarurVykProxy } from '../../../runtime/proxy';
import { failureOf, type Failed } from '../../../runtime/refusal';
import type { StoreContext } from '../../../runtime/store';
import { newestOnly } from './newestOnly';
import { pullRefresh } from './pullRefresh';
import { logFailedLoad } from './running';

export interface LoadState {
  /** The last load failed. What an earlier one brought is still there. */
  hasFailed: Failed;
  refresherTriggered: boolean;
}

export const loadState: LoadState = { hasFailed: false, refresherTriggered: false };

type FlagOf<State> = { [Name in keyof State]: State[Name] extends boolean ? Name : never }[keyof State] & string;

interface PageLoadOptions<State, Name extends string> {
  /** The flag that is set once a load has gone through. */
  flag: FlagOf<State>;
  /** A guest is led to the login, and nothing is loaded or shown. */
  needsLogin?: boolean;
  /** Loads and commits what the page shows. It fails by throwing; `false` ends it with the page still waiting. */
  load: (context: StoreContext<State, Name>) => Promise<unknown>;
  /** How long a pull's indicator stays after the load, in milliseconds. */
  pause?: number;
}

/**
 * The actions of a page that loads what it shows as a whole, to be spread among a store's own. Of loads that overlap
 * only the newest commits. None of the actions rejects: a failure is told by `hasFailed`.
 */
export function pageLoad<State extends LoadState, Name extends string = never>(
  vyk: DarurVykProxy,
  { flag, needsLogin, load, pause }: PageLoadOptions<State, Name>,
) {
  const reload = newestOnly(async (context: StoreContext<State, Name>) => {
    const { commit }: StoreContext<LoadState> = context;
    const setReady = (isReady: boolean) => context.commitAt(`state.${flag}`, isReady as never);
    commit('setState', { 'state.hasFailed': false });
    try {
      if (needsLogin && !(await vyk.app.wxLogin())) setReady(false);
      else if ((await load(context)) !== false) setReady(true);
    } catch (error) {
      logFailedLoad(error);
      commit('setState', { 'state.hasFailed': failureOf(error) });
    }
  });
  return { onShow: reload, retry: reload, handlePullRefresh: pullRefresh(reload, { pause }) };
}
