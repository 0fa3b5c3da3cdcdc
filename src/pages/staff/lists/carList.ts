/*
 * Describes the staff's list of `car_info` records and defines its page. `adminList` builds the
 * store and the screen from the description, so a new search field or filter is added here and
 * needs no other change as long as its widget exists.
 */
import { definePage } from '../../../runtime/definePage';
import { adminList } from './adminList';
import { onSaleRow, type ListKind } from './listKind';

/**
 * `ranges` holds complete filter names, prefix included, while search fields and filter rows hold
 * bare fields that get `data__` added later. The filter panel uses `field` as its key, so no two
 * rows may share one: 卖车人 and 录入人 both pick from `qoruser_member`, but fill different fields. A
 * `choice` row gets its options from the loaded config, by table and field. `preview` gives the
 * cards on sale their third button.
 */
export const cars: ListKind = {
  table: 'car_info',
  word: '车辆信息',
  form: 'car_add',
  preview: 'car_detail',
  searchFields: [
    { label: '名称', field: 'name' },
    { label: '表显里程', field: 'mileage' },
    { label: '车身颜色', field: 'car_color' },
    { label: '车辆车架号', field: 'vin' },
    { label: '车辆牌照', field: 'license_plate' },
    { label: '审核失败原因', field: 'audit_reason' },
  ],
  ranges: ['created__range', 'data__first_date__range'],
  filterRows: [
    onSaleRow,
    { label: '品牌名称', field: 'brand_uuid', widget: 'remote', table: 'brand' },
    { label: '车系', field: 'series_uuid', widget: 'remote', table: 'series' },
    { label: '车型', field: 'models_uuid', widget: 'remote', table: 'models' },
    { label: '类别', field: 'car_type', widget: 'choice' },
    { label: '车源地-省', field: 'province_regions_uuid', widget: 'remote', table: 'regions' },
    { label: '车源地-市', field: 'city_regions_uuid', widget: 'remote', table: 'regions' },
    { label: '车源地-区', field: 'district_regions_uuid', widget: 'remote', table: 'regions' },
    { label: '是否参与活动', field: 'is_activity', widget: 'triState' },
    { label: '是否已检测', field: 'is_check', widget: 'triState' },
    { label: '是否置顶为热门车辆', field: 'is_hot', widget: 'triState' },
    { label: '优惠金额', field: 'item_uuid', widget: 'remote', table: 'qorcoupon_item' },
    { label: '是否展示评分', field: 'is_score', widget: 'triState' },
    { label: '能源类型', field: 'energy_type', widget: 'choice' },
    { label: '数据来源', field: 'data_source', widget: 'choice' },
    { label: '车源状态', field: 'car_status', widget: 'choice' },
    { label: '审核状态', field: 'audit_status', widget: 'choice' },
    { label: '所属4S店', field: 'store4s_info_uuid', widget: 'remote', table: 'store4s_info' },
    { label: '卖车人', field: 'sale_car_user_uuid', widget: 'remote', table: 'qoruser_member' },
    { label: '所属门店', field: 'store_info_uuid', widget: 'remote', table: 'store_info' },
    { label: '录入人', field: 'staff_uuid', widget: 'remote', table: 'qoruser_member' },
  ],
};

export default definePage({ slug: 'app_usedcar-car_list', title: '车源列表', template: 552227, ...adminList(cars) });
