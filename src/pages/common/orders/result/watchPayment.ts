import type { DarurVykProxy } from '../../../../runtime/proxy';
import type { StoreContext } from '../../../../runtime/store';
import { failureOf, poll, pullRefreshAt, Refused, type Failed } from '../../behaviours';

export interface WatchState {
  isLoad: boolean;
  /** The last load failed. */
  hasFailed: Failed;
  triggerRefresher: boolean;
}

export const watchState: WatchState = { isLoad: false, hasFailed: false, triggerRefresher: false };

interface WatchOptions<State> {
  /** Loads and commits the record. It fails by throwing. */
  load(context: StoreContext<State>): Promise<void>;
  isUnpaid(state: State): boolean;
}

/** The actions of a result page: it looks at its record for as long as it is shown, and twice as often while unpaid. */
export function watchPayment<State extends WatchState>(vyk: DarurVykProxy, { load, isUnpaid }: WatchOptions<State>) {
  let wasRefused = false;

  async function loadOrder(context: StoreContext<State>) {
    const { commit }: StoreContext<WatchState> = context;
    try {
      await load(context);
      wasRefused = false;
      commit('setState', { 'state.isLoad': true, 'state.hasFailed': false });
    } catch (error) {
      commit('setState', { 'state.isLoad': true, 'state.hasFailed': failureOf(error) });
      if (!(error instanceof Refused)) throw error;
      // A refusal that lasts is told once, not at every pass.
      if (!wasRefused && vyk.isFocused()) vyk.alert('提示', '订单加载错误');
      wasRefused = true;
    }
  }

  return {
    loadOrder,
    onShow: poll<State>(vyk, {
      interval: 5000,
      async pass(context, pause) {
        await loadOrder(context);
        if (isUnpaid(context.state) && (await pause(3000))) await loadOrder(context);
      },
    }),
    /** A pull loads nothing: the poll keeps the record fresh. */
    refresh: pullRefreshAt<'triggerRefresher', WatchState>('triggerRefresher', async () => {}, { pause: 100 }),
  };
}
