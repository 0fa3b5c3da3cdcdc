/*
 * Lays out the payment page of a spare part's order: the payment status, the goods, the shop and
 * the sum stand in a card each, with the amount due and the pay button in the bottom bar. The time
 * left, the order number and the amounts are literals, and the page's store is empty, so what is
 * shown stays the same from one render to the next.
 */
import Clock from 'lucide-react-native/icons/clock';
import MapPin from 'lucide-react-native/icons/map-pin';
import Phone from 'lucide-react-native/icons/phone';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import { View } from 'react-native';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Image } from '../../runtime/views';
import { BottomBar, Button, Card, Divider, Line, Page, ValueRow } from '../common/views';
import { defineShowcase } from './defineShowcase';
import { PART_ACCENT } from './showcaseColors';

/**
 * For the two link texts and the phone icon beside one of them.
 */
const LINK_COLOR = '#007aff';

/**
 * Spread first into the four cards so that they line up; a title and an icon are added after it
 * where needed. The numbers are bare, not put through `pm`, just as `Section` hands them to
 * `Card`.
 */
const card = { margin: 16, padding: 16, top: 12, radius: 12, titleGap: gap.md };

/**
 * The total is worked out by hand: 89.00 + 30.00 - 10.00 = 109.00. It is written as text in two
 * places, the bottom bar and the last card, so a change to a row means changing both.
 */
const amounts = [
  { caption: '商品金额', value: '¥89.00' },
  { caption: '服务费', value: '¥30.00' },
  { caption: '优惠券', value: '-¥10.00', color: PART_ACCENT },
];

function SparePartOrderScreen() {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  // Goes into the bar's `start`; the pay button's `marginLeft: 'auto'` takes up the free space
  // between them.
  const due = (
    <View>
      <Line text="实付金额" style={styles.note} />
      <Line text="¥109.00" style={styles.large} />
    </View>
  );
  // The time stands between two texts of its own row so that it alone can be large and coloured.
  // The total is likewise passed to `ValueRow` as a child, not as `value`, to get the heading
  // style.
  return (
    <Page
      title="产品购买"
      background={colors.field}
      accent={PART_ACCENT}
      contentStyle={styles.page}
      bottom={
        <BottomBar start={due} style={styles.bar}>
          <Button caption="立即支付" width={120} style={styles.pay} />
        </BottomBar>
      }
    >
      <Card {...card}>
        <View style={styles.row}>
          <Clock size={pm(17)} color={PART_ACCENT} />
          <Line text="等待支付" style={styles.stressed} />
        </View>
        <View style={[styles.row, styles.deadline]}>
          <Line text="请在" style={styles.grey} />
          <Line text="14:59" style={styles.large} />
          <Line text="内完成支付" style={styles.grey} />
        </View>
        <View style={styles.row}>
          <Line text="订单编号: 202312151234567" style={[styles.note, styles.wide]} />
          <Line text="复制" style={styles.link} />
        </View>
      </Card>
      <Card {...card} title="商品信息" icon={ShoppingCart}>
        <View style={styles.item}>
          <Image source={qiniu('goods/oilfilter-blue.svg', 'e,160,160')} style={styles.picture} />
          <View style={styles.itemTexts}>
            <Line text="澜润(LANRUN) 机油滤清器 适用于澄岳远山/朔川星渚" lines={2} style={styles.name} />
            <Line text="规格: 标准款" style={styles.note} />
            <View style={styles.row}>
              <Line text="¥89.00" style={[styles.stressed, styles.wide]} />
              <Line text="x1" style={styles.grey} />
            </View>
          </View>
        </View>
      </Card>
      <Card {...card} title="服务门店" icon={MapPin}>
        <View style={styles.shop}>
          <Line text="听泉养车(云杉路店)" style={styles.name} />
          <Line text="拉萨市城关区云杉路26号" style={styles.note} />
          <View style={styles.row}>
            <Line text="营业时间: 08:00-20:00" style={[styles.note, styles.wide]} />
            <Phone size={pm(11)} color={LINK_COLOR} />
            <Line text="联系门店" style={styles.link} />
          </View>
        </View>
      </Card>
      <Card {...card}>
        {amounts.map((row) => (
          <ValueRow key={row.caption} {...row} lines={1} />
        ))}
        <Divider />
        <ValueRow caption="实付金额" isBold fontSize={13}>
          <Line text="¥109.00" style={styles.large} />
        </ValueRow>
      </Card>
    </Page>
  );
}

/**
 * `wide` takes the free width of a row and so pushes what follows it to the right edge.
 * `itemTexts` has `flex: 1` because the name would otherwise run past the card instead of wrapping
 * beside the picture; its `space-between` spreads the texts over the picture's height of 80.
 */
const stylesFor = makeStyles((pm) => ({
  page: { paddingBottom: pm(80) },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs) },
  wide: { flex: 1 },
  deadline: { justifyContent: 'center', marginVertical: pm(gap.md) },
  stressed: font.largeBold(pm, PART_ACCENT),
  large: font.heading(pm, PART_ACCENT),
  grey: font.small(pm, colors.textSecondary),
  note: font.caption(pm, colors.textMuted),
  link: font.caption(pm, LINK_COLOR),
  name: font.body(pm),
  item: { flexDirection: 'row', gap: pm(gap.md) },
  picture: { width: pm(80), height: pm(80), borderRadius: pm(8) },
  itemTexts: { flex: 1, justifyContent: 'space-between' },
  shop: { gap: pm(4) },
  bar: { paddingHorizontal: pm(16) },
  pay: { marginLeft: 'auto' },
}));

/**
 * The title is repeated on `Page` above; keep the two alike.
 */
export default defineShowcase({
  slug: 'app_usedcar-product_buy',
  title: '产品购买',
  template: 551661,
  Layout: SparePartOrderScreen,
});
