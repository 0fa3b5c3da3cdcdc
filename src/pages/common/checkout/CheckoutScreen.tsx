/*
 * Lays out the checkout: address, goods, offers and the configured form in a page whose bottom bar
 * holds the total and the submit button, with the points sheet last. The cards get the whole
 * props, so they share one state and bind their events in the same way. The config in that state
 * decides whether the address and the form appear.
 */
import NotepadText from 'lucide-react-native/icons/notepad-text';
import { colors, gap, makeStyles, redGradient } from '../../../runtime/looks';
import { OrderForm } from '../../../widgets/form/OrderForm';
import { Amount, BottomBar, Button, Card, Page, useFieldLook } from '../views';
import { AddressBlock } from './AddressBlock';
import type { CheckoutProps } from './checkout.store';
import { GoodsCard } from './GoodsCard';
import { OffersCard } from './OffersCard';
import { PointsSheet } from './PointsSheet';

export function CheckoutScreen(props: CheckoutProps) {
  const { state, on, t, pm } = props;
  const styles = stylesFor(pm);
  const config = state.config?.data;
  const fieldLook = useFieldLook();
  // The total waits for isLoad and cartData. The button has no such condition, but submit itself
  // returns early until the load is done. Address and form hang on the same flags as in
  // checksBeforeOrder, so that nothing is demanded that the page does not show.
  return (
    <Page
      title="提交订单"
      accent={colors.red}
      background={colors.pageLight}
      isReady={state.isLoad}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:init:')}
      bottom={
        <BottomBar
          edge="shadow"
          height={45}
          start={
            state.isLoad &&
            state.cartData && <Amount caption="合计：" value={state.cartData.totalPrice} fontSize={16} />
          }
        >
          <Button
            caption="提交订单"
            color={redGradient}
            width={90}
            height={35}
            fontSize={13}
            onClick={on('View39:onClick:submit:')}
          />
        </BottomBar>
      }
    >
      {config?.is_addressbook && <AddressBlock {...props} />}
      <GoodsCard {...props} />
      <OffersCard {...props} />
      {config?.is_order_form && config.order_form && (
        <Card title="其它信息" icon={NotepadText} titleSize={13} titleGap={gap.md} style={styles.formCard}>
          <OrderForm
            {...fieldLook}
            containerStyle={[fieldLook.containerStyle, styles.field]}
            valueTextStyle={fieldLook.valueInputStyle}
            form={config.order_form}
            value={state.formData}
            placeholder={t('请输入')}
            gapWidth={10}
            bgColor={colors.disabled}
            activeBgColor={colors.skyBlue}
            onChange={on('VykappCloud10:input::formData')}
          />
        </Card>
      )}
      <PointsSheet {...props} />
    </Page>
  );
}

/**
 * In React Native paddingTop wins over paddingVertical, so the card keeps its upper padding and
 * loses the lower one.
 */
const stylesFor = makeStyles((pm) => ({
  formCard: { paddingVertical: 0, paddingTop: pm(gap.lg) },
  // The rule stands above each field, so that none ends the card.
  field: { borderBottomWidth: 0, borderTopWidth: 1, borderTopColor: colors.divider },
}));
