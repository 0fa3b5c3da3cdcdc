/*
 * Holds the description of the app that is built in: the company and page from the settings, the
 * tab bar, and an entry for each page in the list. The configuration derives its addresses, tabs
 * and pages from it. The site state has the same type as the server's copy, whose further fields
 * the open index signatures let through. A slug that is not in the list finds no entry, which the
 * type of the table makes callers consider.
 */
import { pageList, tabs, type TabSlug } from './pageList';
import { settings } from './settings';

interface TabItem {
  pagePath: TabSlug;
  text: string;
  iconPathKey: string;
  selectedIconPathKey: string;
}

interface PageSettings {
  navigationBarTitleText: string;
  navigationStyle: 'custom' | 'default';
  navigationBarBackgroundColor: string;
  navigationBarTextStyle: 'black' | 'white';
}

interface PageEntry {
  group: string;
  slug: string;
  json: PageSettings;
}

/** The platform's description of the app's page for one visitor; the server sends its own copy. */
export interface ZstoreState {
  company: {
    id: number;
    name: string;
    nickname: string;
    domain: string;
    mobile_url?: string | null;
    url?: string | null;
    agent_id?: number;
    agent?: { name: string };
    settings?: { oss_default_provider?: string | null; terms_url?: string | null };
    [field: string]: unknown;
  };
  page: { id: number; name: string; image: string | null; [field: string]: unknown };
  /**
   * Without an id nobody is logged in; the built-in state starts that way, with an empty object.
   */
  siteuser?: { id?: number; [field: string]: unknown };
  [field: string]: unknown;
}

/**
 * Only the scheme is cut off; a port or a path in the setting would stay in the host.
 */
const siteHost = settings.siteUrl.replace(/^https?:\/\//, '');

const zstoreState: ZstoreState = {
  company: {
    id: settings.companyId,
    name: 'Rovaly',
    nickname: 'velmor2025',
    domain: siteHost,
    mobile_url: settings.siteUrl,
    url: settings.siteUrl,
    settings: { oss_default_provider: null, terms_url: null },
    lang: 'zh-cn',
    type: 'standard',
  },
  page: { id: settings.pageId, name: 'Rovaly', image: null, type: 'vykapp' },
  siteuser: {},
  weixinuser: { quarvex_openid: null, headimgurl: null, id: null, is_subscribe: null, nickname: null, openid: null },
  settings: { SUPER_COMPANY_DOMAIN: siteHost, SUPER_COMPANY_MOBILE_DOMAIN: siteHost },
  debug: false,
  is_darur: true,
  platform: 'standand',
  runtime: 'vykapp_web',
  screen: 'mobile',
  type: 'page_public',
};

/**
 * Icons go by a tab's place and not by its page: the first tab has icon-0.png and
 * icon-selected-0.png. Moving a tab therefore gives it another icon.
 */
const pageData = {
  tabbar: {
    list: tabs.map(([pagePath, text], index): TabItem => ({
      pagePath,
      text,
      iconPathKey: `icon-${index}.png`,
      selectedIconPathKey: `icon-selected-${index}.png`,
    })),
    selectedColor: '#2b2b2b',
    color: '#616161',
    backgroundColor: '#fff',
  },
  vykapp_settings: {
    zorbel_only: false,
    qnode_papp_slug: 'usedcar',
    vykapp_page_map: { 'default-home': 'app_usedcar-page1', 'feature-login': 'app_usedcar-qoruser_login' },
  } as {
    /**
     * The cast adds optional fields which the literal leaves unset, so that they can be read
     * without a type error. As `vykapp_qnode_type` is one of them, the configuration falls back to
     * "default".
     */
    zorbel_only?: boolean;
    qnode_papp_slug: string;
    vykapp_qnode_type?: string;
    qnode_web_url?: string;
    vykapp_page_map: Record<string, string>;
  },
  qpage_settings: undefined as undefined | { qnode_vykapp_url?: string; qstore_type?: string; qstore_url?: string },
};

/** The title and the header's text style are filled in when the page is loaded. */
function pageEntry(fullSlug: string): PageEntry {
  // For example, "app_usedcar-page1" gives the group "app_usedcar" and the slug "page1". A full
  // slug may have just one hyphen, since whatever follows a second one is dropped.
  const [group, slug] = fullSlug.split('-');
  return {
    group,
    slug,
    json: {
      navigationBarTitleText: '',
      navigationStyle: 'custom',
      navigationBarBackgroundColor: '#ffffff',
      navigationBarTextStyle: 'black',
    },
  };
}

/** What the platform knew of the app when it was built. */
export const appData = {
  app_name: 'Rovaly',
  zstore_state: zstoreState,
  page_data: pageData,
  slide_vykapps: Object.fromEntries(pageList.map((slug) => [slug, pageEntry(slug)])) as Record<
    string,
    PageEntry | undefined
  >,
  tabbar_enable: true,
};
