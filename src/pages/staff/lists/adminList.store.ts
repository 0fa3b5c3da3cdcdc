/*
 * Holds the state of a staff list and makes its backend calls. The kind comes first and the proxy
 * second, so one description settles the initial state, the method names and the pages to open.
 * `kwargs` reads filters and order from the state for the list request, so an action that changes
 * them commits first and then dispatches `refresh`. Paging, pulling and retrying come from
 * `pagedList`, which is spread in with the actions written here.
 */
import type { PageProps } from '../../../runtime/definePage';
import type { SortKey } from '../../../runtime/backendNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../../runtime/store';
import {
  loadPappConfig,
  onceAtATime,
  pagedList,
  pagedState,
  searchAsTyped,
  write,
  type PagedState,
  type PappConfig,
} from '../../common/behaviours';
import type { DataRecord } from '../../common/records';
import type { ListKind } from './listKind';

export type ListedRecord = DataRecord<{
  name?: string | null;
  image?: string | null;
  order?: number | null;
  is_onsale?: boolean;
}>;

interface AdminListState extends PagedState<ListedRecord> {
  /** A key without a value sets no condition; false does. */
  filters: Record<string, string | boolean | [null, null] | undefined>;
  searchRange: { label: string; value: string }[];
  /** The key of `filters` that the search box shows and writes. */
  searchName: string;
  orderBy: SortKey[];
  showPopup: boolean;
  currentNavBarTitle: string;
  pappConfig: PappConfig;
}

type RowEvent = BoundEvent<{ eventData: ListedRecord }>;

/**
 * The toolbar compares the current order with this one. The array itself is put into the state, so
 * it must not be changed in place.
 */
export const DEFAULT_ORDER: SortKey[] = ['-id', 'uuid'];

/**
 * A search field `vin` becomes the key `data__vin__icontains`. The first field is selected at the
 * start, so a kind must list at least one. Range keys start as a pair of nulls, which sends the
 * filter without bounds.
 */
function initialStateOf({ word, searchFields, ranges }: ListKind): AdminListState {
  const searchRange = searchFields.map(({ label, field }) => ({ label, value: `data__${field}__icontains` }));
  return {
    ...pagedState(16),
    filters: Object.fromEntries(ranges.map((key) => [key, [null, null]])),
    searchRange,
    searchName: searchRange[0].value,
    orderBy: DEFAULT_ORDER,
    showPopup: false,
    currentNavBarTitle: word,
    pappConfig: {},
  };
}

export const adminListStore = (kind: ListKind) => (vyk: DarurVykProxy) =>
  defineStore(initialStateOf(kind), {
    ...pagedList<AdminListState, 'loadPappConfig'>(vyk, {
      method: `${kind.table}_admin.list`,
      kwargs: ({ filters, orderBy }) => ({ aggs: {}, filters, order_by: orderBy }),
      // Keeps what the cards and actions use: `id` for the number and the delete, `uuid` for the
      // links, `created` and `data` for display.
      toRow: ({ id, uuid, created, data }) => ({ id, uuid, created, data }),
      beside: ({ dispatch }) => dispatch('loadPappConfig'),
    }),
    loadPappConfig: loadPappConfig(vyk),
    handleSearchChange: searchAsTyped((state: AdminListState) => state.searchName),
    handleShowPopup: ({ commit }) => commit('setState', { 'state.showPopup': true }),
    handleHidePopup: ({ commit }) => commit('setState', { 'state.showPopup': false }),

    // The commit has to come before `refresh`, or the request would still carry the old order.
    async resetOrderBy({ commit, dispatch }) {
      commit('setState', { 'state.orderBy': DEFAULT_ORDER });
      await dispatch('refresh');
    },

    clickCreate: () => vyk.app.goToPappUrl(kind.form),
    clickItem: (_context, { context: { eventData: row } }: RowEvent) =>
      vyk.app.goToPappUrl(kind.form, { uuid: row.uuid }),
    // The preview page takes the record as `car_uuid`, while the forms take `uuid`. For a kind
    // without a preview this does nothing.
    previewItem(_context, { context: { eventData: row } }: RowEvent) {
      if (kind.preview) vyk.app.goToPappUrl(kind.preview, { car_uuid: row.uuid });
    },

    deleteItem: onceAtATime(async ({ dispatch }, { context: { eventData: row } }: RowEvent) => {
      // The delete is sent only after a yes to the question. If the backend refuses, its message
      // is shown and the list is not reloaded. `onceAtATime` ignores further taps, on other rows
      // too, until this run has ended.
      await write(vyk, {
        confirm: '是否确定删除？',
        send: () => vyk.app.run(`${kind.table}_admin.delete`, { id: row.id }),
        fallback: '删除失败！',
        success: '删除成功',
        // `loadItems` renews the rows already loaded, so a list scrolled to 32 rows does not fall
        // back to its first 16.
        reload: () => dispatch('loadItems'),
      });
    }),
  });

export type AdminListProps = PageProps<ReturnType<typeof adminListStore>>;
