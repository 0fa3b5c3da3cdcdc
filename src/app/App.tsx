/*
 * Draws the root of the app, from the first wheel to the launched app. `useStartUp` holds the
 * phase, and `StartView` only turns it into a view: the terms hand the user's consent back through
 * `start.agree`, and refusing leaves the app.
 */
import { lazy, Suspense } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { appSettings } from '../config/release';
import { SystemAlertHost } from '../overlays/SystemAlertHost';
import { exitApp } from '../platform/exitApp';
import { setLaunchAppCallback } from '../runtime/functions/login';
import { forceLaunchApp } from './launchApp';
import { useStartUp } from './useStartUp';

/** Most starts don't show it, so they don't load it either. */
const TermsModal = lazy(async () => ({ default: (await import('./TermsModal')).TermsModal }));

/**
 * Without this setting each colour below is undefined, and the view keeps its default look.
 */
const launchStyle = appSettings.data.launchStyle ?? {};

/** The view that a phone's splash screen covers: a browser shows the same picture there (public/index.html). */
const SPLASH = 'splash';

// Handed down as a function, because src/runtime may not import from src/app. It is set while this
// module loads, before any view is drawn.
setLaunchAppCallback(forceLaunchApp);

function StartView() {
  const start = useStartUp();
  switch (start.phase) {
    case 'launched':
      // The component comes with the phase, so this module need not import the app's main code
      // itself.
      return <start.LaunchedApp />;
    case 'terms':
      // While the code of the terms is fetched, the fallback carries the splash id, so the picture
      // can stay until there is something to read.
      return (
        <View style={[styles.centred, { backgroundColor: launchStyle.termsViewBackgroundColor }]}>
          <Suspense fallback={<View id={SPLASH} style={StyleSheet.absoluteFill} />}>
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
    // Every other phase shows the wheel, with the splash id only as long as `isCovered` holds.
    default:
      return (
        <View
          id={start.isCovered ? SPLASH : undefined}
          style={[styles.centred, { backgroundColor: launchStyle.loadingViewBackgroundColor }]}
        >
          <ActivityIndicator size="large" color={launchStyle.loadingColor} />
        </View>
      );
  }
}

/**
 * The alert host stands beside `StartView`, not in it, so a change of phase does not unmount it.
 */
export function App() {
  return (
    <>
      <StartView />
      <SystemAlertHost />
    </>
  );
}

const styles = StyleSheet.create({
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  error: { width: 300, fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
