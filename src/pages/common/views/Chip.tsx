import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';

interface ChipProps {
  caption: string;
  isChosen?: boolean;
  /** Of the caption while it is chosen. */
  color?: string;
  /** "radio" where one of a row is chosen at a time. */
  role?: 'radio' | 'checkbox';
  /** Without it the chip is a label. */
  onClick?: () => void;
}

/** A grey pill that turns red when it is chosen. */
export function Chip({ caption, isChosen = false, color = colors.red, role = 'checkbox', onClick }: ChipProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const control = onClick && { onClick, accessibilityRole: role, 'aria-checked': isChosen, hitSlop: 4 };
  return (
    <ZorbelcView style={[styles.chip, isChosen && styles.chosen]} {...control}>
      <ZorbelcText numberOfLines={1} style={font.caption(pm, isChosen ? color : colors.textSoft)}>
        {t(caption)}
      </ZorbelcText>
    </ZorbelcView>
  );
}

const stylesFor = makeStyles((pm) => ({
  chip: {
    height: pm(26),
    minWidth: pm(54),
    paddingHorizontal: pm(gap.lg),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pm(13),
    borderWidth: 1,
    borderColor: colors.pageGrey,
    backgroundColor: colors.pageGrey,
  },
  chosen: { borderColor: colors.red, backgroundColor: colors.redTint },
}));
