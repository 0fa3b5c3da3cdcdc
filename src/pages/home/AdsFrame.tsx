import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../../runtime/looks';

/** A page with nothing but ads. It has no header: the system's back key leaves it. */
export function AdsFrame({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return <View style={[styles.page, { paddingTop: top }]}>{children}</View>;
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', backgroundColor: colors.white } });
