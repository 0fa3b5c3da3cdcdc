import { useSafeAreaInsets, type EdgeInsets } from 'react-native-safe-area-context';
import { useIsKeyboardOpen } from '../platform/keyboard';

/** How much the system covers at each side of the window. An open keyboard covers the bar at its foot, too. */
export function useInsets(): EdgeInsets {
  const insets = useSafeAreaInsets();
  const isKeyboardOpen = useIsKeyboardOpen();
  return isKeyboardOpen ? { ...insets, bottom: 0 } : insets;
}
