/*
 * Draws one low card split into two equal halves, each a press area with a title, a short line and
 * an icon. Both halves come from one table, and a press sends the page name from that table
 * through `on`. Nothing here depends on the member's state.
 */
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import TicketPercent from 'lucide-react-native/icons/ticket-percent';
import { StyleSheet, View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { Card } from '../../common/views';
import type { CentreProps } from './centre.store';

/**
 * The id makes the event name and the page is its data: the first half sends
 * `View66:onClick:goToHref:` with `qorprod_list`. An empty tag means that no badge is drawn, as in
 * the second half.
 */
const halves = [
  { id: 'View66', title: '去购物', tag: '优惠', line: '品种齐全，价格实惠', icon: ShoppingBag, page: 'qorprod_list' },
  { id: 'View70', title: '去领券', tag: '', line: '先领券再购物', icon: TicketPercent, page: 'qorcoupon_list' },
] as const;

/** The ways to the shop and its coupons, over the lower edge of the user's card. */
export function PromotionStrip({ on, t, pm }: CentreProps) {
  const styles = stylesFor(pm);
  // The card has no padding of its own; each half brings it, so the space around the texts can be
  // pressed too. Only halves after the first get the dividing line on their left.
  return (
    <Card top={-30} padding={0} radius={8} style={styles.strip}>
      {halves.map(({ id, title, tag, line, icon: Picture, page }, index) => (
        <ZorbelcView
          key={id}
          viewStyle={[styles.half, index > 0 && styles.divided]}
          onClick={on(`${id}:onClick:goToHref:`, { eventData: page })}
        >
          <View style={styles.texts}>
            <View style={styles.heading}>
              <ZorbelcText style={styles.title}>{t(title)}</ZorbelcText>
              {tag !== '' && <ZorbelcText style={styles.tag}>{t(tag)}</ZorbelcText>}
            </View>
            <ZorbelcText numberOfLines={1} style={styles.line}>
              {t(line)}
            </ZorbelcText>
          </View>
          <Picture size={pm(22)} color={colors.red} strokeWidth={1.6} />
        </ZorbelcView>
      ))}
    </Card>
  );
}

/**
 * `flex: 1` on `half` makes the widths equal, and on `texts` it moves the icon to the right end
 * and gives the one-line text a width to be cut at.
 */
const stylesFor = makeStyles((pm) => ({
  strip: { flexDirection: 'row', alignItems: 'center', height: pm(55) },
  half: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: pm(gap.lg) },
  divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.divider },
  texts: { flex: 1, gap: pm(2) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs) },
  title: font.smallBold(pm),
  tag: {
    paddingHorizontal: pm(4),
    borderRadius: pm(3),
    fontSize: pm(8),
    lineHeight: pm(13),
    color: colors.white,
    backgroundColor: colors.red,
  },
  line: font.tiny(pm, colors.textMuted),
}));
