/*
 * Loads one unused coupon and the member who owns the page's session, then gives the coupon to the
 * phone number typed in. `pageLoad` starts both loads side by side and reports them through
 * `ready`. `save` checks the number, asks for confirmation and sends, and after a success it
 * empties the field and leaves the page. The actions write to the state through `setState` commits
 * keyed by path, such as `state.coupon`.
 */
import { settings } from '../../config/settings';
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import {
  isMobileNumber,
  loadState,
  newestOnly,
  onceAtATime,
  pageLoad,
  passesChecks,
  together,
  wait,
  write,
  type LoadState,
} from '../common/behaviours';
import type { Coupon, CouponData } from '../common/coupons/coupon';
import { accountOf, listRecords, loadMember, type Member } from '../common/records';
import type { MemberAccount } from '../common/records/member';

declare global {
  interface RouteParams {
    qorcoupon_sendtouser: { uuid: string };
  }
}

interface GiveCouponState extends LoadState {
  ready: boolean;
  member: Member | null;
  siteuser: MemberAccount | null;
  coupon: Coupon | null;
  /** As the number field delivers it. */
  mobile: number | string | null;
}

const initialState: GiveCouponState = {
  ...loadState,
  ready: false,
  member: null,
  siteuser: null,
  coupon: null,
  mobile: null,
};

export const giveCouponStore = (vyk: PageProxy<'qorcoupon_sendtouser'>) =>
  defineStore(initialState, {
    ...pageLoad<GiveCouponState, 'loadUserInfo' | 'loadCoupon'>(vyk, {
      flag: 'ready',
      // The member is only for the banner, and may fail alone.
      load: ({ dispatch }) => Promise.all([together(dispatch('loadUserInfo')), dispatch('loadCoupon')]),
    }),

    async loadUserInfo({ commit }) {
      const member = await loadMember(vyk);
      // The account is taken from the same member and committed with it, so the two match.
      commit('setState', { 'state.member': member, 'state.siteuser': accountOf(member) });
    },

    loadCoupon: newestOnly(async ({ commit }) => {
      // With a limit of 1 only the first record matters, and an empty list leaves `coupon`
      // undefined. A coupon that is no longer `unused` is not found either.
      const [coupon] = await listRecords<CouponData>(vyk, 'qorcoupon_item_web.list', {
        limit: 1,
        offset: 0,
        status: 'unused',
        // An empty filter would find any coupon of the user's.
        filters: { uuid: vyk.query.uuid || settings.sampleCoupon },
      });
      // A miss leaves `state.coupon` as it was. On the first load that is null, so the page shows
      // its empty notice along with this alert.
      if (coupon) commit('setState', { 'state.coupon': coupon });
      else vyk.alert('提示', '优惠券不存在');
    }),

    save: onceAtATime(async ({ state, commit, dispatch }) => {
      // The field delivers a number, a string or null. Null becomes an empty string here, not the
      // text "null", and the check below works on text alone.
      const mobile = String(state.mobile ?? '');
      if (!passesChecks(vyk, [[isMobileNumber(mobile), '请填写正确的手机号']])) return;
      await write(vyk, {
        confirm: '是否确认赠送优惠券？',
        // The number sent is the very text that passed the check.
        send: () =>
          vyk.app.run('qorcoupon_item_web.send_to_siteuser', { mobile, coupon_item_uuid: state.coupon?.uuid }),
        fallback: '操作错误！',
        success: '赠送成功',
        // The field is emptied before the pause, so the number just used is gone while the page is
        // still open. The half second keeps the page in place for a moment before it goes back.
        async next() {
          commit('setState', { 'state.mobile': null });
          await wait(500);
          await dispatch('back');
        },
      });
    }),

    back: () => vyk.navigateBack(),
  });

export type GiveCouponProps = PageProps<typeof giveCouponStore>;
