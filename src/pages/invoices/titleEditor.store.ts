/*
 * Backs the form in which an invoice title is made or changed. Without a uuid in the route the
 * default form stays and confirming creates a title; with one, `load` fetches the title and
 * confirming updates it by id. Edits reach `formData` through the shared `titleFormActions`, and
 * `handleConfirm` sends that object whole.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { loadState, onceAtATime, pageLoad, passesChecks, renew, write, type LoadState } from '../common/behaviours';
import { recordOf } from '../common/records';
import type { InvoiceTitle, TitleData } from '../common/invoices/title';
import { defaultFormData, titleFormActions } from './titleFields';

declare global {
  interface RouteParams {
    qorpiao_receiptedit: { uuid: string };
  }
}

interface TitleEditorState extends LoadState {
  formData: TitleData;
  /**
   * Starts out equal to `formData` and takes over the sent data after a successful update.
   */
  loaded: { formData: TitleData };
  /** Empty for a new title; null until the first show has read it. */
  currentUUID: string | null;
  /** Null while a new title is made. */
  item: InvoiceTitle | null;
  ready: boolean;
}

const initialState: TitleEditorState = {
  ...loadState,
  formData: defaultFormData,
  loaded: { formData: defaultFormData },
  currentUUID: null,
  item: null,
  ready: false,
};

export const titleEditorStore = (vyk: PageProxy<'qorpiao_receiptedit'>) =>
  defineStore(initialState, {
    ...titleFormActions,
    ...pageLoad<TitleEditorState>(vyk, {
      flag: 'ready',
      needsLogin: true,
      async load(context) {
        const { uuid = '' } = vyk.query;
        // Committed ahead of the early return, so that a new title is known by its empty string
        // and not left at null.
        context.commit('setState', { 'state.currentUUID': uuid });
        if (!uuid) return;
        const title = recordOf<TitleData>(await vyk.app.run('qorpiao_web.detail', { uuid }));
        if (!title) {
          vyk.navigateBack();
          // Returning false keeps `ready` unset, so no form appears for a title that was not
          // found.
          return false;
        }
        context.commit('setState', { 'state.item': title });
        renew(context, { formData: title.data });
      },
    }),

    handleConfirm: onceAtATime(async ({ state: { item, formData: data }, commit }: StoreContext<TitleEditorState>) => {
      // The name is the one field checked, for new and existing titles alike.
      if (!passesChecks(vyk, [[data.name, '请填写名称']])) return;
      if (item) {
        const send = () => vyk.app.run('qorpiao_web.update', { id: item.id, data });
        const next = () => commit('setState', { 'state.loaded.formData': data });
        return write(vyk, { send, fallback: '操作错误(action100)', success: '保存成功', next });
      }
      return write(vyk, {
        send: () => vyk.app.run('qorpiao_web.create', { data }),
        fallback: '操作错误(action103)',
        success: '创建成功',
        // `item` is still null after a create, so staying on the page would let the next confirm
        // create a second title.
        next: () => vyk.navigateBack(),
      });
    }),
  });

export type TitleEditorProps = PageProps<typeof titleEditorStore>;
