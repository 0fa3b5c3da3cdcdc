import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';

/** A grey box within a card, for what belongs to the row above it. */
export function Panel({ children }: { children: ReactNode }) {
  return <View style={stylesFor(usePage().pm).panel}>{children}</View>;
}

const stylesFor = makeStyles((pm) => ({
  panel: {
    marginVertical: pm(3),
    paddingVertical: pm(gap.xs),
    paddingHorizontal: pm(gap.md),
    borderRadius: pm(gap.sm),
    backgroundColor: colors.pageLight,
  },
}));
