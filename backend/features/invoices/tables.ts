import { choice, defineTable, int, json, ownerRights, siteuser, text, toone, type RowOf } from '../../records/index.ts';
import type { TitleCopy } from './titles.ts';

const line = () => text({ default: '', max: 200 });

/** What an invoice is made out to. It is its owner's alone: staff see no others either. */
export const titleTable = defineTable('receipt', {
  fields: {
    siteuser_id: siteuser({ required: true, only: [] }),
    type: choice({ person: '个人', unit: '单位' }, { caption: '抬头类型', default: 'person' }),
    name: text({ caption: '发票抬头', required: true, max: 200 }),
    /** The tax number. */
    code: line(),
    address: line(),
    mobile: line(),
    bank: line(),
    account: line(),
    email: line(),
  },
  owner: 'siteuser_id',
  rights: ownerRights,
  writable: ['type', 'name', 'code', 'address', 'mobile', 'bank', 'account', 'email'],
  ignored: 'others',
  servedAs: ['qorpiao_web'],
  order: ['-id'],
  depth: 0,
});

/** The invoice of one paid order or, without `order_uuid`, of several that were merged. */
export const invoiceTable = defineTable('qorpiao_item', {
  fields: {
    siteuser_id: siteuser({ required: true, only: [] }),
    name: text({ required: true }),
    state: choice({ toopen: '待申请', apply: '开票中', success: '开票完成', refuse: '已拒绝' }, { default: 'toopen' }),
    order_uuid: toone('qororder_order'),
    /** In fen: the order's price less its refunds, or the sum of the merged ones. */
    price: int({ default: 0, min: 0 }),
    /** The merged invoice that stands for this one, and whose state it follows. */
    merged_uuid: text(),
    receipt_uuid: toone('receipt', { onDelete: 'unset' }),
    /** A copy: the invoice keeps its title whatever becomes of the saved one. */
    receipt_data: json<TitleCopy>(),
    receipt_files: json<{ id: number; name: string; data: { key: string } }[]>({ default: [] }),
  },
  owner: 'siteuser_id',
  order: ['-created', '-id'],
  depth: 1,
});

export type Invoice = RowOf<typeof invoiceTable>;
