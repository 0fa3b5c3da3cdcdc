/*
 * Keeps the user's own coupons, split into three tabs by status, and the setting that decides
 * which action a card offers. The list and the setting are requested side by side, so either may
 * arrive first; `isConfigSettled` tells the view when the setting can be relied on.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { changeTab, pagedList, pagedState, type PagedState, type Tab } from '../common/behaviours';
import type { Coupon } from '../common/coupons/coupon';
import { readConfigs, toEntry } from '../common/records';

interface MyCouponsState extends PagedState<Coupon> {
  tabs: Tab[];
  activeTab: string;
  allowShare: boolean;
  /** The configuration has come or failed. Until then a card can't know which action it offers. */
  isConfigSettled: boolean;
}

const initialState: MyCouponsState = {
  ...pagedState(10),
  tabs: [
    { id: 'unused', name: '未使用' },
    { id: 'used', name: '已使用' },
    { id: 'expired', name: '已过期' },
  ],
  activeTab: 'unused',
  allowShare: false,
  isConfigSettled: false,
};

export const myCouponsStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...pagedList<MyCouponsState, 'loadCouponConfig'>(vyk, {
      method: 'qorcoupon_item_web.list',
      // The tab's id is itself the status that is sent, so renaming an id in `tabs` changes the
      // request.
      kwargs: ({ activeTab }) => ({ status: activeTab, filters: {} }),
      toRow: toEntry,
      needsLogin: true,
      beside: ({ dispatch }) => dispatch('loadCouponConfig'),
    }),

    async loadCouponConfig({ commit }) {
      try {
        const configs = await readConfigs(vyk, ['qorcoupon_allow_share']);
        if (configs.qorcoupon_allow_share) commit('setState', { 'state.allowShare': true });
      } finally {
        // Runs after `allowShare` is committed, so no card shows the wrong action in between. It
        // runs after a failure too, which leaves sharing off on a first load and still passes the
        // error on.
        commit('setState', { 'state.isConfigSettled': true });
      }
    },

    handleChangeTab: changeTab,
    clickItem: (_, { context }: BoundEvent<{ eventData: Coupon }>) =>
      vyk.app.goToPappUrl('qorcoupon_sendtouser', { uuid: context.eventData.uuid }),
    gotoUse: () => vyk.app.goToPappUrl('qorprod_list'),
  });

export type MyCouponsProps = PageProps<typeof myCouponsStore>;
