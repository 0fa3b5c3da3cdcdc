/*
 * Lays out the detail page of one spare part from constants: pictures, summary, specifications,
 * promises and one customer review, with shortcuts and two buttons in the bottom bar.
 * `defineShowcase` gives the page an empty store, so the screen and `Bar` pass no data to each
 * other; what they have in common is the style sheet from `stylesFor`.
 */
import Forward from 'lucide-react-native/icons/forward';
import Heart from 'lucide-react-native/icons/heart';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Star from 'lucide-react-native/icons/star';
import Wrench from 'lucide-react-native/icons/wrench';
import { View } from 'react-native';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { drawIcon } from '../../runtime/looks/drawIcon';
import { usePage } from '../../runtime/pageContext';
import { Image } from '../../runtime/views';
import { StarRating } from '../../widgets/StarRating';
import { BottomBar, Button, Carousel, Line, Page, ValueRow } from '../common/views';
import { defineShowcase } from './defineShowcase';
import { PricePair } from './PricePair';
import { Section } from './Section';
import { PART_ACCENT } from './showcaseColors';

/**
 * Colours both the price and the buy button. It is apart from `PART_ACCENT`, which the screen
 * hands to `Page`.
 */
const BUY_COLOR = '#ff4444';
/**
 * Shared by the single star beside the score and the row of stars in the review.
 */
const STAR_COLOR = '#ffa500';
const PROMISE_COLOR = '#4a90e2';
const PROMISE_TINT = '#f0f8ff';

/**
 * Takes `size` and `color` just as the Lucide icons beside it in `promises` do, so the loop there
 * needn't tell them apart.
 */
const SpeedingTruck = drawIcon(
  'M4 6h11v11h-3M8 17H6M15 9h4l3 4v4h-2M16 17h-1M8 17a2 2 0 1 0 4 0a2 2 0 1 0-4 0M16 17a2 2 0 1 0 4 0a2 2 0 1 0-4 0M1 10h7M3 13.5h4',
);

const pictures = Array<string>(3).fill('goods/brake-red.svg');

/**
 * The rows are spread into `ValueRow`, so the field names must be its props; the caption doubles
 * as the React key.
 */
const specifications = [
  { caption: '品牌', value: '岩驰(YANCHI)' },
  { caption: '适用车型', value: '澄岳远山 / 澄岳溪桥' },
  { caption: '材质', value: '陶瓷复合材料' },
  { caption: '保修期', value: '2年/4万公里' },
];

const promises = [
  { label: '正品保证', icon: ShieldCheck },
  { label: '免费配送', icon: SpeedingTruck },
  { label: '免费安装', icon: Wrench },
];

const shortcuts = [
  { label: '收藏', icon: Heart },
  { label: '分享', icon: Forward },
];

/**
 * A component of its own, so it calls `usePage` itself and builds its styles from that `pm`.
 */
function Bar() {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  // An array of elements rather than one view, so each needs a key; the label serves, and must
  // stay unique.
  const start = shortcuts.map(({ label, icon: Picture }) => (
    <View key={label} style={styles.shortcut}>
      <Picture size={pm(18)} color={colors.textSecondary} strokeWidth={1.7} />
      <Line text={label} style={styles.shortcutLabel} />
    </View>
  ));
  return (
    <BottomBar start={start}>
      <Button caption="加入购物车" fontSize={13} />
      <Button caption="立即购买" fontSize={13} color={BUY_COLOR} />
    </BottomBar>
  );
}

/**
 * The score 4.8 and the review's 5 stars are separate constants, neither worked out from the
 * other. The summary passes `top={0}` to replace the gap that `Section` would otherwise put under
 * the carousel.
 */
function SparePartScreen() {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <Page title="产品详情" background={colors.field} accent={PART_ACCENT} contentStyle={styles.page} bottom={<Bar />}>
      <Carousel pictures={pictures} height={240} />
      <Section top={0} style={styles.summary}>
        <Line text="岩驰(YANCHI) 前刹车片 适用于澄岳远山/溪桥" style={styles.title} />
        <PricePair price="¥299" former="¥399" color={BUY_COLOR} fontSize={20} />
        <View style={styles.row}>
          <Star size={pm(12)} color={STAR_COLOR} fill={STAR_COLOR} />
          <Line text="4.8" style={styles.text} />
          <Line text="已售1256件" style={styles.sold} />
        </View>
      </Section>
      <Section title="规格参数">
        {specifications.map((row) => (
          <ValueRow key={row.caption} {...row} lines={1} />
        ))}
      </Section>
      <Section title="服务保障">
        <View style={styles.promises}>
          {promises.map(({ label, icon: Picture }) => (
            <View key={label} style={[styles.row, styles.promise]}>
              <Picture size={pm(13)} color={PROMISE_COLOR} />
              <Line text={label} style={styles.promiseLabel} />
            </View>
          ))}
        </View>
      </Section>
      <Section title="用户评价" link="查看全部">
        <View style={styles.reviewer}>
          <Image source={qiniu('avatar/7.svg', 'e,48,48')} style={styles.avatar} />
          <View>
            <Line text="陈先生" style={styles.text} />
            <StarRating value={5} size={10} activeColor={STAR_COLOR} disabled />
          </View>
        </View>
        <Line text="刹车片做工扎实，师傅安装得很仔细，换完刹车灵敏，一点异响都没有。" lines={2} style={styles.text} />
      </Section>
    </Page>
  );
}

/**
 * A promise is styled as `[row, promise]`. The two have no key in common, so the pill keeps the
 * row's direction and its gap of 4 between icon and label. Its radius of 13 is half its height of
 * 26, which rounds the ends fully, and the avatar's 12 is half of 24 for the same reason: change
 * height and radius together. `sold` adds its margin to the row's gap, which sets it further from
 * the score.
 */
const stylesFor = makeStyles((pm) => ({
  page: { paddingBottom: pm(80) },
  summary: { gap: pm(gap.sm) },
  title: font.largeBold(pm),
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(4) },
  text: font.small(pm, colors.textStrong),
  sold: { ...font.small(pm, colors.textMuted), marginLeft: pm(gap.sm) },
  promises: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(gap.sm) },
  promise: { height: pm(26), paddingHorizontal: pm(gap.md), borderRadius: pm(13), backgroundColor: PROMISE_TINT },
  promiseLabel: font.caption(pm, PROMISE_COLOR),
  reviewer: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm), marginBottom: pm(gap.sm) },
  avatar: { width: pm(24), height: pm(24), borderRadius: pm(12) },
  shortcut: { minWidth: pm(32), alignItems: 'center' },
  shortcutLabel: font.tiny(pm, colors.textSecondary),
}));

/**
 * The title is repeated on `Page` above; keep the two alike.
 */
export default defineShowcase({
  slug: 'app_usedcar-product_detail',
  title: '产品详情',
  template: 551660,
  Layout: SparePartScreen,
});
