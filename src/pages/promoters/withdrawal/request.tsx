/*
 * Lays out the withdrawal request: the balance on top, an optional notice from the settings, the
 * form, and buttons for the records and for submitting. The components keep no state of their own;
 * each input sends its text to requestStore and shows what comes back in formData. The chosen type
 * decides which account rows appear, through the same accountOf that the store uses for its
 * checks, so form and checks agree on the fields.
 */
import { View } from 'react-native';
import { definePage } from '../../../runtime/definePage';
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { ZorbelcInput, ZorbelcPicker, ZorbelcText, type ZorbelcInputProps } from '../../../runtime/views';
import { Button, ButtonRow, Card, Line, MenuRow, Page } from '../../common/views';
import { NoteCard } from '../NoteCard';
import { promoterLook } from '../promoterLook';
import { requestStore, type FormField, type RequestProps } from './request.store';
import { accountOf } from './withdrawal';

/**
 * Fields that aren't listed get undefined as their type. The choice concerns input only: the value
 * stays text, so an account number keeps its leading zeros.
 */
const keyboards: Partial<Record<FormField, ZorbelcInputProps['type']>> = { money: 'digit', account_number: 'number' };

function Balance({ state: { siteuser, summary }, pm, t }: RequestProps) {
  // The card needs both records, one for the balance and one for the commission still to come, so
  // it appears only when both have loaded. Amounts are divided by 100 for display, and a missing
  // one counts as 0: 3050 is shown as 30.5.
  if (!siteuser || !summary) return null;
  const styles = stylesFor(pm);
  return (
    <View>
      <View style={styles.band} />
      <Card>
        <Line text="余额(元)" style={font.small(pm, colors.textSecondary)} />
        <Line text={String((siteuser.pshop_money ?? 0) / 100)} style={styles.balance} />
        <View style={styles.pending}>
          <ZorbelcText style={font.caption(pm, colors.textSecondary)}>
            {t('未完成的分销订单还有')}
            <ZorbelcText style={font.caption(pm, colors.red)}>{(summary.unpay_money ?? 0) / 100}</ZorbelcText>
            {t('元待分佣')}
          </ZorbelcText>
        </View>
      </Card>
    </View>
  );
}

function Form({ state: { formData, range }, on, pm, t }: RequestProps) {
  const styles = stylesFor(pm);
  // This is -1 while no type matches. The picker then gets 0, as it needs a valid position, but
  // range[-1] is undefined, so the menu row shows no label and doesn't pretend that the first type
  // was chosen.
  const rangeIndex = range.findIndex(({ value }) => value === formData.withdraw_type);
  // The account rows stand between amount and remark. For bank that makes five rows, for wechat
  // two. Switching the type only changes which rows are drawn; what was typed for the other type
  // stays in formData, and since the field names differ between types they can serve as keys.
  const rows: { field: FormField; label: string; placeholder: string }[] = [
    { field: 'money', label: '提现金额', placeholder: '请输入提现金额' },
    ...(accountOf(formData.withdraw_type)?.rows ?? []),
    { field: 'remark', label: '申请说明', placeholder: '请输入申请说明' },
  ];
  return (
    <Card>
      <ZorbelcPicker
        mode="selector"
        range={range.map(({ label }) => t(label))}
        value={Math.max(rangeIndex, 0)}
        onChange={on('Picker1:onChange:handlePickerChange:')}
      >
        <MenuRow
          caption="提现方式"
          value={range[rangeIndex]?.label}
          valueColor={colors.text}
          height={42}
          fontSize={13}
          hasArrow
        />
      </ZorbelcPicker>
      {rows.map(({ field, label, placeholder }) => (
        <View key={field} style={styles.row}>
          <Line text={label} style={font.body(pm)} />
          <ZorbelcInput
            type={keyboards[field]}
            value={formData[field]}
            accessibilityLabel={t(label)}
            placeholder={t(placeholder)}
            placeholderTextColor={colors.textMuted}
            style={styles.input}
            onChange={on('NativeInput:onChange:handleChange:', { eventData: field })}
          />
        </View>
      ))}
    </Card>
  );
}

export default definePage({
  slug: 'app_usedcar-qorpsp_withdraw',
  title: '我要提现',
  workflowStoreOptionsFactory: requestStore,
  // Settings are what the page waits for: isReady turns true with them even if the balance is
  // still loading, and Balance draws nothing until then. No refresh handler is passed, so a pull
  // can't reload the page and onRetry covers a failed load.
  Layout: (props) => {
    const { state, on, pm } = props;
    // Both null settings and an empty description leave the notice card out.
    const notice = state.settings?.data?.withdraw_description;
    return (
      <Page
        title="我要提现"
        {...promoterLook}
        theme="dark"
        headerColor={colors.red}
        header={{ systemBottomBarStyleType: 'translucent' }}
        top={<Balance {...props} />}
        isReady={state.settings !== null}
        hasFailed={state.hasFailed}
        onRetry={on('Page:onRetry:init:')}
      >
        {notice ? <NoteCard title="提现说明" text={notice} /> : null}
        <Form {...props} />
        <View style={stylesFor(pm).buttons}>
          <ButtonRow>
            <Button
              caption="提现记录"
              kind="plain"
              onClick={on('Records:onClick:goToHref:', { eventData: 'qorpsp_withdrawlist' })}
            />
            <Button caption="申请提现" onClick={on('Submit:onClick:submit:')} />
          </ButtonRow>
        </View>
      </Page>
    );
  },
});

/**
 * The band is absolute and drawn before the card, so the card lies over the red that continues
 * from the header. Inputs are 42 high, the same figure that the picker's row is given.
 */
const stylesFor = makeStyles((pm) => ({
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: pm(60), backgroundColor: colors.red },
  balance: { fontSize: pm(26), lineHeight: pm(40), fontWeight: 'bold', color: colors.text },
  pending: { padding: pm(gap.sm), borderRadius: pm(radius.small), backgroundColor: colors.accentTint },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.md),
    borderTopWidth: pm(0.5),
    borderTopColor: colors.divider,
  },
  input: {
    flex: 1,
    height: pm(42),
    padding: 0,
    borderWidth: 0,
    fontSize: pm(13),
    textAlign: 'right',
    color: colors.text,
  },
  buttons: { marginTop: pm(gap.xxl), marginHorizontal: pm(gap.md) },
}));
