import type { Content } from '../content.ts';
import { refuse } from '../records/index.ts';
import type { Endpoints } from './endpoint.ts';

export const translationsFor = ({ english }: Content, lang: string) => (lang === 'en-us' ? english : undefined);

export const ctransitem: Endpoints = {
  'get/ctransitem/get_ctransitem_data': ({ lang = '' }: { lang?: string }, { content }) => {
    const table = translationsFor(content, lang);
    return table ? { status: 'success', ctrans_data: table } : refuse(`暂无 ${lang} 的翻译`);
  },
};
