/*
 * Draws a translated section title with a small filled icon in the page's accent colour beside it,
 * over a one-pixel divider. Sizes pass through the page's `pm`, except for the divider.
 */
import Sparkle from 'lucide-react-native/icons/sparkle';
import { View } from 'react-native';
import { colors, font, gap, makeStyles, useAccent } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText } from '../../../runtime/views';

/** Heads a section of a white page, above a hairline. */
export function SectionHeading({ text }: { text: string }) {
  const { pm, t } = usePage();
  const accent = useAccent();
  const styles = stylesFor(pm);
  return (
    <View style={styles.heading}>
      <ZorbelcText accessibilityRole="header" numberOfLines={1} style={styles.text}>
        {t(text)}
      </ZorbelcText>
      <Sparkle size={pm(9)} color={accent} fill={accent} />
    </View>
  );
}

/**
 * `flexShrink` makes a long title give way, so the one-line text is cut and the icon keeps its
 * place.
 */
const stylesFor = makeStyles((pm) => ({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.xs),
    height: pm(42),
    marginHorizontal: pm(gap.xl),
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  text: { ...font.largeBold(pm), flexShrink: 1 },
}));
