import {
  bool,
  choice,
  defineTable,
  int,
  manytomany,
  published,
  siteuser,
  text,
  time,
  toone,
  type RowOf,
} from '../../records/index.ts';
import { fen, scopeFields, termFields } from './terms.ts';

export const couponModelTable = defineTable('qorcoupon_coupon', {
  fields: {
    ...termFields,
    /** How many are left to claim. */
    stock: int({ caption: '库存', min: 0, default: 0 }),
    limit_per_member: int({ caption: '每人限领', min: 1, default: 1 }),
  },
  ...published,
  depth: 0,
});

export const couponActivityTable = defineTable('qorcoupon_activity', {
  fields: {
    name: text({ caption: '活动名称', required: true }),
    summary: text(),
    coupon_model_uuids: manytomany('qorcoupon_coupon'),
    price: fen('价格'),
    start_date: time({ caption: '开始时间', required: true }),
    end_date: time({ caption: '结束时间', required: true }),
    state: choice({ tostart: '未开始', doing: '进行中', success: '已结束' }, { default: 'tostart', readonly: true }),
    /** Its coupons are given only on its store's member day. */
    is_memberday: bool({ default: false }),
    ...scopeFields,
  },
  ...published,
  order: ['-id'],
  depth: 1,
});

/** A member's coupon. No form writes it; staff read it, as a car names one for its discount. */
export const couponTable = defineTable('qorcoupon_item', {
  fields: {
    siteuser_id: siteuser({ required: true, only: [] }),
    /** Stays when the coupon is given away, so that a gift makes no room for another claim. */
    claimer_id: int({ secret: true }),
    coupon_model_uuid: toone('qorcoupon_coupon', { required: true, onDelete: { refuse: '已有人领取，不能删除' } }),
    source_type: choice({ activity: '活动领取', share: '好友赠送' }, { default: 'activity' }),
    status: choice({ unused: '未使用', used: '已使用', expired: '已过期' }, { default: 'unused' }),
    used_date: time(),
    ...termFields,
    end_date: time({ required: true }),
  },
  owner: 'siteuser_id',
  rights: { list: 'owner' },
  staff: 'read',
  order: ['-id'],
  indexed: ['status'],
  depth: 1,
});

export type CouponModel = RowOf<typeof couponModelTable>;
export type CouponActivity = RowOf<typeof couponActivityTable>;
export type Coupon = RowOf<typeof couponTable>;
