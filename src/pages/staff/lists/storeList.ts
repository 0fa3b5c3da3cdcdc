/*
 * Describes the staff's list of `store_info` records and defines its page through `adminList`.
 */
import { definePage } from '../../../runtime/definePage';
import { adminList } from './adminList';
import { onSaleRow, type ListKind } from './listKind';

/**
 * The search starts on 门店名称, the first field, and the others are offered in the picker beside the
 * box. `form` names the page that both the create and the edit button open; only the edit button
 * passes a `uuid`. There is no `preview`, so the cards show no such button.
 */
export const stores: ListKind = {
  table: 'store_info',
  word: '门店信息',
  form: 'store_add',
  searchFields: [
    { label: '门店名称', field: 'name' },
    { label: '门店位置', field: 'address' },
    { label: '负责人姓名', field: 'user_name' },
    { label: '负责人电话', field: 'user_mobile' },
  ],
  ranges: ['created__range'],
  filterRows: [
    onSaleRow,
    { label: '门店星级', field: 'star_rating', widget: 'choice' },
    { label: '门店负责人', field: 'member_uuid', widget: 'remote', table: 'qoruser_member' },
    { label: '是否启用门店', field: 'is_on', widget: 'triState' },
    { label: '是否禁用负责人', field: 'is_user', widget: 'triState' },
    { label: '省份', field: 'province_regions_uuid', widget: 'remote', table: 'regions' },
    { label: '城市', field: 'city_regions_uuid', widget: 'remote', table: 'regions' },
    { label: '区域', field: 'district_regions_uuid', widget: 'remote', table: 'regions' },
  ],
};

export default definePage({
  slug: 'app_usedcar-store_list',
  title: '门店列表',
  template: 552232,
  ...adminList(stores),
});
