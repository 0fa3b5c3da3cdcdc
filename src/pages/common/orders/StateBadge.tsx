import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText } from '../../../runtime/views';

/** The state of an order or a request: on red, or plain grey once it `isOver`. */
export function StateBadge({ caption, isOver }: { caption?: string; isOver?: boolean }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  if (!caption) return null;
  return (
    <View style={!isOver && styles.badge}>
      <ZorbelcText numberOfLines={1} style={isOver ? styles.over : styles.running}>
        {t(caption)}
      </ZorbelcText>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  badge: { paddingHorizontal: pm(gap.sm), borderRadius: pm(9), borderTopRightRadius: 0, backgroundColor: colors.red },
  running: { ...font.tiny(pm, colors.white), lineHeight: pm(18) },
  over: { ...font.caption(pm, colors.textSecondary), lineHeight: pm(18) },
}));
