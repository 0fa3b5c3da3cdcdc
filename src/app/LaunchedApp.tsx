import type { PropsWithChildren } from 'react';
import { Dimensions, StatusBar, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { appSettings } from '../config/release';
import { Navigation } from '../navigation/Navigation';
import { preloadFirstPage } from '../navigation/firstPage';
import { Overlays } from '../overlays/Overlays';
import { GestureRoot } from '../platform/GestureRoot';
import { useInsets } from '../runtime/insets';
import { colors } from '../runtime/looks';
import { useResizeContext } from '../runtime/scale';
import { everyTouch } from './everyTouch';

export { drawFirstPage } from '../navigation/firstPage';

preloadFirstPage();

/** A browser measures them later, and nearly always finds none: what is drawn doesn't wait for that. */
const firstMetrics = initialWindowMetrics ?? {
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
};

/** On its side, a phone has its bar of buttons or its camera at the left or the right. */
function BetweenSides({ children }: PropsWithChildren) {
  const { left, right } = useInsets();
  return <View style={[styles.fill, { paddingLeft: left, paddingRight: right }]}>{children}</View>;
}

/** All that can be seen once the app has launched. */
export function LaunchedApp() {
  const { isTablet, sideBand } = useResizeContext();
  return (
    <GestureRoot {...everyTouch} style={[styles.app, isTablet && styles.tablet, { paddingHorizontal: sideBand }]}>
      <SafeAreaProvider initialMetrics={firstMetrics}>
        <BetweenSides>
          <Navigation colorScheme="light" />
          <StatusBar />
        </BetweenSides>
        <Overlays />
      </SafeAreaProvider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  app: { flex: 1, backgroundColor: appSettings.data.launchStyle?.loadingViewBackgroundColor },
  tablet: { backgroundColor: colors.black },
});
