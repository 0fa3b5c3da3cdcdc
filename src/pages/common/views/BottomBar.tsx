import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ButtonRow } from './ButtonRow';
import { useBottomInset } from './useBottomInset';

interface BottomBarProps {
  /** Stands at the left of the buttons: a total, a tick box, shortcuts. */
  start?: ReactNode;
  /** What sets it off from the content. */
  edge?: 'line' | 'shadow' | 'none';
  background?: string;
  /** In design pixels, without the system's bottom area; it grows where its buttons need more. */
  height?: number;
  style?: StyleProp<ViewStyle>;
  /** Its buttons, as in a `ButtonRow`. */
  children?: ReactNode;
}

/** The bar at a page's foot. It reaches under the system's bottom area and keeps its buttons above it. */
export function BottomBar({
  start,
  edge = 'line',
  background = colors.white,
  height = 56,
  style,
  children,
}: BottomBarProps) {
  const { pm } = usePage();
  const styles = stylesFor(pm);
  const inset = useBottomInset();
  return (
    <View style={[edge !== 'none' && styles[edge], { backgroundColor: background, paddingBottom: inset }]}>
      <View style={[styles.bar, { minHeight: pm(height) }, style]}>
        {start ? <View style={styles.start}>{start}</View> : null}
        <ButtonRow style={styles.buttons}>{children}</ButtonRow>
      </View>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.divider },
  shadow: { boxShadow: '0 0 5px rgba(0, 0, 0, 0.075)' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.lg),
    paddingHorizontal: pm(gap.md),
    paddingVertical: pm(gap.xs),
  },
  start: { maxWidth: '66%', flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  buttons: { flex: 1 },
}));
