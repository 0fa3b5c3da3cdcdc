import { bool, choice, defineTable, int, json, published, siteuser, text, time, toone } from '../../records/index.ts';
import { UNSET_TIME } from '../orders/unsetTime.ts';

export interface ApplicationForm {
  fields: { key: string; label: string; type: string; required?: boolean; choices?: { key: string; name: string }[] }[];
}

const withdrawTypes = { offline: '线下处理', wechat: '微信零钱', alipay: '支付宝提现', bank: '提现到银行卡' };

export type WithdrawType = keyof typeof withdrawTypes;

export const settingsTable = defineTable('qorpsp_settings', {
  fields: {
    apply_need_pform: bool({ default: false }),
    apply_pform: json<ApplicationForm>(),
    /** The second level's commission, as a share of the first level's. */
    second_percent: int({ default: 30, min: 0, max: 100 }),
    withdraw_type: choice(withdrawTypes, { default: 'offline' }),
    withdraw_types: json<WithdrawType[]>({ default: ['offline'] }),
    withdraw_min: int({ default: 100, min: 1 }),
    withdraw_max: int({ default: 500_000, min: 1 }),
    withdraw_description: text({ default: '', max: 2000 }),
  },
  ...published,
});

/** A user below a promoter: one row for whoever invited them, and one for whoever invited that promoter. */
export const childTable = defineTable('qorpsp_child', {
  fields: {
    promoter_id: siteuser({ required: true, only: [] }),
    siteuser_id: siteuser({ required: true, shows: ['pshop_open', 'pshop_state', 'created'] }),
    level: choice({ first: '一级', second: '二级' }, { required: true }),
  },
  owner: 'promoter_id',
  rights: { list: 'owner' },
  order: ['-created', '-id'],
});

/** What one promoter earns on one line of an order. */
export const commissionTable = defineTable('qorpsp_commission', {
  fields: {
    siteuser_id: siteuser({ required: true, only: [] }),
    order_uuid: toone('qororder_order', { required: true, secret: true }),
    line_uuid: toone('qororder_orderitem', { required: true, secret: true }),
    order_id: text({ required: true }),
    /** The order's, until the line is refunded. */
    state: choice(
      { topay: '待付款', tosend: '待发货', send: '已发货', success: '已完成', cancel: '已关闭' },
      { default: 'topay' },
    ),
    product_name: text({ required: true }),
    product_image: text(),
    money: int({ required: true, min: 1 }),
    money_type: choice({ first: '一级佣金', second: '二级佣金' }, { required: true }),
    child_siteuser_id: siteuser({ required: true }),
    child_child_siteuser_id: siteuser(),
    /** Set once it is paid in. */
    pshopwalletitem_id: int(),
    /** Pages show it as a payout that was taken back, which doesn't happen here. */
    cancel_pshopwalletitem_id: int(),
    pshop_confirm_date: time({ default: UNSET_TIME }),
  },
  owner: 'siteuser_id',
  rights: { list: 'owner' },
  order: ['-created', '-id'],
});

export const withdrawalTable = defineTable('qorpsp_withdraw', {
  fields: {
    siteuser_id: siteuser({ required: true, only: [] }),
    money: int({ required: true, min: 1 }),
    withdraw_type: choice(withdrawTypes, { required: true }),
    alipay_account: text({ caption: '支付宝账号', max: 100 }),
    alipay_name: text({ caption: '支付宝名称', max: 100 }),
    account_bank: text({ caption: '开户银行', max: 100 }),
    account_name: text({ caption: '户名', max: 100 }),
    account_number: text({ caption: '卡号', max: 100 }),
    remark: text({ caption: '申请说明', required: true, max: 500 }),
    response_remark: text({ default: '' }),
    state: choice({ open: '处理中', done: '已处理', closed: '已拒绝' }, { default: 'open' }),
  },
  owner: 'siteuser_id',
  rights: { list: 'owner' },
  order: ['-created', '-id'],
});
