/*
 * Draws the form that starts a contract, with the initiator's card above and the other party's
 * below. All values come from the store's state, and each input writes back to the form field
 * named at the end of its event key. The kind of the other party, taken from the template, decides
 * whether the lower card shows the company, asks for a contact or shows neither. The button at the
 * bottom hands over to the store, which does the checks.
 */
import { View } from 'react-native';
import { own } from '../../config/own';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcView } from '../../runtime/views';
import { BottomBar, Button, Card, FramedInput, Line, Page, ValueRow } from '../common/views';
import { contractLook, GREEN, GREEN_TINT } from './contractLook';
import { startContractStore, type StartContractProps } from './startContract.store';

/**
 * The kind user has no caption here, so its card shows only the first pill.
 */
const kindCaptions: Record<string, string | undefined> = { default: '个人签署', store: '企业签署' };

function StartContractScreen({ state, on, t, pm }: StartContractProps) {
  const styles = stylesFor(pm);
  const { member, contract_temple: template, activetab, company, formData: form } = state;
  // Only the type store counts as acting for a company; a member who is missing or has no type is
  // shown as a person.
  const capacity = member?.data?.type === 'store' ? '(代表企业)' : '(代表个人)';
  const kindCaption = own(kindCaptions, activetab);
  // The bottom bar appears only once loading is done, so the form cannot be submitted before the
  // company and the template are there. For the kind user the company's name and mobile are shown
  // read-only, with 无 in place of a missing or empty value. For store the two contact inputs
  // appear instead, and for default neither block is drawn. The tap is handled by the view around
  // the bar, so the whole bar responds and not just the button.
  return (
    <Page
      title="合同发起"
      {...contractLook}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      bottom={
        state.ready && (
          <ZorbelcView onClick={on('View55:onClick:createcontact:')}>
            <BottomBar height={60}>
              <Button caption="下一步" height={35} />
            </BottomBar>
          </ZorbelcView>
        )
      }
    >
      <Line text="填写姓名后，签署时将会校验对方的真实姓名！" lines={2} style={styles.notice} />
      <Card>
        <View style={styles.pills}>
          <Line text={t('发起方 : ') + t(member?.data?.name ?? '') + t(capacity)} style={styles.pill} />
        </View>
        <FramedInput
          isRequired
          label="签署主题："
          placeholder="请输入签署主题"
          value={form.name}
          onChange={on('VykappCloud4:input::formData.name')}
        />
        <FramedInput
          isRequired
          label="姓名："
          placeholder="请输入发起方姓名"
          value={form.initname}
          onChange={on('VykappCloud26:input::formData.initname')}
        />
        <FramedInput
          isRequired
          label="联系方式："
          placeholder="请输入发起方联系方式"
          keyboardType="number-pad"
          value={form.initmobile}
          onChange={on('VykappCloud28:input::formData.initmobile')}
        />
        <ValueRow caption="签署文件：" value={template?.name} captionColor={colors.text} color={colors.textMuted} />
      </Card>
      <Card>
        <View style={styles.pills}>
          <Line text="参与方 : (代表企业)" style={styles.pill} />
          {kindCaption && <Line text={kindCaption} style={styles.pill} />}
        </View>
        {activetab === 'user' && (
          <>
            <ValueRow isRequired caption="姓名：" value={company.name || '无'} lines={1} />
            <ValueRow isRequired caption="联系方式：" value={company.mobile || '无'} lines={1} />
          </>
        )}
        {activetab === 'store' && (
          <>
            <FramedInput
              label="企业全称"
              placeholder="企业全称"
              value={form.contact_name}
              onChange={on('VykappCloud19:input::formData.contact_name')}
            />
            <FramedInput
              label="手机号"
              placeholder="手机号"
              keyboardType="number-pad"
              value={form.contact_mobile}
              onChange={on('VykappCloud18:input::formData.contact_mobile')}
            />
          </>
        )}
      </Card>
    </Page>
  );
}

/**
 * A pill may take the full width but no more, and the row wraps, so a long member name moves the
 * next pill to a new line instead of off the card.
 */
const stylesFor = makeStyles((pm) => ({
  notice: { ...font.caption(pm, GREEN), padding: pm(gap.sm), textAlign: 'center', backgroundColor: GREEN_TINT },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(gap.sm), marginBottom: pm(gap.md) },
  pill: {
    ...font.small(pm, colors.white),
    maxWidth: '100%',
    paddingVertical: pm(3),
    paddingHorizontal: pm(gap.md),
    borderRadius: pm(12),
    overflow: 'hidden',
    backgroundColor: GREEN,
  },
}));

export default definePage({
  slug: 'app_usedcar-qorsigned_contractsubmit',
  title: '合同发起',
  template: 803633,
  workflowStoreOptionsFactory: startContractStore,
  Layout: StartContractScreen,
});
