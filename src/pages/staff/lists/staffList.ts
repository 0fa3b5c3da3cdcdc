/*
 * Describes the staff's list of `qoruser_member` records and defines its page through `adminList`.
 */
import { definePage } from '../../../runtime/definePage';
import { adminList } from './adminList';
import { onSaleRow, type ListKind } from './listKind';

/**
 * The department filter carries the suffix `__inone` because a member holds a list of departments,
 * and the picker gives one to look for. Without a `preview`, the cards offer only edit and delete.
 */
export const members: ListKind = {
  table: 'qoruser_member',
  word: '会员',
  form: 'staff_add',
  searchFields: [{ label: '名称', field: 'name' }],
  ranges: ['created__range', 'data__birthday__range'],
  filterRows: [
    onSaleRow,
    { label: '角色', field: 'role_uuid', widget: 'remote', table: 'qoruser_role' },
    { label: '部门', field: 'department_uuids__inone', widget: 'remote', table: 'qoruser_department' },
    { label: '是否是内部员工', field: 'is_staff', widget: 'triState' },
    { label: '性别', field: 'sex', widget: 'choice' },
    { label: '类别', field: 'type', widget: 'choice' },
  ],
};

export default definePage({
  slug: 'app_usedcar-staff_list',
  title: '员工列表',
  template: 552234,
  ...adminList(members),
});
