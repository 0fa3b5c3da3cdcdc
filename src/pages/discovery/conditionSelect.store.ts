/*
 * Loads the tree of search conditions, keeps what is ticked in it and hands the result to a list
 * of cars. A choice lives twice: as a value in the form and as a tick in the tree, so the actions
 * that change one change the other too. Ticks are set by copying the tree, not by writing into it.
 * onLoad notes the list to lead to before it asks for the tree, and the form then travels both as
 * the global local "condition" and as page parameters.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageName } from '../../runtime/pageNames';
import type { PageProxy } from '../../runtime/proxy';
import { granted } from '../../runtime/refusal';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { pullRefresh } from '../common/behaviours/pullRefresh';
import {
  conditionCategories,
  conditionKeys,
  createCondition,
  type Condition,
  type ConditionCategory,
  type ConditionGroup,
  type ConditionOption,
} from '../common/cars/searchForm';
import { listOf, type PickerParams } from './listOf';

interface ConditionSelectState {
  /** The tree of groups, categories and options, with what is ticked; null until it is known. */
  condition: ConditionGroup[] | null;
  form: Condition;
  /** Where the right column is scrolled to. */
  top: number;
  /**
   * The list that topage opens, taken from the query on load.
   */
  pageName: PageName;
  hasFailed: boolean;
  refresherTriggered: boolean;
}

/**
 * In order: the condition's code, the option's value and the option's id.
 */
type OptionTap = BoundEvent<{ eventData: string; eventData2: string | number; eventData3: number }>;

/**
 * Runs the change over each category and copies the groups around them; an unknown tree stays
 * null.
 */
const changeCategories = (tree: ConditionGroup[] | null, change: (category: ConditionCategory) => ConditionCategory) =>
  tree?.map((group) => ({ ...group, item: group.item?.map(change) })) ?? null;

/**
 * At most the option with this id is left ticked; null matches no option and so unticks them all.
 */
const tickOnly = (options: ConditionOption[] | undefined, id: number | null) =>
  options?.map((option) => ({ ...option, check: option.id === id }));

declare global {
  interface RouteParams {
    condition_select: PickerParams;
  }
}

const initialState: ConditionSelectState = {
  condition: null,
  form: createCondition(),
  top: 0,
  pageName: 'page2',
  hasFailed: false,
  refresherTriggered: false,
};

export const conditionSelectStore = (vyk: PageProxy<'condition_select'>) =>
  defineStore(initialState, {
    async onLoad({ commit, dispatch }) {
      commit('setState', { 'state.pageName': listOf(vyk) });
      await dispatch('加载条件选择');
    },

    async 加载条件选择({ commit }) {
      try {
        const { data } = granted(await vyk.app.run<{ data?: ConditionGroup[] }>('search_condition', {}));
        // A reply without data becomes an empty tree, which counts as known: only null keeps the
        // page waiting.
        commit('setState', { 'state.condition': data ?? [], 'state.hasFailed': false });
      } catch (error) {
        // The tree is left as it was; the next load that succeeds clears the flag.
        commit('setState', { 'state.hasFailed': true });
        throw error;
      }
    },

    handlePullRefresh: pullRefresh(({ dispatch }) => dispatch('加载条件选择')),

    // With the column at 120, a tap on a category whose top is 120 gives 120.01, and one more
    // gives 120 again.
    父级选择(
      { state, commit },
      { context: { eventData: top, eventData2: id } }: BoundEvent<{ eventData: number; eventData2: number }>,
    ) {
      commit('setState', {
        'state.condition': changeCategories(state.condition, (category) => ({
          ...category,
          check: category.id === id,
        })),
        // The column moves only when the value changes: a second tap is to bring it back, too.
        'state.top': top === state.top ? top + 0.01 : top,
      });
    },

    /** Ticks an option, or unticks it when its value is the chosen one already. */
    条件选择变动(
      { state, commit, commitAt },
      { context: { eventData: code, eventData2: value, eventData3: id } }: OptionTap,
    ) {
      // A code that belongs to no condition key changes nothing.
      const key = conditionKeys.find((each) => conditionCategories[each] === code);
      if (!key) return;
      const chosen = state.form[key] === value ? '' : value;
      // An option's id carries its category's in front of the last three digits: 1005003 gives
      // 1005.
      const categoryId = Math.floor(id / 1000);
      commitAt(`state.form.${key}`, chosen);
      commit('setState', {
        'state.condition': changeCategories(state.condition, (category) =>
          category.id === categoryId
            ? { ...category, item: tickOnly(category.item, chosen === '' ? null : id) }
            : category,
        ),
      });
    },

    // Ticks and form are cleared in one commit so that they can't disagree. The scroll position
    // stays.
    重置({ state, commit }) {
      commit('setState', {
        'state.condition': changeCategories(state.condition, (category) => ({
          ...category,
          check: false,
          item: tickOnly(category.item, null),
        })),
        'state.form': createCondition(),
      });
    },

    查品牌({ state, commit }, { context: { eventData: page } }: BoundEvent<{ eventData: PageName }>) {
      // Has to come before the form is handed on: listOf reads a picker's way back from the query
      // field of this name.
      commit('setState', { 'state.form.page_name': state.pageName });
      vyk.setGlobalLocals('condition', state.form);
      vyk.app.goToPappUrl(page, state.form, { redirectTo: false });
    },

    topage({ state }) {
      vyk.setGlobalLocals('condition', state.form);
      vyk.app.goToPappUrl(state.pageName, state.form, { redirectTo: false });
    },
  });

export type ConditionSelectProps = PageProps<typeof conditionSelectStore>;
