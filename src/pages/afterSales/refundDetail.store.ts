import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { loadState, pageLoad, type LoadState } from '../common/behaviours';
import { loadParcels } from '../common/orders/loadParcels';
import type { OrderLine, Parcel } from '../common/orders/orderRecords';
import { previewPictures } from '../common/pictures';
import { recordOf, type MediaItem } from '../common/records';
import { askForRefund, type Refund } from './refundRecords';

interface RefundDetailState extends LoadState {
  refund: Refund | null;
  orderitem: OrderLine | null;
  /** The parcels have been answered too. */
  ready: boolean;
  deliveryTocompany: Parcel | null;
  deliveryTouser: Parcel | null;
}

declare global {
  interface RouteParams {
    qororder_refunddetail: { orderitem_uuid: string };
  }
}

const initialState: RefundDetailState = {
  ...loadState,
  refund: null,
  orderitem: null,
  ready: false,
  deliveryTocompany: null,
  deliveryTouser: null,
};

export const awaitsReturn = ({ refund, ready, deliveryTocompany }: RefundDetailState) =>
  ready &&
  !deliveryTocompany &&
  refund?.data.state === 'doing' &&
  ['refund', 'exchange'].includes(refund.data.type ?? '');

export const refundDetailStore = (vyk: PageProxy<'qororder_refunddetail'>) =>
  defineStore(initialState, {
    ...pageLoad<RefundDetailState>(vyk, {
      flag: 'ready',
      async load({ commit }) {
        const { orderitem_uuid } = vyk.query;
        const reply = await askForRefund(vyk, orderitem_uuid);
        if (reply.status === 'error') {
          vyk.app.goToPappUrl('qororder_refundapply', { orderitem_uuid }, { redirectTo: true });
          return false;
        }
        const refund = recordOf(reply);
        commit('setState', { 'state.refund': refund, 'state.orderitem': refund?.data.orderitem_uuid__toone ?? null });
        if (!refund) return;

        // The order's other lines may have requests and parcels of their own.
        const own = (await loadParcels(vyk, refund.data.order_uuid)).filter(
          ({ data }) => (data.refund_uuid || refund.uuid) === refund.uuid,
        );
        commit('setState', {
          'state.deliveryTocompany': own.find(({ data }) => data.type === 'tocompany') ?? null,
          'state.deliveryTouser': own.find(({ data }) => data.type === 'touser') ?? null,
        });
      },
    }),

    previewImage: ({ state }, { context: { eventData } }: BoundEvent<{ eventData: MediaItem }>) =>
      previewPictures(vyk, state.refund?.data.images ?? [], eventData.value ?? ''),

    gotoRefunddelivery: ({ state }) =>
      vyk.app.goToPappUrl('qororder_refunddelivery', { orderitem_uuid: state.orderitem?.uuid }),
  });

export type RefundDetailProps = PageProps<typeof refundDetailStore>;
