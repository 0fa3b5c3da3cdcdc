/*
 * Describes the form for a `qoruser_member` record and defines the page that shows it. `adminForm`
 * turns the description into a store and a layout, which are spread into the page definition.
 */
import { definePage } from '../../../runtime/definePage';
import { NO_DATE } from '../../common/records';
import { adminForm } from './adminForm';
import { nameRow, type FormKind } from './formKind';

/**
 * The defaults and the rows need not match: `siteuser_id`, `pshop_formdata` and `pshop_form` have
 * a default but no control, and `name` has a control but no default. 部门 takes several records and
 * starts as an empty array, while 角色 takes one and starts as null.
 */
export const member: FormKind = {
  table: 'qoruser_member',
  word: '会员',
  defaults: {
    siteuser_id: null,
    role_uuid: null,
    department_uuids: [],
    is_staff: false,
    pshop_formdata: {},
    pshop_form: {},
    credit: 0,
    growth: 0,
    birthday: NO_DATE,
    sex: 'default',
    stars_count: 0,
    likes_count: 0,
    follows_count: 0,
    fans_count: 0,
    type: 'key_0',
  },
  rows: [
    nameRow,
    { label: '角色', field: 'role_uuid', widget: 'remote', table: 'qoruser_role' },
    { label: '部门', field: 'department_uuids', widget: 'remoteMulti', table: 'qoruser_department' },
    { label: '是否是内部员工', field: 'is_staff', widget: 'switch' },
    { label: '积分', field: 'credit', widget: 'number' },
    { label: '成长值', field: 'growth', widget: 'number' },
    { label: '生日', field: 'birthday', widget: 'dateTime' },
    { label: '性别', field: 'sex', widget: 'choice' },
    { label: '收藏数量', field: 'stars_count', widget: 'number' },
    { label: '点赞数量', field: 'likes_count', widget: 'number' },
    { label: '关注数量', field: 'follows_count', widget: 'number' },
    { label: '粉丝数量', field: 'fans_count', widget: 'number' },
    { label: '类别', field: 'type', widget: 'choice' },
  ],
};

export default definePage({ slug: 'app_usedcar-staff_add', title: '员工详情', template: 552235, ...adminForm(member) });
