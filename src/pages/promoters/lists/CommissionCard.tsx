/*
 * Draws one commission as a card: the order number with its settlement badges and state, the goods
 * with the money and a note, and a last row with a time and the payout. What the payout, its time
 * and the note say is worked out by helpers from `./commission`; only the arrangement is decided
 * here.
 */
import { View } from 'react-native';
import { dateformat } from '../../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { phrase } from '../../../runtime/phrase';
import { GoodsPicture } from '../../common/orders/GoodsPicture';
import { StateBadge } from '../../common/orders/StateBadge';
import { Amount, Card, Line } from '../../common/views';
import { noteOf, payoutOf, payoutTimeOf, type Commission } from './commission';
import { Spread } from './Spread';

/**
 * The two badges hang on separate ids, so a settled commission that was reversed can show both.
 * They fall back to `null` and do not use `&&`, because a 0 left inside a `View` would be bare
 * text, which React Native rejects. `${t1}` stands in plain quotes on purpose: `phrase` fills it,
 * not the language.
 */
export function CommissionCard({ commission: { created, data } }: { commission: Commission }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const payout = payoutOf(data);
  const payoutTime = payoutTimeOf(data);
  // Shown once either way: on a line of its own when there is a payout time, otherwise in that
  // time's place in the last row.
  const orderTime = `${t('下单时间:')} ${dateformat(created ?? '', 'datetime')}`;
  return (
    <Card>
      <View style={styles.head}>
        <View style={styles.number}>
          <Line text={`${t('订单编号：')}${data.order_id ?? ''}`} style={styles.orderId} />
          {data.pshopwalletitem_id ? <Line text="已结算" style={[styles.badge, styles.settled]} /> : null}
          {data.cancel_pshopwalletitem_id ? <Line text="已撤销结算" style={[styles.badge, styles.reversed]} /> : null}
        </View>
        <StateBadge caption={data._state_display} />
      </View>
      <View style={styles.goods}>
        <GoodsPicture image={data.product_image} mode="e,300,300" />
        <View style={styles.words}>
          <Line text={data.product_name} lines={2} style={font.small(pm)} />
          <View style={styles.money}>
            <Line
              text={phrase(t, '${t1}：', t(data._money_type_display ?? ''))}
              style={font.caption(pm, colors.skyBlue)}
            />
            <Amount value={data.money} color={colors.danger} fontSize={12} />
          </View>
          <Line text={noteOf(data, t)} lines={2} style={styles.fact} />
        </View>
      </View>
      {payoutTime ? <Line text={orderTime} style={styles.fact} /> : null}
      <Spread>
        <Line text={payoutTime ? `${t('佣金预计发放时间:')} ${t(payoutTime)}` : orderTime} style={styles.fact} />
        <Line text={payout.caption} style={font.caption(pm, payout.color)} />
      </Spread>
    </Card>
  );
}

/**
 * `number` takes the width the state badge leaves and wraps, so a long order number moves its
 * badges to the next line. `reversed` has a border in the colour of its ground, which keeps it the
 * same size as `settled`.
 */
const stylesFor = makeStyles((pm) => ({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: pm(gap.xs) },
  orderId: { ...font.tiny(pm, colors.textSecondary), lineHeight: pm(18) },
  number: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: pm(3) },
  badge: { fontSize: pm(9), lineHeight: pm(13), paddingHorizontal: pm(3), borderRadius: pm(3), borderWidth: pm(0.5) },
  settled: { color: colors.skyBlue, borderColor: colors.skyBlue },
  reversed: { color: colors.textMuted, borderColor: colors.pageGrey, backgroundColor: colors.pageGrey },
  goods: { flexDirection: 'row', gap: pm(gap.md), marginVertical: pm(gap.sm) },
  words: { flex: 1, gap: pm(2) },
  money: { flexDirection: 'row', alignItems: 'center' },
  fact: { ...font.tiny(pm, colors.textMuted), lineHeight: pm(16) },
}));
