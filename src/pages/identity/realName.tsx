/*
 * Shows the real-name page by giving VerificationScreen the rows of the configured kind, each
 * joined with its label and input type. Typing, submitting and retrying return to the store as
 * bound events, and an unknown kind gives an empty list.
 */
import { definePage } from '../../runtime/definePage';
import { fields, kindOf, realNameStore, type RealNameProps } from './realName.store';
import { VerificationScreen } from './VerificationScreen';

const Layout = ({ state, on }: RealNameProps) => (
  <VerificationScreen
    title="实名认证"
    note="实名仅用于核实您是否为真人用户，不会对信息做任何采集与保留，请放心使用。"
    state={state}
    rows={kindOf(state)?.rows.map((field) => ({ field, ...fields[field] })) ?? []}
    onType={(field) => on('NativeInput1:onChange:handleChange:', { eventData: field })}
    onSubmit={on('View15:onClick:identify:')}
    onRetry={on('Page:onRetry:retry:')}
  />
);

export default definePage({
  slug: 'app_usedcar-qorbaidu_pnvs',
  title: '实名认证',
  template: 842350,
  workflowStoreOptionsFactory: realNameStore,
  Layout,
});
