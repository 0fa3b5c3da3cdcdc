import type { Action, StoreContext } from '../../runtime/store';

export interface Letter {
  code: string;
  name: string;
}

export interface LetterState {
  letter_index_data: Letter[];
  /** The letter whose group alone is shown; "" shows all groups. */
  active_letter: string;
}

export const letters: Letter[] = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'].map((letter) => ({ code: letter, name: letter }));

/** Groups of rows by their first letter, kept in full while the index shows one of them in the state's `field`. */
export function createLetterGroups<State extends LetterState>(field: keyof State & string) {
  let all: { letter: string }[] = [];

  const toggleLetter: Action<State> = ({ state, commit }, { context: { eventData: letter } = {} }) => {
    const isMarked = letter.code === state.active_letter;
    commit('setState', {
      'state.active_letter': isMarked ? '' : letter.code,
      [`state.${field}`]: isMarked ? all : all.filter((group) => group.letter === letter.code),
    });
  };

  return {
    toggleLetter,
    showAll({ commit }: StoreContext<State>, groups: { letter: string }[]) {
      all = groups;
      commit('setState', { [`state.${field}`]: groups });
    },
  };
}
