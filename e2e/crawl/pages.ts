import type { Backend } from '../../backend/backend.ts';
import { pageList } from '../../src/config/pageList.ts';

export interface CrawledPage {
  slug: string;
  /** The page's address in the app, with the parameters that lead to some of the sample data. */
  path: (backend: Backend) => string;
  isTab: boolean;
}

const tabs = ['default-home', 'app_usedcar-page2', 'app_usedcar-page6', 'app_usedcar-page4', 'app_usedcar-page5'];

const first = (table: string) => (backend: Backend) => backend.records.list(table, { limit: 1 }).objects[0]?.uuid ?? '';

/** What pages are told by whoever opens them. A page that is not named here is opened without parameters. */
const parameters: Record<string, Record<string, (backend: Backend) => string>> = {
  'app_usedcar-car_detail': { car_uuid: first('car_info') },
  'app_usedcar-car_info': { car_uuid: first('car_info') },
};

export const crawledPages: CrawledPage[] = pageList.map((slug) => ({
  slug,
  isTab: tabs.includes(slug),
  path: (backend) => {
    if (tabs.includes(slug)) return slug === tabs[0] ? '/' : `/?tab=${slug}`;
    const query = Object.entries(parameters[slug] ?? {}).map(([name, find]) => `${name}=${find(backend)}`);
    return `/${slug}${query.length > 0 ? `?${query.join('&')}` : ''}`;
  },
}));
