/*
 * Loads the help categories, then the articles of the chosen one, and opens the pages linked from
 * the help centre. Showing the page loads the categories, selects the first and then asks for its
 * articles together with the module flags. Selecting a tab goes through the same `select` and
 * `loadItems`. Both share the `newest` counter, so that an answer for a category the user has left
 * is dropped.
 */
import type { PageProps } from '../../runtime/definePage';
import { unlistedPage } from '../../runtime/pageNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { together } from '../common/behaviours';
import { createNewest, logFailedLoad } from '../common/behaviours/running';
import { listKwargs, listRecords, readModules, STAFF_ORDER, type DataRecord } from '../common/records';
import { articleSource, hasName, type Article, type ArticleData, type Named } from './records';

type Category = DataRecord<Named>;

interface HelpCentreState {
  /** The articles of `activeCategory`, and never another's. */
  items: Article[];
  categorys: Category[];
  activeCategory: Category | null;
  qormods: { qorcomplaint?: boolean };
  /** The categories or the articles could not be had. */
  hasFailed: boolean;
}

type Context = StoreContext<HelpCentreState, 'loadItems'>;

const initialState: HelpCentreState = { items: [], categorys: [], activeCategory: null, qormods: {}, hasFailed: false };

const MOST_ROWS = 50;

function fail({ commit }: StoreContext<HelpCentreState>, error: unknown) {
  logFailedLoad(error);
  commit('setState', { 'state.hasFailed': true });
}

export function helpCentreStore(vyk: DarurVykProxy) {
  const newest = createNewest();

  function select({ state, commit }: StoreContext<HelpCentreState>, category: Category | null) {
    // Starting a new turn here outdates requests still under way, even when no article request
    // follows because `category` is null.
    newest.start();
    // Rows stay on screen when the same category is selected again, as on a repeated show, and are
    // emptied at once for another. Going from id 1 to id 2 gives `[]`; from 1 to 1 keeps the rows.
    const items = category?.id === state.activeCategory?.id ? state.items : [];
    commit('setState', { 'state.activeCategory': category, 'state.items': items, 'state.hasFailed': false });
  }

  return defineStore(initialState, {
    async onShow(context) {
      try {
        // Must finish first: `loadItems` reads `activeCategory`, which is set at the end of this
        // action.
        await context.dispatch('loadCategorys');
        await together(context.dispatch('loadItems'), context.dispatch('loadQormods'));
      } catch (error) {
        fail(context, error);
      }
    },

    async loadCategorys(context) {
      const kwargs = { limit: MOST_ROWS, offset: 0, filters: {}, order_by: STAFF_ORDER };
      const categorys = (await listRecords<Named>(vyk, 'qorhelp_category_admin.list', kwargs)).filter(hasName);
      context.commit('setState', { 'state.categorys': categorys });
      select(context, categorys[0] ?? null);
    },

    async loadItems(context) {
      const { activeCategory } = context.state;
      if (!activeCategory) return;
      const isNewest = newest.start();
      const filters = { data__help_category_uuid: activeCategory.uuid };
      const kwargs = listKwargs({ limit: MOST_ROWS, filters, order_by: STAFF_ORDER });
      try {
        const items = (await listRecords<ArticleData>(vyk, articleSource.method, kwargs)).filter(hasName);
        // Checked before both writes below, so that the screen and the list handed to the article
        // page hold the same rows.
        if (!isNewest()) return;
        vyk.setGlobalLocals(articleSource.local, items);
        context.commit('setState', { 'state.items': items, 'state.hasFailed': false });
      } catch (error) {
        // An outdated request may fail without marking the current category as failed.
        if (isNewest()) fail(context, error);
      }
    },

    async loadQormods({ commit }) {
      commit('setState', { 'state.qormods': await readModules<'qorcomplaint'>(vyk) });
    },

    // With a category selected, only its articles are asked for again; without one the categories
    // themselves are needed, so the whole show is repeated.
    retry: ({ state, dispatch }) => dispatch(state.activeCategory ? 'loadItems' : 'onShow'),

    async handleChangeTab(context: Context, event: BoundEvent<{ eventData: Category }>) {
      select(context, event.context.eventData);
      await context.dispatch('loadItems');
    },

    clickItem: (_context, { context }: BoundEvent<{ eventData: Article }>) =>
      vyk.app.goToPappUrl('qorhelp_helpdetail', { uuid: context.eventData.uuid }),

    gotoFeedback: () => vyk.app.goToPappUrl('qorhelp_feedbackcreate'),
    gotoCustomer: () => vyk.app.goToPappUrl('qorsts_support'),
    gotoComplaint: () => vyk.app.goToPappUrl(unlistedPage('qorcomplaint_list')),
    gotoFeedbackList: () => vyk.app.goToPappUrl('qorhelp_feedbacklist'),
  });
}

export type HelpCentreProps = PageProps<typeof helpCentreStore>;
