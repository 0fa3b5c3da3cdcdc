/*
 * Offers coupon, invoice title and points as rows whose taps lead to the store's methods for them.
 * The points row shares creditTipsOf with the points sheet, so both agree on whether points can be
 * used.
 */
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { ZorbelcView } from '../../../runtime/views';
import { fillTemplate } from '../../../widgets/TemplateText';
import { Amount, Card, Line, MenuRow } from '../views';
import type { CheckoutProps } from './checkout.store';
import { creditTipsOf } from './points';

/** The coupon, the invoice title and the points. */
export function OffersCard({ state, on, t, pm }: CheckoutProps) {
  const styles = stylesFor(pm);
  const { config, coupon_data, receipt, member, cartData } = state;
  const { exchange, summary } = creditTipsOf(state, t);
  // Points count as deducted only when a pricing has returned a creditPrice above 0; typed but
  // unconfirmed points don't show here.
  const isDeducting = exchange && (cartData?.creditPrice ?? 0) > 0;
  // With a balance of 99 and a least exchange of 100 there is no exchange, so the row reads the
  // summary 无法使用积分抵扣 and has no arrow.
  const invitation = exchange ? '去使用' : summary;
  // The invoice's code and address appear only for the type 'unit'. While points are deducted the
  // row's value is null, and the amount takes its place as a child.
  return (
    <Card style={styles.card}>
      <MenuRow
        caption="优惠券"
        value={coupon_data?.summary || '选择优惠券'}
        valueColor={coupon_data?.summary ? colors.red : undefined}
        onClick={on('View27:onClick:goCouponList:')}
      />
      {config?.data?.is_show_receipt && (
        <>
          <MenuRow
            caption="发票"
            value={receipt ? receipt.data.name : '选择发票'}
            valueColor={receipt ? colors.textStrong : undefined}
            onClick={on('View30:onClick:receiptSelect:')}
          />
          {receipt?.data.type === 'unit' && (
            <ZorbelcView viewStyle={styles.unit} onClick={on('View30:onClick:receiptSelect:')}>
              <Line text={receipt.data.code} style={styles.small} />
              {receipt.data.address ? <Line text={receipt.data.address} style={styles.small} /> : null}
            </ZorbelcView>
          )}
        </>
      )}
      {config?.data?.is_credit_pay && member && (
        <MenuRow
          caption={fillTemplate(t('积分抵扣(共${t1}积分)'), { t1: member.data.credit ?? 0 })}
          value={isDeducting ? null : invitation}
          hasArrow={exchange}
          onClick={on('View29:onClick:openCreditPop:')}
        >
          {isDeducting && <Amount value={cartData?.creditPrice} fontSize={12} isBold={false} />}
        </MenuRow>
      )}
    </Card>
  );
}

const stylesFor = makeStyles((pm) => ({
  card: { paddingVertical: 0 },
  unit: {
    marginBottom: pm(gap.xs),
    padding: pm(gap.sm),
    borderRadius: pm(radius.small),
    backgroundColor: colors.pageLight,
  },
  small: font.caption(pm, colors.textMuted),
}));
