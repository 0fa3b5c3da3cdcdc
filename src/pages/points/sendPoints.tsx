/*
 * Draws the form for giving points away: the balance, a field each for the friend's mobile number
 * and the amount, and the buttons to send or go back. The fields are bound to the state keys
 * `mobile` and `credit`, the buttons to actions of the store. What is typed is therefore checked
 * only in `save`, not here.
 */
import Gift from 'lucide-react-native/icons/gift';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, redGradient } from '../../runtime/looks';
import { NumberField } from '../../widgets/InputField';
import { BalanceBanner } from '../common/ledger';
import { Button, Card, Line, Page, useFieldLook } from '../common/views';
import { sendPointsStore, type SendPointsProps } from './sendPoints.store';

/**
 * Says that a gift cannot be taken back, which is also why `save` passes a question to confirm.
 */
const NOTICE =
  '提示：此功能可以将自己的积分赠送给好友，赠送之后会扣除自己的积分，请填写正确的好友的手机号，积分赠送之后无法撤销';

function Layout({ state, on, t, pm }: SendPointsProps) {
  const styles = stylesFor(pm);
  const fieldLook = useFieldLook();
  // May be undefined, so the banner's avatar and total are read with `?.`.
  const member = state.member?.data;
  return (
    <Page
      title="赠送积分给好友"
      accent={colors.red}
      headerColor={colors.redTint}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
    >
      <BalanceBanner caption="我的积分" avatar={member?.siteuser_id__toone?._display_avatar} total={member?.credit} />
      <Card title="基础信息" icon={Gift} iconColor={colors.red} top={-gap.xxl} titleGap={0}>
        <NumberField
          {...fieldLook}
          label={t('好友手机号')}
          placeholder={t('请输入手机号')}
          value={state.mobile}
          onChange={on('VykappCloud4:input::mobile')}
        />
        <NumberField
          {...fieldLook}
          label={t('积分数量')}
          placeholder={t('请输入')}
          value={state.credit}
          onChange={on('VykappCloud5:input::credit')}
        />
        <Line text={NOTICE} lines={5} style={styles.notice} />
      </Card>
      <Button
        caption="赠送积分"
        color={redGradient}
        style={styles.submit}
        onClick={on('NativeButton1:onClick:save:')}
      />
      <Button caption="返回" kind="text" color={colors.textMuted} width={100} onClick={on('View17:onClick:goCheck:')} />
    </Page>
  );
}

/**
 * Stands below `Layout` but is first read when that renders, by which time the whole module has
 * run.
 */
const stylesFor = makeStyles((pm) => ({
  notice: { ...font.caption(pm, colors.textMuted), marginTop: pm(gap.md) },
  submit: { marginHorizontal: pm(gap.md), marginTop: pm(30), marginBottom: pm(gap.xs) },
}));

export default definePage({
  slug: 'app_usedcar-qorcredit_send',
  title: '赠送积分给好友',
  workflowStoreOptionsFactory: sendPointsStore,
  Layout,
});
