/*
 * Declares the two tables through which a car changes hands: a booking, and the order that
 * openCarOrder makes from it. A choice is stored by its position, so key_0 is the first caption,
 * and steps.ts compares those keys; a caption put in the middle would shift the meaning of stored
 * rows. Members write bookings themselves, but only while they are open, and delete them only once
 * cancelled. Owners of an order may just list it and delete it when it is cancelled, so its states
 * change through the steps alone.
 */
import {
  choice,
  defineTable,
  float,
  ownerRights,
  siteuser,
  text,
  time,
  toone,
  type RowOf,
} from '../../records/index.ts';
import { dueFields } from '../orders/dues.ts';

/** A member's visit to the store where a car stands. */
export const reservationTable = defineTable('reservation_record', {
  fields: {
    car_info_uuid: toone('car_info', { caption: '预约车辆', required: true }),
    member_uuid: toone('qoruser_member', { required: true, onDelete: 'cascade' }),
    name: text({ caption: '预约人姓名', required: true, max: 254 }),
    mobile: text({ caption: '预约人联系方式', required: true, max: 254 }),
    reservation_date_start: time({ caption: '预约到店时间', required: true }),
    reservation_date_end: time({ readonly: true }),
    status: choice(['已预约', '已取消', '已完成'], { default: 'key_0' }),
    store_info_uuid: toone('store_info', { readonly: true, onDelete: 'unset' }),
    store4s_info_uuid: toone('store4s_info', { readonly: true, onDelete: 'unset' }),
  },
  owner: 'member_uuid',
  rights: ownerRights,
  writable: ['car_info_uuid', 'name', 'mobile', 'reservation_date_start', 'status'],
  updateWhen: { status: 'key_0' },
  deleteWhen: { status: 'key_1' },
  order: ['-created', '-id'],
});

/** A buyer's order for one car; amounts are yuan. The company makes it, and it moves only by the steps in steps.ts. */
export const carOrderTable = defineTable('car_order', {
  fields: {
    siteuser_id: siteuser({ required: true, shows: ['mobile'] }),
    car_info_uuid: toone('car_info', { required: true }),
    reservation_record_uuid: toone('reservation_record', { onDelete: 'unset' }),
    buy_car_user: text(),
    /** Who hands the car over. */
    member_uuid: toone('qoruser_member', { shows: ['siteuser_id'], onDelete: 'unset' }),
    order_status: choice(['未开始', '进行中', '已取消', '已完成'], { default: 'key_0' }),
    deposit: float({ caption: '定金', default: 0, min: 0 }),
    deposit_type: choice(['未支付', '已支付', '已退款'], { default: 'key_0' }),
    full: float({ caption: '全款', default: 0, min: 0 }),
    full_type: choice(['未支付', '已支付'], { default: 'key_0' }),
    ...dueFields,
  },
  owner: 'siteuser_id',
  rights: { list: 'owner', delete: 'owner' },
  deleteWhen: { order_status: 'key_2' },
  order: ['-created', '-id'],
});

/**
 * Derived from the table, so a field added or renamed above reaches the steps through their types.
 * The fields spread in from dueFields are part of it too.
 */
export type CarOrder = RowOf<typeof carOrderTable>;
