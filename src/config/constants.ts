/*
 * Gathers the release's fixed values and passes on those that come from the settings, so that
 * other modules find both in one place.
 */
import { settings } from './settings';

export const API_URL = settings.apiUrl;
/** When set, it wins over the company's own addresses. */
export const ROOT_URL = '';
/**
 * Must equal the Android version code in app.json, and the version below those in app.json and
 * package.json; a test compares them.
 */
export const RELEASE_ID = 32937;
export const RELEASE_VERSION = '25.1223.32937';
export const ANDROID_UPDATE_URL = settings.updateUrl;
export const SERVICE_TERM_URL = settings.serviceTermUrl;
export const PRIVACY_TERM_URL = settings.privacyTermUrl;
export const ICP = '';
export const USE_TENCENT_PUSH = false;
export const USE_HOME_PERMISSIONS = false;
export const AMAP_ANDROID_KEY = settings.amapAndroidKey;
export const AMAP_IOS_KEY = settings.amapIosKey;
export const AMAP_JS_KEY = settings.amapJsKey;
export const AMAP_JS_SECURITY_CODE = settings.amapJsSecurityCode;
