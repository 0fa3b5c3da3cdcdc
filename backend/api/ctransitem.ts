import { refuse } from '../methods/method.ts';
import type { Endpoints } from './endpoint.ts';
import { english } from './translations/english.ts';

const tables: Record<string, Record<string, string>> = { 'en-us': english };

export const translationsFor = (lang: string): Record<string, string> | undefined =>
  Object.hasOwn(tables, lang) ? tables[lang] : undefined;

export const ctransitem: Endpoints = {
  'get/ctransitem/get_ctransitem_data': ({ lang = '' }: { lang?: string }) => {
    const table = translationsFor(lang);
    return table ? { status: 'success', ctrans_data: table } : refuse(`暂无 ${lang} 的翻译`);
  },
};
