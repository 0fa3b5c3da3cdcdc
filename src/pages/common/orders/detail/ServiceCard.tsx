/*
 * Shows where, by whom and when a booked service is given. Rows without a value are dropped, and
 * with none left the card is too.
 */
import { dateformat } from '../../../../runtime/filters';
import { colors, font } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { Card, Line, ValueRow } from '../../views';
import { isTimeSet, type OrderData } from '../orderRecords';

export function ServiceCard({ order, namesStore }: { order: OrderData; namesStore?: boolean }) {
  const { pm } = usePage();
  // A value may also be false, from `namesStore` or an unset service time; the filter removes it
  // together with undefined and "".
  const rows = [
    { caption: '店铺名称', value: namesStore && order.store_uuid__toone?.data?.name },
    { caption: '服务人员', value: order.store_staff_uuid__toone?.data?.name },
    { caption: '服务时间', value: isTimeSet(order.service_date) && dateformat(order.service_date, 'datetimeseconds') },
    { caption: '服务档期', value: order.booking_item_uuid__toone?.data?.name },
  ].filter(({ value }) => value);
  if (rows.length === 0) return null;
  return (
    <Card>
      {rows.map(({ caption, value }) => (
        <ValueRow key={caption} caption={caption}>
          <Line text={value || ''} style={[font.smallBold(pm, colors.textStrong), { flexShrink: 1 }]} />
        </ValueRow>
      ))}
    </Card>
  );
}
