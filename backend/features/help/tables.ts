/*
 * Defines help categories with their articles, and feedback with its reasons. Articles and
 * feedback point to their parents by uuid.
 */
import { choice, defineTable, float, pictures, published, siteuser, text, toone } from '../../records/index.ts';

const entry = { name: text({ caption: '名称', required: true }), order: float({ default: 0 }) };

export const helpCategoryTable = defineTable('qorhelp_category', { fields: entry, ...published });

export const articleTable = defineTable('qorhelp_article', {
  fields: {
    ...entry,
    /** HTML, or the editor's document. */
    description: text(),
    help_category_uuid: toone('qorhelp_category', { onDelete: { refuse: '该分类下还有文章' } }),
  },
  ...published,
  servedAs: ['qorhelp_web'],
});

/**
 * Deleting a reason unsets it in the feedback that used it, whereas a category with articles
 * refuses to go.
 */
export const feedbackReasonTable = defineTable('qorhelp_feedback_reason', { fields: entry, ...published });

/**
 * Starts 'open'; its writer may turn it to 'closed', and an answer sets 'doing' or 'done'. The id
 * settles the order of rows created together.
 */
export const feedbackTable = defineTable('qorhelp_feedback', {
  fields: {
    siteuser_id: siteuser({ required: true }),
    /** What the user wrote. */
    name: text(),
    image: text({ default: '' }),
    images: pictures(),
    feedback_reason_uuid: toone('qorhelp_feedback_reason', { onDelete: 'unset' }),
    state: choice({ open: '已创建', doing: '处理中', done: '已处理', closed: '已关闭' }, { default: 'open' }),
    reply: text({ default: '' }),
  },
  owner: 'siteuser_id',
  staff: 'manage',
  order: ['-created', '-id'],
});
