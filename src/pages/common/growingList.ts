import type { StoreContext } from '../../runtime/store';
import { toRow, type Car, type ListReply } from './records';
import { createNewest } from './running';

export interface GrowingListState {
  carData: Car[];
  /** The newest question has been answered, or has failed. */
  isCar: boolean;
  hasFailed: boolean;
  reachBottom: boolean;
  query: { limit: number; offset: number };
}

/**
 * Loads a list of cars that grows by asking again from its first row with a larger limit. `question` tells which cars
 * are asked for: those of an earlier question are not shown any more, however late their answer comes.
 */
export function createGrowingList<State extends GrowingListState>() {
  const newest = createNewest();
  let lastQuestion = '';

  return async function load(
    { state, commit }: StoreContext<State>,
    question: unknown,
    ask: (rows: State['query']) => Promise<ListReply<Car['data']>>,
  ): Promise<void> {
    const isNewest = newest.start();
    const questionText = JSON.stringify(question);
    if (questionText !== lastQuestion) {
      lastQuestion = questionText;
      commit('setState', { 'state.carData': [], 'state.isCar': false, 'state.reachBottom': false });
    }
    const { query } = state;
    try {
      const rows = (await ask(query)).objects ?? [];
      if (!isNewest()) return;
      commit('setState', {
        'state.carData': rows.map(toRow),
        'state.isCar': true,
        'state.hasFailed': false,
        ...(rows.length < query.limit && { 'state.reachBottom': true }),
      });
    } catch (error) {
      if (isNewest()) commit('setState', { 'state.isCar': true, 'state.hasFailed': true });
      throw error;
    }
  };
}
