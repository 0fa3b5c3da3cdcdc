/*
 * Holds the list of a user's car orders and carries out the taps on them. The tabbed list supplies
 * loading and the shared scroll handlers, and the order handlers sit beside them, taking the whole
 * order from the event's `eventData`. Paying and viewing only open another page with the order's
 * uuid, while cancelling and deleting write to the backend. Cancelling takes two writes, first the
 * order and then its car.
 */
import type { PageProps } from '../../runtime/definePage';
import type { Filters } from '../../runtime/backendNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { onceAtATime, tabbedList, tabbedState, write } from '../common/behaviours';
import type { CarOrder } from './carOrder';

const tabs = [
  { id: '', name: '全部' },
  { id: 'key_0', name: '未开始' },
  { id: 'key_1', name: '进行中' },
  { id: 'key_2', name: '已取消' },
  { id: 'key_3', name: '已完成' },
];

/**
 * The status filter starts as '', the id of the first tab, so the list opens on 全部. The tab ids
 * are the values that `data__order_status` takes.
 */
const filters = { data__deposit_type: '', data__full_type: '', data__order_status: '' } satisfies Filters;
const initialState = tabbedState<CarOrder, typeof filters>(tabs, filters);

type Context = StoreContext<typeof initialState>;
type OrderTap = BoundEvent<{ eventData: CarOrder }>;

export function orderListStore(vyk: DarurVykProxy) {
  const list = tabbedList(vyk, {
    method: 'car_order_admin.list',
    ownedBy: ({ data }) => ({ data__siteuser_id: data?.siteuser_id }),
  });

  const open =
    (page: 'buy_payment' | 'buy_car_order_detail') =>
    (_context: Context, { context }: OrderTap) =>
      vyk.app.goToPappUrl(page, { uuid: context.eventData.uuid }, { redirectTo: false });

  return defineStore(initialState, {
    ...list,
    获取用户买车记录: list.loadItems,
    支付订单: open('buy_payment'),
    clickItem: open('buy_car_order_detail'),

    取消订单: onceAtATime(async (context: Context, { context: { eventData: order } }: OrderTap) => {
      const cancelled = await write(vyk, {
        confirm: '是否确定取消？',
        send: () => vyk.app.run('car_order_admin.update', { id: order.id, formData: { order_status: 'key_2' } }),
        fallback: '取消失败！',
        reload: () => list.loadItems(context),
        // The list waits for the car.
        next: () => {},
      });
      // Without a reply the car is left as it was, because its status may change only after the
      // order's.
      if (!cancelled) return;
      const id = order.data.car_info_uuid__toone?.id;
      try {
        await write(vyk, {
          // An order without a car id sends no second request. The reply of the first write is
          // returned in its place, so `write` still gets a result.
          send: async () =>
            id ? vyk.app.run('car_info_admin.update', { id, formData: { car_status: 'key_1' } }) : cancelled,
          fallback: '操作错误(action72)',
          success: '取消成功',
        });
      } finally {
        // The order is cancelled, whatever becomes of its car.
        await list.loadItems(context);
      }
    }),

    删除订单: onceAtATime((context: Context, { context: { eventData: order } }: OrderTap) =>
      write(vyk, {
        confirm: '是否确定删除？',
        send: () => vyk.app.run('car_order_admin.delete', { id: order.id }),
        fallback: '删除失败！',
        success: '删除成功',
        reload: () => list.loadItems(context),
      }),
    ),
  });
}

export type OrderListProps = PageProps<typeof orderListStore>;
