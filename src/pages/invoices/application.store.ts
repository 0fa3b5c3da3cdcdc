import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import {
  existing,
  loadState,
  onceAtATime,
  pageLoad,
  passesChecks,
  takeLocal,
  write,
  type LoadState,
} from '../common/behaviours';
import { PICKED_TITLE, type TitleData } from '../common/invoices/title';
import { recordOf } from '../common/records';
import { MERGED_ROWS, type Invoice, type InvoiceData, type InvoiceRow } from './invoice';
import { defaultFormData, titleFormActions } from './titleFields';

declare global {
  interface RouteParams {
    /** Without `uuid` the application is a merged one. */
    qorpiao_apply: { uuid: string };
  }
}

type Form = TitleData & { state?: 'apply'; qorpiao_items?: InvoiceRow[] };

interface ApplicationState extends LoadState {
  formData: Form;
  ready: boolean;
  /** The record of a single application. */
  item: Invoice | null;
  /** Of the picked title. It is kept apart from `item`, which every show loads anew. */
  receipt_uuid: string | null;
}

const initialState: ApplicationState = {
  ...loadState,
  formData: { ...defaultFormData, qorpiao_items: [], state: 'apply' },
  ready: false,
  item: null,
  receipt_uuid: null,
};

export function applicationStore(vyk: PageProxy<'qorpiao_apply'>) {
  function applyForOne({ id, data }: Invoice, { formData, receipt_uuid }: ApplicationState) {
    const applied = {
      ...data,
      ...(receipt_uuid && { receipt_uuid }),
      state: 'apply',
      receipt_data: { id: null, data: { ...formData }, uuid: null },
    };
    return write(vyk, {
      send: () => vyk.app.run('qorpiao_item_web.update', { id, data: applied }),
      fallback: '操作错误(action100)',
      success: '申请成功',
      next: () => vyk.navigateBack(),
    });
  }

  async function applyForMerged(data: Form) {
    if (!passesChecks(vyk, [[data.qorpiao_items?.length, '请至少选择两张发票进行合并开票']])) return;
    await write(vyk, {
      send: () => vyk.app.run('qorpiao_item_web.create', { data }),
      fallback: '操作错误(action103)',
      success: '创建成功',
      next() {
        vyk.setGlobalLocals(MERGED_ROWS, undefined);
        vyk.navigateBack();
      },
    });
  }

  return defineStore(initialState, {
    ...titleFormActions,
    ...pageLoad<ApplicationState, 'loadReceipt' | 'loadingchildpiao'>(vyk, {
      flag: 'ready',
      needsLogin: true,
      async load(context) {
        // First, so that a picked title is not left lying when the record fails to come.
        await context.dispatch('loadReceipt');
        await context.dispatch('loadingchildpiao');
        const { uuid } = vyk.query;
        if (!uuid) return;
        const item = recordOf<InvoiceData>(await vyk.app.run('qorpiao_item_web.detail', { uuid }));
        context.commit('setState', { 'state.item': existing(item) });
      },
    }),

    // An action of its own: a show that is overtaken commits nothing, and would lose the title that it took.
    loadReceipt({ commit }) {
      const title = takeLocal(vyk, PICKED_TITLE);
      if (title) commit('setState', { 'state.formData': title.data, 'state.receipt_uuid': title.uuid });
    },

    /** Follows `loadReceipt`, as a picked title replaces the whole form. */
    loadingchildpiao({ commit }) {
      const rows = vyk.getGlobalLocals(MERGED_ROWS);
      if (rows && !vyk.query.uuid) commit('setState', { 'state.formData.qorpiao_items': rows });
    },

    receiptSelect: () => vyk.app.goToPappUrl('qorpiao_receiptlist', { type: 'select' }),

    handleConfirm: onceAtATime(async ({ state }) => {
      if (!passesChecks(vyk, [[state.formData.name, '请填写名称']])) return;
      if (!vyk.query.uuid) await applyForMerged(state.formData);
      else if (state.item) await applyForOne(state.item, state);
    }),
  });
}

export type ApplicationProps = PageProps<typeof applicationStore>;
