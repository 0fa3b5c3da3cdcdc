/*
 * Lists flash sale events page by page for a chosen time slot. The slots are loaded before the
 * list, since its request carries the uuid of the current slot. Choosing another slot stores it
 * and refreshes the list, and a tap on an entry opens a page that depends on whether the slot is
 * open for buying.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { pagedList, pagedState, whileLoading, type PagedState } from '../common/behaviours';
import type { ProductData } from '../common/products/product';
import { listRecords, type DataRecord, type Related } from '../common/records';

type Slot = DataRecord<{ name?: string; _display_state?: string; is_buy?: boolean }>;

/** A product of an event, at its flash price in fen. */
export type Entry = DataRecord<{ price?: number; product_uuid?: string; product_uuid__toone?: Related<ProductData> }>;

export type FlashEvent = DataRecord<{
  is_stock?: boolean;
  stock?: number;
  limit?: number;
  /**
   * The entries on sale in this event; they may be null or absent.
   */
  tomany__qorkill_event_product__event_uuid?: Entry[] | null;
}>;

interface FlashListState extends PagedState<FlashEvent> {
  time_list: Slot[];
  current_time: Slot | null;
}

const initialState: FlashListState = { ...pagedState(10), time_list: [], current_time: null };

type Context = StoreContext<FlashListState, 'loadSeckillTime'>;

export function flashListStore(vyk: DarurVykProxy) {
  const list = pagedList<FlashListState, 'loadSeckillTime'>(vyk, {
    // Runs ahead of kwargs, which reads the slot that this puts into the state.
    before: ({ dispatch }) => dispatch('loadSeckillTime'),
    kwargs: ({ current_time }) => ({ time_uuid: current_time?.uuid }),
    // With no slot there is nothing to ask for, so an empty list is answered without a request.
    method: async (kwargs) => (kwargs.time_uuid ? vyk.app.run('qorkill_seckill_web.list', kwargs) : { objects: [] }),
  });

  return defineStore(initialState, {
    ...list,
    onShow: (context: Context) => whileLoading(vyk, () => list.onShow(context)),

    async loadSeckillTime({ state, commit }) {
      const slots = await listRecords<Slot['data']>(vyk, 'qorkill_time_web.get_list_new', {});
      // Keeps the chosen slot by uuid but takes its fresh record. With 'b' chosen, slots a and b
      // keep b, slots a and c fall back to a, and no slots give null.
      const kept = slots.find(({ uuid }) => uuid === state.current_time?.uuid);
      commit('setState', { 'state.time_list': slots, 'state.current_time': kept ?? slots[0] ?? null });
    },

    clickCurrentTime(context: Context, { context: { eventData: slot } }: BoundEvent<{ eventData: Slot }>) {
      // A tap on the slot already shown loads nothing.
      if (slot.uuid === context.state.current_time?.uuid) return undefined;
      // Stored before the refresh, which takes the slot from the state.
      context.commit('setState', { 'state.current_time': slot });
      return list.refresh(context);
    },

    clickItem({ state }, { context: { eventData: entry } }: BoundEvent<{ eventData: Entry }>) {
      // The flash sale page expects the entry's own uuid, the ordinary product page the product's.
      if (state.current_time?.data.is_buy) vyk.app.goToPappUrl('qorkill_seckilldetail', { uuid: entry.uuid });
      else vyk.app.goToPappUrl('qorprod_detail', { uuid: entry.data.product_uuid });
    },
  });
}

export type FlashListProps = PageProps<typeof flashListStore>;
