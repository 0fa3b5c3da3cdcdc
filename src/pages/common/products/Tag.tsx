import { StyleSheet, View } from 'react-native';
import { colors, font, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText } from '../../../runtime/views';

interface TagProps {
  text: string | undefined;
  color?: string;
  /** Without it the tag is outlined in its colour. */
  background?: string;
}

/** A word in a small frame, beside a price or a name. */
export function Tag({ text = '', color = colors.red, background }: TagProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={[styles.tag, { backgroundColor: background, borderColor: background ?? color }]}>
      <ZorbelcText numberOfLines={1} style={font.tiny(pm, color)}>
        {t(text)}
      </ZorbelcText>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  tag: { minHeight: pm(16), paddingHorizontal: pm(4), borderRadius: pm(3), borderWidth: StyleSheet.hairlineWidth },
}));
