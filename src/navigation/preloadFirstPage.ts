import { findFocusedRoute } from '@react-navigation/native';
import { appConfig } from '../config/appConfig';
import { screenOf } from '../pages/screenOf';
import { openedPath } from '../platform/openedPath';
import type { PageScreen } from '../runtime/definePage';
import { linking } from './linking';

/** Fetches the page that will be seen first while the app still launches. Answers how to begin with its data. */
export function preloadFirstPage(): () => void {
  const state = linking.getStateFromPath?.(openedPath, linking.config);
  const route = state && findFocusedRoute(state);
  const tab = (route?.params as { screen?: string } | undefined)?.screen ?? appConfig.tabbarPaths[0];
  const slug = route?.name === 'Root' ? tab : route?.name;
  if (!slug || !appConfig.pages.includes(slug)) return () => {};

  const page: Promise<Partial<PageScreen>> = screenOf(slug).preload();
  // A failure is the screen's to tell, which tries again.
  page.catch(() => {});
  return () => page.then(({ startEarly }) => startEarly?.()).catch(() => {});
}
