import { choice, defineTable, float, pictures, published, siteuser, text, toone } from '../../records/index.ts';

export const deletionReasonTable = defineTable('qorapplyd_reason', {
  fields: { name: text({ caption: '名称', required: true }), order: float({ default: 0 }) },
  ...published,
});

/** A wish that an administrator reviews. Filing it changes nothing of the account. */
export const deletionRequestTable = defineTable('qorapplyd', {
  fields: {
    siteuser_id: siteuser({ required: true }),
    /** What the user wrote. */
    name: text(),
    image: text({ default: '' }),
    images: pictures(),
    applydelete_reason_uuid: toone('qorapplyd_reason', { onDelete: 'unset' }),
    state: choice({ waiting: '待审核', approved: '已通过', refused: '已驳回' }, { default: 'waiting' }),
  },
  owner: 'siteuser_id',
  rights: { list: 'owner' },
  staff: 'manage',
  order: ['-created', '-id'],
});
