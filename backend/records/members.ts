import { bool, choice, int, json, siteuser, text, time } from './fields.ts';
import { defineRules } from './rules.ts';
import { publicName, siteuserTable } from './siteusers.ts';
import { defineTable, type RowOf } from './table.ts';

/** What the company knows of a person. One without a name shows under their account's nickname. */
export const memberTable = defineTable('qoruser_member', {
  fields: {
    name: text({ caption: '姓名', max: 255 }),
    siteuser_id: siteuser({ readonly: true, shows: ['mobile'] }),
    role_uuid: text({ caption: '角色' }),
    department_uuids: json<string[]>({ caption: '部门' }),
    is_staff: bool({ caption: '员工身份', default: false }),
    credit: int({ caption: '积分', default: 0, readonly: true }),
    growth: int({ caption: '成长值', default: 0, readonly: true }),
    birthday: time({ caption: '生日' }),
    sex: choice({ default: '未选择', male: '男', female: '女' }, { caption: '性别', default: 'default' }),
    stars_count: int({ min: 0 }),
    likes_count: int({ min: 0 }),
    follows_count: int({ min: 0 }),
    fans_count: int({ min: 0 }),
    type: choice(['普通会员', '员工'], { caption: '类型', default: 'key_0' }),
    pshop_formdata: json<Record<string, unknown>>(),
    pshop_form: json<unknown>(),
  },
  owner: 'siteuser_id',
  public: ['name'],
  staff: 'manage',
  rights: { list: 'owner', update: 'owner' },
  writable: ['name', 'birthday', 'sex'],
});

export type Member = RowOf<typeof memberTable>;

export const memberRules = defineRules(memberTable, {
  derived(member, { records, sees }) {
    const name = member.data.name || records.related(member, 'siteuser_id', siteuserTable)?.data.nickname;
    return { name: publicName(name ?? null, sees('siteuser_id')) };
  },
});
