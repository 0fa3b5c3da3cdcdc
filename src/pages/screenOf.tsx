import { setRouteLook } from '../config/routes';
import type { PageScreen } from '../runtime/definePage';
import { lazyScreen, type LazyScreen } from '../runtime/lazyScreen';
import { navbarTitleStore } from '../runtime/navigationStores';
import type { LoadPage } from './loadPage';
import { tabPages } from './tabPages';

const screens = new Map<string, LazyScreen<any>>();

async function loadPage(slug: string): Promise<PageScreen> {
  const pages: Record<string, LoadPage> = slug in tabPages ? tabPages : (await import('./registry')).pageRegistry;
  const { default: page } = await pages[slug](slug);
  if (page.slug !== slug) console.error(`Mistake: the route "${slug}" is registered with the page of "${page.slug}".`);
  if (!page.title) console.error(`Mistake: the page "${slug}" has no route title: give its definePage a \`title\`.`);
  setRouteLook(slug, page);
  // The navigator read the route's title before the page was there.
  navbarTitleStore.setNavbarTitle({ key: slug, value: page.title ?? null });
  return page;
}

/** The screen of a slug, whose page is loaded when it is first opened. */
export function screenOf(slug: string): LazyScreen<any> {
  const known = screens.get(slug);
  if (known) return known;
  const screen = lazyScreen(() => loadPage(slug));
  screens.set(slug, screen);
  return screen;
}
