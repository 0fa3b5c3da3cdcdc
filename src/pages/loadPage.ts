import type { PageScreen } from '../runtime/definePage';

export type LoadPage = (slug: string) => Promise<{ default: PageScreen }>;

/** A page that exists only as a web page. */
export const webPage =
  (title: string): LoadPage =>
  async (slug) => {
    const { webPageScreenOf } = await import('../webview/PageScreen');
    return { default: Object.assign(webPageScreenOf(slug) as PageScreen, { title }) };
  };
