import { isLangShown } from '../../../net/translations';
import type { DarurVykProxy } from '../../../runtime/proxy';
import type { BoundEvent } from '../../../runtime/store';
import { createNewest } from '../behaviours/running';

/** The action of a language's button. Of switches that overlap only the last tells how it went. */
export function switchLanguage(vyk: DarurVykProxy) {
  const newest = createNewest();
  return async (_context: unknown, { context: { eventData: lang } }: BoundEvent<{ eventData: string }>) => {
    const isNewest = newest.start();
    await vyk.setLang(lang);
    if (!isNewest()) return;
    const title = isLangShown(lang) ? '设置成功' : '语言包加载失败，请稍后重试';
    vyk.showToast({ title, duration: 1500 });
  };
}
