import { useCallback, useSyncExternalStore } from 'react';
import { MMKV_KEYS_APP } from '../config/keys';
import { own } from '../config/own';
import { translateAlertsBy } from '../platform/alertWording';
import { MMKVS } from '../platform/fastStore';
import { Api } from './api';
import { globalEvents, setGlobalLocals } from './globals';
import { getLang, SOURCE_LANG } from './language';
import { getIsSaveLog } from './logStore';

export type TranslationTable = Record<string, string>;
export type Translate = (text: string) => string;

interface Translation {
  data: TranslationTable | null;
  lang: string;
}

const CHANGED = 'SET_CTRANS_DATA_EVENT';

declare global {
  interface AppEvents {
    [CHANGED]: [translation: Translation];
  }
}

let current: Translation = { data: null, lang: getLang() };
const isRecording = getIsSaveLog();
const missTexts: string[] = [];

export function addMissTexts(text: string): void {
  if (!missTexts.includes(text)) missTexts.push(text);
}

export const getMissTexts = () => missTexts;

export function setCtransData(data: TranslationTable | null): void {
  console.log('setCtransData', Object.keys(data ?? {}).length);
  current = { data, lang: getLang() };
  globalEvents.emit(CHANGED, current);
}

function translate({ data, lang }: Translation, text: string): string {
  if (!text || !data || !lang || lang === SOURCE_LANG) return text;
  const translated = own(data, text);
  if (!translated && isRecording) addMissTexts(text);
  return translated || text;
}

/** For what no screen draws. A screen takes `t` from `useCtrans`, or it would keep its language. */
export const translateNow: Translate = (text) => translate(current, text);

translateAlertsBy(translateNow);

let newestChange = 0;

/** Chooses a language and loads its table; texts stay as they are when the table can't be had. */
export async function setLang(code?: string | null): Promise<string> {
  const lang = code || SOURCE_LANG;
  const change = ++newestChange;
  setGlobalLocals('lang', lang);
  MMKVS.set(MMKV_KEYS_APP.lang, lang);
  if (lang === SOURCE_LANG) {
    setCtransData(null);
    return lang;
  }
  const { data } = await Api.fetch('get/ctransitem/get_ctransitem_data', { lang });
  const isLate = change !== newestChange;
  if (!isLate && data.status === 'success' && data.ctrans_data) setCtransData(data.ctrans_data);
  return lang;
}

/** Tells whether texts are shown in a language; choosing one doesn't do it while its table can't be had. */
export const isLangShown = (lang: string): boolean =>
  current.lang === lang && (lang === SOURCE_LANG || current.data !== null);

const subscribe = (listener: () => void) => {
  globalEvents.on(CHANGED, listener);
  return () => globalEvents.removeListener(CHANGED, listener);
};
const getCurrent = () => current;

/** The translation function of the screen that draws; it changes, and so redraws the screen, with the table. */
export function useCtrans(): { t: Translate; lang: string } {
  const translation = useSyncExternalStore(subscribe, getCurrent);
  const t = useCallback((text: string) => translate(translation, text), [translation]);
  return { t, lang: translation.lang };
}
