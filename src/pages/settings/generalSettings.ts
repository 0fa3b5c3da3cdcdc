/*
 * A short menu that links to the languages and offers to clear the cache.
 */
import { defineMenu } from './defineMenu';

export default defineMenu({
  slug: 'app_usedcar-qorsts_common',
  title: '通用设置',
  cards: [
    [
      { caption: '选择语言', page: 'qorsts_lang' },
      { caption: '清除缓存', action: 'clearCache' },
    ],
  ],
});
