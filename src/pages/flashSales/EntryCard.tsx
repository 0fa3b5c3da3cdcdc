/*
 * Draws one product of a flash sale as a card, with its flash price, its usual price struck
 * through and a bar of counts. The phase picks the bar's colours and label and decides whether the
 * saving or the caption for the usual price is shown. Stock and limit come from the event, the
 * number sold from the product.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { fillTemplate } from '../../widgets/TemplateText';
import { GoodsPicture } from '../common/orders/GoodsPicture';
import { Tag } from '../common/products/Tag';
import { Amount, Card, Line } from '../common/views';
import type { Entry, FlashEvent } from './flashList.store';

/**
 * The keys are the phases a card can have: Props takes its type from them, so a new phase needs
 * its look here.
 */
const looks = {
  open: { color: colors.red, tint: colors.redTint, label: '抢' },
  waiting: { color: '#2fa562', tint: '#e9f7ef', label: '未开抢' },
  ended: { color: colors.textMuted, tint: colors.field, label: '已结束' },
};

interface Props {
  entry: Entry;
  event: FlashEvent;
  phase: keyof typeof looks;
  onClick: () => void;
}

export function EntryCard({ entry, event, phase, onClick }: Props) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const product = entry.data?.product_uuid__toone?.data;
  // An entry whose product did not come along has nothing to show and leaves no card.
  if (!product) return null;
  const { color, tint, label } = looks[phase];
  const isOpen = phase === 'open';
  const { is_stock, stock, limit } = event.data;
  // Prices are in fen and the tag is in yuan: 12900 usual and 9900 flash give 30. A missing price
  // counts as 0.
  const save_price = ((product.price ?? 0) - (entry.data.price ?? 0)) / 100;
  // The template is translated before the number goes in, so the translation key is the same for
  // every number. A missing number reads as 0.
  const say = (template: string, t1 = 0) => fillTemplate(t(template), { t1 });
  // With is_stock set, stock 5, limit 2 and 30 sold, this gives '仅剩5件 限购2件 已抢30件'. The test is on
  // is_stock, so a stock of 0 is still told.
  const counts = [
    is_stock && say('仅剩${t1}件', stock),
    // A limit of 0 is none.
    limit && say('限购${t1}件', limit),
    say('已抢${t1}件', product.sales),
  ];
  // Drops the false, 0 or undefined left by a count that does not apply, so no stray word or space
  // is joined in.
  const count_summary = counts.filter(Boolean).join(' ');
  return (
    <Card padding={gap.xs} style={styles.card} onClick={onClick}>
      <GoodsPicture image={product.image} mode="e,300,300" size={100} />
      <View style={styles.texts}>
        <Line text={product.name} style={font.bodyBold(pm)} />
        <View style={styles.row}>
          <Amount prefix="￥" value={entry.data.price} format="int" fontSize={17} />
          {isOpen && <Tag text={say('省${t1}元', save_price)} />}
        </View>
        <View style={styles.row}>
          {!isOpen && <Line text="日常价" style={font.tiny(pm, colors.textMuted)} />}
          <Amount value={product.price} fontSize={10} isStruck />
        </View>
        <View style={[styles.bar, { backgroundColor: tint }]}>
          <Line text={count_summary} style={[styles.count, { color }]} />
          <Line text={label} style={[styles.label, { backgroundColor: color }]} />
        </View>
      </View>
    </Card>
  );
}

/**
 * The label's line height equals the bar's height of 21, so its background fills the bar from top
 * to bottom, and the bar's hidden overflow cuts it to the rounded corners.
 */
const stylesFor = makeStyles((pm) => ({
  card: { flexDirection: 'row', gap: pm(gap.sm) },
  texts: { flex: 1, justifyContent: 'space-between', paddingVertical: pm(3), paddingRight: pm(2) },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs) },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(21),
    borderRadius: pm(radius.small),
    overflow: 'hidden',
  },
  count: { flex: 1, paddingLeft: pm(gap.xs), fontSize: pm(8.5) },
  label: {
    minWidth: pm(32),
    paddingHorizontal: pm(4),
    textAlign: 'center',
    fontSize: pm(10),
    lineHeight: pm(21),
    fontWeight: 'bold',
    color: colors.white,
  },
}));
