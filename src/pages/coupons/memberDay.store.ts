/*
 * Lists the member-day activities of one store and lets the user claim them. The store record is
 * looked up before the list is loaded, and the checks that follow read it from the state, so the
 * lookup has to be awaited first. The view draws its banner from the same record.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { existing, isGranted, pagedList, pagedState, passesChecks, type PagedState } from '../common/behaviours';
import type { DataRecord, RecordReply } from '../common/records';
import type { Activity } from './activity';
import { ACTIVITIES_A_PAGE, claimCoupon, toActivityRow } from './claiming';
import type { MemberDay } from './memberDayRule';

declare global {
  interface RouteParams {
    qorcoupon_memberday_list: { store_uuid: string; uuid: string };
  }
}

interface MemberDayState extends PagedState<Activity> {
  storeObject: DataRecord<MemberDay> | null;
}

const initialState: MemberDayState = { ...pagedState(ACTIVITIES_A_PAGE), storeObject: null };

export const memberDayStore = (vyk: PageProxy<'qorcoupon_memberday_list'>) =>
  defineStore(initialState, {
    ...pagedList<MemberDayState, 'func1'>(vyk, {
      method: 'qorcoupon_activity_web.get_memberday_activity_list',
      kwargs() {
        const { uuid, store_uuid } = vyk.query;
        // An empty or absent `uuid` is left out of the request, while the store filter is always
        // part of it.
        return { ...(uuid && { uuid }), filters: { data__store_uuid: store_uuid } };
      },
      toRow: (activity) => toActivityRow(activity),
      async before(context) {
        const { store_uuid } = vyk.query;
        // Without a `store_uuid` there is nothing to look up, and the first check below carries
        // the message for that case.
        if (store_uuid) await context.dispatch('func1');
        passesChecks(vyk, [
          [store_uuid, '暂无商家参数'],
          [context.state.storeObject, '商家信息查询失败'],
        ]);
        existing(context.state.storeObject, '商家信息查询失败');
      },
    }),

    /** Looks the store up. A refusal leaves the one that is known. */
    async func1({ commit }) {
      const reply = await vyk.app.run<RecordReply<MemberDay>>('qorstore_web.detail', {
        uuid: vyk.query.store_uuid,
      });
      // A granted reply without an object does clear the store: `undefined` becomes null.
      if (isGranted(vyk, reply, '操作错误(action120)'))
        commit('setState', { 'state.storeObject': reply.object ?? null });
    },

    clickItem: claimCoupon(vyk),
  });

export type MemberDayProps = PageProps<typeof memberDayStore>;
