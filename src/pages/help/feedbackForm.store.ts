/*
 * Runs the feedback form: it loads the reasons, keeps the chosen one and sends it with the other
 * fields. Editing comes from reasonFormActions and the load cycle from pageLoad, so this store
 * adds the choice of a reason and the submit step.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { loadState, onceUploaded, pageLoad, passesChecks, wait, write, type LoadState } from '../common/behaviours';
import { fieldsOf, PAUSE_BEFORE_BACK, reasonFormActions, reasonFormState, type ReasonFormState } from './reasonForm';

interface FeedbackFormState extends ReasonFormState, LoadState {
  ready: boolean;
}

const initialState: FeedbackFormState = { ...reasonFormState, ...loadState, ready: false };

export const feedbackFormStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...reasonFormActions(vyk, 'qorhelp_feedback_reason_web.list'),

    ...pageLoad<FeedbackFormState, 'loadReasons'>(vyk, {
      flag: 'ready',
      needsLogin: true,
      // The dispatch is returned and not just called, so that pageLoad can wait for the reasons.
      load: ({ dispatch }) => dispatch('loadReasons'),
    }),

    // The key arrives in context.eventData, where the chip's `on` call puts it.
    handleClickReason: ({ commit }, { context }: BoundEvent<{ eventData: string }>) =>
      commit('setState', { 'state.activeReasonUUID': context.eventData }),

    submit: onceUploaded(vyk, async ({ state }: StoreContext<FeedbackFormState>) => {
      // Both a reason and a description are required, while the deletion form checks the
      // description alone.
      const isComplete = passesChecks(vyk, [
        [state.activeReasonUUID, '请选择反馈类型'],
        [state.formData.name, '请填写详细描述'],
      ]);
      if (!isComplete) return;
      const kwargs = { ...fieldsOf(state), feedback_reason_uuid: state.activeReasonUUID };
      const send = () => vyk.app.run('qorhelp_feedback.submit_feedback', kwargs);
      // A falsy result leaves the user on the form with the input kept. After a success the pause
      // comes before the page is left.
      if (!(await write(vyk, { send, success: '反馈成功' }))) return;
      await wait(PAUSE_BEFORE_BACK);
      vyk.navigateBack();
    }),
  });

export type FeedbackFormProps = PageProps<typeof feedbackFormStore>;
