/*
 * Loads a buyer's order for a car and shows it. `pageLoad` supplies the first load and the retry,
 * and both run `loadItem`, which puts the order in the state. The screen draws from that one
 * record, mostly with cards it shares with the seller's page. The buttons for support and
 * contracts leave through `topage`.
 */
import { definePage, type PageProps } from '../../../runtime/definePage';
import { inSense } from '../../../runtime/inSense';
import { colors } from '../../../runtime/looks';
import type { PageProxy } from '../../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../../runtime/store';
import { loadState, pageLoad, type LoadState } from '../../common/behaviours';
import { StateTag } from '../../common/cars/StateTag';
import { BottomBar, Button, Card, Page, ValueRow } from '../../common/views';
import type { CarOrder, CarOrderData } from '../carOrder';
import { CarFacts, CostRows, DeliveryRows, OrderFacts, PaymentFacts } from './dealCards';
import { deposit } from '../payment/dues';
import { loadDeal } from './loadDeal';

interface DetailState extends LoadState {
  ready: boolean;
  item: CarOrder | null;
}

const initialState: DetailState = { ...loadState, ready: false, item: null };

export function buyerDetailStore(vyk: PageProxy<'buy_car_order_detail'>) {
  // The handler that `pageLoad` calls `onShow` is registered below under the name `onLoad`.
  const { onShow: onLoad, retry } = pageLoad<DetailState, 'loadItem'>(vyk, {
    flag: 'ready',
    load: ({ dispatch }) => dispatch('loadItem'),
  });
  return defineStore(initialState, {
    onLoad,
    retry,
    async loadItem({ commit }) {
      // Stays null without a uuid or when no order is found; in the latter case `loadDeal` has
      // already left the page.
      commit('setState', { 'state.item': await loadDeal<CarOrderData>(vyk, 'car_order', vyk.query.uuid) });
    },
    topage({ state }, { context }: BoundEvent<{ eventData: 'qorsts_support' | 'qorsigned_contractlist' }>) {
      // Both targets get the same parameters. Without the `?? ''`, `String` would turn a missing
      // id into the text "undefined" or "null".
      const params = { id: String(vyk.getLoginSiteuserId() ?? ''), car_uuid: state.item?.data.car_info_uuid ?? '' };
      vyk.app.goToPappUrl(context.eventData, params, { redirectTo: false });
    },
  });
}

/**
 * The buttons at the bottom are for a completed order, `key_3`. `isPaid` goes by the deposit, not
 * the full amount, and stays false until the order is there, since `isUnpaid` needs one to judge.
 */
function BuyerDetailScreen({ state, on, t }: PageProps<typeof buyerDetailStore>) {
  // Undefined until the order has loaded, hence the optional chaining below.
  const order = state.item?.data;
  return (
    <Page
      title={inSense('one', '车辆订单', t)}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      bottom={
        order?.order_status === 'key_3' && (
          <BottomBar>
            <Button
              caption="联系客服"
              kind="plain"
              onClick={on('View48:onClick:topage:', { eventData: 'qorsts_support' })}
            />
            <Button
              caption="查看合同"
              onClick={on('View52:onClick:topage:', { eventData: 'qorsigned_contractlist' })}
            />
          </BottomBar>
        )
      }
    >
      <OrderFacts deal={state.item}>
        <ValueRow caption="订单状态">
          <StateTag text={order?._order_status_display} color={colors.accent} background={colors.accentTint} />
        </ValueRow>
      </OrderFacts>
      <CarFacts car={order?.car_info_uuid__toone?.data} />
      <Card title="费用明细">
        <CostRows order={order} />
      </Card>
      <Card title="交付信息">
        <DeliveryRows order={state.item} adviserCaption="联系人" />
      </Card>
      <PaymentFacts deal={state.item} isPaid={order !== undefined && !deposit.isUnpaid(order)} />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-buy_car_order_detail',
  title: '车辆订单',
  workflowStoreOptionsFactory: buyerDetailStore,
  Layout: BuyerDetailScreen,
});
