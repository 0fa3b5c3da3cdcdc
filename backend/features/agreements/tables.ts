/*
 * Defines the table of agreements, listed newest first. A row without a type counts as 'other',
 * and `publicWhen` ties public reading to `active`.
 */
import { bool, choice, defineTable, published, text } from '../../records/index.ts';

export const agreementTable = defineTable('qorterms_terms', {
  fields: {
    name: text({ caption: '名称', required: true }),
    /** HTML, or the editor's document. */
    description: text(),
    type: choice({ service: '服务协议', privacy: '隐私条款', member: '会员协议', other: '其他' }, { default: 'other' }),
    active: bool({ default: true }),
  },
  ...published,
  publicWhen: { active: true },
  order: ['-created', '-id'],
});
