/*
 * The toolbar pieces that the console's tabs share: a row, a text and a button. They hold no
 * state, and a tab puts the text and buttons inside the row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '../../runtime/looks';
import { Touchable } from '../../runtime/views/Touchable';

export const Bar = ({ children }: { children: ReactNode }) => <View style={styles.bar}>{children}</View>;

/**
 * Grows into the free width, which pushes the buttons after it to the far end.
 */
export const BarText = ({ children }: { children: ReactNode }) => <Text style={styles.barText}>{children}</Text>;

/**
 * The style is a function so that it can follow the pressed state and dim the button under a
 * finger.
 */
export const BarButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Touchable
    accessibilityRole="button"
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    onPress={onPress}
  >
    <Text style={styles.buttonText}>{title}</Text>
  </Touchable>
);

/**
 * The row has a minimum height only, so larger content can stretch it.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 10,
    gap: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
  },
  barText: { flexGrow: 1, fontSize: 12, color: colors.textSecondary },
  button: {
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: colors.placeholder,
  },
  pressed: { opacity: 0.6 },
  buttonText: { fontSize: 12, color: colors.textStrong },
});
