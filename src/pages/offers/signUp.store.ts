/*
 * Builds the store behind a sign-up form for one kind of offer. Loading asks for the member first
 * and the advertisement second, one after the other, and the member's uuid and contact details are
 * filled into the form. A submission sends formData as it stands at that moment, and once it is
 * stored page1 opens a second later.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { fillIn, onceAtATime, pageLoad, runLater, write } from '../common/behaviours';
import { contactOf, requireMember, resourceUriOf, type Member } from '../common/records';
import { advertisementState, queryAdvertisement, type AdvertisementState, type OfferType } from './advertisement';

interface Form {
  member_uuid: string | null;
  source: OfferType;
  name: string;
  mobile: string;
  _resource_uri: string;
}

interface SignUpState extends AdvertisementState {
  member: Member | null;
  formData: Form;
  loaded: { formData: Form };
}

export const signUpStore = (source: OfferType) => (vyk: DarurVykProxy) => {
  // The state's formData and loaded.formData both start as this one object, and source travels in
  // it, so each stored record tells which kind of offer it came from.
  const blank = { member_uuid: null, source, name: '', mobile: '', _resource_uri: resourceUriOf('external_records') };
  const initialState: SignUpState = {
    ...advertisementState,
    member: null,
    formData: blank,
    loaded: { formData: blank },
  };
  const { onShow: onLoad, retry } = pageLoad<SignUpState, '获取登录用户信息' | '广告查询'>(vyk, {
    flag: 'isReady',
    async load({ dispatch }) {
      await dispatch('获取登录用户信息');
      await dispatch('广告查询');
    },
  });

  return defineStore(initialState, {
    onLoad,
    retry,

    /** Who was sent to the login comes back as a member. */
    async onShow({ state, dispatch }, { onShowType }) {
      // An init show is left to onLoad, which fetches the member itself. A later show asks again
      // only while there is no member but a login id exists.
      if (onShowType !== 'init' && !state.member && vyk.getLoginSiteuserId()) await dispatch('获取登录用户信息');
    },

    async 获取登录用户信息(context) {
      const member = await requireMember(vyk);
      // The load does not look at this false, so the advertisement query still follows when no
      // member was found.
      if (!member) return false;
      context.commit('setState', { 'state.member': member });
      fillIn(context, { member_uuid: member.uuid, ...contactOf(member) });
      return true;
    },

    广告查询: queryAdvertisement(vyk, source),

    提交: onceAtATime(async ({ state }) => {
      const isStored = await write(vyk, {
        send: () => vyk.app.run('external_records_admin.create', { formData: state.formData }),
        fallback: '不存在(action32)',
        success: '提交成功',
        next: () => runLater(1000, () => vyk.app.goToPappUrl('page1', {})),
      });
      // A guest is told to log in, and the form has no other way there.
      if (!isStored) await vyk.app.wxLogin();
    }),
  });
};

export type SignUpProps = PageProps<ReturnType<typeof signUpStore>>;
