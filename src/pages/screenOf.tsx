import type { ComponentType } from 'react';
import { lazyScreen, type LazyScreen } from '../runtime/lazyScreen';
import { tabPages } from './tabPages';

const screens = new Map<string, LazyScreen<any>>();

/** A slug's page; a plain one while the slug has none. */
async function loadPage(slug: string): Promise<ComponentType<any>> {
  const load = tabPages[slug] ?? (await import('./registry')).pageRegistry[slug];
  return load ? (await load()).default : (await import('./PlainPage')).PlainPage;
}

/** The screen of a slug, whose page is loaded when it is first opened. */
export function screenOf(slug: string): LazyScreen<any> {
  const known = screens.get(slug);
  if (known) return known;
  const screen = lazyScreen(() => loadPage(slug));
  screens.set(slug, screen);
  return screen;
}
