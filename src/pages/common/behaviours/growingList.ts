import { failureOf, granted, type Failed, type Refusal } from '../../../runtime/refusal';
import type { StoreContext } from '../../../runtime/store';
import { toCarRow, type Car, type ListReply } from '../records/records';
import { reuseRows } from './reuseRows';
import { createNewest, onceAtATime } from './running';

export interface GrowingListState {
  carData: Car[];
  /** The newest question has been answered, or has failed. */
  isCar: boolean;
  hasFailed: Failed;
  /** More rows for the list's end are on their way. */
  isGrowing: boolean;
  reachBottom: boolean;
  query: { limit: number; offset: number };
}

export const createGrowingState = (pageSize: number): GrowingListState => ({
  carData: [],
  isCar: false,
  hasFailed: false,
  isGrowing: false,
  reachBottom: false,
  query: { limit: pageSize, offset: 0 },
});

/**
 * Loads a list of cars that grows by asking again from its first row with a larger limit. `question` tells which cars
 * are asked for: those of an earlier question are not shown any more, however late their answer comes.
 * The page's action `loadAction` is to call `load`.
 */
export function createGrowingList<Name extends string>(pageSize: number, loadAction: Name) {
  type Context = StoreContext<GrowingListState, Name>;
  const newest = createNewest();
  let lastQuestion = '';

  async function load(
    { state, commit }: StoreContext<GrowingListState>,
    question: unknown,
    ask: (rows: GrowingListState['query']) => Promise<ListReply<Car['data']> | Refusal>,
  ): Promise<void> {
    const isNewest = newest.start();
    const questionText = JSON.stringify(question);
    if (questionText !== lastQuestion) {
      lastQuestion = questionText;
      commit('setState', {
        'state.carData': [],
        'state.isCar': false,
        'state.hasFailed': false,
        'state.reachBottom': false,
      });
    }
    const { query } = state;
    try {
      const { objects: rows = [] } = granted(await ask(query));
      if (!isNewest()) return;
      commit('setState', {
        'state.carData': reuseRows(state.carData, rows.map(toCarRow)),
        'state.isCar': true,
        'state.hasFailed': false,
        ...(rows.length < query.limit && { 'state.reachBottom': true }),
      });
    } catch (error) {
      if (isNewest()) {
        commit('setState', { 'state.isCar': true, 'state.hasFailed': failureOf(error) });
        // With nothing to show meanwhile, the next try is to be seen.
        if (state.carData.length === 0) lastQuestion = '';
      }
      throw error;
    }
  }

  const actions = {
    refresh({ commit, dispatch }: Context) {
      commit('setState', { 'state.query.offset': 0, 'state.reachBottom': false });
      return dispatch(loadAction);
    },

    handleScrollToLower: onceAtATime(async ({ state, commit, dispatch }: Context) => {
      const { carData, query, reachBottom } = state;
      if (reachBottom) return;
      commit('setState', {
        'state.query.limit': query.limit + pageSize,
        // A list with more rows than its limit was given all of them at once.
        'state.isGrowing': carData.length <= query.limit,
      });
      try {
        await dispatch(loadAction);
      } finally {
        commit('setState', { 'state.isGrowing': false });
      }
    }),
  };

  return { load, actions };
}
