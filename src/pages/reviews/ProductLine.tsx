/*
 * Draws one row with a square picture on the left and, to its right, a name with whatever the
 * caller nests below it. Sizes come in design pixels and pass through the page's pm, so the
 * default 50 is drawn pm(50) wide and high.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcImage, ZorbelcText } from '../../runtime/views';

interface ProductLineProps {
  name?: string;
  /**
   * Requested with the same 'e,300,300' whatever the size, which changes the drawn square only.
   */
  image?: string | null;
  /** Of the picture, in design pixels. */
  size?: number;
  /**
   * A longer name is cut off after this many lines.
   */
  nameLines?: number;
  /** Stands under the name. */
  children?: ReactNode;
}

/** What a review is about. */
export function ProductLine({ name = '', image, size = 50, nameLines = 1, children }: ProductLineProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.line}>
      <ZorbelcImage
        src={qiniu(image, 'e,300,300')}
        mode="aspectFill"
        style={[styles.picture, { width: pm(size), height: pm(size) }]}
      />
      <View style={styles.texts}>
        <ZorbelcText numberOfLines={nameLines} style={font.small(pm)}>
          {t(name)}
        </ZorbelcText>
        {children}
      </View>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.md) },
  picture: { borderRadius: pm(radius.small), backgroundColor: colors.placeholder },
  texts: { flex: 1, gap: pm(gap.xs) },
}));
