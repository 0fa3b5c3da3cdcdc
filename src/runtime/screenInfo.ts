/*
 * Gathers window size, insets and header height in one plain object; the size is read anew at each
 * call, the insets are those of the launch.
 */
import { Dimensions } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

const HEADER_HEIGHT = 56;

export const getDefaultHeaderHeight = (_modal: boolean, statusBarHeight: number) => HEADER_HEIGHT + statusBarHeight;

export function getScreenInfo() {
  const { width, height } = Dimensions.get('window');
  // Without launch metrics both insets count as 0.
  const insets = initialWindowMetrics?.insets;
  return {
    windowWidth: width,
    windowHeight: height,
    statusBarHeight: insets?.top ?? 0,
    defaultHeaderHeight: HEADER_HEIGHT,
    safeAreaHeight: insets?.bottom ?? 0,
  };
}
