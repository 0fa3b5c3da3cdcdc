/*
 * Derives the app's configuration from the built-in data and keeps track of the backend's root
 * address. The addresses, the tabs and the stack's pages are worked out once, as the module loads.
 * A root set later is stored and wins over the built-in one, so code that makes requests has to
 * ask the functions here and not keep a copy.
 */
import { MMKVS } from '../platform/fastStore';
import { appData } from './appData';
import { ANDROID_UPDATE_URL, API_URL, ICP, RELEASE_ID, RELEASE_VERSION, ROOT_URL, USE_TENCENT_PUSH } from './constants';
import { MMKV_KEYS_APP } from './keys';
import { pageList } from './pageList';

const {
  page_data: pageData,
  zstore_state: zstoreState,
  slide_vykapps: slideVykapps,
  tabbar_enable: tabbarEnable,
} = appData;
const { vykapp_settings: vykappSettings, qpage_settings: qpageSettings } = pageData;

const vykappQnodeType = vykappSettings.vykapp_qnode_type || 'default';

function chooseRootUrl(
  fixed: string,
  company: { mobile_url?: string | null; url?: string | null },
  gatewayUrl?: string,
): string {
  // The gateway comes first, then the fixed root, then the company's mobile and its general
  // address. With `||` an empty string is passed over just like null.
  return gatewayUrl || fixed || company.mobile_url || company.url || '';
}

/**
 * The gateway's address counts only for the type "qnode"; with any other type it is left out, even
 * if it is set.
 */
const rootUrl = chooseRootUrl(
  ROOT_URL,
  zstoreState.company,
  vykappQnodeType === 'qnode' ? vykappSettings.qnode_web_url : undefined,
);

export const appConfigBase = {
  /** The built-in root until a page sets another; callers that need the one in force ask `asyncGetRootUrl`. */
  rootUrl,
  baseUrl: `${rootUrl}/darur/${zstoreState.page.id}/`,
  pageUrl: `${rootUrl}/p/${zstoreState.page.id}/`,
  pageData,
  tabbar: pageData.tabbar,
  pages: [...pageList].sort() as string[],
  zstoreState,
  slideVykapps,
  tabbarEnable: Boolean(tabbarEnable),
  zorbelOnly: Boolean(vykappSettings.zorbel_only),
  qnodePappSlug: vykappSettings.qnode_papp_slug,
  vykappQnodeType,
  qstoreType: qpageSettings?.qstore_type || 'qiniu',
  qstoreUrl: qpageSettings?.qstore_url || '',
  qnodeVykappUrl: qpageSettings?.qnode_vykapp_url || '',
};

/**
 * The tab bar's list decides what a tab is; the pages that are not in it become routes of the
 * stack.
 */
const tabbarPaths: string[] = appConfigBase.tabbar.list.map((item) => item.pagePath);

/** The navigation's view of the pages: which are tabs, and which are routes of the stack. */
export const appConfig = {
  ...appConfigBase,
  tabbarPaths,
  simplePages: appConfigBase.pages.filter((slug) => !tabbarPaths.includes(slug)),
};

export const isTabPath = (slug: string) => tabbarPaths.includes(slug);

export function asyncGetRootUrl(): string {
  // Answers at once, despite its name: no promise is involved.
  return MMKVS.getString(MMKV_KEYS_APP.rootUrl) || appConfigBase.rootUrl;
}

export function asyncSetRootUrl(url: string): true {
  MMKVS.set(MMKV_KEYS_APP.rootUrl, url);
  // The stored value serves `asyncGetRootUrl`, while `getReleaseInfo` reads this field, so both
  // have to change together.
  appConfigBase.rootUrl = url;
  return true;
}

/**
 * Put together on each call, so it follows a root set later, whereas the `baseUrl` field stays as
 * it was when the module loaded.
 */
export function getBaseUrl(): string {
  return `${asyncGetRootUrl()}/darur/${zstoreState.page.id}/`;
}

export function getReleaseInfo() {
  return {
    apiUrl: API_URL,
    rootUrl: appConfigBase.rootUrl,
    baseUrl: appConfigBase.baseUrl,
    pageUrl: appConfigBase.pageUrl,
    releaseId: RELEASE_ID,
    releaseVersion: RELEASE_VERSION,
    androidUpdateUrl: ANDROID_UPDATE_URL,
    useTencentPush: USE_TENCENT_PUSH,
    icp: ICP,
    aliyunDeviceID: MMKVS.getString(MMKV_KEYS_APP.aliyunDeviceID),
  };
}
