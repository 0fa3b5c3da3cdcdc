import { unlistedPage } from '../../../../runtime/pageNames';
import { BottomBar, Button } from '../../views';
import { payGradient } from '../orderLook';
import type { Order } from '../orderRecords';
import type { OrderDetailProps } from './orderDetail.store';

const plain = { size: 'small', kind: 'plain' } as const;
const paying = { size: 'small', color: payGradient } as const;

export function ActionBar({ order: { uuid, data }, on }: Pick<OrderDetailProps, 'on'> & { order: Order }) {
  const isUnpaid = data.state === 'topay';
  const isSplit = data.payment_code === 'SPLIT';
  const splitLink = { eventData: unlistedPage('ordersplit'), eventData2: 'order_uuid', eventData3: uuid };
  return (
    <BottomBar edge="shadow" height={45}>
      <Button {...plain} caption="返回" onClick={on('View56:onClick:back:')} />
      {isUnpaid && !data.is_limit_payment_code && (
        <Button {...plain} caption="取消订单" onClick={on('View57:onClick:cancelOrder:')} />
      )}
      {isUnpaid && !isSplit && <Button {...paying} caption="立即付款" onClick={on('View58:onClick:goPay:')} />}
      {isUnpaid && isSplit && (
        <Button {...paying} caption="分批付款" onClick={on('View59:onClick:goToHref:', splitLink)} />
      )}
      {data.state === 'send' && <Button {...plain} caption="确认收货" onClick={on('View60:onClick:confirmOrder:')} />}
    </BottomBar>
  );
}
