import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import type { CarTechnicalData } from '../common/cars/carRecords';
import { listRecords } from '../common/records/listRecords';
import { requireMember } from '../common/records/member';
import { pullRefresh } from '../common/behaviours/pullRefresh';
import { type Car, type CarData, type DataRecord, listKwargs } from '../common/records/records';
import { onceAtATime, together } from '../common/behaviours/running';

export type ComparedCar = DataRecord<
  CarData & { tomany__car_detail_info__car_info_uuid?: DataRecord<CarTechnicalData>[] }
>;

interface ComparisonState {
  /** The view: "key_0" the overview, "key_1" the parameters. */
  tab: string;
  /** The section of the overview that was chosen last. */
  detailTab: string;
  /** How far the view is scrolled, in design pixels. */
  top: number;
  isReady: boolean;
  formData: { uuid__in: string[] | '' };
  /** Null until they are known. */
  carData: ComparedCar[] | null;
  /** The place of the left car among all. */
  mark: number;
  leftData: Car | null;
  rightData: Car | null;
  leftDetailData: DataRecord<CarTechnicalData> | null;
  rightDetailData: DataRecord<CarTechnicalData> | null;
  refresherTriggered: boolean;
}

type Context = StoreContext<ComparisonState, '获取登录用户信息'>;

/** Where each section of the overview begins, in design pixels. */
export const sectionTops: Record<string, number> = { key_0: 0, key_1: 190, key_2: 500 };

const initialState: ComparisonState = {
  tab: 'key_0',
  detailTab: 'key_0',
  top: 0,
  isReady: false,
  formData: { uuid__in: '' },
  carData: null,
  mark: 0,
  leftData: null,
  rightData: null,
  leftDetailData: null,
  rightDetailData: null,
  refresherTriggered: false,
};

declare global {
  interface GlobalLocals {
    /** The cars that the choosing page leaves for this one. */
    uuids: string[];
  }
}

export const comparisonStore = (vyk: DarurVykProxy) => {
  const load = onceAtATime(async ({ commit, dispatch }: Context) => {
    commit('setState', { 'state.formData.uuid__in': vyk.getGlobalLocals('uuids') ?? '' });
    await together(dispatch('获取登录用户信息'));
    commit('setState', { 'state.isReady': true });
  });

  /** Both views compare the same two cars, so that the columns are those of the cars above them in either. */
  function showPair({ state, commit }: Context, { data }: { data?: { detail: { current: number } } }) {
    const mark = data?.detail.current ?? 0;
    const [left, right] = [mark, mark + 1].map((place) => state.carData?.[place] ?? null);
    const detailOf = (car: ComparedCar | null) => car?.data.tomany__car_detail_info__car_info_uuid?.[0] ?? null;
    commit('setState', {
      'state.mark': mark,
      'state.leftData': left,
      'state.rightData': right,
      'state.leftDetailData': detailOf(left),
      'state.rightDetailData': detailOf(right),
    });
  }

  return defineStore(initialState, {
    onLoad: load,
    handlePullRefresh: pullRefresh(load),

    /** Makes up for a load that found nobody logged in, or failed. */
    async onShow(context) {
      if (vyk.getLoginSiteuserId() && !context.state.carData) await load(context);
    },

    async 获取登录用户信息({ state, commit, dispatch }) {
      // Without this filter the backend would answer with every car there is.
      if (state.formData.uuid__in.length === 0) {
        commit('setState', { 'state.carData': [] });
        return;
      }
      if (await requireMember(vyk)) await dispatch('获取车辆信息');
    },

    async 获取车辆信息({ state, commit, dispatch }) {
      const kwargs = listKwargs({ limit: 999, filters: state.formData });
      commit('setState', { 'state.carData': await listRecords(vyk, 'car_info_admin.list', kwargs) });
      await dispatch('展示信息');
    },

    展示信息: showPair,
    展示详情信息: showPair,

    修改top: ({ commit }, { data: section }: { data: string }) =>
      commit('setState', { 'state.top': sectionTops[section] ?? sectionTops.key_2 }),
  });
};

export type ComparisonProps = PageProps<typeof comparisonStore>;
