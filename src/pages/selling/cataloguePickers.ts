/*
 * Supplies the state and handlers for picking a car's brand, series and model. A 选择 handler opens
 * a list and, for series and models, loads it filtered by the choice before it; a 确认 handler
 * writes the chosen id and name into formData and closes the list. Picking another brand also
 * clears the series and model that belonged to the old one. Since replies may arrive late, each of
 * these two lists has its own marker of the newest load, and replies to older loads are dropped.
 */
import type { Filters, MethodName } from '../../runtime/backendNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import type { BoundEvent, StoreContext } from '../../runtime/store';
import { createNewest, logFailedLoad } from '../common/behaviours/running';
import { brandLists, brandListsState, type BrandListsState } from '../common/brands/brandLists';
import { listKwargs, listRecords } from '../common/records';
import type { CarFormData } from './carFormData';

/**
 * Serves the series list as well as the models list, so neither id can be required.
 */
export interface CatalogueEntry {
  name?: string;
  series_id?: string;
  models_id?: string;
}

export interface PickersState extends BrandListsState {
  formData: CarFormData;
  brandShow: boolean;
  seriesShow: boolean;
  /** Null until they are known, as are the models. */
  seriesItem: CatalogueEntry[] | null;
  /**
   * Goes into the name filter at the moment the series list is loaded.
   */
  searchSeries: string;
  modelsShow: boolean;
  modelsItem: CatalogueEntry[] | null;
  searchModel: string;
  /** The entries of the list that was opened last could not be had. */
  haveEntriesFailed: boolean;
}

/**
 * formData is left out because the page that uses the pickers brings its own defaults.
 */
export const pickersState: Omit<PickersState, 'formData'> = {
  ...brandListsState,
  brandShow: false,
  seriesShow: false,
  seriesItem: null,
  searchSeries: '',
  modelsShow: false,
  modelsItem: null,
  searchModel: '',
  haveEntriesFailed: false,
};

type Context = StoreContext<PickersState>;

/** An entry's name and id. The row "暂无数据" has neither, and so empties the choice. */
type Choice = BoundEvent<{ eventData?: string; eventData2?: string }>;

/** Brand, series and model, chosen in this order: a step opens the earliest one that is still missing. */
export function cataloguePickers(vyk: DarurVykProxy) {
  // Kept apart, so that starting a load of models does not outdate a running load of series.
  const newest = { seriesItem: createNewest(), modelsItem: createNewest() };

  async function loadEntries(
    { commit, commitAt }: Context,
    list: keyof typeof newest,
    method: MethodName,
    filters: Filters,
  ): Promise<void> {
    const isNewest = newest[list].start();
    // Null stands for a list that is still unknown, while [] is a loaded list without entries.
    // Clearing it also keeps the entries of an earlier filter from showing under the new one.
    commitAt(`state.${list}`, null);
    commit('setState', { 'state.haveEntriesFailed': false });
    try {
      // At most 999 entries are asked for, and those without a name are dropped as there is
      // nothing to show for them.
      const entries = await listRecords<CatalogueEntry>(vyk, method, listKwargs({ limit: 999, filters }));
      // With two loads running, a slow reply to the first finds that the second has started and
      // leaves the list alone.
      if (isNewest())
        commitAt(
          `state.${list}`,
          entries.map(({ data }) => data).filter(({ name }) => name),
        );
    } catch (error) {
      // A failure is logged and not thrown, so the handler still ends normally. The list stays
      // null, and the flag is raised just for the newest load.
      logFailedLoad(error);
      if (isNewest()) commit('setState', { 'state.haveEntriesFailed': true });
    }
  }

  function clearModel({ commit }: Context): void {
    // Started without a load of its own, to outdate one that is running; its reply would otherwise
    // refill the list that is cleared here.
    newest.modelsItem.start();
    commit('setState', { 'state.formData.models_id': '', 'state.formData.models_name': '', 'state.modelsItem': null });
  }

  // A model hangs on its series, so it is cleared along with it.
  function clearSeries(context: Context): void {
    newest.seriesItem.start();
    context.commit('setState', {
      'state.formData.series_id': '',
      'state.formData.series_name': '',
      'state.seriesItem': null,
    });
    clearModel(context);
  }

  const 选择品牌 = ({ commit }: Context) => commit('setState', { 'state.brandShow': true });

  async function 选择车系(context: Context): Promise<void> {
    const { state, commit } = context;
    if (!state.formData.brand_name) return 选择品牌(context);
    commit('setState', { 'state.seriesShow': true });
    const filters: Filters = { data__brandid: state.formData.brand_id, data__name__icontains: state.searchSeries };
    await loadEntries(context, 'seriesItem', 'series_admin.list', filters);
  }

  async function 选择车型(context: Context): Promise<void> {
    const { state, commit } = context;
    // Hands over to the step before, which tests again: with neither brand nor series, 选择车系 passes
    // on to 选择品牌 and the brand list opens.
    if (!state.formData.brand_name || !state.formData.series_name) return 选择车系(context);
    commit('setState', { 'state.modelsShow': true });
    const filters: Filters = { data__series_id: state.formData.series_id, data__name__icontains: state.searchModel };
    await loadEntries(context, 'modelsItem', 'models_admin.list', filters);
  }

  return {
    ...brandLists(vyk),
    选择品牌,
    选择车系,
    选择车型,

    确认品牌(context: Context, { context: { eventData: name = '', eventData2: id = '' } }: Choice) {
      // Has to run before the commit, which overwrites the old id. Confirming the same brand again
      // keeps series and model.
      if (id !== context.state.formData.brand_id) clearSeries(context);
      context.commit('setState', {
        'state.formData.brand_id': id,
        'state.formData.brand_name': name,
        'state.brandShow': false,
      });
    },

    确认车系(context: Context, { context: { eventData: name = '', eventData2: id = '' } }: Choice) {
      if (id && id !== context.state.formData.series_id) clearModel(context);
      context.commit('setState', {
        'state.formData.series_id': id,
        'state.formData.series_name': name,
        'state.seriesShow': false,
      });
    },

    // Nothing is chosen after the model, so there is nothing to clear.
    确认车型({ commit }: Context, { context: { eventData: name = '', eventData2: id = '' } }: Choice) {
      commit('setState', {
        'state.formData.models_id': id,
        'state.formData.models_name': name,
        'state.modelsShow': false,
      });
    },

    // Closing a list touches neither the choice nor a running load, whose entries still arrive.
    关闭品牌弹窗: ({ commit }: Context) => commit('setState', { 'state.brandShow': false }),
    关闭车系弹窗: ({ commit }: Context) => commit('setState', { 'state.seriesShow': false }),
    关闭车型弹窗: ({ commit }: Context) => commit('setState', { 'state.modelsShow': false }),
  };
}
