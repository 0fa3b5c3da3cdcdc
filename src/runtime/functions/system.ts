/*
 * Gives pages access to the device and the app's surroundings: links, calls, customer service
 * chat, screen and system details, language and animation frames. Much of it hands straight on to
 * platform modules; a few entries answer with fixed values, so that pages calling them still get
 * the shape they expect.
 */
import { getReleaseInfo } from '../../config/appConfig';
import { getLang } from '../../net/language';
import { setLang } from '../../net/translations';
import { systemAlert } from '../../platform/alert';
import { getSystemInfoSync } from '../../platform/device';
import { openBrowser, openWithSystem } from '../../platform/links';
import { requestAndroidPermission } from '../../platform/permissions';
import { wechat } from '../../platform/wechat';
import { getPlatformPx } from '../scale';
import { getScreenInfo } from '../screenInfo';

const nativePackages = {
  Linking: { openURL: openWithSystem },
  Alert: { alert: systemAlert },
  WebBrowser: { openBrowserAsync: openBrowser },
};

export const system = {
  openURL({ url }: { url: string }): void {
    void openWithSystem(url);
  },
  makePhoneCall(options?: { phoneNumber?: string | number } | null) {
    const phoneNumber = options?.phoneNumber;
    // Refuses 0 and an empty string as well as a missing number, so "tel:" is never opened alone.
    if (!phoneNumber) return { errMsg: 'makePhoneCall:fail parameter error' };
    // Not awaited, so "ok" means that the call was handed over, not that it was made.
    void openWithSystem(`tel:${phoneNumber}`);
    return { errMsg: 'makePhoneCall:ok' };
  },
  openCustomerServiceChat: (corpId: string, link: string) => wechat.openCustomerServiceChat(corpId, link),
  // Switched off, and who asks says that it failed. Only an invoice's link is copied, by `platform/clipboard.ts`.
  setClipboardData: async (_options: { data: string }) => ({ errMsg: 'setClipboardData:fail' }),
  getClipboardData: async () => ({ data: undefined }),
  // The query is an empty object rather than null, so reading a parameter from it gives undefined
  // instead of throwing.
  getLastHref: () => ({ url: null, path: null, search: null, query: {} }),
  clearLastHref: () => {},
  getScreenInfo,
  getSystemInfoSync,
  getReleaseInfo,
  getPlatformPx,
  // An unknown name gives an empty object, so looking up a member on the result does not throw.
  getNativePackage: (name: string): unknown => nativePackages[name as keyof typeof nativePackages] ?? {},
  requestAndroidPermission,
  getLang,
  setLang,
  RAF: (callback: () => void) => requestAnimationFrame(callback),
  CAF: (id: number) => cancelAnimationFrame(id),
};
