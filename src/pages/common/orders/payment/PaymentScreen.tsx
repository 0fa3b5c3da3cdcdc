/*
 * Draws the payment page from the store's state and sends each tap back through `on`, keeping no
 * state of its own. The pay bar appears once the load flag is set, the summary only while the bill
 * is due, and the card lists the offered methods. Tapping a row changes `paymentCode`, which marks
 * that row, and `item`, which brings up the transfer form when its code is BANK.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles, redGradient } from '../../../../runtime/looks';
import { Amount, BottomBar, Button, Card, Line, Page } from '../../views';
import { PayCountdown } from '../PayCountdown';
import { BankTransfer } from './BankTransfer';
import { MethodRow } from './MethodRow';
import { balanceOf, type PaymentProps } from './payment.store';

export function PaymentScreen({ state, on, pm }: PaymentProps) {
  // `order` and `bill` are null until the order has loaded, which keeps the summary hidden. `item`
  // is the chosen record out of `items`, or null, so the transfer form needs `item?.` before it
  // reads the account.
  const { order, bill, item } = state;
  const styles = stylesFor(pm);
  return (
    <Page
      title="支付页"
      accent={colors.red}
      background={colors.pageLight}
      headerColor={colors.pageLight}
      isReady={state.isLoad}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      bottom={
        state.isLoad && (
          <BottomBar edge="shadow">
            <Button caption="立即支付" color={redGradient} height={36} onClick={on('View15:onClick:payNow:')} />
          </BottomBar>
        )
      }
    >
      {order && bill?.isDue && (
        <View style={styles.summary}>
          <PayCountdown order={order.data} now={state.now} />
          <Amount value={bill.amount} format={bill.format} color={colors.text} fontSize={28} />
          <Line text={bill.caption} style={styles.caption} />
        </View>
      )}
      <Card title="选择支付方式">
        {state.items.map((method) => (
          <MethodRow
            key={method.id}
            method={method.data}
            isChosen={method.data.code === state.paymentCode}
            balance={balanceOf(state.member)}
            onClick={on('View6:onClick:selectPayMethod:', { eventData: method })}
          />
        ))}
        {item?.data.code === 'BANK' && (
          <BankTransfer
            account={item.data}
            remark={state.bank_remark}
            images={state.bank_images}
            onRemark={on('VykappCloud2:input::bank_remark')}
            onImages={on('VykappCloud4:input::bank_images')}
          />
        )}
      </Card>
    </Page>
  );
}

const stylesFor = makeStyles((pm) => ({
  summary: { alignItems: 'center', gap: pm(gap.xs), paddingVertical: pm(gap.md), paddingHorizontal: pm(gap.xxl) },
  caption: font.small(pm, colors.textMuted),
}));
