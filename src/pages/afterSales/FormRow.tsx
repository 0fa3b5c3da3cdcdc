/*
 * Lays out one form row, with the translated caption in front and the control passed as children
 * on the remaining width.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';

export function FormRow({ caption, children }: { caption: string; children: ReactNode }) {
  const { pm, t } = usePage();
  // stylesFor is a const defined below; that works because it is first called at render time,
  // after the whole module has run.
  const styles = stylesFor(pm);
  return (
    <View style={styles.row}>
      <ZorbelcText style={font.body(pm, colors.textSecondary)}>{t(caption)}</ZorbelcText>
      <View style={styles.value}>{children}</View>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.lg) },
  value: { flex: 1 },
}));
