/*
 * Loads one refund request by its order line, then the parcels that belong to it. A refusal leads
 * to the application page instead of an error. The request is committed before the parcels are
 * asked for, so a page can draw it early. awaitsReturn derives from the same state whether the
 * buyer still has a return parcel to enter.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { isRefusal, type LoadState, loadState, pageLoad } from '../common/behaviours';
import { loadParcels } from '../common/orders/loadParcels';
import type { OrderLine, Parcel } from '../common/orders/orderRecords';
import { previewPictures } from '../common/pictures';
import { recordOf, type MediaItem } from '../common/records';
import { askForRefund, refundKinds, type Refund } from './refundRecords';

interface RefundDetailState extends LoadState {
  refund: Refund | null;
  orderitem: OrderLine | null;
  /** The parcels have been answered too. */
  ready: boolean;
  /**
   * Null both while the parcels are loading and when there is none; ready tells the two apart.
   */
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

/** Not while the parcels are on their way: the link would flash. If they fail, the backend refuses a second parcel. */
export const awaitsReturn = ({ refund, ready, hasFailed, deliveryTocompany }: RefundDetailState) =>
  (ready || hasFailed) &&
  !deliveryTocompany &&
  refund?.data.state === 'doing' &&
  Boolean(refund.data.type && refundKinds[refund.data.type]?.returnsGoods);

type Context = StoreContext<RefundDetailState>;

export function refundDetailStore(vyk: PageProxy<'qororder_refunddetail'>) {
  // Used in two ways: by loadRefund on a refusal, and as an action of the store.
  const applyInstead = () =>
    vyk.app.goToPappUrl('qororder_refundapply', { orderitem_uuid: vyk.query.orderitem_uuid }, { redirectTo: true });

  async function loadRefund(context: Context) {
    const reply = await askForRefund(vyk, vyk.query.orderitem_uuid);
    // Tested on the raw reply, before recordOf takes the record out of it.
    if (isRefusal(reply)) {
      applyInstead();
      // Only the refusal returns false; a load that runs to its end yields undefined, so the
      // caller can tell the two apart.
      return false;
    }
    const refund = recordOf(reply);
    const orderitem = refund?.data.orderitem_uuid__toone ?? null;
    context.commit('setState', { 'state.refund': refund, 'state.orderitem': orderitem });
    // Without a request there is no order to ask parcels for, and both delivery fields stay as
    // they were.
    if (refund) await loadDeliveryList(context, refund);
  }

  // loadParcels is asked for the whole order, so its answer is narrowed to this request. A parcel
  // without a refund_uuid counts as belonging to it: for request A, parcels marked A, B and
  // unmarked leave A and the unmarked one. Where several share a type, find takes the first.
  async function loadDeliveryList({ commit }: Context, refund: Refund) {
    // The order's other lines may have requests and parcels of their own.
    const own = (await loadParcels(vyk, refund.data.order_uuid)).filter(
      ({ data }) => (data.refund_uuid || refund.uuid) === refund.uuid,
    );
    commit('setState', {
      'state.deliveryTocompany': own.find(({ data }) => data.type === 'tocompany') ?? null,
      'state.deliveryTouser': own.find(({ data }) => data.type === 'touser') ?? null,
    });
  }

  return defineStore(initialState, {
    ...pageLoad<RefundDetailState>(vyk, { flag: 'ready', load: loadRefund }),

    previewImage: ({ state }, { context: { eventData } }: BoundEvent<{ eventData: MediaItem }>) =>
      previewPictures(vyk, state.refund?.data.images ?? [], eventData.value ?? ''),

    applyInstead,

    // The id comes from the loaded line, not from the route, so it is undefined until loadRefund
    // has committed.
    gotoRefunddelivery: ({ state }) =>
      vyk.app.goToPappUrl('qororder_refunddelivery', { orderitem_uuid: state.orderitem?.uuid }),
  });
}

export type RefundDetailProps = PageProps<typeof refundDetailStore>;
