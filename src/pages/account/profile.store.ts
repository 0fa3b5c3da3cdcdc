/*
 * Holds the state and actions of the account settings page. A load turns the member record into a
 * small form, and inputs edit that form in place. A save sends it in two calls, face first and the
 * remaining profile second, then loads the member again. The form last loaded or saved is kept
 * beside the edited one, and has to be brought up to date before that reload.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import {
  isRefusal,
  loadState,
  newestOnly,
  onceUploaded,
  pageLoad,
  passesChecks,
  renew,
  write,
  type LoadState,
} from '../common/behaviours';
import { accountOf, loadMember, type Member, type MemberAccount, type MemberData } from '../common/records';

interface Form {
  member: Member | null;
  siteuser: MemberAccount | null;
  /** yyyy-mm-dd. */
  birthday: string | null;
}

interface ProfileState extends LoadState, Form {
  loaded: Form;
  ready: boolean;
  sexChoices: { label: string; value: MemberData['sex'] }[];
}

/** The backend keeps this day for no birthday. */
export const NO_BIRTHDAY = '1970-01-01';

const blank: Form = { member: null, siteuser: null, birthday: null };

const initialState: ProfileState = {
  ...loadState,
  ...blank,
  loaded: blank,
  ready: false,
  sexChoices: [
    { label: '选择性别', value: 'default' },
    { label: '男', value: 'male' },
    { label: '女', value: 'female' },
  ],
};

/**
 * Keeps the day alone, so '1992-05-17T00:00:00' becomes '1992-05-17'. A missing birthday and the
 * day in NO_BIRTHDAY both become null, which lets the field show its placeholder.
 */
function formOf(member: Member | null): Form {
  const day = member?.data.birthday?.slice(0, 10);
  return {
    member,
    siteuser: accountOf(member),
    birthday: day && day !== NO_BIRTHDAY ? day : null,
  };
}

export const profileStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...pageLoad<ProfileState, 'loadUserInfo'>(vyk, {
      flag: 'ready',
      needsLogin: true,
      load: ({ dispatch }) => dispatch('loadUserInfo'),
    }),

    loadUserInfo: newestOnly(async (context: StoreContext<ProfileState>) =>
      renew(context, formOf(await loadMember(vyk))),
    ),

    // Both fields take the key: a save sends avatar, while the page draws _display_avatar.
    handleUpload: ({ commit }, { data: key }: { data: string }) =>
      commit('setState', { 'state.siteuser.avatar': key, 'state.siteuser._display_avatar': key }),

    save: onceUploaded(vyk, async ({ state, commit, dispatch }: StoreContext<ProfileState, 'loadUserInfo'>) => {
      const { member, siteuser, birthday } = state;
      const { avatar, nickname } = siteuser ?? {};
      // Only this exact nickname is turned down here. Other values, an empty one included, go on
      // to the backend.
      if (!passesChecks(vyk, [[nickname !== '微信用户', '请填写合理的昵称']])) return;
      await write(vyk, {
        loading: { mask: true },
        async send() {
          const { data } = await vyk.fetch('post/psiteuser/set_userinfo', { avatar, nickname });
          // Returning the refusal makes it the outcome of the whole save, so the second call is
          // not sent.
          if (isRefusal(data)) return data;
          // This undoes what formOf did: a null birthday goes out as '1970-01-01T00:00:00.000000',
          // which the next load reads as null again.
          const profile = { sex: member?.data.sex, birthday: `${birthday || NO_BIRTHDAY}T00:00:00.000000` };
          return vyk.app.run('qoruser_member_web.update_member_info', profile);
        },
        success: '保存成功',
        next() {
          // Once saved, these values are no longer edits. Without this step before the reload, a
          // nickname typed as ' 柚子 ' could outlast the '柚子' that the backend made of it.
          commit('setState', { 'state.loaded': { member, siteuser, birthday } });
          return dispatch('loadUserInfo');
        },
      });
    }),

    gotoBindMobile: () => vyk.app.goToPappUrl('qoraccount_bindmobile', {}, { redirectTo: false }),
    gotoPassword: () => vyk.app.goToPappUrl('qoraccount_password', {}, { redirectTo: false }),
  });

export type ProfileProps = PageProps<typeof profileStore>;
