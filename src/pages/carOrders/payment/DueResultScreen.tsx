/*
 * Shows how the payment of a fee or a deposit ended, by turning the store's order, amount and
 * verdict into the `outcome` of `PaymentResult`. With no order in the state the outcome is empty.
 */
import { dateformat } from '../../../runtime/filters';
import { PaymentResult, verdicts } from '../../common/orders/result/PaymentResult';
import type { DueResultProps } from './dueResult.store';

export function DueResultScreen({ state, on }: DueResultProps) {
  // A null verdict is passed on as null, while the amount, the rows and the buttons still appear.
  const { order, amount, verdict } = state;
  return (
    <PaymentResult
      watch={state}
      outcome={
        order && {
          verdict: verdict && verdicts[verdict],
          amount: { value: amount, format: 'cnyfloat' },
          rows: [
            { caption: '订单编号：', value: String(order.data.order_id ?? '') },
            { caption: '下单时间：', value: dateformat(order.created) },
          ],
          buttons: [
            { caption: '查看订单', onClick: on('View65:onClick:goOrderDetail:') },
            { caption: '去首页', onClick: on('View64:onClick:clickIndex:') },
          ],
        }
      }
      onRefresh={on('ScrollView2:onRefresherRefresh:refresh:')}
      onRetry={on('Page:onRetry:loadOrder:')}
    />
  );
}
