/*
 * Lists the recorded actions of an order, each with its time and remark, in the order in which
 * they arrive. Without entries there is no card.
 */
import ScrollText from 'lucide-react-native/icons/scroll-text';
import { Fragment } from 'react';
import { dateformat } from '../../../../runtime/filters';
import { Card, Divider, ValueRow } from '../../views';
import type { OrderData } from '../orderRecords';

export function LogCard({ order, title }: { order: OrderData; title?: string }) {
  const entries = order.tomany__qororder_action__order_uuid ?? [];
  if (entries.length === 0) return null;
  // Dividers go before every entry but the first, so none trails at the end.
  return (
    <Card title={title} icon={ScrollText} titleSize={13}>
      {entries.map(({ id, created, data }, index) => (
        <Fragment key={id}>
          {index > 0 && <Divider room={3} />}
          <ValueRow caption={dateformat(created) ?? ''} value={data?.remark} lines={3} fontSize={11} />
        </Fragment>
      ))}
    </Card>
  );
}
