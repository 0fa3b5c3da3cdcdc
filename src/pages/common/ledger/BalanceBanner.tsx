/*
 * Shows a total in large type with an avatar and a caption beneath it, on a tinted strip. It only
 * draws what it is given and loads nothing.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Avatar } from '../account/Avatar';
import { Line } from '../views';

interface Props {
  avatar?: string;
  caption: string;
  /**
   * Null or undefined leaves the line blank, while a balance of 0 is shown as "0".
   */
  total?: number | null;
}

/** A balance, large and centred, above the form that changes it. The form's card may reach 20 into it. */
export function BalanceBanner({ avatar, caption, total }: Props) {
  const styles = stylesFor(usePage().pm);
  return (
    <View style={styles.banner}>
      <Line text={String(total ?? '')} style={styles.total} />
      <View style={styles.owner}>
        <Avatar picture={avatar} size={20} fop="e,100,100" />
        <Line text={caption} style={styles.caption} />
      </View>
    </View>
  );
}

/**
 * The fixed heights of the banner and the total keep the layout still while the total is blank.
 * The content starts at the top, which leaves the spare room at the bottom for the card that
 * overlaps it.
 */
const stylesFor = makeStyles((pm) => ({
  banner: {
    alignItems: 'center',
    gap: pm(gap.xs),
    height: pm(107),
    paddingTop: pm(gap.md),
    backgroundColor: colors.redTint,
  },
  total: { height: pm(36), fontSize: pm(28), lineHeight: pm(36), fontWeight: 'bold', color: colors.text },
  owner: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs) },
  caption: font.small(pm, colors.textSecondary),
}));
