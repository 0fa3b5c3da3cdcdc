/*
 * Resets the password of an account that has a mobile number, using a code sent by SMS. The form's
 * shared state and actions come from smsForm; this store adds the two password fields, its own
 * requests and the way to the binding page.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { onceAtATime, whileLoading } from '../common/behaviours';
import { changeField, requestCode, smsFormActions, smsFormState, submit, type SmsFormState } from './smsForm';

interface PasswordState extends SmsFormState {
  password: string;
  password2: string;
}

const initialState: PasswordState = { ...smsFormState, password: '', password2: '' };

export const passwordStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...smsFormActions(vyk),

    handleChange: changeField<'code' | 'password' | 'password2'>(),

    sendCode: onceAtATime(async (context: StoreContext<PasswordState>) => {
      const send = () => requestCode(vyk, context, 'post/capi_company_account/send_siteuser_reset_token');
      // The toast waits until the loading is over and is skipped when requestCode gives nothing
      // truthy.
      if (await whileLoading(vyk, send, { mask: true })) vyk.showToast({ title: '发送成功', duration: 1500 });
    }),

    confirm: onceAtATime((context: StoreContext<PasswordState>) => {
      const { code, mobile, password, password2 } = context.state;
      // The first password is called password1 in the request, unlike in the state; the second
      // keeps its name.
      return submit(vyk, context, {
        path: 'post/capi_company_account/reset_password_by_mobile',
        fields: { code, mobile, password1: password, password2 },
        success: '重置成功',
      });
    }),

    gotobind: () => vyk.app.goToPappUrl('qoraccount_bindmobile', {}, { redirectTo: false }),
  });

export type PasswordProps = PageProps<typeof passwordStore>;
