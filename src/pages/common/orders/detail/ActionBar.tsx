/*
 * Builds the bottom bar of an order's detail page from the order's state. The way back is there in
 * every state; an unpaid order adds cancelling and one way of paying, and a sent order adds
 * confirming receipt. Presses go to the page's handlers through `on`.
 */
import { redGradient } from '../../../../runtime/looks';
import { unlistedPage } from '../../../../runtime/pageNames';
import { BottomBar, Button } from '../../views';
import { isTransferInCheck, type Order } from '../orderRecords';
import type { OrderDetailProps } from './orderDetail.store';
import type { OrderDetailLook } from './OrderDetailLook';

const plain = { size: 'small', kind: 'plain' } as const;
const paying = { size: 'small', color: redGradient } as const;

interface ActionBarProps extends Pick<OrderDetailProps, 'on'> {
  order: Order;
  look: OrderDetailLook;
}

export function ActionBar({ order: { uuid, data }, look: { knowsChildOrders }, on }: ActionBarProps) {
  const isUnpaid = data.state === 'topay';
  const isSplit = data.payment_code === 'SPLIT';
  // Link parameters that name this order by its uuid, shared by the payment and the split payment
  // links.
  const ofOrder = { eventData2: 'order_uuid', eventData3: uuid } as const;
  const splitLink = { eventData: unlistedPage('ordersplit'), ...ofOrder };
  // Kinds that know child orders pay through `goPay`, which gets no link data here; the others go
  // straight to the payment page with the order's uuid.
  const onPay = knowsChildOrders
    ? on('View58:onClick:goPay:')
    : on('View58:onClick:goToHref:', { eventData: 'qororder_payment', ...ofOrder });
  return (
    <BottomBar edge="shadow" height={45}>
      <Button {...plain} caption="返回" onClick={on('View56:onClick:back:')} />
      {isUnpaid && !(knowsChildOrders && data.is_limit_payment_code) && (
        <Button {...plain} caption="取消订单" onClick={on('View57:onClick:cancelOrder:')} />
      )}
      {isUnpaid && !isSplit && (
        <Button {...paying} caption={isTransferInCheck(data) ? '修改转账凭证' : '立即付款'} onClick={onPay} />
      )}
      {isUnpaid && isSplit && (
        <Button {...paying} caption="分批付款" onClick={on('View59:onClick:goToHref:', splitLink)} />
      )}
      {data.state === 'send' && <Button {...plain} caption="确认收货" onClick={on('View60:onClick:confirmOrder:')} />}
    </BottomBar>
  );
}
