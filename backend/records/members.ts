import { z } from 'zod';
import { bool, choice, int, json, manytomany, siteuser, text, time, toone } from './fields.ts';
import { defineRules } from './rules.ts';
import { publicName, siteuserTable } from './siteusers.ts';
import { defineTable, type RowOf } from './table.ts';

export const roleTable = defineTable('qoruser_role', {
  fields: {
    name: text({ caption: '角色名称', required: true }),
    /** What the app offers to those who have the role. What they may do follows from their staff flag alone. */
    permissions_keys: json<string[]>({ caption: '权限', default: [], schema: z.array(z.string()) }),
  },
  staff: 'manage',
});

export const departmentTable = defineTable('qoruser_department', {
  fields: { name: text({ caption: '部门名称', required: true }) },
  staff: 'manage',
});

/** What the company knows of a person. One without a name shows under their account's nickname. */
export const memberTable = defineTable('qoruser_member', {
  fields: {
    name: text({ caption: '姓名', max: 255 }),
    siteuser_id: siteuser({ readonly: true, shows: ['mobile'] }),
    role_uuid: toone('qoruser_role', { caption: '角色', shows: 'all', onDelete: 'unset' }),
    department_uuids: manytomany('qoruser_department', { caption: '部门' }),
    is_staff: bool({ caption: '员工身份', default: false }),
    credit: int({ caption: '积分', default: 0, min: 0 }),
    growth: int({ caption: '成长值', default: 0, min: 0 }),
    birthday: time({ caption: '生日' }),
    sex: choice({ default: '未选择', male: '男', female: '女' }, { caption: '性别', default: 'default' }),
    stars_count: int({ caption: '收藏数量', default: 0, min: 0 }),
    likes_count: int({ caption: '点赞数量', default: 0, min: 0 }),
    follows_count: int({ caption: '关注数量', default: 0, min: 0 }),
    fans_count: int({ caption: '粉丝数量', default: 0, min: 0 }),
    type: choice(['普通会员', '员工'], { caption: '类别', default: 'key_0' }),
    /** The staff's lists filter every table by it; a member never is. */
    is_onsale: bool({ default: false, readonly: true }),
    /** Has passed the real-name check. */
    qorbaidu_is_identify: bool({ default: false, readonly: true }),
    pshop_formdata: json<Record<string, unknown>>(),
    pshop_form: json<unknown>(),
  },
  owner: 'siteuser_id',
  public: ['name'],
  staff: 'manage',
  rights: { list: 'owner', update: 'owner' },
  writable: ['name', 'birthday', 'sex'],
  ignored: ['credit', 'growth', 'image'],
  versioned: true,
});

export type Member = RowOf<typeof memberTable>;

export const memberRules = defineRules(memberTable, {
  derived(member, { records, sees }) {
    const name = member.data.name || records.related(member, 'siteuser_id', siteuserTable)?.data.nickname;
    return { name: publicName(name ?? null, sees('siteuser_id')) };
  },
});
