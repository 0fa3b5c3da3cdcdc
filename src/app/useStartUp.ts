/*
 * Decides what the app shows while it starts, as one phase at a time. The agreement comes first if
 * it has not been given; an effect then launches, loads the app's code and has its first page
 * drawn before the component is handed out. Errors on that way end in the failed phase. The splash
 * screen is held from the loading of this module until one of these steps hides it.
 */
import { useCallback, useEffect, useState, type ComponentType } from 'react';
import { MMKV_KEYS_APP } from '../config/keys';
import { appSettings } from '../config/release';
import { MMKVS } from '../platform/fastStore';
import { SplashScreen } from '../platform/splashScreen';
import { isAgreed, launchOnce, loadLaunchedApp } from './beginStart';
import { NO_NETWORK } from './launchApp';

const DEFAULT_SPLASH_DELAY = 200;
const resourcesFontMap: Record<string, number> = {};
const launchStyle = appSettings.data.launchStyle ?? {};

const warn = (error: unknown) => console.warn('startUp', error);

// Asked for as the module loads, since the splash screen would otherwise go by itself as soon as
// something is drawn.
void SplashScreen.preventAutoHideAsync().catch(warn);

let isSplashHidden = false;
function hideSplash() {
  if (isSplashHidden) return;
  isSplashHidden = true;
  void SplashScreen.hideAsync().catch(warn);
}

/**
 * With `||` a configured delay of 0 also gives the default of 200 ms.
 */
const hideSplashSoon = () => setTimeout(hideSplash, launchStyle.splashScreenDelay || DEFAULT_SPLASH_DELAY);

/** Without fonts to load, as in this release, the first view is drawn at once. */
function useResources(): boolean {
  const [isLoaded, setIsLoaded] = useState(Object.keys(resourcesFontMap).length === 0);
  useEffect(() => {
    if (isLoaded) return;
    // A failed load is logged and still counts as loaded, so fonts cannot block the start.
    import('expo-font')
      .then((Font) => Font.loadAsync(resourcesFontMap))
      .catch(warn)
      .finally(() => setIsLoaded(true));
  }, [isLoaded]);
  return isLoaded;
}

type StartUp =
  | { phase: 'loading'; isCovered: boolean }
  | { phase: 'launched'; LaunchedApp: ComponentType }
  | { phase: 'terms'; agree: () => void }
  | { phase: 'failed'; message: string };

/** Leads from the agreement over the launch to the app. */
export function useStartUp(): StartUp {
  const loaded = useResources();
  // Keeps the answer of the first render, so that a later difference from `agreed` tells that the
  // agreement was shown in this run.
  const [wasAgreed] = useState(isAgreed);
  const [agreed, setAgreed] = useState(wasAgreed);
  const [LaunchedApp, setLaunchedApp] = useState<ComponentType>();
  const [errorMessage, setErrorMessage] = useState<string>();

  useEffect(() => {
    // Setting `LaunchedApp` runs this effect again; the check keeps that from launching a second
    // time.
    if (!loaded || LaunchedApp) return;
    if (!agreed) {
      hideSplash();
      return;
    }
    const show = async () => {
      const launchedApp = await loadLaunchedApp().catch((error) => {
        warn(error);
        // The user reads the hint about the network, while the real cause goes to the log.
        throw new Error(NO_NETWORK);
      });
      // React would call a bare component as an updater function, so it is wrapped in one that
      // returns it.
      launchedApp.drawFirstPage(() => setLaunchedApp(() => launchedApp.LaunchedApp));
      hideSplashSoon();
    };
    // An answer of false shows no error and leaves the phase at loading.
    launchOnce()
      .then((isLaunched) => (isLaunched ? show() : undefined))
      .catch((error: Error) => {
        hideSplash();
        setErrorMessage(error.message);
      });
  }, [loaded, agreed, LaunchedApp]);

  const agree = useCallback(() => {
    MMKVS.set(MMKV_KEYS_APP.isAgreeAgreement, 'true');
    setAgreed(true);
  }, []);

  if (loaded && agreed && LaunchedApp) return { phase: 'launched', LaunchedApp };
  if (loaded && !agreed) return { phase: 'terms', agree };
  if (errorMessage) return { phase: 'failed', message: errorMessage };
  // Once the agreement has been shown, the splash screen is gone.
  return { phase: 'loading', isCovered: agreed === wasAgreed };
}
