/*
 * Keeps one member's partner application from loading to submission. A load fetches the member,
 * fills in the contact details and then lets a stored application, if there is one, take over the
 * form. The id remembered from it, or from the first submission, decides between changing a record
 * and creating one. Birthday and age are derived from the card number, with a delay during typing
 * and at once on submission.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import type { ImageEntry } from '../../widgets/upload/ImageListInput';
import {
  fillIn,
  isFilled,
  loadState,
  onceUploaded,
  pageLoad,
  passesChecks,
  renew,
  runLater,
  write,
  type Check,
  type LoadState,
} from '../common/behaviours';
import {
  contactOf,
  listKwargs,
  listRecords,
  requireMember,
  resourceUriOf,
  type Member,
  type RecordReply,
} from '../common/records';
import { birthOf } from './birthOf';

export interface Application {
  name: string;
  mobile: string;
  age: number | '' | null;
  id_card: string;
  partner_uuid: string | null;
  audit_status: string;
  audit_reason: string;
  member_uuid: string | null;
  business_license: ImageEntry[];
  id_card_img1: string;
  id_card_img2: string;
  store_scale: string;
  birthday: string | null;
  _resource_uri?: string;
}

interface ApplicationState extends LoadState {
  isReady: boolean;
  /** The member has an application, which a submission changes. */
  isApplied: boolean;
  /**
   * Empty until an application is found or created; it is sent only when isApplied is true, and
   * the two are set together.
   */
  appliedId: number | '';
  formData: Application;
  loaded: { formData: Application };
  member: Member | null;
}

const blank: Application = {
  name: '',
  mobile: '',
  age: '',
  id_card: '',
  partner_uuid: null,
  audit_status: 'key_0',
  audit_reason: '',
  member_uuid: null,
  business_license: [],
  id_card_img1: '',
  id_card_img2: '',
  store_scale: 'key_0',
  birthday: '',
  _resource_uri: resourceUriOf('partner_list'),
};

const initialState: ApplicationState = {
  ...loadState,
  isReady: false,
  isApplied: false,
  appliedId: '',
  member: null,
  formData: blank,
  loaded: { formData: blank },
};

/**
 * Each pair is a condition and the message that goes with it. The card number only has to be
 * filled in, so 5401 passes here, and an empty licence list passes because being an array is
 * enough.
 */
const checksOf = (form: Application): Check[] => [
  [isFilled(form.name), '请填写正确的合伙人姓名！'],
  [isFilled(form.mobile), '请填写正确的合伙人联系方式！'],
  [isFilled(form.id_card), '请填写正确的身份证号！'],
  [isFilled(form.store_scale), '请填写正确的门店规模！'],
  [isFilled(form.id_card_img1), '请填写正确的身份证人像照！'],
  [isFilled(form.id_card_img2), '请填写正确的身份证国徽照！'],
  [Array.isArray(form.business_license), '请填写正确的营业执照！'],
];

export function applicationStore(vyk: DarurVykProxy) {
  // The pending birthday check, one per store. Typing, submitting and unloading all cancel it
  // through this variable.
  let evaluation: ReturnType<typeof setTimeout> | undefined;

  const { onShow: onLoad, retry } = pageLoad<ApplicationState, '获取登录用户信息'>(vyk, {
    flag: 'isReady',
    async load({ commit, dispatch }) {
      // A load can run again after a retry or a login, so the flag is lowered before the member is
      // asked for.
      commit('setState', { 'state.isReady': false });
      await dispatch('获取登录用户信息');
    },
  });

  return defineStore(initialState, {
    onLoad,
    retry,

    /** Only a guest's login loads anew: the photo picker causes a show too, and the form must stay. */
    async onShow({ state, dispatch }, { onShowType }) {
      if (onShowType !== 'init' && !state.member && vyk.getLoginSiteuserId()) await dispatch('onLoad');
    },

    // Without this, a check begun in the last second could still commit or show its toast after
    // the page is gone.
    onUnload: () => clearTimeout(evaluation),

    async 获取登录用户信息(context) {
      const member = await requireMember(vyk);
      if (!member) return;
      context.commit('setState', { 'state.member': member });
      // Member details go in before the stored application, so where both have a value the stored
      // one wins.
      fillIn(context, { partner_uuid: member.uuid, ...contactOf(member) });
      // Up to ten records are asked for, but only the first of the answer is used.
      const [stored] = await listRecords<Application>(
        vyk,
        'partner_list_admin.list',
        listKwargs({ limit: 10, filters: { data__partner_uuid: member.uuid } }),
      );
      // With nothing stored, isApplied stays false and the first submission creates the record.
      if (!stored) return;
      context.commit('setState', { 'state.isApplied': true, 'state.appliedId': stored.id });
      renew(context, { formData: stored.data });
    },

    getbirth({ commit }, { data: idCard }: { data: string }) {
      // Each new input drops the check before it, so only a number left alone for a second is
      // judged, and half-typed ones cause no toast.
      clearTimeout(evaluation);
      evaluation = setTimeout(() => {
        const birth = birthOf(idCard);
        if (birth) commit('setState', { 'state.formData.birthday': birth.birthday, 'state.formData.age': birth.age });
        else vyk.showToast({ title: '请输入正确身份证号！', duration: 1500 });
      }, 1000);
    },

    提交信息: onceUploaded(vyk, async ({ state, commit }) => {
      if (!passesChecks(vyk, checksOf(state.formData))) return;
      // What is sent belongs to the number that is sent, however lately that was typed.
      clearTimeout(evaluation);
      const birth = birthOf(state.formData.id_card);
      // A number that yields no birth empties both fields; otherwise the birthday of an earlier
      // number would be sent with the new one.
      commit('setState', { 'state.formData.birthday': birth?.birthday ?? '', 'state.formData.age': birth?.age ?? '' });

      // Taken after the commit, so that the form sent carries the birthday and age just worked
      // out.
      const { formData, isApplied, appliedId } = state;
      const reply = await write<RecordReply<Application>>(vyk, {
        send: () =>
          isApplied
            ? vyk.app.run('partner_list_admin.update', { id: appliedId, formData })
            : vyk.app.run('partner_list_admin.create', { formData }),
        fallback: isApplied ? '不存在(action121)' : '不存在(action83)',
        success: '提交成功',
      });
      // A guest is told to log in, and the form has no other way there.
      if (!reply) return vyk.app.wxLogin();
      // From here on a further submission changes this record and does not create a second one.
      if (reply.object) commit('setState', { 'state.isApplied': true, 'state.appliedId': reply.object.id });
      await runLater(1000, () => vyk.app.goToPappUrl('page1', {}));
    }),
  });
}

export type ApplicationProps = PageProps<typeof applicationStore>;
