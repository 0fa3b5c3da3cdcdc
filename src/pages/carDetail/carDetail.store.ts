/*
 * Loads one car with its promotion, technical data, guarantee, further cars and the visitor's
 * member record, and answers the page's taps. The loader given to gapFilling starts the parts
 * together, and each part commits its own fields. The price waits for both the car and the
 * promotion, and the count of visits waits for the member and the car. Besides the state, the
 * methods share memberLoad, carLoad and writeFavourite, which live in the closure of one store.
 */
import { toTimeText } from '../../runtime/dateformat';
import type { PageProps } from '../../runtime/definePage';
import type { Filters } from '../../runtime/backendNames';
import type { PageName } from '../../runtime/pageNames';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import type { CarLink } from '../common/cars/carLink';
import { type CarTechnicalData, loadCarDetail } from '../common/cars/carRecords';
import { handOverCar, takeHandedCar } from '../common/cars/handedCar';
import { gapFilling, gapState, grantedRows, isGranted, write, type GapState } from '../common/behaviours';
import { leadSourceOf, passLoginGate, writeLead } from '../common/cars/leads';
import { findRecord } from '../common/records/findRecord';
import { listRecords } from '../common/records/listRecords';
import { loadMember, type Member } from '../common/records/member';
import { type Car, type DataRecord, listKwargs } from '../common/records/records';
import { allTogether, onceAtATime, together } from '../common/behaviours/running';
import { tellFailure } from '../common/behaviours/tellFailure';
import { planPrice, ratioOptions, stagesOptions, type PlanOption } from './pricePlan';

interface Promotion {
  price?: number;
  car_price?: number;
}

type Guarantee = DataRecord<{ remark?: string; img1?: string; img2?: string }>;
type Favourite = DataRecord<object>;
type Visit = DataRecord<{ number?: number }>;

interface CarDetailState extends GapState {
  /** The car could not be loaded. When it could, and `carData` is null, there is no such car. */
  hasFailed: boolean;
  carData: Car | null;
  carDetail: DataRecord<CarTechnicalData> | null;
  carPromo: Promotion | null;
  carMore: Car[];
  guarantee: Guarantee | null;
  car_uuid: string;
  member: Member | null;
  log_on: boolean;
  collect: boolean;
  /** Undefined until the backend has told whether the car is kept. */
  collectData: Favourite | null | undefined;
  /**
   * Committed together with `carPromo`, and true exactly when that is not null; showPrice chooses
   * between the two prices by it.
   */
  isPromo: boolean;
  carPrice: number;
  firstPrice: number;
  /** The number 0 until the first plan, then a text with two decimals. */
  monthPrice: number | string;
  ratio_type: PlanOption[];
  now_ratio: string;
  stages_type: PlanOption[];
  now_stages: string;
}

interface PricePlanChoice {
  price: number;
  now_ratio: string;
  now_stages: string;
}

type Context = StoreContext<CarDetailState>;
/**
 * The actions that the page's loader may dispatch; a new part of the load has to be named here as
 * well.
 */
type Part = '获取车辆信息' | '获取车辆保障信息' | '获取登录用户信息' | '获取用户收藏信息' | '推荐更多车辆';

declare global {
  interface RouteParams {
    car_detail: { car_uuid: string; page_name: PageName };
  }
}

const initialState: CarDetailState = {
  ...gapState,
  hasFailed: false,
  carData: null,
  carDetail: null,
  carPromo: null,
  carMore: [],
  guarantee: null,
  car_uuid: '',
  member: null,
  log_on: false,
  collect: false,
  collectData: undefined,
  isPromo: false,
  carPrice: 0,
  firstPrice: 0,
  monthPrice: 0,
  ratio_type: ratioOptions,
  now_ratio: 'key_0',
  stages_type: stagesOptions,
  now_stages: 'key_0',
};

export const carDetailStore = (vyk: PageProxy<'car_detail'>) => {
  // The member load that is under way, or null when none is.
  let memberLoad: Promise<void> | null = null;
  // Starts out resolved, so that 新增浏览记录 can wait for it even when no car load has begun, as
  // happens without a uuid.
  let carLoad = Promise.resolve();
  // One wrapper serves both 收藏 and 取消收藏, so adding and removing share the same guard instead of
  // having one each.
  const writeFavourite = onceAtATime((write: () => Promise<void>) => write());

  async function loadMemberData({
    commit,
    dispatch,
  }: StoreContext<CarDetailState, '获取用户收藏信息' | '新增浏览记录'>) {
    const member = await loadMember(vyk);
    // The member has to be in the state before the next line, since both dispatched actions read
    // it there and return at once without it.
    commit('setState', { 'state.member': member });
    if (member) await together(dispatch('获取用户收藏信息'), dispatch('新增浏览记录'));
  }

  // A failure leaves `carData` as it was, so a car handed over by another page stays on show. The
  // error is thrown again because `carLoad` must reject for those who wait on it.
  async function loadCar({ commit }: Context, uuid: string) {
    try {
      const car = await findRecord<Car['data']>(vyk, 'car_info_admin.list', { uuid }, 10);
      commit('setState', { 'state.carData': car, 'state.hasFailed': false });
    } catch (error) {
      commit('setState', { 'state.hasFailed': true });
      throw error;
    }
  }

  async function showPrice({ state, commit, dispatch }: StoreContext<CarDetailState, '获取车辆价格-首付&月供'>) {
    if (!state.carData) return;
    // A missing or unreadable price becomes NaN and then 0. With a promotion at 80000 for a car at
    // 100000 the result is 80000.
    const price = Number(state.isPromo ? state.carPromo?.price : state.carData.data.price) || 0;
    const { now_ratio, now_stages } = state;
    await dispatch('获取车辆价格-首付&月供', { price, now_ratio, now_stages });
    commit('setState', { 'state.carPrice': price });
  }

  async function loadPromotion({ commit }: Context, uuid: string) {
    const kwargs = listKwargs({ limit: 10, filters: { data__car_info_uuid: uuid, data__is_join: true } });
    const promotions = grantedRows(await vyk.app.run<Promotion[]>('promo_car_admin.list', kwargs));
    // One without a price would offer the car for nothing.
    const promotion = promotions.find(({ price }) => Number(price) > 0) ?? null;
    // Committing null and false as well clears a promotion from an earlier load that has since
    // ended.
    commit('setState', { 'state.carPromo': promotion, 'state.isPromo': promotion !== null });
  }

  return defineStore(initialState, {
    ...gapFilling(vyk, ({ state, commit, dispatch }: StoreContext<CarDetailState, Part>) => {
      // Has to come before the parts start, because 获取登录用户信息 returns without loading when `log_on`
      // is false.
      commit('setState', { 'state.log_on': Boolean(vyk.getLoginSiteuserId()) });
      return allTogether(
        dispatch('获取车辆信息'),
        dispatch('获取车辆保障信息'),
        // The visit is counted with the member, so once.
        dispatch(state.member ? '获取用户收藏信息' : '获取登录用户信息'),
        dispatch('推荐更多车辆'),
      );
    }),

    async 获取车辆信息(context) {
      const { commit } = context;
      const uuid = vyk.query.car_uuid ?? '';
      // Stored before the check below, since the favourite and the visit take the car's uuid from
      // the state and not from the query.
      commit('setState', { 'state.car_uuid': uuid });
      // A filter without a value sets no condition and would find any car.
      if (!uuid) return;
      const handed = takeHandedCar(vyk, uuid);
      // Gives the page a car to show while loadCar fetches the record, which then replaces this
      // one.
      if (handed) commit('setState', { 'state.carData': handed });
      carLoad = loadCar(context, uuid);
      const promotion = loadPromotion(context, uuid);
      // showPrice runs once both loads have settled, whether or not they succeeded. So a failed
      // promotion still leaves the car's own price, and a failed car load still prices a car that
      // was handed over. Waiting with Promise.all would skip the price in both cases.
      await allTogether(
        carLoad,
        promotion,
        Promise.allSettled([carLoad, promotion]).then(() => showPrice(context)),
        loadCarDetail(vyk, uuid).then((record) => commit('setState', { 'state.carDetail': record })),
      );
    },

    async 获取车辆保障信息({ commit }) {
      commit('setState', { 'state.guarantee': await findRecord(vyk, 'app_guarantee_admin.list', {}) });
    },

    async 推荐更多车辆({ commit }) {
      // Asks for at most ten cars with status `key_1`, the same status that topage demands before
      // it opens `buy_car`.
      const kwargs = listKwargs({ limit: 10, filters: { data__car_status: 'key_1' } });
      commit('setState', { 'state.carMore': await listRecords(vyk, 'car_info_admin.list', kwargs) });
    },

    '获取车辆价格-首付&月供'({ commit }, { price, now_ratio, now_stages }: PricePlanChoice) {
      // A price of 100000 with `key_0` for both choices means 10% down over 12 months: 10000 now
      // and '7745.98' a month. For a price of 0 planPrice would give the text '0.00', which the
      // commit below replaces with the number 0.
      const { firstPrice, monthPrice } = planPrice(price, now_ratio, now_stages);
      // A car without a price has no plan: its amounts stay unknown, as they are before it has loaded.
      commit('setState', { 'state.firstPrice': firstPrice, 'state.monthPrice': price ? monthPrice : 0 });
    },

    async '计算车辆价格-首付&月供'(
      { state, commit, dispatch },
      { context: { eventData: key, eventData2 } }: BoundEvent<{ eventData: string; eventData2: 'ratio' | 'stages' }>,
    ) {
      if (eventData2 === 'ratio') commit('setState', { 'state.now_ratio': key });
      if (eventData2 === 'stages') commit('setState', { 'state.now_stages': key });
      // Read only after the commits above, so that the plan is reckoned with the key just chosen.
      // Picking `key_1` as the ratio at a price of 100000 gives a down payment of 20000.
      const { carPrice: price, now_ratio, now_stages } = state;
      await dispatch('获取车辆价格-首付&月供', { price, now_ratio, now_stages });
    },

    async 获取登录用户信息(context) {
      if (!context.state.log_on) return;
      // Who asks while it runs waits for the same load: another one would count the visit twice.
      memberLoad ??= loadMemberData(context).finally(() => {
        // Runs after a failure too, so the next call starts a new load instead of getting the same
        // rejected promise.
        memberLoad = null;
      });
      await memberLoad;
    },

    async 获取用户收藏信息({ state, commit }) {
      // Without a member `collectData` stays undefined, which means not known, whereas null means
      // that the backend found no favourite.
      if (!state.member) return;
      const filters: Filters = { data__car_info_uuid: state.car_uuid, data__member_uuid: state.member.uuid };
      const favourite = await findRecord<Favourite['data']>(vyk, 'collect_vehicle_admin.list', filters, 10);
      commit('setState', { 'state.collectData': favourite, 'state.collect': favourite !== null });
    },

    async 检验是否已登录(context, { context: event }: Partial<BoundEvent<{ eventData: '收藏' | '取消收藏' }>>) {
      // The result is false when the gate stops the visitor and undefined when it lets them
      // through, so callers must compare with false and not test for a falsy value.
      if (!(await passLoginGate(vyk, context))) return false;
      if (event) await context.dispatch(event.eventData);
      return undefined;
    },

    收藏: ({ state, dispatch }) =>
      writeFavourite(async () => {
        // While it is unknown whether the car is kept, that is asked first; otherwise a car
        // already kept could get a second record.
        if (state.collectData === undefined) await tellFailure(vyk, dispatch('获取用户收藏信息'));
        // Checked after the question above, because its answer may have changed `collect`.
        if (!state.member || state.collect) return;
        const formData = { car_info_uuid: state.car_uuid, member_uuid: state.member.uuid };
        await write(vyk, {
          send: () => vyk.app.run('collect_vehicle_admin.create', { formData }),
          fallback: '操作错误(action52)',
          success: '已收藏',
          // Fetches the new record, whose id 取消收藏 needs for deleting it.
          reload: () => dispatch('获取用户收藏信息'),
        });
      }),

    取消收藏: ({ state, dispatch }) =>
      writeFavourite(async () => {
        // Ends both when the car is not kept and when that is still unknown, as there is no id to
        // delete in either case.
        if (!state.collectData) return;
        const { id } = state.collectData;
        await write(vyk, {
          send: () => vyk.app.run('collect_vehicle_admin.delete', { id }),
          fallback: '操作错误(action53)',
          success: '已取消收藏',
          reload: () => dispatch('获取用户收藏信息'),
        });
      }),

    // Keeps one record for each member, car and day: the first visit of a day creates it, and
    // later ones raise its `number`.
    async 新增浏览记录({ state }) {
      // A car that does not exist would stay in the history as an empty row.
      await carLoad.catch(() => {});
      if (!state.member || !state.carData) return;
      const now = toTimeText();
      // The first ten characters serve as the date, from which the range below spans the whole
      // day.
      const today = now.slice(0, 10);
      const pair = { car_info_uuid: state.car_uuid, member_uuid: state.member.uuid };
      const filters: Filters = {
        data__car_info_uuid: pair.car_info_uuid,
        data__member_uuid: pair.member_uuid,
        created__range: [`${today}T00:00:00.000`, `${today}T23:59:59.999999`],
      };
      const visit = await findRecord<Visit['data']>(vyk, 'browse_records_admin.list', filters, 10);
      if (visit) {
        // A stored number of 2 becomes 3; a record without a number becomes 1.
        const formData = { is_repeat_today: true, number: (visit.data.number ?? 0) + 1 };
        const reply = await vyk.app.run('browse_records_admin.update', { id: visit.id, formData });
        isGranted(vyk, reply, '操作错误(action165)');
      } else {
        const formData = { ...pair, start_time: now, end_time: now, is_repeat_today: false, number: 1 };
        const reply = await vyk.app.run('browse_records_admin.create', { formData });
        isGranted(vyk, reply, '操作错误(action164)');
      }
    },

    async 拨打客服电话咨询({ dispatch }) {
      await together(dispatch('检验是否已登录'));
      const config = await tellFailure(vyk, findRecord<{ mobile?: string }>(vyk, 'global_config_admin.list', {}, 0));
      if (!config) return;
      const number = config.data.mobile;
      await vyk.asPromiseNoReject(vyk.makePhoneCall, { phoneNumber: number, number });
    },

    topage: onceAtATime(async ({ state, dispatch }, { context: { eventData: page, eventData2: carUuid } }: CarLink) => {
      if (!page) return;
      // A car that has not been loaded has no status either, so it is stopped here too, with a
      // message that names no status.
      if (page === 'buy_car' && state.carData?.data.car_status !== 'key_1') {
        vyk.showToast({ title: `当前车辆${state.carData?.data._car_status_display ?? ''}`, icon: 'error' });
        return;
      }
      const source = leadSourceOf(page);
      if (source) {
        // Only pages with a lead source come this far. The member is read after the login check,
        // and without one there is nobody to write the lead for.
        if ((await dispatch('检验是否已登录')) === false || !state.member) return;
        // Not awaited, so the page opens without waiting for the lead to be written.
        writeLead(vyk, state.member, carUuid, source);
      }
      vyk.app.goToPappUrl(page, carUuid ? { car_uuid: carUuid } : {}, { redirectTo: true });
    }),

    toDeatil({ state }, { context: { eventData: page, eventData2: carUuid } }: CarLink) {
      // Comes before the page change, so that the car is there when the next detail page asks
      // takeHandedCar for it. A uuid that is not in `carMore` hands over undefined.
      handOverCar(
        vyk,
        state.carMore.find(({ uuid }) => uuid === carUuid),
      );
      vyk.app.goToPappUrl(page, { car_uuid: carUuid }, { redirectTo: true });
    },

    /** Back to the tabs, however many pages lie between. */
    gotoHome: () => vyk.goToHref('Root'),
  });
};

export type CarDetailProps = PageProps<typeof carDetailStore>;
