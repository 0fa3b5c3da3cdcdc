/*
 * Draws a white rounded box with an icon and a heading above whatever children it is given. Scale
 * and translation come from usePage, so callers pass neither.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, gap, makeStyles, type Icon } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';

interface CardProps {
  /**
   * A component and not a finished element, so that the card itself can set its size and colour.
   */
  icon: Icon;
  /**
   * Passed through `t` when drawn, so callers give the untranslated text.
   */
  title: string;
  children?: ReactNode;
}

/** One section of the first tab. Its heading stays also when there is nothing to show under it. */
export function Card({ icon: Picture, title, children }: CardProps) {
  // The icon was renamed to `Picture` above because JSX reads a lower-case tag as the name of a
  // built-in element.
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <Picture size={pm(20)} color={colors.textStrong} strokeWidth={1.8} />
        <ZorbelcText accessibilityRole="header" style={styles.title} numberOfLines={1}>
          {t(title)}
        </ZorbelcText>
      </View>
      {children}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  card: { marginTop: pm(gap.md), padding: pm(16), borderRadius: pm(8), backgroundColor: colors.white },
  heading: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm), marginBottom: pm(16) },
  title: { flex: 1, fontSize: pm(17), lineHeight: pm(24), fontWeight: 'bold', color: colors.textStrong },
}));
