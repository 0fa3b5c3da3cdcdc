/*
 * Defines the member record, which belongs to the site user in `siteuser_id`. Owners may list and
 * update it, but `writable` lets only the name, birthday and sex through, so points, growth and
 * type change through backend code; creating and deleting are left to staff.
 */
import { bool, choice, defineTable, int, json, siteuser, text, time } from '../../records/schema.ts';
import type { Table } from '../../records/schema.ts';

export const tables: Table[] = [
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
];
