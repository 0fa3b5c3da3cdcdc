/*
 * Binds a mobile number to the account, or unbinds the one it has, with a code sent by SMS. One
 * form serves both, and the number in siteuser decides which request confirm sends.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { onceAtATime, wait, whileLoading } from '../common/behaviours';
import { changeField, requestCode, smsFormActions, smsFormState, submit, type SmsFormState } from './smsForm';

/**
 * Serves as both the toast's duration and the wait after it, so sending stays busy until the toast
 * is over.
 */
const TOAST = 500;

export const mobileStore = (vyk: DarurVykProxy) =>
  defineStore(smsFormState, {
    ...smsFormActions(vyk),

    handleChange: changeField<'mobile' | 'code'>(),

    sendCode: onceAtATime((context: StoreContext<SmsFormState>) => {
      const send = async () => {
        // Without a code sent there is neither a toast nor a wait.
        if (!(await requestCode(vyk, context, 'post/verification_code/send_verify_code'))) return;
        vyk.showToast({ title: '发送成功', duration: TOAST });
        await wait(TOAST);
      };
      return whileLoading(vyk, send, { mask: true });
    }),

    confirm: onceAtATime((context: StoreContext<SmsFormState>) => {
      const { siteuser, code, mobile } = context.state;
      // Unbinding sends the code alone; binding sends the typed number as well.
      return siteuser?.mobile
        ? submit(vyk, context, {
            path: 'post/psiteuser/unbind_mobile',
            fields: { code },
            success: '解绑成功。原号码仍能登录此账号，请绑定新号码',
            duration: 4000,
          })
        : submit(vyk, context, { path: 'post/psiteuser/bind_mobile', fields: { code, mobile }, success: '绑定成功' });
    }),
  });

export type MobileProps = PageProps<typeof mobileStore>;
