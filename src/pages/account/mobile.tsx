/*
 * Shows the SMS form under the title that fits the account: unbinding when it has a number,
 * binding when it has none or an empty one.
 */
import { definePage } from '../../runtime/definePage';
import { colors } from '../../runtime/looks';
import { Page } from '../common/views';
import { mobileStore, type MobileProps } from './mobile.store';
import { SmsFormView } from './SmsFormView';

function Layout({ state, on }: MobileProps) {
  // The same test as in the store's confirm, so the caption names what the button will do. A bound
  // account gets no onMobile, since unbinding does not send the number.
  const isBound = Boolean(state.siteuser?.mobile);
  const task = isBound ? '解绑手机号' : '绑定手机号';
  return (
    <Page
      title={task}
      accent={colors.red}
      background={colors.white}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
    >
      <SmsFormView
        form={state}
        onMobile={isBound ? undefined : on('NativeInput1:onChange:handleChange:', { eventData: 'mobile' })}
        onCode={on('NativeInput2:onChange:handleChange:', { eventData: 'code' })}
        onSendCode={on('View13:onClick:sendCode:')}
        caption={task}
        onConfirm={on('NativeButton2:onClick:confirm:')}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qoraccount_bindmobile',
  title: '手机绑定',
  template: 543095,
  workflowStoreOptionsFactory: mobileStore,
  Layout,
});
