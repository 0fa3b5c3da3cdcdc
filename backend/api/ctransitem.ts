/*
 * Finds a language's table of translations in the content, for the endpoint here and for the
 * launch reply.
 */
import type { Content } from '../content.ts';
import { refuse } from '../records/index.ts';
import type { Endpoints } from './endpoint.ts';

const languages: Record<string, 'english' | 'tibetan'> = { 'en-us': 'english', bur: 'tibetan' };

/** A language that no feature has a word of has no table. */
export function translationsFor(content: Content, lang: string) {
  // `Object.hasOwn` keeps a `lang` such as "constructor" from matching an inherited property. An
  // unknown language gets an empty table.
  const table = Object.hasOwn(languages, lang) ? content[languages[lang]] : {};
  return Object.keys(table).length > 0 ? table : undefined;
}

export const ctransitem: Endpoints = {
  'get/ctransitem/get_ctransitem_data': ({ lang = '' }: { lang?: string }, { content }) => {
    const table = translationsFor(content, lang);
    return table ? { status: 'success', ctrans_data: table } : refuse(`暂无 ${lang} 的翻译`);
  },
};
