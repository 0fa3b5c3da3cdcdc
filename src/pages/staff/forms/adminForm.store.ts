/*
 * Makes the store behind the forms for cars, stores and staff, one for each `FormKind`. On load it
 * asks for the app configuration and fills `formData`, from the defaults or from the record that
 * the route's `uuid` names. `clickSubmit` then sends `formData` to the table's `update` or
 * `create`, depending on whether `item` is set.
 */
import type { PageProps } from '../../../runtime/definePage';
import type { PageProxy } from '../../../runtime/proxy';
import { defineStore } from '../../../runtime/store';
import { loadPappConfig, onceAtATime, together, wait, write, type PappConfig } from '../../common/behaviours';
import { findRecord, resourceUriOf, type DataRecord } from '../../common/records';
import type { FormData, FormKind } from './formKind';

declare global {
  interface RouteParams {
    car_add: { uuid: string };
    store_add: { uuid: string };
    staff_add: { uuid: string };
  }
}

interface AdminFormState {
  /** The record as it was loaded; null for a new one. */
  item: DataRecord<FormData> | null;
  /** Goes out as it stands. Its `_version` lets the backend refuse it once the record has changed. */
  formData: FormData | null;
  defaultFormData: FormData;
  currentNavBarTitle: string;
  mode: 'input';
  pappConfig: PappConfig;
  hasFailed: boolean;
}

/**
 * For the table `car_info`, the defaults gain `_resource_uri:
 * 'db.dataset.data?table_name=car_info'`.
 */
const initialStateOf = ({ table, word, defaults }: FormKind): AdminFormState => ({
  item: null,
  formData: null,
  defaultFormData: { ...defaults, _resource_uri: resourceUriOf(table) },
  currentNavBarTitle: word,
  mode: 'input',
  pappConfig: {},
  hasFailed: false,
});

export const adminFormStore = (kind: FormKind) => (vyk: PageProxy<'car_add' | 'store_add' | 'staff_add'>) => {
  return defineStore(initialStateOf(kind), {
    // Both are dispatched at once, so the record doesn't wait for the configuration.
    onLoad: ({ dispatch }) => together(dispatch('loadItem'), dispatch('loadPappConfig')),
    loadPappConfig: loadPappConfig(vyk),

    async loadItem({ state, commit }) {
      const { uuid } = vyk.query;
      // An empty `uuid` means a new record too. The JSON round trip makes a deep copy, so edits
      // can't reach the defaults through a nested object.
      if (!uuid) return commit('setState', { 'state.formData': JSON.parse(JSON.stringify(state.defaultFormData)) });

      commit('setState', { 'state.hasFailed': false });
      // A failed request sets the flag and is thrown on; a request that finds nothing goes on to
      // the message below.
      const item = await findRecord<FormData>(vyk, `${kind.table}_admin.list`, { uuid }).catch((error) => {
        commit('setState', { 'state.hasFailed': true });
        throw error;
      });
      if (item) return commit('setState', { 'state.item': item, 'state.formData': item.data });

      // A form that another page has covered meanwhile stays, and must not go on waiting.
      commit('setState', { 'state.hasFailed': true });
      vyk.showToast({ title: '加载错误', duration: 1500 });
      vyk.navigateBack();
    },

    back: () => vyk.navigateBack(),

    clickSubmit: onceAtATime(async ({ state: { item, formData } }) => {
      // For the record 12 of `car_info` this runs `car_info_admin.update` with its id; without an
      // `item` it runs `car_info_admin.create`.
      await write(vyk, {
        send: () =>
          item
            ? vyk.app.run(`${kind.table}_admin.update`, { id: item.id, formData })
            : vyk.app.run(`${kind.table}_admin.create`, { formData }),
        success: item ? '保存成功！' : '创建成功！',
        async next() {
          // Leaves the success message in sight before the page goes.
          await wait(300);
          vyk.navigateBack();
        },
      });
    }),
  });
};

export type AdminFormProps = PageProps<ReturnType<typeof adminFormStore>>;
