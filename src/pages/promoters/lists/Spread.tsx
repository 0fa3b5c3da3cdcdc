import type { ReactNode } from 'react';
import { View } from 'react-native';
import { gap } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';

/** A line of a card, with something at each end. */
export function Spread({ children }: { children: ReactNode }) {
  const { pm } = usePage();
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: pm(gap.xs) }}>
      {children}
    </View>
  );
}
