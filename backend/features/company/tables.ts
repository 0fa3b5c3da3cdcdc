import { bool, choice, defineTable, json, text } from '../../records/schema.ts';
import type { Table } from '../../records/schema.ts';

/** What the company itself writes: guarantees, offers, answers and its own numbers. */
export const tables: Table[] = [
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
];
