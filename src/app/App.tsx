import { ActionSheetProvider } from '@expo/react-native-action-sheet';
import { lazy, Suspense } from 'react';
import { ActivityIndicator, StatusBar, StyleSheet, Text, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { appSettings } from '../config/release';
import { Navigation } from '../navigation/Navigation';
import { preloadFirstPage } from '../navigation/preloadFirstPage';
import { Overlays } from '../overlays/Overlays';
import { SystemAlertHost } from '../overlays/SystemAlertHost';
import { exitApp } from '../platform/exitApp';
import { GestureRoot } from '../platform/GestureRoot';
import { setLaunchAppCallback } from '../runtime/functions/login';
import { TABLET_PADDING_LEFT_RIGHT, useResizeContext } from '../runtime/scale';
import { forceLaunchApp } from './launchApp';
import { useStartUp } from './useStartUp';

/** Most starts don't show it, so they don't load it either. */
const TermsModal = lazy(async () => ({ default: (await import('./TermsModal')).TermsModal }));

const launchStyle = appSettings.data.launchStyle ?? {};

setLaunchAppCallback(forceLaunchApp);
preloadFirstPage();

function LaunchedApp() {
  const { isTablet } = useResizeContext();
  return (
    <GestureRoot style={[styles.app, isTablet && styles.tablet]}>
      <View style={styles.fill}>
        <ActionSheetProvider>
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            <Navigation colorScheme="light" />
            <StatusBar />
          </SafeAreaProvider>
        </ActionSheetProvider>
        <Overlays />
      </View>
    </GestureRoot>
  );
}

function StartView() {
  const start = useStartUp();
  switch (start.phase) {
    case 'launched':
      return <LaunchedApp />;
    case 'terms':
      return (
        <View style={[styles.centred, { backgroundColor: launchStyle.termsViewBackgroundColor }]}>
          <Suspense fallback={null}>
            <TermsModal onCancel={exitApp} onConfirm={start.agree} />
          </Suspense>
        </View>
      );
    case 'failed':
      return (
        <View style={[styles.centred, { backgroundColor: launchStyle.errorViewBackgroundColor }]}>
          <Text style={[styles.error, { color: launchStyle.errorTextColor }]}>{start.message}</Text>
        </View>
      );
    default:
      return (
        <View style={[styles.centred, { backgroundColor: launchStyle.loadingViewBackgroundColor }]}>
          <ActivityIndicator size="large" color={launchStyle.loadingColor} />
        </View>
      );
  }
}

export function App() {
  return (
    <>
      <StartView />
      <SystemAlertHost />
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  app: { flex: 1, backgroundColor: launchStyle.loadingViewBackgroundColor },
  tablet: { backgroundColor: '#000', paddingHorizontal: TABLET_PADDING_LEFT_RIGHT },
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  error: { width: 300, fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
