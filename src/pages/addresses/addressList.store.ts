/*
 * Keeps the state and actions of the address list, which also serves as a picker. Paging comes
 * from pagedList and is spread in; showing the page sets the mode from the route and then runs the
 * list's own onShow. A tap on an address goes by that mode: the address is handed back, or its
 * edit page opens. Changing the default and deleting both go through write and are wrapped in
 * onceAtATime.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { PICKED_ADDRESS, type Address } from '../common/addresses/address';
import { handBack, onceAtATime, pagedList, pagedState, write, type PagedState } from '../common/behaviours';
import { toEntry } from '../common/records';

/**
 * Merges this route into the shared RouteParams interface. That works only while the file is a
 * module, so it needs at least one import or export.
 */
declare global {
  interface RouteParams {
    /** The personal centre sends an `id` with every link. */
    qoraddress_list: { type: string; id: string };
  }
}

interface AddressListState extends PagedState<Address> {
  /** "select" makes the page a picker. */
  mode: string;
}

type OnAddress = BoundEvent<{ eventData: Address }>;

const initialState: AddressListState = { ...pagedState(16), mode: 'default' };

export function addressListStore(vyk: PageProxy<'qoraddress_list'>) {
  const list = pagedList<AddressListState>(vyk, {
    method: 'qoraddress_address_web.list',
    kwargs: () => ({ aggs: {}, filters: {}, order_by: [] }),
    toRow: toEntry,
  });
  const edit = ({ uuid }: Address) => vyk.app.goToPappUrl('qoraddress_edit', { addressbook_uuid: uuid });

  return defineStore(initialState, {
    ...list,
    onShow(context) {
      // Done at each show, before the list's own work, so the mode follows the route. A route
      // without a type gives 'default'.
      context.commit('setState', { 'state.mode': vyk.query.type ?? 'default' });
      // This onShow replaces the one spread in from list, so it has to call that one itself, or
      // the list's work on showing would be lost.
      return list.onShow(context);
    },

    clickItem: ({ state }, { context: { eventData: entry } }: OnAddress) =>
      state.mode === 'select' ? handBack(vyk, PICKED_ADDRESS, entry) : edit(entry),

    async handleCreate() {
      if (await vyk.app.wxLogin()) vyk.app.goToPappUrl('qoraddress_edit');
    },

    async handleUpdate(_, { context }: OnAddress) {
      if (await vyk.app.wxLogin()) edit(context.eventData);
    },

    setDefault: onceAtATime(async (store, { context: { eventData: entry } }: OnAddress) => {
      // A tap toggles: the current default sends false, any other address sends true.
      const is_default = !entry.data.is_default;
      // By id: the list may have been loaded anew while the backend answered.
      const mark = (item: Address) => ({
        ...item,
        data: { ...item.data, is_default: is_default && item.id === entry.id },
      });
      await write(vyk, {
        send: () => vyk.app.run('qoraddress_address_web.set_default', { uuid: entry.uuid, is_default }),
        fallback: '操作错误(action132)',
        success: is_default ? '已设为默认' : '取消默认地址成功',
        reload: () => store.dispatch('loadItems'),
        // Rewrites every row from the list as it is now. With rows 1 and 2 and a tap that makes 2
        // the default, 1 gets false and 2 gets true; when a default is withdrawn, all get false.
        next: () => store.commit('setState', { 'state.items': store.state.items.map(mark) }),
      });
    }),

    handleDelete: onceAtATime(({ dispatch }, { context }: OnAddress) =>
      write(vyk, {
        confirm: '确认删除收货地址？',
        // The uuid goes out as addressbook_uuid here, while set_default takes it as uuid.
        send: () => vyk.app.run('qoraddress_address_web.delete', { addressbook_uuid: context.eventData.uuid }),
        fallback: '操作错误(action99)',
        success: '删除成功',
        reload: () => dispatch('loadItems'),
      }),
    ),
  });
}

export type AddressListProps = PageProps<typeof addressListStore>;
