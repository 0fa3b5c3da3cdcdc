import { choice, defineTable, siteuser, text } from '../../records/index.ts';

/** A product or a store that a member keeps. Kept cars are another table. */
export const starTable = defineTable('qorstar_star', {
  fields: {
    siteuser_id: siteuser({ required: true }),
    name: text({ caption: '名称', max: 300 }),
    vykhref: text({ caption: '链接', max: 300 }),
    /** The table that `item_uuid` is of. */
    item_type: choice({ qorprod_product: '商品', qorstore_store: '店铺' }, { required: true }),
    item_uuid: text({ required: true }),
  },
  owner: 'siteuser_id',
  rights: { list: 'owner' },
  order: ['-created', '-id'],
  indexed: ['item_uuid'],
});
