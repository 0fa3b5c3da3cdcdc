/*
 * Runs the form for booking a visit to see a car. On load it sets the range of days, chooses
 * today, and then fetches the car and the member side by side. Both results go into `formData`,
 * which is the very object sent to the backend when the booking is confirmed. A guest can fill in
 * the form first, because the member is fetched again when the page is shown after a login.
 * Confirming checks the required fields, creates the record and moves on to the list of
 * reservations.
 */
import { toTimeText } from '../../../runtime/dateformat';
import type { PageProps } from '../../../runtime/definePage';
import type { PageProxy } from '../../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../../runtime/store';
import {
  isFilled,
  loadState,
  onceAtATime,
  pageLoad,
  passesChecks,
  wait,
  write,
  type Check,
  type LoadState,
} from '../../common/behaviours';
import { contactOf, findRecord, loadMember, type DataRecord } from '../../common/records';

/**
 * Shared by the car record and the form, since the store ids are copied from one to the other.
 */
interface Stores {
  store_info_uuid?: string | null;
  store4s_info_uuid?: string | null;
}

interface BookingForm extends Stores {
  car_info_uuid: string | null;
  member_uuid: string | null;
  reservation_date_start: string | null;
  reservation_date_end: string;
  name: string;
  mobile: string;
  status: 'key_0';
}

interface BookingState extends LoadState {
  isReady: boolean;
  carData: DataRecord<Stores> | null;
  formData: BookingForm;
  /** The chosen day, and the first and the last that are offered. */
  multipleValue: string;
  startTime: string;
  endTime: string;
}

type Context = StoreContext<BookingState>;

const initialState: BookingState = {
  ...loadState,
  isReady: false,
  carData: null,
  formData: {
    car_info_uuid: null,
    member_uuid: null,
    reservation_date_start: null,
    reservation_date_end: '',
    name: '',
    mobile: '',
    status: 'key_0',
    store_info_uuid: null,
  },
  multipleValue: '',
  startTime: '',
  endTime: '',
};

/**
 * The names must be keys of `BookingForm`. `member_uuid` and `car_info_uuid` are not typed by the
 * user but filled in by the two requests, so a guest or an unknown car fails here.
 */
const requiredFields = [
  ['name', '请填写正确的预约人姓名！'],
  ['mobile', '请填写正确的预约人联系方式！'],
  ['member_uuid', '请填写正确的预约人！'],
  ['car_info_uuid', '请填写正确的预约车辆信息！'],
  ['reservation_date_start', '请填写正确的预约到店时间！'],
] as const;

/** 29 February gives 1 March. */
function aYearAfter(day: string): string {
  // Parsing and counting both use UTC, so the device's time zone cannot shift the day:
  // '2025-03-08' gives '2026-03-08'.
  const date = new Date(`${day}T00:00:00Z`);
  date.setUTCFullYear(date.getUTCFullYear() + 1);
  return date.toISOString().slice(0, 10);
}

/**
 * Start and end get the same midnight, because only a day is chosen: '2025-03-08' fills both with
 * '2025-03-08T00:00:00.00000'. `multipleValue` keeps the bare day for the picker, so the three
 * must change together.
 */
function chooseDay({ commit }: Context, day: string) {
  const midnight = `${day}T00:00:00.00000`;
  commit('setState', {
    'state.multipleValue': day,
    'state.formData.reservation_date_start': midnight,
    'state.formData.reservation_date_end': midnight,
  });
}

export function bookingStore(vyk: PageProxy<'buy_car'>) {
  async function 获取车辆信息({ commit }: Context) {
    const uuid = vyk.query.car_uuid;
    // Without a uuid no request is made, as an empty filter could find some other car. The ids
    // below then become null, and the page shows its notice instead of the form.
    const car = uuid ? await findRecord<Stores>(vyk, 'car_info_admin.list', { uuid }, 10) : null;
    commit('setState', {
      'state.carData': car,
      'state.formData.car_info_uuid': car?.uuid ?? null,
      'state.formData.store_info_uuid': car?.data?.store_info_uuid ?? null,
      'state.formData.store4s_info_uuid': car?.data?.store4s_info_uuid ?? null,
    });
  }

  async function 获取登录用户信息({ state: { formData }, commit }: Context) {
    const member = await loadMember(vyk);
    // A guest has no member, so the form stays as it is and `member_uuid` stays null.
    if (!member) return;
    const { name, mobile } = contactOf(member);
    commit('setState', {
      'state.formData.member_uuid': member.uuid,
      'state.formData.name': formData.name || name,
      'state.formData.mobile': formData.mobile || mobile,
    });
  }

  const { onShow: onLoad, retry } = pageLoad<BookingState, '获取车辆信息' | '获取登录用户信息'>(vyk, {
    flag: 'isReady',
    async load(context) {
      const today = toTimeText().slice(0, 10);
      context.commit('setState', { 'state.startTime': today, 'state.endTime': aYearAfter(today) });
      // Today is chosen before the requests start, so the date is set even if one of them fails.
      chooseDay(context, today);
      // The two can run together because they write to different fields.
      await Promise.all([context.dispatch('获取车辆信息'), context.dispatch('获取登录用户信息')]);
    },
  });

  return defineStore(initialState, {
    onLoad,
    retry,

    /** Whoever comes back from the login finds what they have typed as a guest. */
    async onShow({ state, dispatch }, { onShowType }) {
      // The first showing is left out, as `onLoad` already fetches the member then. Once a member
      // is known, later showings fetch nothing.
      if (onShowType !== 'init' && !state.formData.member_uuid) await dispatch('获取登录用户信息');
    },

    获取车辆信息,
    获取登录用户信息,
    handleMultipleChange: (context, { data }: BoundEvent<object, { detail: { value: string } }>) =>
      chooseDay(context, data.detail.value),

    确认预约: onceAtATime(async ({ state: { formData }, dispatch }: StoreContext<BookingState, 'topage'>) => {
      const checks = requiredFields.map(([field, message]): Check => [isFilled(formData[field]), message]);
      if (!passesChecks(vyk, checks)) {
        // Only a guest's form lacks its member, and it has no other way to the login.
        if (isFilled(formData.name) && isFilled(formData.mobile)) await vyk.app.wxLogin();
        return;
      }
      await write(vyk, {
        send: () => vyk.app.run('reservation_record_admin.create', { formData }),
        fallback: '操作错误(action70)',
        success: '预约成功',
        async next() {
          // The page stays for one second after the booking before the list of reservations opens.
          await wait(1000);
          await dispatch('topage');
        },
      });
    }),

    topage: () => vyk.app.goToPappUrl('reservation', { car_uuid: vyk.query.car_uuid }),
    gotoHome: () => vyk.goToHref('Root'),
  });
}

declare global {
  interface RouteParams {
    buy_car: { car_uuid: string };
  }
}

export type BookingProps = PageProps<typeof bookingStore>;
