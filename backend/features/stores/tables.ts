import { bool, choice, defineTable, json, text, toone } from '../../records/schema.ts';
import type { Table } from '../../records/schema.ts';

export const tables: Table[] = [
  defineTable('store_info', {
    name: text,
    address: text,
    lon_lat: text,
    star_rating: choice('一星门店', '二星门店', '三星门店', '四星门店', '五星门店'),
    images: json,
    member_uuid: toone('qoruser_member'),
    user_name: text,
    user_mobile: text,
    is_on: bool,
    is_user: bool,
    province_regions_uuid: toone('regions'),
    city_regions_uuid: toone('regions'),
    district_regions_uuid: toone('regions'),
  }),
  defineTable('store4s_info', {
    name: text,
    address: text,
    lon_lat: text,
    mobile: text,
    image: text,
    brand_uuid: toone('brand'),
    city_regions_uuid: toone('regions'),
  }),
];
