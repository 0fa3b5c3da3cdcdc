/*
 * Gives each listed slug a function that loads its screen.
 */
import type { PageScreen } from '../runtime/definePage';

/**
 * The import runs only on a call, so this table alone doesn't load the web view's code.
 */
const load = (slug: string) => async () => {
  const { webPageScreenOf } = await import('../webview/PageScreen');
  return { default: webPageScreenOf(slug) as PageScreen };
};

/** The pages that exist only as web pages. */
export const webPages = Object.fromEntries(
  ['app_usedcar-qorsigned_contractdetail', 'app_usedcar-qorsigned_contractwrite'].map((slug) => [slug, load(slug)]),
);
