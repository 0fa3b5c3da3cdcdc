/*
 * Picks the language code: the global value first, then the stored one, then the fallback; an
 * empty value counts as none.
 */
import { MMKV_KEYS_APP } from '../config/keys';
import { MMKVS } from '../platform/fastStore';
import { getGlobalLocals } from './globals';

export const SOURCE_LANG = 'zh-cn';

export function getLang(fallback = SOURCE_LANG): string {
  return getGlobalLocals('lang') || MMKVS.getString(MMKV_KEYS_APP.lang) || fallback;
}
