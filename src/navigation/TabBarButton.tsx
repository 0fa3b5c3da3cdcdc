import type { BottomTabBarButtonProps } from '@react-navigation/bottom-tabs';
import { PlatformPressable } from '@react-navigation/elements';
import type { GestureResponderEvent } from 'react-native';
import { useSteadyTap } from '../runtime/views/steadyTap';

/** The library's own button. The second half of the tap that closed the page above it opens no tab. */
export function TabBarButton({ onPress, ...rest }: BottomTabBarButtonProps) {
  const press = useSteadyTap<GestureResponderEvent>(onPress, undefined, undefined, rest['aria-selected']);
  return <PlatformPressable {...rest} onPress={(event) => press(event as GestureResponderEvent)} />;
}
