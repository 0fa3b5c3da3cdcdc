/*
 * Lets the user type points to spend on the order, with a preview of their worth and the rules
 * beneath. The typed text goes into state.use_credit and stays a draft: the button's
 * onCreditChange checks it and has it priced, and closing by closeCreditPop puts back the points
 * already applied.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { ConfirmInput } from '../../../widgets/ConfirmInput';
import { fillTemplate } from '../../../widgets/TemplateText';
import { Amount, Button, Line, Sheet } from '../views';
import type { CheckoutProps } from './checkout.store';
import { clacCreditPrice, creditTipsOf } from './points';

export function PointsSheet({ state, on, t, pm }: CheckoutProps) {
  const styles = stylesFor(pm);
  const tips = creditTipsOf(state, t);
  const balance = state.member?.data.credit ?? 0;
  const { credit_min_exchange: least, credit_max_exchange: most } = state.config?.data ?? {};
  // The template is translated before it is filled, so the translation key stays free of the
  // user's numbers. With limits of 100 and 3000 rule 2 gives 100-3000, whereas the summary in rule
  // 3 reads 100-1000 for an order of 10 yuan at 0.01 yuan a point, since the order's worth caps
  // it.
  const rules: [template: string, t1: unknown, t2?: unknown][] = [
    ['1.账户积分大于${t1}（含）才可进行抵扣；', least],
    ['2.单笔订单可使用${t1}-${t2}积分；', least, most],
    ['3.您当前剩余${t1}积分，${t2}；', balance, tips.summary],
    ['4.${t1}。', tips.credit_exchange_ratio_summary],
  ];
  // The input appears only while points can be exchanged; otherwise the summary stands alone in
  // the box. The amount beside it is worked out from the typed points, before any pricing.
  return (
    <Sheet
      isOpen={state.showCreditPop}
      title={`${t('积分')} ${t('(剩余：')}${balance})`}
      onClose={on('Modal2:onValueChange:closeCreditPop:')}
    >
      <View style={styles.content}>
        <View style={styles.box}>
          {tips.exchange && (
            <View style={styles.row}>
              <Line text="使用" style={styles.text} />
              <ConfirmInput
                type="number"
                confirmType="done"
                value={state.use_credit ?? ''}
                placeholder={t('请输入积分')}
                placeholderTextColor={colors.textMuted}
                valueInputStyle={styles.input}
                onChange={on('VykappCloud12:input::use_credit')}
              />
              <Line text="积分，抵扣" style={styles.text} />
              <Amount value={clacCreditPrice(state)} fontSize={12} />
            </View>
          )}
          <Line text={tips.summary} style={styles.small} />
        </View>
        <View>
          <Line text="积分使用规则" style={font.smallBold(pm)} />
          {rules.map(([template, t1, t2]) => (
            <Line key={template} text={fillTemplate(t(template), { t1, t2 })} style={styles.small} />
          ))}
        </View>
        <Button caption="确定" height={35} onClick={on('NativeButton2:onClick:onCreditChange:')} />
      </View>
    </Sheet>
  );
}

/**
 * borderBottomWidth wins over the borderWidth of 0, so the input is drawn as a mere underline.
 */
const stylesFor = makeStyles((pm) => ({
  content: { gap: pm(gap.xl), padding: pm(gap.xl), paddingTop: 0 },
  box: { gap: pm(gap.xs), padding: pm(gap.md), borderRadius: pm(6), backgroundColor: colors.field },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs) },
  text: font.small(pm),
  input: {
    width: pm(100),
    height: pm(30),
    textAlign: 'center',
    fontSize: pm(13),
    fontWeight: 'bold',
    borderWidth: 0,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  small: { ...font.caption(pm, colors.textMuted), lineHeight: pm(18) },
}));
