/*
 * Lays its children out in one sideways scrolling row, inside a white band of fixed height.
 */
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { colors, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';

/** A band of chips that scrolls sideways. */
export function TagStrip({ children }: { children: ReactNode }) {
  const styles = stylesFor(usePage().pm);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.chips}
    >
      {children}
    </ScrollView>
  );
}

/**
 * Both flex factors are 0 because a ScrollView otherwise stretches into free room or shrinks, and
 * the band has to keep its height.
 */
const stylesFor = makeStyles((pm) => ({
  strip: { height: pm(45), flexGrow: 0, flexShrink: 0, backgroundColor: colors.white },
  chips: { alignItems: 'center', gap: pm(gap.sm), paddingHorizontal: pm(gap.md) },
}));
