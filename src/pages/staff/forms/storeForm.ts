/*
 * Describes the form for a `store_info` record and defines its page. `adminForm` supplies the
 * store and the layout from the description.
 */
import { definePage } from '../../../runtime/definePage';
import { adminForm } from './adminForm';
import { nameRow, type FormKind } from './formKind';

/**
 * `lon_lat` is one text with the longitude first, parted by a comma, and its row is a plain text
 * box, so whoever edits it has to keep that shape. A new store starts with `is_on` true and
 * `is_user` false. The rows for province, city and district draw on the same table and differ only
 * in the field they fill.
 */
export const store: FormKind = {
  table: 'store_info',
  word: '门店信息',
  defaults: {
    name: '',
    address: '',
    lon_lat: '121.475461,31.228379',
    star_rating: 'key_2',
    images: [],
    member_uuid: null,
    user_name: '',
    user_mobile: '',
    is_on: true,
    is_user: false,
    province_regions_uuid: null,
    city_regions_uuid: null,
    district_regions_uuid: null,
  },
  rows: [
    nameRow,
    { label: '门店名称', field: 'name', widget: 'text' },
    { label: '门店位置', field: 'address', widget: 'text' },
    { label: '经纬度', field: 'lon_lat', widget: 'text' },
    { label: '门店星级', field: 'star_rating', widget: 'choice' },
    { label: '门店负责人', field: 'member_uuid', widget: 'remote', table: 'qoruser_member' },
    { label: '负责人姓名', field: 'user_name', widget: 'text' },
    { label: '负责人电话', field: 'user_mobile', widget: 'text' },
    { label: '是否启用门店', field: 'is_on', widget: 'switch' },
    { label: '是否禁用负责人', field: 'is_user', widget: 'switch' },
    { label: '省份', field: 'province_regions_uuid', widget: 'remote', table: 'regions' },
    { label: '城市', field: 'city_regions_uuid', widget: 'remote', table: 'regions' },
    { label: '区域', field: 'district_regions_uuid', widget: 'remote', table: 'regions' },
  ],
};

export default definePage({ slug: 'app_usedcar-store_add', title: '门店详情', ...adminForm(store) });
