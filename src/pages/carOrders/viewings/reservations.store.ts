/*
 * Holds the member's reservations and lets the user cancel or delete one. The tabbed list loads
 * the rows and handles scrolling, and both row actions come from `change`, which writes to the
 * backend and passes the list's loading on as the reload. The screen filters by `data__status`,
 * whose values are the tab ids.
 */
import type { PageProps } from '../../../runtime/definePage';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../../runtime/store';
import { oncePerRow, tabbedList, tabbedState, write } from '../../common/behaviours';
import type { DataRecord, Related } from '../../common/records';
import type { CarData } from '../../common/records/records';

export type Reservation = DataRecord<{
  /** Booked, cancelled, done. */
  status?: 'key_0' | 'key_1' | 'key_2';
  _status_display?: string;
  reservation_date_start?: string;
  car_info_uuid__toone?: Related<CarData>;
  store_info_uuid__toone?: CarData['store_info_uuid__toone'];
}>;

const tabs = [
  { id: '', name: '全部' },
  { id: 'key_0', name: '已预约' },
  { id: 'key_1', name: '已取消' },
  { id: 'key_2', name: '已完成' },
];

const initialState = tabbedState<Reservation, { data__status: string }>(tabs, { data__status: '' }, 9999);

export function reservationsStore(vyk: DarurVykProxy) {
  const list = tabbedList(vyk, {
    method: 'reservation_record_admin.list',
    // Reservations belong to the member's uuid, whereas car orders are filtered by `siteuser_id`.
    ownedBy: ({ uuid }) => ({ data__member_uuid: uuid }),
  });

  // Builds a row handler from a backend method and its extra arguments. The event carries only the
  // reservation's id, not the whole record.
  const change = (method: 'update' | 'delete', more: object, success: string, fallback: string) =>
    oncePerRow(
      (
        context: StoreContext<typeof initialState>,
        { context: { eventData: id } }: BoundEvent<{ eventData: Reservation['id'] }>,
      ) =>
        write(vyk, {
          // Cancelling id 7 sends `{ id: 7, formData: { status: 'key_1' } }`; deleting it sends `{
          // id: 7 }`, because `more` is empty.
          send: () => vyk.app.run(`reservation_record_admin.${method}`, { id, ...more }),
          success,
          fallback,
          reload: () => list.loadItems(context),
        }),
    );

  return defineStore(initialState, {
    ...list,
    查询预约记录: list.loadItems,
    取消预约: change('update', { formData: { status: 'key_1' } }, '已取消预约', '操作错误(action31)'),
    删除预约记录: change('delete', {}, '已删除', '操作错误(action52)'),
    gotoHome: () => vyk.goToHref('Root'),
  });
}

export type ReservationsProps = PageProps<typeof reservationsStore>;
