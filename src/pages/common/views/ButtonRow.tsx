import { createContext, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';

export const IsInButtonRow = createContext(false);

/** Buttons side by side: large ones share the width, small ones stand at the right and wrap where they must. */
export function ButtonRow({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  return (
    <View style={[stylesFor(usePage().pm).row, style]}>
      <IsInButtonRow value>{children}</IsInButtonRow>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', gap: pm(gap.sm) },
}));
