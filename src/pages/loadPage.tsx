import type { PageScreen, PageScreenProps } from '../runtime/definePage';

export type LoadPage = (slug: string) => Promise<{ default: PageScreen }>;

/** A page that exists only as a web page. */
export const webPage =
  (title: string): LoadPage =>
  async (slug) => {
    const { webPageScreenOf } = await import('../webview/PageScreen');
    return { default: Object.assign(webPageScreenOf(slug) as PageScreen, { title }) };
  };

/** A plain page for a route that has none yet, under a makeshift title. */
export const standIn =
  (title: string): LoadPage =>
  async (slug) => {
    const { PlainPage } = await import('./PlainPage');
    const StandIn = (props: PageScreenProps) => <PlainPage {...props} />;
    return { default: Object.assign(StandIn, { slug, title }) };
  };
