/*
 * Loads a member's browsing history as two lists, today's and all earlier days', and opens a car
 * from them. Showing the page looks up the member, then requests both lists side by side.
 * Afterwards `onShow` judges success by whether the lists are there, and a guest is not counted as
 * a failure.
 */
import { toTimeText } from '../../runtime/dateformat';
import type { PageProps } from '../../runtime/definePage';
import type { Filters } from '../../runtime/backendNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import type { CarLink } from '../common/cars/carLink';
import { handOverCar } from '../common/cars/handedCar';
import { listRecords } from '../common/records/listRecords';
import { requireMember, type Member } from '../common/records/member';
import { type Car, type DataRecord, listKwargs } from '../common/records/records';
import { newestOnly, together } from '../common/behaviours';

/** A day's views of one car by one member; `last_modified` is the latest of them. */
export type Visit = DataRecord<{ car_info_uuid__toone?: Car | null }>;

interface HistoryState {
  isReady: boolean;
  /** Somebody is logged in, and yet a list could not be had. */
  hasFailed: boolean;
  member: Member | null;
  /** Null until they are known. */
  today: Visit[] | null;
  /** The views of all days before today. */
  yesterday: Visit[] | null;
}

type Context = StoreContext<HistoryState>;

const DAY = 24 * 3600 * 1000;
const FIRST_MOMENT = '2025-01-01T00:00:00.000000';
const MOST = 20;

const initialState: HistoryState = { isReady: false, hasFailed: false, member: null, today: null, yesterday: null };

export const historyStore = (vyk: DarurVykProxy) => {
  // Each list is committed on its own once its answer is in. If the request fails, the commit is
  // not reached, so an earlier list stays and the other one is unaffected.
  async function loadVisits({ state, commitAt }: Context, list: 'today' | 'yesterday', range: [string, string]) {
    // The `!` holds because the member is committed before this is called, and it is called only
    // if there is one.
    const filters: Filters = { data__member_uuid: state.member!.uuid, created__range: range };
    commitAt(
      `state.${list}`,
      await listRecords(vyk, 'browse_records_admin.list', listKwargs({ limit: MOST, filters })),
    );
  }

  return defineStore(initialState, {
    async onShow({ state, commit, dispatch }) {
      await together(dispatch('获取登录用户信息'));
      // Read after the loading, when `state` already has the new lists. A failed refresh with both
      // lists from an earlier show is therefore not reported.
      const isMissing = !state.today || !state.yesterday;
      commit('setState', {
        'state.isReady': true,
        'state.hasFailed': isMissing && vyk.getLoginSiteuserId() !== undefined,
      });
    },

    async 获取登录用户信息({ commit, dispatch }) {
      const member = await requireMember(vyk);
      commit('setState', { 'state.member': member });
      if (member) await dispatch('获取用户浏览记录');
    },

    获取用户浏览记录: newestOnly(async (context) => {
      const today = toTimeText().slice(0, 10);
      // Going back exactly 24 hours gives the previous date, as UTC+8 has no clock changes: on
      // 2025-03-10 the result is `2025-03-09`.
      const yesterday = toTimeText(Date.now() - DAY).slice(0, 10);
      await together(
        loadVisits(context, 'today', [`${today}T00:00:00.000`, `${today}T23:59:59.999999`]),
        loadVisits(context, 'yesterday', [FIRST_MOMENT, `${yesterday}T23:59:59.000000`]),
      );
    }),

    topage({ state }, { context: { eventData: page, eventData2: carUuid } }: CarLink) {
      // Today's visits come first, so a car found in both lists is handed over from today's.
      const visits = [...(state.today ?? []), ...(state.yesterday ?? [])];
      const cars = visits.map(({ data }) => data.car_info_uuid__toone);
      // Must precede the navigation, so that the car is already there when its page opens.
      handOverCar(
        vyk,
        cars.find((car) => car?.uuid === carUuid),
      );
      vyk.app.goToPappUrl(page, { car_uuid: carUuid }, { redirectTo: false });
    },
  });
};

export type HistoryProps = PageProps<typeof historyStore>;
