import * as Font from 'expo-font';
import * as SplashScreen from 'expo-splash-screen';
import { useCallback, useEffect, useState } from 'react';
import { MMKV_KEYS_APP } from '../config/keys';
import { appSettings } from '../config/release';
import { MMKVS } from '../platform/fastStore';
import { forceLaunchApp } from './launchApp';

const DEFAULT_SPLASH_DELAY = 200;
const resourcesFontMap: Record<string, number> = {};
const launchStyle = appSettings.data.launchStyle ?? {};

const warn = (error: unknown) => console.warn('startUp', error);

void SplashScreen.preventAutoHideAsync().catch(warn);

let isSplashHidden = false;
function hideSplash() {
  if (isSplashHidden) return;
  isSplashHidden = true;
  void SplashScreen.hideAsync().catch(warn);
}

const hideSplashSoon = () => setTimeout(hideSplash, launchStyle.splashScreenDelay || DEFAULT_SPLASH_DELAY);

const isAgreementStored = () => MMKVS.getString(MMKV_KEYS_APP.isAgreeAgreement) === 'true';

/** Without fonts to load, as in this release, the first view is drawn at once. */
function useResources(): boolean {
  const [isLoaded, setIsLoaded] = useState(Object.keys(resourcesFontMap).length === 0);
  useEffect(() => {
    if (isLoaded) return;
    Font.loadAsync(resourcesFontMap)
      .catch(warn)
      .finally(() => setIsLoaded(true));
  }, [isLoaded]);
  return isLoaded;
}

export type StartUp =
  { phase: 'loading' | 'launched' } | { phase: 'terms'; agree: () => void } | { phase: 'failed'; message: string };

/** Leads from the agreement over the launch to the app. */
export function useStartUp(): StartUp {
  const loaded = useResources();
  const [agreed, setAgreed] = useState(() => Boolean(launchStyle.forceAgreeAgreement) || isAgreementStored());
  const [launched, setLaunched] = useState(false);
  const [errorMessage, setErrorMessage] = useState<string>();

  useEffect(() => {
    if (!loaded || launched) return;
    if (!agreed) {
      hideSplash();
      return;
    }
    const show = () => {
      setLaunched(true);
      hideSplashSoon();
    };
    if (launchStyle.disableAutoLaunch) {
      show();
      return;
    }
    forceLaunchApp().then(
      (isLaunched) => isLaunched && show(),
      (error: Error) => {
        hideSplash();
        setErrorMessage(error.message);
      },
    );
  }, [loaded, agreed, launched]);

  const agree = useCallback(() => {
    MMKVS.set(MMKV_KEYS_APP.isAgreeAgreement, 'true');
    setAgreed(true);
  }, []);

  if (loaded && agreed && launched) return { phase: 'launched' };
  if (loaded && !agreed) return { phase: 'terms', agree };
  if (errorMessage) return { phase: 'failed', message: errorMessage };
  return { phase: 'loading' };
}
