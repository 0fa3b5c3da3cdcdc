/*
 * Lists the saved invoice titles and lets them be opened, deleted, added to or picked from. The
 * route's `type` sets the mode on loading, and the mode decides what a tap on a title does: in
 * `select` it leaves the title in the globals and goes back, otherwise it opens the editor.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { onceAtATime, pagedList, pagedState, write, type PagedState } from '../common/behaviours';
import { PICKED_TITLE, type InvoiceTitle } from '../common/invoices/title';
import { toEntry } from '../common/records';

declare global {
  interface RouteParams {
    qorpiao_receiptlist: { type: string };
  }
}

interface TitleListState extends PagedState<InvoiceTitle> {
  /** "select" makes the page a picker. */
  mode: string;
}

type OnTitle = BoundEvent<{ eventData: InvoiceTitle }>;

const initialState: TitleListState = { ...pagedState(16), mode: 'default' };

export function titleListStore(vyk: PageProxy<'qorpiao_receiptlist'>) {
  const edit = ({ uuid }: InvoiceTitle) => vyk.app.goToPappUrl('qorpiao_receiptedit', { uuid });

  return defineStore(initialState, {
    ...pagedList<TitleListState>(vyk, {
      method: 'qorpiao_web.list',
      needsLogin: true,
      before: ({ commit }) => commit('setState', { 'state.mode': vyk.query.type ?? 'default' }),
      toRow: toEntry,
    }),

    clickItem({ state }, { context: { eventData: title } }: OnTitle) {
      if (state.mode !== 'select') return edit(title);
      // Stored before going back, so that the title is there when the earlier page shows again.
      vyk.setGlobalLocals(PICKED_TITLE, title);
      vyk.navigateBack();
    },

    updateInvoice: (_, { context }: OnTitle) => edit(context.eventData),

    handleDelete: onceAtATime(({ dispatch }, { context }: OnTitle) =>
      write(vyk, {
        confirm: '确认删除发票抬头？',
        send: () => vyk.app.run('qorpiao_web.delete', { id: context.eventData.id }),
        fallback: '操作错误(action99)',
        success: '删除成功',
        // Nothing here takes the row out of the state; that is left to `loadItems`.
        reload: () => dispatch('loadItems'),
      }),
    ),

    async handleCreate() {
      // Opened without a uuid, the editor starts a new title.
      if (await vyk.app.wxLogin()) vyk.app.goToPappUrl('qorpiao_receiptedit');
    },
  });
}

export type TitleListProps = PageProps<typeof titleListStore>;
