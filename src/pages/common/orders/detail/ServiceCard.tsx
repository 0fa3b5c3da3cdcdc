import { dateformat } from '../../../../runtime/filters';
import { colors } from '../../../../runtime/looks';
import { Card, ValueRow } from '../../views';
import { isTimeSet, type OrderData } from '../orderRecords';

export function ServiceCard({ order, namesStore }: { order: OrderData; namesStore?: boolean }) {
  const rows = [
    { caption: '店铺名称', value: namesStore && order.store_uuid__toone?.data?.name },
    { caption: '服务人员', value: order.store_staff_uuid__toone?.data?.name },
    { caption: '服务时间', value: isTimeSet(order.service_date) && dateformat(order.service_date, 'datetimeseconds') },
    { caption: '服务档期', value: order.booking_item_uuid__toone?.data?.name },
  ].filter(({ value }) => value);
  if (rows.length === 0) return null;
  return (
    <Card>
      {rows.map((row) => (
        <ValueRow key={row.caption} {...row} captionColor={colors.textMuted} isBold />
      ))}
    </Card>
  );
}
