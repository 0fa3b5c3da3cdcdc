/*
 * Draws the page where a member tops up the balance: a banner with the present balance, a grid of
 * offers, a field for a free amount if the configuration opens it, and the button that submits.
 * `Layout` keeps no state of its own. It reads the store's `state` and sends what the user does
 * back through `on`, whose strings name the source, the event and the handler. Amounts of an offer
 * come in fen and are divided by 100 only for display.
 */
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, radius, redGradient } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { phrase } from '../../runtime/phrase';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { NumberField } from '../../widgets/InputField';
import { BalanceBanner } from '../common/ledger';
import { Button, Card, Line, Page, useFieldLook } from '../common/views';
import { balanceInYuan } from './balanceInYuan';
import { topUpStore, type TopUp, type TopUpProps } from './topUp.store';

const NOTICE = '充值须知：充值支付后自动赠送对应金额；因为充值产品的特殊性充值完成一律不退款；如有任何问题请联系客服。';

/**
 * `Offer` takes one of these sets whole, so frame, ground and both text colours change together.
 * Both need the same keys.
 */
const looks = {
  chosen: { frame: colors.redOrange, ground: '#FFF9F6', price: colors.redOrange, gift: '#FF9C6B' },
  other: { frame: colors.pageGrey, ground: colors.pageLight, price: colors.textStrong, gift: colors.textMuted },
};

/**
 * One choice in the grid, told to screen readers as a radio button. It doesn't know whether it is
 * chosen: `Layout` compares ids and says so. A `price` of 10000 reads 100元, and a missing one
 * reads 0元.
 */
function Offer({ product, isChosen, onClick }: { product: TopUp; isChosen: boolean; onClick: () => void }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const look = looks[isChosen ? 'chosen' : 'other'];
  // In fen: 500 reads 赠送5元. Without a gift this is 0 and the line is left out. The test `gift > 0`
  // gives `false` there, where a bare `gift &&` would hand React Native a 0 to draw outside a
  // text.
  const gift = product.data.credit_price ?? 0;
  return (
    <ZorbelcView
      accessibilityRole="radio"
      aria-checked={isChosen}
      viewStyle={[styles.offer, { borderColor: look.frame, backgroundColor: look.ground }]}
      onClick={onClick}
    >
      <ZorbelcText style={[styles.price, { color: look.price }]}>
        {phrase(t, '${t1}元', (product.data.price ?? 0) / 100)}
      </ZorbelcText>
      {gift > 0 && (
        <ZorbelcText style={[styles.small, { color: look.gift }]}>{phrase(t, '赠送${t1}元', gift / 100)}</ZorbelcText>
      )}
      {isChosen && <Line text="当前选择" style={styles.badge} />}
    </ZorbelcView>
  );
}

/**
 * While `state.activeItem` is missing, no offer is marked. The free amount shows `state.charge`,
 * and its input event names that same field. Its wrapper sends both focus and touch to `charge`,
 * so one tap may report twice. The card's negative `top` draws it over the banner's lower edge.
 */
function Layout({ state, on, t, pm }: TopUpProps) {
  const styles = stylesFor(pm);
  const fieldLook = useFieldLook();
  return (
    <Page
      title="余额充值"
      accent={colors.red}
      headerColor={colors.redTint}
      background={colors.white}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
    >
      <BalanceBanner
        caption="我的余额(元)"
        avatar={state.member?.data.siteuser_id__toone?._display_avatar}
        total={balanceInYuan(state.member)}
      />
      <Card title="余额充值" top={-gap.xl} margin={0} radius={gap.xl} padding={gap.xl} titleGap={gap.lg}>
        <View style={styles.offers}>
          {state.items.map((product) => (
            <Offer
              key={product.id}
              product={product}
              isChosen={product.id === state.activeItem?.id}
              onClick={on('Offer:onClick:selectItem:', { eventData: product })}
            />
          ))}
        </View>
        {state.config?.data?.qorcharge_is_open_initiatecharge && (
          // Not a button: the field within takes the touch, and a screen reader must reach it.
          <View onFocus={on('FreeAmount:onFocus:charge:')} onTouchEnd={on('FreeAmount:onClick:charge:')}>
            <NumberField
              {...fieldLook}
              label={t('其他金额')}
              placeholder={t('请输入充值金额')}
              value={state.charge}
              onChange={on('FreeAmount:input::charge')}
            />
          </View>
        )}
        <Line text={NOTICE} lines={5} style={[styles.small, styles.notice]} />
        <Button caption="立即充值" color={redGradient} onClick={on('Submit:onClick:submitOrder:')} />
      </Card>
    </Page>
  );
}

/**
 * `Offer` and `Layout` share these. Two offers of 48.3% fill 96.6% of a row, and `space-between`
 * turns the remaining 3.4% into the gap between them, so a third one wraps. The border is equally
 * wide for both looks, so choosing an offer moves nothing. `overflow: 'hidden'` cuts the badge to
 * the offer's rounded corner.
 */
const stylesFor = makeStyles((pm) => ({
  offers: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: pm(gap.md),
    marginBottom: pm(gap.xs),
  },
  offer: {
    width: '48.3%',
    height: pm(62),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: pm(radius.card),
    overflow: 'hidden',
  },
  price: font.heading(pm),
  small: font.caption(pm, colors.textMuted),
  badge: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: pm(gap.xs),
    borderBottomRightRadius: pm(radius.small),
    fontSize: pm(8),
    lineHeight: pm(14),
    color: colors.white,
    backgroundColor: colors.red,
  },
  notice: { marginTop: pm(gap.lg), marginBottom: pm(gap.xxl) },
}));

export default definePage({
  slug: 'app_usedcar-qorcharge_charge',
  title: '余额充值',
  workflowStoreOptionsFactory: topUpStore,
  Layout,
});
