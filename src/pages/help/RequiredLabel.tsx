/*
 * Draws a translated form label with a red star beside it. The star is just a mark: nothing is
 * checked here, and the form stores run their own checks on submit.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, font, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';

export function RequiredLabel({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // The caller's style comes last, so it can override the label's own.
  return (
    <View style={[styles.label, style]}>
      <ZorbelcText accessibilityRole="header" style={styles.text}>
        {t(text)}
      </ZorbelcText>
      <ZorbelcText style={styles.star}>*</ZorbelcText>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  label: { flexDirection: 'row', gap: pm(3) },
  text: font.bodyBold(pm),
  star: font.body(pm, colors.red),
}));
