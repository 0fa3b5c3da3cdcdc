/*
 * Loads, checks and saves the form of one of the user's cars: without a uuid in the route a car is
 * created, with one it is updated. Loading puts the stored car into formData, where the pickers
 * and fields then change it. Saving first runs 校验并赋值, which looks up the records behind the picked
 * ids and codes and writes their uuids into the form. It reports its success through saveStatus,
 * which clickSubmit reads afterwards, so the check has to finish before anything is sent.
 */
import { toLocalTimeText } from '../../runtime/dateformat';
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import type { RegionValue } from '../../widgets/region/regionValue';
import {
  attempt,
  firstFailure,
  granted,
  loadPappConfig,
  type LoadState,
  loadState,
  onceAtATime,
  pageLoad,
  type PappConfig,
  together,
  wait,
  write,
} from '../common/behaviours';
import type { Vehicle, VehicleData } from '../common/cars/saleRecords';
import { findLocatedCity, readStoredCity, storeCity, type City } from '../common/places/city';
import { findRecord, requireMember, type Member } from '../common/records';
import { defaultFormData, regionFields, regionOf, toFormData } from './carFormData';
import { cataloguePickers, pickersState, type PickersState } from './cataloguePickers';

declare global {
  interface RouteParams {
    /** Without a `uuid` a new car is added. */
    add_my_car: { uuid: string; pageName: string };
  }
}

interface CarFormState extends LoadState, PickersState {
  isReady: boolean;
  /** The car that is edited. */
  item: Vehicle | null;
  /** The last check passed, and has filled in the relations. */
  saveStatus: boolean;
  /**
   * Null until the login lookup has found one; the check before a save tries again if it is still
   * null.
   */
  member: Member | null;
  /**
   * What the region picker shows and the check tests. The codes that the save looks up are in
   * formData, put there by selectPosition or toFormData.
   */
  adBindValue: RegionValue | null;
  pappConfig: PappConfig;
  city_data: { letter: string; items: City[] }[];
}

type Context = StoreContext<CarFormState, '校验并赋值'>;
type Load = 'loadItem' | 'loadPappConfig' | 'loadUserPosition' | 'loadCityData' | '获取登录用户信息';

const initialState: CarFormState = {
  ...loadState,
  ...pickersState,
  isReady: false,
  item: null,
  formData: defaultFormData(),
  saveStatus: false,
  member: null,
  adBindValue: null,
  pappConfig: {},
  city_data: [],
};

/**
 * Province, city and district share one table and one filter and differ just in the code that is
 * looked up, so a gap at any level gives the same message.
 */
const region = { table: 'regions', filter: 'data__regions_id', missing: '请选择上牌城市' } as const;

/** Each relation, and how its record is found from what was `picked`. */
const relations = [
  { field: 'brand_uuid', picked: 'brand_id', table: 'brand', filter: 'data__brand_id', missing: '请选择品牌' },
  { field: 'series_uuid', picked: 'series_id', table: 'series', filter: 'data__series_id', missing: '请选择车系' },
  { field: 'models_uuid', picked: 'models_id', table: 'models', filter: 'data__models_id', missing: '请选择车型' },
  { field: 'province_uuid', picked: 'province_code', ...region },
  { field: 'regions_uuid', picked: 'regions_code', ...region },
  { field: 'district_uuid', picked: 'district_code', ...region },
] as const;

export function carFormStore(vyk: PageProxy<'add_my_car'>) {
  // `void` drops the toast's result, so `return tell(...)` ends a check with no value.
  const tell = (title: string) => void vyk.showToast({ title, duration: 1500 });

  const { onShow: onLoad, retry } = pageLoad<CarFormState, Load | '查询热门品牌' | '查询所有品牌'>(vyk, {
    flag: 'isReady',
    async load({ dispatch }) {
      // Comes first because a car that cannot be found ends the load, and the other requests would
      // then be made for nothing.
      if (!(await dispatch('loadItem'))) return false;
      // The form waits for the brands alone; finding the device can take ten seconds.
      const others = [
        'loadPappConfig',
        '查询热门品牌',
        'loadUserPosition',
        'loadCityData',
        '获取登录用户信息',
      ] as const;
      // Not awaited, so what becomes of these requests does not enter the answer of this load.
      void together(...others.map((name) => dispatch(name)));
      return together(dispatch('查询所有品牌'));
    },
  });

  return defineStore(initialState, {
    ...cataloguePickers(vyk),
    onLoad,
    retry,
    loadPappConfig: loadPappConfig(vyk),

    /** Answers whether there is a form to show. */
    async loadItem({ commit }) {
      // A new car keeps the default form data and counts as loaded at once.
      const { uuid } = vyk.query;
      if (!uuid) return true;
      const item = await findRecord<VehicleData>(vyk, 'user_vehicle_admin.list', { uuid });
      if (!item) {
        tell('加载错误');
        vyk.navigateBack();
        return false;
      }
      const formData = toFormData(item.data);
      // regionOf gives null unless all three codes are there. A stored car without a district
      // therefore opens with an empty region picker, and the check asks for the city again.
      commit('setState', { 'state.item': item, 'state.formData': formData, 'state.adBindValue': regionOf(formData) });
      return true;
    },

    async 获取登录用户信息({ commit }) {
      const member = await requireMember(vyk);
      commit('setState', { 'state.member': member });
      return member !== null;
    },

    loadUserPosition: onceAtATime(async ({ commit }: Context) => {
      // When no location is found the stored city is not read either, and the form stays as it is.
      const located = await findLocatedCity(vyk);
      if (!located) return;
      // A city chosen earlier wins over the located one, which is stored just when there is none
      // yet.
      const chosen = await readStoredCity(vyk);
      if (chosen)
        commit('setState', { 'state.formData.city_code': chosen.code, 'state.formData.city_name': chosen.name });
      else await storeCity(vyk, located);
    }),

    async loadCityData({ commit }) {
      const reply = await vyk.app.run<{ city_groups?: CarFormState['city_data'] }>(
        'qorcity_area_tools.get_city_data_by_letter',
        {},
      );
      commit('setState', { 'state.city_data': granted(reply).city_groups ?? [] });
    },

    // Codes and names come in the order province, city, district, and regionFields assigns them by
    // position. With codes ['a', 'b'] the district_code becomes undefined, and the check later
    // stops at that relation. The copy of formData keeps the fields that are not about the region.
    selectPosition({ state, commit }, { data }: { data: RegionValue }) {
      commit('setState', {
        'state.formData': { ...state.formData, ...regionFields(data.code ?? [], data.value ?? []) },
      });
    },

    async 校验并赋值({ state, commit, commitAt, dispatch }) {
      // Reset first, so that a pass from an earlier attempt cannot let this one through.
      commit('setState', { 'state.saveStatus': false });
      // The plate date may be empty; otherwise it is compared with today as text, which works
      // because year, month and day stand in that order with leading zeros. '2024-05-10' against
      // '2024-05-09' fails, equal dates pass.
      const { formData: form } = state;
      const failure = firstFailure([
        [form.brand_name, '请选择品牌'],
        [form.series_name, '请选择车系'],
        [form.models_name, '请选择车型'],
        [state.adBindValue, '请选择上牌城市'],
        [!form.plate_time || form.plate_time <= toLocalTimeText().slice(0, 10), '上牌日期不能晚于今天'],
      ]);
      if (failure) return tell(failure);

      // One lookup after another, stopping at the first gap. Uuids written before that stay in the
      // form, but saveStatus is still false, so they are not sent.
      for (const { field, picked, table, filter, missing } of relations) {
        // An empty filter would find the table's first row.
        const found = form[picked] && (await findRecord(vyk, `${table}_admin.list`, { [filter]: form[picked] }, 10));
        // Reached both when nothing was picked and when no record matches the picked id or code.
        if (!found) return tell(missing);
        commitAt(`state.formData.${field}`, found.uuid);
      }
      // The user may have logged in since the form opened.
      if (!state.member) await dispatch('获取登录用户信息');
      // Without a member saveStatus stays false, and the save ends there.
      if (state.member)
        commit('setState', { 'state.formData.member_uuid': state.member.uuid, 'state.saveStatus': true });
    },

    clickSubmit: onceAtATime(async ({ state, dispatch }: Context) => {
      // Should the check throw halfway, saveStatus has already been reset and nothing is sent.
      await attempt(vyk, () => dispatch('校验并赋值'));
      // Read after the check, which is what sets saveStatus and fills in the uuids.
      const { saveStatus, item, formData } = state;
      if (!saveStatus) return;
      // `item` tells the two kinds of save apart. An update addresses the stored record by its id,
      // not by the uuid from the route.
      await write(vyk, {
        send: () =>
          item
            ? vyk.app.run('user_vehicle_admin.update', { id: item.id, formData })
            : vyk.app.run('user_vehicle_admin.create', { formData }),
        success: item ? '保存成功！' : '创建成功！',
        next: () => wait(300).then(() => vyk.navigateBack()),
      });
    }),

    back: () => vyk.navigateBack({ delta: 1 }),
  });
}

export type CarFormProps = PageProps<typeof carFormStore>;
