import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import {
  loadPappConfig,
  onceAtATime,
  pagedList,
  pagedState,
  write,
  type PagedState,
  type PappConfig,
} from '../common/behaviours';
import type { Vehicle } from '../common/cars/saleRecords';
import { requireMember, type Member } from '../common/records';

declare global {
  interface RouteParams {
    /** `pageName` is the page that gets the chosen car. */
    my_car: { pageName: 'page3' | 'page6' };
  }
}

interface MyCarsState extends PagedState<Vehicle> {
  filters: { data__member_uuid?: string; created__range: null[]; data__plate_time__range: null[] };
  orderBy: string[];
  pappConfig: PappConfig;
  member: Member | null;
}

type Context = StoreContext<MyCarsState, 'loadItems'>;
type CarTap = BoundEvent<{ eventData: Vehicle }>;

const initialState: MyCarsState = {
  ...pagedState(16),
  filters: { created__range: [null, null], data__plate_time__range: [null, null] },
  orderBy: ['-id', 'uuid'],
  pappConfig: {},
  member: null,
};

export const myCarsStore = (vyk: PageProxy<'my_car'>) =>
  defineStore(initialState, {
    ...pagedList<MyCarsState, '获取登录用户信息' | 'loadPappConfig'>(vyk, {
      method: 'user_vehicle_admin.list',
      kwargs: ({ filters, orderBy }) => ({ aggs: {}, filters, order_by: orderBy }),
      before: ({ dispatch }) => dispatch('获取登录用户信息'),
      beside: ({ dispatch }) => dispatch('loadPappConfig'),
    }),

    loadPappConfig: loadPappConfig(vyk),

    async 获取登录用户信息({ commit }) {
      const member = await requireMember(vyk);
      if (member) commit('setState', { 'state.member': member, 'state.filters.data__member_uuid': member.uuid });
      return member !== null;
    },

    /** Makes the car the default one, and hands it to the page that asked. Two choices at once would mix their marks. */
    previewItem: onceAtATime(async ({ state, dispatch }: Context, { context: { eventData: chosen } }: CarTap) => {
      await write(vyk, {
        async send() {
          for (const { id } of state.items)
            await vyk.app.run('user_vehicle_admin.update', { id, formData: { mark: id === chosen.id } });
          return {};
        },
        reload: () => dispatch('loadItems'),
        next() {
          const page = vyk.query.pageName || 'page6';
          vyk.app.goToPappUrl(page, { uuid: chosen.uuid }, { redirectTo: false });
        },
      });
    }),

    clickItem: (_context, { context: { eventData: car } }: CarTap) =>
      vyk.app.goToPappUrl('add_my_car', { uuid: car.uuid }, { redirectTo: false }),

    clickCreate: () => vyk.app.goToPappUrl('add_my_car', {}, { redirectTo: false }),

    deleteItem: onceAtATime(({ dispatch }: Context, { context: { eventData: car } }: CarTap) =>
      write(vyk, {
        confirm: '是否确定删除？',
        send: () => vyk.app.run('user_vehicle_admin.delete', { id: car.id }),
        fallback: '删除失败！',
        success: '删除成功',
        reload: () => dispatch('loadItems'),
      }),
    ),
  });

export type MyCarsProps = PageProps<typeof myCarsStore>;
