/*
 * Backs the page on which members look through their cars, delete them or choose one. The paged
 * list names 获取登录用户信息 as its step before loading, which puts the member's uuid into the filters,
 * and the page's configuration as its step beside. Choosing a car makes it the member's default
 * one and then opens the page named in the route with the car's uuid. Choosing and deleting both
 * give `loadItems` as their reload.
 */
import type { PageProps } from '../../runtime/definePage';
import type { SortKey } from '../../runtime/backendNames';
import type { PageProxy } from '../../runtime/proxy';
import { isRefusal } from '../../runtime/refusal';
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
import { listKwargs, listRecords, requireMember, type Member } from '../common/records';

declare global {
  interface RouteParams {
    /** `pageName` is the page that gets the chosen car. */
    my_car: { pageName: 'page3' | 'page6' };
  }
}

interface MyCarsState extends PagedState<Vehicle> {
  /**
   * `data__member_uuid` is absent until 获取登录用户信息 has found the member.
   */
  filters: { data__member_uuid?: string; created__range: null[]; data__plate_time__range: null[] };
  orderBy: SortKey[];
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

export function myCarsStore(vyk: PageProxy<'my_car'>) {
  const mark = (id: Vehicle['id'], isDefault: boolean) =>
    vyk.app.run('user_vehicle_admin.update', { id, formData: { mark: isDefault } });

  /** Makes the car the only default one. It is marked first, so that the member always has one. */
  async function makeDefault(chosen: Vehicle, filters: MyCarsState['filters']) {
    const reply = await mark(chosen.id, true);
    // A refusal ends the change before any other mark is touched, so the earlier default car
    // stays.
    if (isRefusal(reply)) return reply;
    // The backend is asked, and not the loaded items, because a marked car may stand on a page
    // that has not been loaded.
    const marked = await listRecords(
      vyk,
      'user_vehicle_admin.list',
      listKwargs({ limit: 0, filters: { data__mark: true, data__member_uuid: filters.data__member_uuid } }),
    );
    // The chosen car has just been marked and can be in this list; clearing it too would leave no
    // default. If car 2 is chosen and the list holds 2 and 1, only 1 is unmarked.
    const others = marked.filter(({ id }) => id !== chosen.id);
    const replies = await Promise.all(others.map(({ id }) => mark(id, false)));
    // One refused unmarking makes the whole choice count as refused. With no other marked car, the
    // reply to the first call is the answer.
    return replies.find(isRefusal) ?? reply;
  }

  return defineStore(initialState, {
    ...pagedList<MyCarsState, '获取登录用户信息' | 'loadPappConfig'>(vyk, {
      method: 'user_vehicle_admin.list',
      kwargs: ({ filters, orderBy }) => ({ aggs: {}, filters, order_by: orderBy }),
      before: ({ dispatch }) => dispatch('获取登录用户信息'),
      beside: ({ dispatch }) => dispatch('loadPappConfig'),
    }),

    loadPappConfig: loadPappConfig(vyk),

    // Answers whether there is a member. The uuid goes into the same `filters` that `kwargs` hands
    // to the list method, so it must be set before the list is asked for.
    async 获取登录用户信息({ commit }) {
      const member = await requireMember(vyk);
      if (member) commit('setState', { 'state.member': member, 'state.filters.data__member_uuid': member.uuid });
      return member !== null;
    },

    /** Hands the car to the page that asked. Two choices at once would mix their marks. */
    previewItem: onceAtATime(async ({ state, dispatch }: Context, { context: { eventData: chosen } }: CarTap) => {
      await write(vyk, {
        send: () => makeDefault(chosen, state.filters),
        reload: () => dispatch('loadItems'),
        next() {
          // A route without a `pageName` hands the car to `page6`.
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
}

export type MyCarsProps = PageProps<typeof myCarsStore>;
