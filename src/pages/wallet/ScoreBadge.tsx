/*
 * Draws the centred line with the payment score mark, used by more than one wallet page.
 */
import MessageCircleCheck from 'lucide-react-native/icons/message-circle-check';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Line } from '../common/views';

/**
 * Exported so that the pay-later page takes the same green for its banner, accent and icons.
 */
export const PAY_GREEN = '#07c160';

/**
 * The bar between the texts is a text line too; its colour comes last in the style array and so
 * overrides the shared one.
 */
export function ScoreBadge() {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.badge}>
      <MessageCircleCheck size={pm(20)} color={PAY_GREEN} />
      <Line text="微信支付分" style={styles.text} />
      <Line text="|" style={[styles.text, { color: colors.disabled }]} />
      <Line text="550分及以上优享" style={styles.text} />
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  badge: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: pm(gap.xs), height: pm(30) },
  text: font.small(pm, colors.textSecondary),
}));
