import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface Point {
  x: number;
  y: number;
}

interface Props {
  colors: readonly [string, string, ...string[]];
  /** From 0, 0 at the top left to 1, 1 at the bottom right. */
  start?: Point;
  end?: Point;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const LinearGradientView = (props: Props) => <LinearGradient {...props} />;
