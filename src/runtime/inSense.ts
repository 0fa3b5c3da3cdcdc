import type { Translate } from '../net/translations';

/**
 * Some words are a state or a name in one place and a command in another. Chinese has one text for both; a language
 * that needs two has the other one under "暂停营业|command".
 */
export function inSense(sense: 'command' | 'question', text: string, t: Translate): string {
  const source = `${text}|${sense}`;
  const translated = t(source);
  return translated === source ? t(text) : translated;
}
