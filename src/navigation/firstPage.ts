import { findFocusedRoute } from '@react-navigation/native';
import { startTransition } from 'react';
import { appConfig } from '../config/appConfig';
import homeTab from '../pages/home/homeTab';
import { screenOf } from '../pages/screenOf';
import { openedPath } from '../platform/openedPath';
import { linking } from './linking';

function findFirstSlug(): string | undefined {
  const state = linking.getStateFromPath?.(openedPath, linking.config);
  const route = state && findFocusedRoute(state);
  const tab = (route?.params as { screen?: string } | undefined)?.screen ?? appConfig.tabbarPaths[0];
  return route?.name === 'Root' ? tab : route?.name;
}

const slug = findFirstSlug();

/** Fetches the page that will be seen first while the app still launches. */
export function preloadFirstPage(): void {
  // A failure is the screen's to tell, which tries again.
  if (slug && appConfig.pages.includes(slug))
    screenOf(slug)
      .preload()
      .catch(() => {});
}

/** The first page is drawn in pieces, so that the answers to what the home tab asks are heard meanwhile. */
export function drawFirstPage(draw: () => void): void {
  if (slug === homeTab.slug) homeTab.loadAhead();
  startTransition(draw);
}
