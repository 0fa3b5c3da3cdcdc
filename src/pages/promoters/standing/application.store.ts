/*
 * Keeps the state of an application to become a promoter and sends it. `standingActions` supplies
 * the loading of the account, with the summary fetched beside it. `submitApply` then needs the
 * loaded settings: it checks the form against them, sends the values and runs `init` again, so
 * that the page follows the new standing.
 */
import type { PageProps } from '../../../runtime/definePage';
import { phrase } from '../../../runtime/phrase';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { defineStore, type StoreContext } from '../../../runtime/store';
import type { CustomFormValues } from '../../../widgets/form/customForm';
import { onceUploaded, write } from '../../common/behaviours';
import { loadSummary, type PromoterSettings, type PromoterSummary } from '../promoterLoads';
import { standingActions, standingState, type StandingState } from './standing';

interface ApplicationState extends StandingState {
  summary: PromoterSummary | null;
  formData: CustomFormValues;
}

const initialState: ApplicationState = { ...standingState, summary: null, formData: {} };

/**
 * A form counts only if the settings also require one; otherwise this is null and no field is
 * checked. Page and submit share it, so the fields shown are those checked.
 */
export const formOf = (settings: PromoterSettings | null) =>
  (settings?.data?.apply_need_pform && settings.data.apply_pform) || null;

export const applicationStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...standingActions<ApplicationState>(vyk, {
      beside: (context) => [loadSummary(vyk, context)],
    }),

    submitApply: onceUploaded(vyk, async ({ state, dispatch }: StoreContext<ApplicationState, 'init'>) => {
      const { settings, formData } = state;
      // Without the settings it can't be known whether a form is required, so nothing is sent.
      if (!settings) return vyk.alert('提示', '分销设置加载失败');
      const missing = formOf(settings)?.fields?.findLast(({ key, required }) => required && !formData[key]);
      if (missing) return vyk.alert('提示', phrase(vyk.t, '字段 ${t1} 必须填写', vyk.t(missing.label ?? missing.key)));

      await write(vyk, {
        send: () => vyk.app.run('qorpsp_user.apply', { formdata: formData }),
        onRefused: (message) =>
          vyk.alert('提示', message ? phrase(vyk.t, '申请失败: ${t1}', vyk.t(message)) : '申请失败'),
        reload: () => dispatch('init'),
        async next() {
          // Awaited first, so the dialog opens over the reloaded page. The dialog itself isn't
          // awaited, and the submit ends without waiting for it to close.
          await dispatch('init');
          void vyk.showModal({ title: '提示', content: '申请成功', cancelText: '取消', confirmText: '确定' });
        },
      });
    }),
  });

export type ApplicationProps = PageProps<typeof applicationStore>;
