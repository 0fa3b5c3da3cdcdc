/*
 * Defines ad groups and the ads in them. An ad names its group by `group_slug`, a plain text that
 * has to equal the group's `slug`, and ads are listed by `sort`.
 */
import { choice, defineTable, int, published, text } from '../../records/index.ts';

export const adGroupTable = defineTable('qorads_group', {
  fields: { name: text(), slug: text(), width: int(), height: int() },
  ...published,
});

export const adTable = defineTable('qorads', {
  fields: {
    name: text(),
    group_slug: text(),
    key_type: choice({ image: '图片', video: '视频' }),
    key: text(),
    type: choice({ page: '页面', wechat: '微信', article: '文章', video: '视频' }),
    vykhref: text(),
    sort: int(),
  },
  ...published,
  order: ['sort'],
});
