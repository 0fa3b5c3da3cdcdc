import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

interface Props {
  offset?: readonly [x: number, y: number];
  /** How far the shadow reaches before it has faded. */
  distance?: number;
  startColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A container with a soft shadow around it. */
export function Shadow(props: Props) {
  const { offset = [0, 0], distance = 10, startColor = 'rgba(0, 0, 0, 0.13)', containerStyle, style, children } = props;
  const boxShadow = [{ offsetX: offset[0], offsetY: offset[1], blurRadius: distance, color: startColor }];
  return <View style={[{ boxShadow }, style, containerStyle]}>{children}</View>;
}
