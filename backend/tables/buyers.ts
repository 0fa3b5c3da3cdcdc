import { bool, choice, defineTable, int, json, siteuser, text, time, toone } from '../records/schema.ts';
import type { Table } from '../records/schema.ts';

const own = { list: 'owner', create: 'owner', update: 'owner', delete: 'owner' } as const;

export const buyerTables: Table[] = [
  defineTable(
    'qoruser_member',
    {
      name: text,
      siteuser_id: siteuser,
      role_uuid: text,
      department_uuids: json,
      is_staff: bool,
      credit: int,
      growth: int,
      birthday: time,
      sex: { kind: 'choice', choices: { default: '未选择', male: '男', female: '女' } },
      stars_count: int,
      likes_count: int,
      follows_count: int,
      fans_count: int,
      type: choice('普通会员', '员工'),
      pshop_formdata: json,
      pshop_form: json,
    },
    {
      owner: 'siteuser_id',
      // A member is made by the backend itself, on the first call that needs one.
      rights: { list: 'owner', create: 'staff', update: 'owner', delete: 'staff' },
      writable: ['name', 'birthday', 'sex'],
    },
  ),
  defineTable(
    'collect_vehicle',
    { car_info_uuid: toone('car_info'), member_uuid: toone('qoruser_member') },
    { owner: 'member_uuid', rights: own, order: ['-created'] },
  ),
  defineTable(
    'browse_records',
    {
      car_info_uuid: toone('car_info'),
      member_uuid: toone('qoruser_member'),
      start_time: time,
      end_time: time,
      is_repeat_today: bool,
      number: int,
    },
    { owner: 'member_uuid', rights: own, order: ['-last_modified'] },
  ),
  defineTable(
    'clue_track',
    {
      customer_uuid: toone('qoruser_member'),
      car_info_uuid: toone('car_info'),
      user_vehicle_uuid: text,
      source: choice('预约看车', '分期购车', '在线咨询', '卖车申请'),
    },
    { owner: 'customer_uuid', rights: { list: 'staff', create: 'owner', update: 'staff', delete: 'staff' } },
  ),
  defineTable(
    'external_records',
    { member_uuid: toone('qoruser_member'), source: choice('驾校报名', '物流下单'), name: text, mobile: text },
    { owner: 'member_uuid', rights: { list: 'owner', create: 'owner', update: 'staff', delete: 'staff' } },
  ),
];
