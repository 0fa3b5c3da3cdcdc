import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreContext } from '../../../runtime/store';
import { poll } from './poll';
import { pullRefresh } from './pullRefresh';
import { logFailedLoad } from './running';

export interface GapState {
  /** Every load has ended. */
  isReady: boolean;
  /** Something that belongs on the page could not be loaded. */
  hasGaps: boolean;
  refresherTriggered: boolean;
}

export const gapState: GapState = { isReady: false, hasGaps: false, refresherTriggered: false };

/**
 * The actions of a page that shows each part as soon as that has come, to be spread among a store's own. `load` fails
 * when one is missing, and only once all others have ended. Then the page says so, and the gap is filled by another try,
 * by a pull, and by a network that has come back.
 */
export function gapFilling<State extends GapState, Name extends string>(
  vyk: DarurVykProxy,
  load: (context: StoreContext<State, Name>) => Promise<unknown>,
) {
  async function fill(context: StoreContext<State, Name>): Promise<void> {
    let hasGaps = false;
    try {
      await load(context);
    } catch (error) {
      logFailedLoad(error);
      hasGaps = true;
    }
    const { commit }: StoreContext<GapState> = context;
    commit('setState', { 'state.isReady': true, 'state.hasGaps': hasGaps });
  }

  return {
    onLoad(context: StoreContext<State, Name>): Promise<void> {
      const { commit }: StoreContext<GapState> = context;
      commit('setState', { 'state.isReady': false });
      return fill(context);
    },
    onShow: poll<State, Name>(vyk, {
      interval: 5000,
      // What the backend refuses for good is soon asked for no more.
      growth: 1.5,
      async pass(context) {
        const { isReady, hasGaps } = context.state;
        return !isReady || (hasGaps && fill(context));
      },
    }),
    handlePullRefresh: pullRefresh(fill),
  };
}
