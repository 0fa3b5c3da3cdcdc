/*
 * Draws the user's car orders as cards under status tabs. The store's state goes to the tabbed
 * list, which renders an `OrderCard` for an order, and the card asks `stateLines` which amounts
 * and notices belong to its status. The footer buttons send the whole order back to the store
 * through `on`. Order status and deposit type together decide which buttons and lines appear, so
 * the two places must agree on the meaning of the keys.
 */
import { definePage } from '../../runtime/definePage';
import { priceformat } from '../../runtime/filters';
import { colors } from '../../runtime/looks';
import { DealCard } from '../common/cars/DealCard';
import { isTransferInCheck } from '../common/orders/orderRecords';
import { Button, ButtonRow, Page, TabbedList, ValueRow, type ValueRowProps } from '../common/views';
import type { CarOrder, CarOrderData } from './carOrder';
import { orderListStore, type OrderListProps } from './orderList.store';

const amount = (caption: string, yuan: number, captionColor: string = colors.red): ValueRowProps => ({
  caption,
  captionColor,
  value: priceformat(yuan, 'cnyfloat'),
  color: colors.red,
});

/**
 * Lines add up from independent conditions, so their order here is their order on the card. The
 * captions also serve as React keys in `OrderCard`, so two lines of one order must not share a
 * caption. A deposit or full price that is undefined counts as 0.
 */
function stateLines(order: CarOrderData): ValueRowProps[] {
  const { order_status, deposit_type, full_type, deposit = 0, full = 0 } = order;
  // A cancelled order returns here, so none of its amounts are shown, not even a refunded deposit.
  if (order_status === 'key_2') return [{ caption: '', value: '订单已取消', color: colors.textMuted }];
  const lines: ValueRowProps[] = [];
  if (order_status === 'key_3')
    lines.push(
      { caption: '', value: '订单已完成', color: colors.green },
      amount('车辆定金', deposit, colors.textMuted),
      amount('车辆全款', full, colors.textMuted),
    );
  if (deposit_type === 'key_0') lines.push(amount(isTransferInCheck(order) ? '定金转账审核中' : '支付定金', deposit));
  if (deposit_type === 'key_2') lines.push(amount('已退定金', deposit));
  // The deposit is taken off the full price: with `full` 80000 and `deposit` 5000 the line shows
  // 75000.
  if (deposit_type === 'key_1' && full_type === 'key_0') lines.push(amount('待支付全款', full - deposit));
  return lines;
}

function OrderCard({ order, on }: Pick<OrderListProps, 'on'> & { order: CarOrder }) {
  const { order_status, deposit_type, car_info_uuid__toone } = order.data;
  const car = car_info_uuid__toone?.data;
  // Cancelling and paying are both offered only while the order has not started and its deposit is
  // open.
  const isDue = order_status === 'key_0' && deposit_type === 'key_0';
  // The store needs more than the id: cancelling also reads the car's id from the order.
  const tap = { eventData: order };
  return (
    <DealCard
      picture={car?.car_imgs?.[0]?.value}
      title={car?.series_uuid__toone?.data?.name}
      model={car?.models_uuid__toone?.data?.name}
      footer={
        <ButtonRow>
          <Button caption="查看订单" size="small" kind="plain" onClick={on('View70:onClick:clickItem:', tap)} />
          {order_status === 'key_2' && (
            <Button caption="删除订单" size="small" kind="plain" onClick={on('View61:onClick:删除订单:', tap)} />
          )}
          {isDue && (
            <Button caption="取消订单" size="small" kind="plain" onClick={on('View62:onClick:取消订单:', tap)} />
          )}
          {isDue && (
            <Button
              caption={isTransferInCheck(order.data) ? '修改转账凭证' : '去支付'}
              size="small"
              onClick={on('View58:onClick:支付订单:', tap)}
            />
          )}
        </ButtonRow>
      }
    >
      {stateLines(order.data).map((line) => (
        <ValueRow key={line.caption} {...line} />
      ))}
    </DealCard>
  );
}

const OrderListScreen = ({ state, on }: OrderListProps) => (
  <Page title="我的订单" scrolls={false}>
    <TabbedList
      list={state}
      value={state.formData.data__order_status}
      onTab={on('VykappCloud1:input:获取用户买车记录:formData.data__order_status')}
      rowHeight={150}
      renderItem={({ item }) => <OrderCard order={item} on={on} />}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
      onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
      onRetry={on('Page:onRetry:onShow:')}
    />
  </Page>
);

export default definePage({
  slug: 'app_usedcar-buy_car_order',
  title: '我的订单',
  workflowStoreOptionsFactory: orderListStore,
  Layout: OrderListScreen,
});
