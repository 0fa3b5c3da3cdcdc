import { findFocusedRoute } from '@react-navigation/native';
import { appConfig } from '../config/appConfig';
import { screenOf } from '../pages/screenOf';
import { openedPath } from '../platform/openedPath';
import { linking } from './linking';

/** Fetches the page that will be seen first while the app still launches. */
export function preloadFirstPage(): void {
  const state = linking.getStateFromPath?.(openedPath, linking.config);
  const route = state && findFocusedRoute(state);
  const tab = (route?.params as { screen?: string } | undefined)?.screen ?? appConfig.tabbarPaths[0];
  const slug = route?.name === 'Root' ? tab : route?.name;
  // A failure is the screen's to tell, which tries again.
  if (slug && appConfig.pages.includes(slug))
    screenOf(slug)
      .preload()
      .catch(() => {});
}
