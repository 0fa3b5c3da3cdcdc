import type { Action, StoreContext } from '../../runtime/store';

export interface Letter {
  code: string;
  name: string;
}

export interface LetterState {
  letter_index_data: Letter[];
  /** The letter whose group alone is shown; "" shows all groups. */
  active_letter: string;
  hasFailed: boolean;
}

const letters: Letter[] = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'].map((letter) => ({ code: letter, name: letter }));

export const createLetterState = (): LetterState => ({
  letter_index_data: letters,
  active_letter: '',
  hasFailed: false,
});

/**
 * Groups of rows by their first letter, kept in full while the index shows one of them in the state's `field`. That is
 * null until they are known.
 */
export function createLetterGroups<State extends LetterState>(field: keyof State & string) {
  let all: { letter: string }[] | null = null;

  const toggleLetter: Action<State> = ({ state, commit }, { context: { eventData: letter } = {} }) => {
    const isMarked = letter.code === state.active_letter;
    commit('setState', {
      'state.active_letter': isMarked ? '' : letter.code,
      [`state.${field}`]: isMarked ? all : (all?.filter((group) => group.letter === letter.code) ?? null),
    });
  };

  return {
    toggleLetter,
    async load({ commit }: StoreContext<State>, ask: () => Promise<{ letter: string }[]>) {
      try {
        all = await ask();
        commit('setState', { [`state.${field}`]: all, 'state.hasFailed': false });
      } catch (error) {
        commit('setState', { 'state.hasFailed': true });
        throw error;
      }
    },
  };
}
