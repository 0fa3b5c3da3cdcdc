import { bool, choice, defineTable, int, json, text } from '../records/schema.ts';
import type { Table } from '../records/schema.ts';

/** What the company itself writes: menus, banners, guarantees, offers, answers and its own numbers. */
export const contentTables: Table[] = [
  defineTable('app_menu', { name: text, icon: text, path: text, sort: int }, { order: ['data__sort'] }),
  defineTable('app_ads', { name: text, image: text, path: text, sort: int }, { order: ['data__sort'] }),
  defineTable('app_guarantee', { name: text, remark: text, img1: text, img2: text }),
  defineTable('advertisement', {
    name: text,
    type: choice('驾校', '物流', '分期购车', '合伙人招募'),
    img_files: json,
    body_img: text,
    body_text: text,
    is_show: bool,
    address: text,
    position: text,
    mobile: text,
  }),
  defineTable('questions_answers', { name: text, answer: text }),
  defineTable('global_config', { name: text, mobile: text }),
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
