/*
 * Loads a seller's sale and, if its car has a record, the completed order by which that car was
 * delivered. The two are fetched one after the other, as the second needs the car's uuid from the
 * first. The sale shows as soon as it is in the state, while the delivery card waits for the whole
 * load and has its own retry. Cards shared with the buyer's page draw most of both.
 */
import { definePage, type PageProps } from '../../../runtime/definePage';
import { priceformat } from '../../../runtime/filters';
import { inSense } from '../../../runtime/inSense';
import { colors, font, radius } from '../../../runtime/looks';
import type { Filters } from '../../../runtime/backendNames';
import type { PageProxy } from '../../../runtime/proxy';
import { defineStore, type StoreContext } from '../../../runtime/store';
import { loadState, pageLoad, type LoadState } from '../../common/behaviours';
import type { Sale, SaleData } from '../../common/cars/saleRecords';
import { StateTag } from '../../common/cars/StateTag';
import { findRecord } from '../../common/records';
import { Card, Line, Page, Unanswered, ValueRow } from '../../common/views';
import type { CarOrder, CarOrderData } from '../carOrder';
import {
  CarFacts,
  CostRows,
  DeliveryRows,
  OfferedCarFacts,
  OrderFacts,
  PaymentFacts,
  PersonRow,
  Total,
} from './dealCards';
import { loadDeal } from './loadDeal';

interface DetailState extends LoadState {
  ready: boolean;
  item: Sale | null;
  /**
   * Null has two meanings: not known yet, or no delivery. `ready` tells them apart.
   */
  deliveryOrder: CarOrder | null;
}

const initialState: DetailState = { ...loadState, ready: false, item: null, deliveryOrder: null };
/**
 * A delivery counts when the order is completed and both its deposit and its full amount are paid.
 */
const completed: Filters = { data__full_type: 'key_1', data__deposit_type: 'key_1', data__order_status: 'key_3' };
const green = { color: colors.green, background: '#e8f5e9' };

export function sellerDetailStore(vyk: PageProxy<'sale_car_order_detail'>) {
  const { onShow: onLoad, retry } = pageLoad<DetailState, 'loadItem'>(vyk, {
    flag: 'ready',
    load: ({ dispatch }) => dispatch('loadItem'),
  });
  return defineStore(initialState, {
    onLoad,
    retry,

    async loadItem({ commit, dispatch }: StoreContext<DetailState, '查看交付订单'>) {
      // Committed before the next dispatch, which reads the car from `state.item`. It also lets
      // the screen show the sale while the delivery is still on its way.
      commit('setState', { 'state.item': await loadDeal<SaleData>(vyk, 'sale_car', vyk.query.uuid) });
      // Awaited, so that the load isn't over, and `ready` not set, before the delivery is known. A
      // failure here passes on to `pageLoad` and leaves the sale in place.
      await dispatch('查看交付订单');
    },

    async 查看交付订单({ state, commit }) {
      // Missing when the sale wasn't found or its car has no record yet. Then no request is made
      // and the load still succeeds.
      const car = state.item?.data.car_info_uuid;
      // An empty filter would find any order.
      if (!car) return;
      const filters: Filters = { data__car_info_uuid: car, ...completed };
      // No matching order is an answer too: it commits null, which the card shows as not
      // delivered.
      commit('setState', {
        'state.deliveryOrder': await findRecord<CarOrderData>(vyk, 'car_order_admin.list', filters),
      });
    },
  });
}

type SellerDetailProps = PageProps<typeof sellerDetailStore>;

/** The sale shows before its delivery is known, and also when that can't be had. */
function Delivery({
  state: { deliveryOrder, ready, hasFailed },
  on,
  pm,
}: Pick<SellerDetailProps, 'state' | 'on' | 'pm'>) {
  // Must come before the next check. While loading, or after a failure, `deliveryOrder` is null as
  // well, and the page would claim that the car has not been delivered.
  if (!ready) return <Unanswered hasFailed={hasFailed} onRetry={on('Page:onRetry:retry:')} />;
  if (!deliveryOrder) return <Line text="车辆暂未交付" style={font.bodyBold(pm, colors.accent)} />;
  return (
    <>
      <DeliveryRows order={deliveryOrder} adviserCaption="交付方" />
      <PersonRow caption="购买方" account={deliveryOrder.data.siteuser_id__toone} />
      <Card title="交付费用明细" margin={0} radius={radius.small} titleSize={12} background={colors.pageLight}>
        <CostRows order={deliveryOrder.data} />
      </Card>
    </>
  );
}

/**
 * An item in the state is enough to draw the page, even if the delivery failed. A sale whose car
 * has no record yet gets the seller's own description of it. The car's state is read from its
 * record when `push_car` is `key_1`, and otherwise from the sale.
 */
function SellerDetailScreen({ state, on, pm, t }: SellerDetailProps) {
  const { item } = state;
  const sale = item?.data;
  const car = sale?.car_info_uuid__toone?.data;
  // Serves as both the single cost and the total, as the service fee is all that this card adds
  // up. A missing fee shows as 0.
  const fee = priceformat(sale?.service_fee ?? 0, 'cnyfloat');
  return (
    <Page
      title={inSense('one', '查看订单', t)}
      isReady={state.ready || item !== null}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
    >
      <OrderFacts deal={item}>
        <ValueRow caption="订单状态">
          <StateTag {...green} text={sale?._sale_car_status_display} />
        </ValueRow>
        <ValueRow caption="车辆状态">
          <StateTag {...green} text={sale?.push_car === 'key_1' ? car?._car_status_display : sale?._push_car_display} />
        </ValueRow>
        <ValueRow
          caption="打款状态"
          value={sale?.uer_payment ? '已打款' : '未打款'}
          color={sale?.uer_payment ? colors.green : colors.accent}
        />
      </OrderFacts>
      {sale && !car ? <OfferedCarFacts sale={sale} /> : <CarFacts car={car} />}
      <Card title="费用明细">
        <ValueRow caption="服务费缴纳状态" value={sale?.pay_service_fee ? '已缴纳' : '未缴纳'} color={colors.green} />
        <ValueRow caption="服务费" value={fee} />
        <Total value={fee} />
      </Card>
      <Card title="交付信息">
        <Delivery {...{ state, on, pm }} />
      </Card>
      <PaymentFacts deal={item} isPaid={sale?.pay_service_fee === true} />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-sale_car_order_detail',
  title: '查看订单',
  workflowStoreOptionsFactory: sellerDetailStore,
  Layout: SellerDetailScreen,
});
