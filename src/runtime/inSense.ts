import type { Translate } from '../net/translations';

/**
 * Some Chinese texts are a state in one place and a command in another, or stand for one thing and for many. A language
 * that needs a second text has it under "暂停营业|command".
 */
export function inSense(sense: 'command' | 'question' | 'one' | 'many', text: string, t: Translate): string {
  const source = `${text}|${sense}`;
  const translated = t(source);
  return translated === source ? t(text) : translated;
}
