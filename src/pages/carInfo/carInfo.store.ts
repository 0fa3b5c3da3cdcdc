/*
 * Keeps the state of a car's page and the actions that fill and leave it. The loader handed to
 * `gapFilling` notes whether someone is logged in, then dispatches the car's load and the
 * member's. The car's load reads the uuid from the query and commits the car, its detail and its
 * equipment separately as they arrive. `topage` leaves for another page, and for `buy_car` it
 * first passes the login gate and writes a lead for the member in the state.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import type { CarLink } from '../common/cars/carLink';
import { type CarTechnicalData, loadCarDetail } from '../common/cars/carRecords';
import { leadSources, passLoginGate, writeLead } from '../common/cars/leads';
import { findRecord } from '../common/records/findRecord';
import { loadMember, type Member } from '../common/records/member';
import type { Car, DataRecord } from '../common/records/records';
import { gapFilling, gapState, type GapState } from '../common/behaviours/gapFilling';
import { allTogether, onceAtATime, together } from '../common/behaviours/running';

interface CarInfoState extends GapState {
  tab: 'default' | 'property';
  /** The car could not be loaded. When it could, and `carData` is null, there is no such car. */
  hasFailed: boolean;
  carData: Car | null;
  carDetail: DataRecord<CarTechnicalData> | null;
  /** The car's equipment, a flag for each item. */
  carConfig: DataRecord<Record<string, unknown>> | null;
  log_on: boolean;
  member: Member | null;
  car_uuid: string;
}

declare global {
  interface RouteParams {
    car_info: { car_uuid: string };
  }
}

const initialState: CarInfoState = {
  ...gapState,
  tab: 'default',
  hasFailed: false,
  carData: null,
  carDetail: null,
  carConfig: null,
  log_on: false,
  member: null,
  car_uuid: '',
};

export const carInfoStore = (vyk: PageProxy<'car_info'>) =>
  defineStore(initialState, {
    ...gapFilling(vyk, ({ commit, dispatch }: StoreContext<CarInfoState, '获取车辆信息' | '获取登录用户信息'>) => {
      // Has to come before the dispatches: 获取登录用户信息 reads `log_on` from the state and loads no
      // member while it is false.
      commit('setState', { 'state.log_on': Boolean(vyk.getLoginSiteuserId()) });
      // The login gate asks again for a member who is missing.
      return allTogether(dispatch('获取车辆信息'), together(dispatch('获取登录用户信息')));
    }),

    async 获取车辆信息({ commit }) {
      const uuid = vyk.query.car_uuid ?? '';
      commit('setState', { 'state.car_uuid': uuid });
      // A filter without a value sets no condition and would find any car.
      if (!uuid) return;
      // One request serves both handlers below. `car.then` still rejects when the load fails, so
      // `allTogether` meets the failure as well as `hasFailed`.
      const car = findRecord<Car['data']>(vyk, 'car_info_admin.list', { uuid }, 10);
      await allTogether(
        car.then((record) => commit('setState', { 'state.carData': record, 'state.hasFailed': false })),
        car.catch(() => commit('setState', { 'state.hasFailed': true })),
        loadCarDetail(vyk, uuid).then((record) => commit('setState', { 'state.carDetail': record })),
        findRecord<Record<string, unknown>>(vyk, 'car_config_admin.list', { data__car_info_uuid: uuid }, 10).then(
          (record) => commit('setState', { 'state.carConfig': record }),
        ),
      );
    },

    async 获取登录用户信息({ state, commit }) {
      // For a guest nothing is committed, and `member` stays as it was.
      if (state.log_on) commit('setState', { 'state.member': await loadMember(vyk) });
    },

    // Gives false when the gate wasn't passed and undefined otherwise, which is why `topage`
    // compares with false.
    检验是否已登录: async (context) => ((await passLoginGate(vyk, context)) ? undefined : false),

    topage: onceAtATime(async ({ state, dispatch }, { context: { eventData: page, eventData2: carUuid } }: CarLink) => {
      if (page === 'buy_car') {
        // The member is read after the gate has been awaited, since `writeLead` needs one.
        if ((await dispatch('检验是否已登录')) === false || !state.member) return;
        writeLead(vyk, state.member, carUuid, leadSources.buy_car);
      }
      vyk.app.goToPappUrl(page, { car_uuid: carUuid }, { redirectTo: false });
    }),
  });

export type CarInfoProps = PageProps<typeof carInfoStore>;
