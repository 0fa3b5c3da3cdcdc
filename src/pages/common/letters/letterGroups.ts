import { failureOf, type Failed } from '../../../runtime/refusal';
import type { BoundEvent, StoreContext } from '../../../runtime/store';

export interface Letter {
  code: string;
  name: string;
}

export interface LetterState {
  letter_index_data: Letter[];
  /** The letter whose group alone is shown; "" shows all groups. */
  active_letter: string;
  hasFailed: Failed;
}

export const letters: Letter[] = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'].map((letter) => ({ code: letter, name: letter }));

export const createLetterState = (): LetterState => ({
  letter_index_data: letters,
  active_letter: '',
  hasFailed: false,
});

/**
 * Groups of rows by their first letter, kept in full while the index shows one of them. `show` commits
 * those to be seen: null until they are known.
 */
export function createLetterGroups<State extends LetterState, Group extends { letter: string }>(
  show: (context: StoreContext<State>, groups: Group[] | null) => void,
) {
  let all: Group[] | null = null;

  const toggleLetter = (
    context: StoreContext<State>,
    { context: { eventData: letter } }: BoundEvent<{ eventData: Letter }>,
  ) => {
    const { state, commit }: StoreContext<LetterState> = context;
    const isMarked = letter.code === state.active_letter;
    commit('setState', { 'state.active_letter': isMarked ? '' : letter.code });
    show(context, isMarked ? all : (all?.filter((group) => group.letter === letter.code) ?? null));
  };

  return {
    toggleLetter,
    async load(context: StoreContext<State>, ask: () => Promise<Group[]>) {
      const { commit }: StoreContext<LetterState> = context;
      try {
        all = await ask();
        show(context, all);
        commit('setState', { 'state.hasFailed': false });
      } catch (error) {
        commit('setState', { 'state.hasFailed': failureOf(error) });
        throw error;
      }
    },
  };
}
