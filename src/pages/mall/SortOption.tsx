/*
 * Draws one option of a sort order as a radio whose text turns red when chosen. It keeps no state:
 * the caller sets `isChosen` and hears of each tap, also on the option already chosen.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { inSense } from '../../runtime/inSense';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';

interface SortOptionProps {
  caption: string;
  isChosen: boolean;
  style?: StyleProp<ViewStyle>;
  onClick: () => void;
}

export function SortOption({ caption, isChosen, style, onClick }: SortOptionProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <ZorbelcView
      viewStyle={[styles.option, style]}
      hitSlop={{ top: 6, bottom: 6 }}
      accessibilityRole="radio"
      aria-checked={isChosen}
      onClick={onClick}
    >
      <ZorbelcText style={font.small(pm, isChosen ? colors.red : colors.textStrong)}>
        {inSense('command', caption, t)}
      </ZorbelcText>
    </ZorbelcView>
  );
}

/**
 * The `hitSlop` of 6 is not scaled by `pm`: where `pm(24)` is 24, the option takes taps over a
 * height of 36.
 */
const stylesFor = makeStyles((pm) => ({
  option: { height: pm(24), paddingHorizontal: pm(gap.sm), justifyContent: 'center' },
}));
