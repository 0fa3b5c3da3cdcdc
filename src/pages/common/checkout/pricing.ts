/*
 * Asks the backend for the checkout's figures, writes them to the state and deals with refusals
 * and empty carts. Each call of price takes over as the newest, and an overtaken request waits for
 * that one instead of writing its own reply. A refused address or a first choice of shipment
 * changes the state and prices again within the same promise, so a caller's await covers the
 * follow-up too. A request that throws is not caught here and rejects for the caller.
 */
import type { MethodName } from '../../../runtime/backendNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import type { Refusal } from '../../../runtime/refusal';
import type { StoreContext } from '../../../runtime/store';
import { isRefusal, wait } from '../behaviours';
import { createNewest } from '../behaviours/running';
import { tell } from '../products/tell';
import { listKwargs, listRecords } from '../records';
import type { CheckoutState } from './checkoutState';

type Priced = Partial<Pick<CheckoutState, 'cartData' | 'shipment_data' | 'coupon_data' | 'config'>>;

type Context = StoreContext<CheckoutState>;

interface PricingOptions {
  method: MethodName;
  /** The points to price with. */
  pointsFor: (state: CheckoutState) => number;
  /** Answers whether it has led on from a checkout without goods. Otherwise the cart does. */
  leaveEmpty: (state: CheckoutState) => Promise<boolean>;
}

/** Has the backend price the checkout with the buyer's choices. Only the newest request counts. */
export function pricing(vyk: DarurVykProxy, { method, pointsFor, leaveEmpty }: PricingOptions) {
  const newest = createNewest();
  // Starts resolved, so isPriced answers true before the first pricing.
  let newestPricing = Promise.resolve();
  const leaveForCart = () => vyk.app.goToPappUrl('qorprod_cart', {}, { redirectTo: true });

  async function answerRefusal(context: Context, reply: Refusal) {
    await tell(vyk, reply?.message || '加载失败');
    const type = reply?.message_data?.type;
    // Dropping the address and pricing again can happen just once in a row: with the address gone,
    // a second refusal of this type ends after its message.
    if (type === 'shipment_error' && context.state.addressbook) {
      context.commit('setState', { 'state.addressbook': null });
      await price(context);
    } else if (type !== 'shipment_error' && type !== 'credit_error') leaveForCart();
  }

  // Each pricing in this mode loads the list afresh, including the one started below.
  async function loadShipments(context: Context) {
    const methods = await listRecords<{ name?: string }>(
      vyk,
      'qorshipment_shipment_web.list',
      listKwargs({ limit: 100 }),
    );
    const shipments = methods.map(({ uuid, data }) => ({ value: uuid, label: data.name ?? '' }));
    context.commit('setState', { 'state.shipments': shipments });
    // This ends the recursion: the pricing that follows the default choice comes back here with
    // shipment_uuid set and stops.
    if (context.state.shipment_uuid || shipments.length === 0) return;
    context.commit('setState', { 'state.shipment_uuid': shipments[0].value });
    // The figures on show were reckoned without a shipment, so they are asked for again with the
    // chosen one.
    await price(context);
  }

  async function request(context: Context): Promise<void> {
    const { state, commit } = context;
    // Must come before the await, so that a later call can mark this request as overtaken while
    // its reply is under way.
    const isNewest = newest.start();
    const reply = await vyk.app.run<Priced>(method, {
      use_credit: pointsFor(state),
      shipment_uuid: state.shipment_uuid,
      couponitem_uuid: state.coupon_item?.uuid ?? null,
      addressbook_uuid: state.addressbook?.uuid ?? null,
    });
    // Whoever waits for an overtaken pricing goes on only when the figures are there.
    if (!isNewest()) return newestPricing;
    // A refusal returns before the commit, so the earlier figures stay in the state.
    if (isRefusal(reply)) return answerRefusal(context, reply);

    // Parts that the reply lacks are reset rather than kept, so figures of two replies never mix.
    commit('setState', {
      'state.cartData': reply.cartData ?? null,
      'state.shipment_data': reply.shipment_data ?? {},
      'state.coupon_data': reply.coupon_data ?? null,
      'state.config': reply.config ?? null,
    });
    if (!reply.cartData?.groupItems?.length) {
      if (await leaveEmpty(state)) return;
      vyk.showToast({ title: '请选择商品', icon: 'none', duration: 1500 });
      // Gives the buyer a second to read the toast before the cart replaces this page.
      await wait(1000);
      leaveForCart();
    } else if (reply.config?.data?.shipment_merge_mode === 'user') await loadShipments(context);
  }

  function price(context: Context): Promise<void> {
    // request runs up to its first await before it returns, so the newest mark and this promise
    // change together, and an overtaken request finds the right promise to wait for.
    newestPricing = request(context);
    return newestPricing;
  }

  return {
    price,
    /** Answers, once no pricing is under way, whether the newest has gone through. */
    isPriced: () =>
      newestPricing.then(
        () => true,
        () => false,
      ),
  };
}
