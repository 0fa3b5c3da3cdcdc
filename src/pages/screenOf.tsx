import type { ComponentType } from 'react';
import { lazyScreen } from '../runtime/lazyScreen';
import { PlainPage } from './PlainPage';
import { pageRegistry } from './registry';
import { webPages } from './webPages';

const screens = new Map<string, ComponentType<any>>();

/** The screen of a slug: its page, loaded when first opened, or a plain one while the slug has none. */
export function screenOf(slug: string): ComponentType<any> {
  const known = screens.get(slug);
  if (known) return known;
  const load = pageRegistry[slug] ?? webPages[slug];
  const screen = load ? lazyScreen(async () => (await load()).default) : PlainPage;
  screens.set(slug, screen);
  return screen;
}
