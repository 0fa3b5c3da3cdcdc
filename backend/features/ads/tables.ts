import { defineTable, int, text } from '../../records/schema.ts';
import type { Table } from '../../records/schema.ts';

export const tables: Table[] = [
  defineTable('qorads_group', { name: text, slug: text, width: int, height: int }),
  defineTable('qorads', {
    name: text,
    group_slug: text,
    key_type: { kind: 'choice', choices: { image: '图片', video: '视频' } },
    key: text,
    type: { kind: 'choice', choices: { page: '页面', wechat: '微信', article: '文章', video: '视频' } },
    vykhref: text,
    sort: int,
  }),
];
