import { defineTable, int, published } from '../../records/index.ts';

/** A top-up on offer, in fen. */
export const topUpTable = defineTable('qorcharge_product', {
  fields: {
    price: int({ caption: '充值金额', required: true }),
    credit_price: int({ caption: '赠送金额', default: 0, min: 0 }),
  },
  ...published,
  order: ['price', 'id'],
});
