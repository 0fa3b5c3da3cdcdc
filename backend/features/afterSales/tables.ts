import { bool, choice, defineTable, int, pictures, siteuser, text, toone } from '../../records/index.ts';
import { refundCaptions } from './kinds.ts';

export const refundTable = defineTable('qororder_refund', {
  fields: {
    siteuser_id: siteuser({ required: true }),
    order_uuid: toone('qororder_order', { required: true }),
    orderitem_uuid: toone('qororder_orderitem', { required: true }),
    type: choice(refundCaptions, { required: true }),
    state: choice({ open: '处理中', doing: '退换货中', done: '已处理', closed: '已拒绝' }, { default: 'open' }),
    request_description: text({ caption: '申请理由', required: true }),
    response_description: text({ default: '' }),
    image: text(),
    images: pictures(),
    /** The order's state when it was refused. */
    refused_in: text({ secret: true }),
    /** The buyer has asked again, and is shown that request in place of this one. */
    is_replaced: bool({ default: false, secret: true }),
    /** What went back to the buyer's balance, in fen. */
    refund_price: int({ default: 0, min: 0 }),
  },
  owner: 'siteuser_id',
  rights: { list: 'owner' },
  // The buyer is shown the id as the request's number.
  firstId: 30_518_201,
  depth: 1,
  order: ['-created', '-id'],
});
