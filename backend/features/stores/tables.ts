import { bool, choice, defineTable, pictures, published, text, toone } from '../../records/index.ts';

export const storeTable = defineTable('store_info', {
  fields: {
    name: text({ caption: '门店名称' }),
    address: text({ caption: '地址' }),
    lon_lat: text({ caption: '经纬度' }),
    star_rating: choice(['一星门店', '二星门店', '三星门店', '四星门店', '五星门店'], { caption: '星级' }),
    images: pictures({ caption: '门店图片' }),
    member_uuid: toone('qoruser_member', { caption: '负责人' }),
    user_name: text(),
    user_mobile: text(),
    is_on: bool(),
    is_user: bool(),
    province_regions_uuid: toone('regions', { caption: '省份' }),
    city_regions_uuid: toone('regions', { caption: '城市' }),
    district_regions_uuid: toone('regions', { caption: '区县' }),
  },
  ...published,
});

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
