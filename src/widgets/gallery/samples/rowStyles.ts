import type { ViewStyle } from 'react-native';

/** A form's row as most pages lay it out. */
export const row = {
  containerStyle: { flexDirection: 'row', alignItems: 'center' },
  labelStyle: { width: 96 },
  valueStyle: { flex: 1 },
} satisfies Record<string, ViewStyle>;
