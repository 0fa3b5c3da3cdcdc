/*
 * Defines the company's own stores and the brand dealers, both placed by city and position. Stores
 * are the stricter table: name and position are required, and the position is checked. Their
 * read-only fields are filled by `storeRules`.
 */
import { bool, choice, defineTable, pictures, published, text, toone } from '../../records/index.ts';

/** Longitude and latitude in degrees, joined by a comma. */
function isPosition(text: string): boolean {
  // Text that doesn't match leaves both parts undefined. They turn into NaN, which fails either
  // comparison, so no separate test is needed. '91.13,29.66' passes, while '200,10', an empty text
  // and a space after the comma fail.
  const [, longitude, latitude] = /^(-?\d+(?:\.\d+)?),(-?\d+(?:\.\d+)?)$/.exec(text) ?? [];
  return Math.abs(Number(longitude)) <= 180 && Math.abs(Number(latitude)) <= 90;
}

/**
 * The contact's name and mobile are kept out of what the public sees. A new field with private
 * data has to join that `except` list.
 */
export const storeTable = defineTable('store_info', {
  fields: {
    name: text({ caption: '门店名称', required: true }),
    address: text({ caption: '门店位置' }),
    lon_lat: text({ caption: '经纬度', required: true, check: isPosition }),
    star_rating: choice(['一星门店', '二星门店', '三星门店', '四星门店', '五星门店'], { caption: '门店星级' }),
    images: pictures({ caption: '门店图片' }),
    image: text({ readonly: true }),
    member_uuid: toone('qoruser_member', { caption: '门店负责人', onDelete: 'unset' }),
    user_name: text(),
    user_mobile: text(),
    is_on: bool(),
    is_onsale: bool({ readonly: true }),
    is_user: bool(),
    province_regions_uuid: toone('regions', { caption: '省份' }),
    city_regions_uuid: toone('regions', { caption: '城市' }),
    district_regions_uuid: toone('regions', { caption: '区域' }),
  },
  ...published,
  public: { except: ['user_name', 'user_mobile'] },
  versioned: true,
});

/**
 * No field is required here and `lon_lat` has no check, so whoever writes a dealer must take care
 * of the format; `seedStores` uses the stores' own positions.
 */
export const dealerTable = defineTable('store4s_info', {
  fields: {
    name: text(),
    address: text(),
    lon_lat: text(),
    mobile: text(),
    image: text(),
    brand_uuid: toone('brand'),
    city_regions_uuid: toone('regions'),
  },
  ...published,
});
