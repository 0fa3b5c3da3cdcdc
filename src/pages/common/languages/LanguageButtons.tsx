/*
 * Draws two joined buttons, one for Tibetan and one for Chinese, and reports a press through the
 * handler it was given. It switches no language itself and keeps no state; the parent decides what
 * a press does. Sizes go through the page's pm, and the styles are built from it.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, font, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { TIBETAN_NAME, TibetanName } from './TibetanName';

interface Props {
  onTibetan: () => void;
  onChinese: () => void;
  background?: string;
  /**
   * Applied after the row's own style, so it can override the alignment to the right.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * Makes the low buttons easier to hit from above and below. The sides are left out, as the two
 * buttons touch and their areas would overlap.
 */
const SLOP = { top: 10, bottom: 6 };

/** The two languages of the company's region, each named in its own script, at the right end of a row. */
export function LanguageButtons({ onTibetan, onChinese, background = colors.placeholder, style }: Props) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  const button = [styles.button, { backgroundColor: background }];
  return (
    <View style={[styles.row, style]}>
      <ZorbelcView
        viewStyle={[button, styles.first]}
        hitSlop={SLOP}
        accessibilityLabel={TIBETAN_NAME}
        onClick={onTibetan}
      >
        <TibetanName height={pm(15.5)} color={colors.textSecondary} />
      </ZorbelcView>
      <ZorbelcView viewStyle={[button, styles.last]} hitSlop={SLOP} accessibilityLabel="中文" onClick={onChinese}>
        <ZorbelcText style={styles.text}>中文</ZorbelcText>
      </ZorbelcView>
    </View>
  );
}

/**
 * The widths of 65 and 35 make a pill of 100. A radius of 13 is just over half the height of 25,
 * so the outer ends are fully round, while the inner corners stay square.
 */
const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', justifyContent: 'flex-end' },
  button: { height: pm(25), alignItems: 'center', justifyContent: 'center' },
  first: { width: pm(65), borderTopLeftRadius: pm(13), borderBottomLeftRadius: pm(13) },
  last: { width: pm(35), borderTopRightRadius: pm(13), borderBottomRightRadius: pm(13) },
  text: font.tiny(pm, colors.textSecondary),
}));
