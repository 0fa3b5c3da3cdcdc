/*
 * Runs the account deletion form: it loads the reasons, checks the input, sends the request and
 * goes back. Editing and the loading of reasons come from reasonFormActions, shared with the
 * feedback form.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { onceUploaded, passesChecks, together, wait, write } from '../common/behaviours';
import { fieldsOf, PAUSE_BEFORE_BACK, reasonFormActions, reasonFormState, type ReasonFormState } from './reasonForm';

/** The form works without its reasons; it only keeps their room while they are on their way. */
const initialState = { ...reasonFormState, awaitsReasons: true };

export const deletionRequestStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...reasonFormActions(vyk, 'qorapplyd_reason_web.list'),

    // The flag is cleared after the wait, because the screen reserves height for the reasons as
    // long as it is set.
    async onLoad({ commit, dispatch }) {
      await together(dispatch('loadReasons'));
      commit('setState', { 'state.awaitsReasons': false });
    },

    submit: onceUploaded(vyk, async ({ state }: StoreContext<ReasonFormState>) => {
      // The description is what gets checked. A reason isn't asked for, since the form has to work
      // without them.
      if (!passesChecks(vyk, [[state.formData.name, '请填写描述']])) return;
      const fields = fieldsOf(state);
      console.log('[submit#action67] 打印formData', fields);
      const kwargs = { ...fields, applydelete_reason_uuid: state.activeReasonUUID };
      // A falsy result ends here with the form still open. Otherwise the notice is awaited, so
      // going back doesn't cut it short.
      if (!(await write(vyk, { send: () => vyk.app.run('qorapplyd_web.submit_applydelete', kwargs) }))) return;
      const content = '申请成功，等待管理员审核之后注销账号';
      await vyk.showModal({ title: '提示', content, showCancel: false, confirmText: '我知道了' });
      await wait(PAUSE_BEFORE_BACK);
      vyk.navigateBack();
    }),
  });

export type DeletionRequestProps = PageProps<typeof deletionRequestStore>;
