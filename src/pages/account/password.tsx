/*
 * Shows the password form to an account with a bound number, and otherwise a notice with a button
 * to the binding page. The check rests on siteuser, so coming back with a number bound shows the
 * form once the state has it.
 */
import { definePage } from '../../runtime/definePage';
import { colors } from '../../runtime/looks';
import { Button, EmptyNotice, Page } from '../common/views';
import { passwordStore, type PasswordProps } from './password.store';
import { SmsFormView } from './SmsFormView';

/**
 * The field is both the key read from the state and the eventData that tells handleChange what to
 * write, so it must match a name in PasswordState.
 */
const passwords = [
  { id: 'NativeInput3', field: 'password', placeholder: '新密码' },
  { id: 'NativeInput4', field: 'password2', placeholder: '确认新密码' },
] as const;

function Layout({ state, on }: PasswordProps) {
  // False also while siteuser is missing, which is why the title stays empty until a number is
  // known.
  const isBound = Boolean(state.siteuser?.mobile);
  return (
    <Page
      title={isBound ? '重置密码' : ''}
      accent={colors.red}
      background={colors.white}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
    >
      {isBound ? (
        <SmsFormView
          form={state}
          onCode={on('NativeInput2:onChange:handleChange:', { eventData: 'code' })}
          onSendCode={on('View13:onClick:sendCode:')}
          passwords={passwords.map(({ id, field, placeholder }) => ({
            placeholder,
            value: state[field],
            onChange: on(`${id}:onChange:handleChange:`, { eventData: field }),
          }))}
          caption="重置密码"
          onConfirm={on('NativeButton2:onClick:confirm:')}
        />
      ) : (
        <EmptyNotice text="您的账号尚未绑定手机">
          <Button
            caption="前往绑定手机"
            width={120}
            height={36}
            fontSize={12}
            onClick={on('NativeButton1:onClick:gotobind:')}
          />
        </EmptyNotice>
      )}
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qoraccount_password',
  title: '密码重置',
  template: 543093,
  workflowStoreOptionsFactory: passwordStore,
  Layout,
});
