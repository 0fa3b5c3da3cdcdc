import type { ListedPage, PageSlug } from '../src/config/pageList.ts';

export type { ListedPage, PageSlug };

/** What a tap opens in the app: a page, with its query. */
export type PageLink = PageSlug | `${PageSlug}?${string}`;
