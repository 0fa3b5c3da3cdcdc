/*
 * Shows a state caption in one of two looks, chosen by `isOver`: white on a red pill, or secondary
 * text without a box.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Line } from '../views';

/** The state of an order or a request: on red, or plain grey once it `isOver`. */
export function StateBadge({ caption, isOver }: { caption?: string; isOver?: boolean }) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  // Without this an absent caption would still draw the padded red pill, with nothing in it.
  if (!caption) return null;
  return (
    <View style={!isOver && styles.badge}>
      <Line text={caption} style={isOver ? styles.over : styles.running} />
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  badge: { paddingHorizontal: pm(gap.sm), borderRadius: pm(9), borderTopRightRadius: 0, backgroundColor: colors.red },
  running: { ...font.tiny(pm, colors.white), lineHeight: pm(18) },
  over: { ...font.caption(pm, colors.textSecondary), lineHeight: pm(18) },
}));
