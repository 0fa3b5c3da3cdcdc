/*
 * Lays out the flash sale's detail page by filling the shared product screen with a coloured band,
 * the prices, the terms of the offer and a buy button. The event's state picks the band's text and
 * the button's look. Only a running sale has a countdown and a button that reacts; before the
 * event has loaded, the bar has no button.
 */
import Zap from 'lucide-react-native/icons/zap';
import { View } from 'react-native';
import { own } from '../../config/own';
import { definePage } from '../../runtime/definePage';
import { priceformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius, redGradient } from '../../runtime/looks';
import { LinearGradientView } from '../../runtime/views';
import { FiguresCard } from '../common/products/FiguresCard';
import { chosenSku } from '../common/products/productFigures';
import { ProductScreen } from '../common/products/ProductScreen';
import { Amount, BottomBar, Button, Line, type ButtonProps } from '../common/views';
import { flashDetailStore, type FlashDetailProps } from './flashDetail.store';
import { SecondsCountdown } from './SecondsCountdown';

/**
 * Four even stops, the last two alike: the colour runs from red to cream over the first two thirds
 * and stays flat after, where the dark ink of the countdown and text is readable.
 */
const BAND = ['#ff0031', '#ff7a3d', '#ffe3b3', '#ffe3b3'] as const;
const BAND_INK = '#500A00';

interface Phase {
  band: string;
  button: Pick<ButtonProps, 'caption' | 'color' | 'textColor'>;
}

/**
 * Keyed by the event's state. The type admits undefined because the server's state may be one that
 * is not listed.
 */
const phases: Record<string, Phase | undefined> = {
  tostart: { band: '活动未开始', button: { caption: '未开始', color: ['#56BC80', '#6CDF82'] } },
  going: { band: '后结束', button: { caption: '立即抢购', color: redGradient } },
  end: { band: '活动已结束', button: { caption: '已结束', color: colors.border, textColor: colors.textSecondary } },
};

function Layout({ state, on, pm }: FlashDetailProps) {
  const styles = stylesFor(pm);
  const { item } = state;
  // Until the event has loaded, the empty object stands in, so count_down and limit are undefined.
  const { state: phaseName = '', count_down, limit } = state.kill?.data ?? {};
  const phase = own(phases, phaseName);
  const isRunning = phaseName === 'going';
  // The countdown comes before the phase's text, so 3725 seconds read '01 : 02 : 05' followed by
  // '后结束'.
  const band = (
    <LinearGradientView colors={BAND} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.band}>
      <Zap size={pm(18)} color={colors.white} fill={colors.white} />
      <Line text="限时秒杀" style={styles.bandTitle} />
      {isRunning && (
        <SecondsCountdown
          value={count_down ?? 0}
          type="all"
          showHour
          showMinute
          showSecond
          hour_after=" : "
          minute_after=" : "
          style={styles.countdown}
        />
      )}
      <Line text={phase?.band} style={font.small(pm, BAND_INK)} />
    </LinearGradientView>
  );
  const price = item && (
    <View style={styles.prices}>
      <Line text="秒杀价 ￥" style={font.smallBold(pm, colors.red)} />
      <Line text={priceformat(item.data.price, 'int')} style={styles.price} />
      <Line text="原价" style={styles.was} />
      <Amount value={item.data.product_uuid__toone?.data?.price} fontSize={10} isStruck />
    </View>
  );
  // The handler is given only while the sale runs, so the buttons for a sale not begun or already
  // over do nothing.
  const bar = (
    <BottomBar edge="shadow" height={45}>
      {phase && <Button {...phase.button} height={35} onClick={isRunning ? on('Buy:onClick:buyNow:') : undefined} />}
    </BottomBar>
  );
  // A product with properties shows its stock only once a variant is chosen, as until then there
  // is no single figure for it. A limit of 0 becomes undefined, which means no maximum.
  const offer = {
    price: priceformat(item?.data.price, 'int'),
    showsStock: !item?.data.is_property || chosenSku(state) !== null,
    max: limit || undefined,
  };
  // The purchase limit is blank until the event is known, then '3' for a limit of 3 and '不限' for 0
  // or a missing one.
  return (
    <ProductScreen state={state} on={on} band={band} price={price} offer={offer} bottom={bar}>
      {item && (
        <FiguresCard
          item={item}
          langMap={state.langMap}
          more={[{ caption: '限购', value: state.kill ? String(limit || '不限') : '' }]}
        />
      )}
    </ProductScreen>
  );
}

/**
 * The band lies over the bottom edge of its container and takes no room in the layout. Tabular
 * figures share one width, so the countdown does not shift as it ticks.
 */
const stylesFor = makeStyles((pm) => ({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.xs),
    height: pm(43),
    paddingHorizontal: pm(gap.lg),
    borderTopLeftRadius: pm(radius.card),
    borderTopRightRadius: pm(radius.card),
  },
  bandTitle: { ...font.heading(pm, colors.white), flex: 1 },
  countdown: { ...font.smallBold(pm, BAND_INK), fontVariant: ['tabular-nums'] },
  prices: { flexDirection: 'row', alignItems: 'baseline' },
  price: { fontSize: pm(20), lineHeight: pm(26), fontWeight: 'bold', color: colors.red },
  was: { ...font.tiny(pm, colors.textMuted), marginLeft: pm(gap.sm), marginRight: pm(2) },
}));

export default definePage({
  slug: 'app_usedcar-qorkill_seckilldetail',
  title: '秒杀详情',
  workflowStoreOptionsFactory: flashDetailStore,
  Layout,
});
