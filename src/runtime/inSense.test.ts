/*
 * Checks the lookup with a translator that has a text for one sense, and with one that returns its
 * input, where the bare word must come back without its suffix.
 */
import { inSense } from './inSense';

const english: Record<string, string> = { 取消: 'Cancel', '取消|question': 'Not now', 确认: 'Confirm' };
const translations = [
  ['English', (text: string) => english[text] ?? text, ['Not now', 'Cancel', 'Confirm']],
  ['Chinese', (text: string) => text, ['取消', '取消', '确认']],
] as const;

it.each(translations)('a word takes the text of its sense if %s has one', (_, t, texts) => {
  expect([inSense('question', '取消', t), inSense('command', '取消', t), inSense('question', '确认', t)]).toEqual(
    texts,
  );
});
