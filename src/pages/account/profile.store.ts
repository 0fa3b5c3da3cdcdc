import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { createNewest } from '../common/behaviours/running';
import {
  isRefusal,
  loadState,
  onceUploaded,
  pageLoad,
  passesChecks,
  write,
  type LoadState,
} from '../common/behaviours';
import { loadMember, type Member, type MemberAccount, type MemberData } from '../common/records';

interface Form {
  member: Member | null;
  siteuser: MemberAccount | null;
  /** yyyy-mm-dd. */
  birthday: string | null;
}

interface ProfileState extends LoadState, Form {
  ready: boolean;
  sexChoices: { label: string; value: MemberData['sex'] }[];
}

/** The backend keeps this day for no birthday. */
export const NO_BIRTHDAY = '1970-01-01';

const initialState: ProfileState = {
  ...loadState,
  ready: false,
  member: null,
  siteuser: null,
  birthday: null,
  sexChoices: [
    { label: '选择性别', value: 'default' },
    { label: '男', value: 'male' },
    { label: '女', value: 'female' },
  ],
};

/** What the user can change. */
const valuesOf = ({ member, siteuser, birthday }: Form) => ({
  nickname: siteuser?.nickname,
  avatar: siteuser?.avatar,
  _display_avatar: siteuser?._display_avatar,
  sex: member?.data.sex,
  birthday,
});

type Values = ReturnType<typeof valuesOf>;

const changesOf = (values: Values, stored: Values): Partial<Values> =>
  Object.fromEntries(Object.entries(values).filter(([name, value]) => value !== stored[name as keyof Values]));

function formOf(member: Member | null): Form {
  const day = member?.data.birthday?.slice(0, 10);
  return {
    member,
    siteuser: member?.data.siteuser_id__toone ?? null,
    birthday: day && day !== NO_BIRTHDAY ? day : null,
  };
}

export function profileStore(vyk: DarurVykProxy) {
  const newestLoad = createNewest();
  /** What the backend holds. Whatever differs from it is an edit, which outlasts a reload: the photo picker causes one. */
  let stored = valuesOf(initialState);

  return defineStore(initialState, {
    ...pageLoad<ProfileState, 'loadUserInfo'>(vyk, {
      flag: 'ready',
      needsLogin: true,
      load: ({ dispatch }) => dispatch('loadUserInfo'),
    }),

    async loadUserInfo({ state, commit }) {
      const isNewest = newestLoad.start();
      const loaded = formOf(await loadMember(vyk));
      if (!isNewest()) return;
      const { member, siteuser } = loaded;
      const edits = member?.uuid === state.member?.uuid ? changesOf(valuesOf(state), stored) : {};
      stored = valuesOf(loaded);
      const { sex, birthday, ...face } = { ...stored, ...edits };
      commit('setState', {
        'state.member': member && { ...member, data: { ...member.data, sex } },
        'state.siteuser': siteuser && { ...siteuser, ...face },
        'state.birthday': birthday,
      });
    },

    handleUpload: ({ commit }, { data: key }: { data: string }) =>
      commit('setState', { 'state.siteuser.avatar': key, 'state.siteuser._display_avatar': key }),

    save: onceUploaded(vyk, async ({ state, dispatch }: StoreContext<ProfileState, 'loadUserInfo'>) => {
      const values = valuesOf(state);
      const { avatar, nickname, sex, birthday } = values;
      if (!passesChecks(vyk, [[nickname !== '微信用户', '请填写合理的昵称']])) return;
      await write(vyk, {
        loading: { mask: true },
        async send() {
          const { data } = await vyk.fetch('post/psiteuser/set_userinfo', { avatar, nickname });
          if (isRefusal(data)) return data;
          const profile = { sex, birthday: `${birthday || NO_BIRTHDAY}T00:00:00.000000` };
          return vyk.app.run('qoruser_member_web.update_member_info', profile);
        },
        success: '保存成功',
        next() {
          stored = values;
          return dispatch('loadUserInfo');
        },
      });
    }),

    gotoBindMobile: () => vyk.app.goToPappUrl('qoraccount_bindmobile', {}, { redirectTo: false }),
    gotoPassword: () => vyk.app.goToPappUrl('qoraccount_password', {}, { redirectTo: false }),
  });
}

export type ProfileProps = PageProps<typeof profileStore>;
