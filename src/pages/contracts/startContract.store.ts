/*
 * Prepares and submits a new contract made from a template. Loading fetches the member, the
 * company and the template in turn, and fills the form with the member's contact and the
 * template's name as proposals. createcontact then checks both phone numbers, submits, and opens
 * the writing page of the contract that was created. The form and the company share one state, and
 * the submitted arguments draw on both.
 */
import { settings } from '../../config/settings';
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import {
  existing,
  fillIn,
  granted,
  isGranted,
  isMobileNumber,
  type LoadState,
  loadState,
  onceAtATime,
  pageLoad,
  passesChecks,
  write,
} from '../common/behaviours';
import { contactOf, loadMember, recordOf, type Member, type RecordReply } from '../common/records';

interface TemplateData {
  name?: string;
  attachment_type?: string;
}

interface Form {
  name: string;
  initname: string;
  initmobile: string;
  contact_name: string;
  contact_mobile: string;
}

interface StartState extends LoadState {
  ready: boolean;
  member: Member | null;
  contract_temple: TemplateData | null;
  /** The kind of the other party, as the template names it. */
  activetab: string;
  company: { name?: string; mobile?: string };
  formData: Form;
  loaded: { formData: Form };
}

declare global {
  interface RouteParams {
    qorsigned_contractsubmit: { uuid: string; car_uuid: string; siteuser_id: string };
  }
}

/**
 * One object serves as both formData and loaded.formData at the start, so the two agree until
 * something is filled in or typed.
 */
const blank: Form = { name: '', initname: '', initmobile: '', contact_name: '', contact_mobile: '' };

const initialState: StartState = {
  ...loadState,
  ready: false,
  member: null,
  contract_temple: null,
  activetab: 'default',
  company: {},
  formData: blank,
  loaded: { formData: blank },
};

export function startContractStore(vyk: PageProxy<'qorsigned_contractsubmit'>) {
  // An empty uuid falls back to the sample as well as a missing one. Loading and submitting both
  // ask here, so the template shown is the one submitted.
  const templateUuid = () => vyk.query.uuid || settings.sampleContractTemplate;

  return defineStore(initialState, {
    ...pageLoad<StartState, 'loadmember' | 'loadCompany' | 'get_contract_temple'>(vyk, {
      flag: 'ready',
      needsLogin: true,
      // The steps are awaited one by one, so the template is requested only after the member and
      // the company are done.
      async load({ dispatch }) {
        await dispatch('loadmember');
        await dispatch('loadCompany');
        await dispatch('get_contract_temple');
      },
    }),

    // The member's name and mobile become the proposed initiator. They go through fillIn rather
    // than a plain commit, so that a later load does not overwrite what was typed.
    async loadmember(context) {
      const member = await loadMember(vyk);
      const { name: initname, mobile: initmobile } = contactOf(member);
      context.commit('setState', { 'state.member': member });
      fillIn(context, { initname, initmobile });
    },

    // A reply without data is an error here, because the company's mobile is required for
    // submitting.
    async loadCompany({ commit }) {
      const { data } = granted(await vyk.app.run<{ data?: StartState['company'] }>('global_config_admin.creat', {}));
      if (!data) throw new Error('The reply holds no company.');
      commit('setState', { 'state.company': data });
    },

    async get_contract_temple(context) {
      const reply = await vyk.app.run<RecordReply<TemplateData>>('qorsigned_contract_temple_web.detail', {
        uuid: templateUuid(),
      });
      isGranted(vyk, reply, '操作错误！');
      const { data: template } = existing(recordOf(reply));
      context.commit('setState', {
        'state.contract_temple': template,
        'state.activetab': template.attachment_type ?? '',
      });
      // The template's name is the proposed title of the contract, which the user may change.
      fillIn(context, { name: template.name ?? '' });
    },

    createcontact: onceAtATime(async ({ state }: StoreContext<StartState>) => {
      // The form's name is the contract's title, while the name sent as such is the company's.
      // Renaming title here keeps the two from clashing.
      const { name: title, initname, initmobile } = state.formData;
      const { name, mobile } = state.company;
      // Both numbers are checked before anything is sent, so a failed check leaves the form as it
      // is and no contract behind.
      if (
        !passesChecks(vyk, [
          [isMobileNumber(mobile), '请填写正确的签署方电话！'],
          [isMobileNumber(initmobile), '请填写正确的发起方电话！'],
        ])
      )
        return;
      const kwargs = {
        name,
        uuid: templateUuid(),
        title,
        mobile,
        initname,
        initmobile,
        car_info_uuid: vyk.query.car_uuid,
      };
      await write(vyk, {
        send: () => vyk.app.run<RecordReply<object>>('qorsigned_contract_web.submit', kwargs),
        // The new contract's uuid is what counts: a reply with status success but no uuid is a
        // failure, since there would be nothing to open next.
        isDone: (reply) => Boolean(reply.object?.uuid),
        fallback: '操作错误！',
        next: (reply) => vyk.app.goToPappUrl('qorsigned_contractwrite', { uuid: reply.object?.uuid }),
      });
    }),
  });
}

export type StartContractProps = PageProps<typeof startContractStore>;
