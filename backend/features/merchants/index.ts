import type { Feature } from '../../feature.ts';
import { byName } from '../../media/picture.ts';
import { drawEmblem, drawLicence } from './drawEmblem.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import { emblems, seedMerchants } from './sample.ts';
import * as tables from './tables.ts';

export const merchants: Feature = {
  tables,
  rules,
  methods,
  pictures: { emblem: byName(emblems, drawEmblem), licence: drawLicence },
  english: {
    营业中: 'Open',
    暂停营业: 'Paused',
    已注销: 'Closed',
    平台物流: 'Our delivery',
    商家物流: 'Store delivery',
    暂无评分: 'Not rated',
    商家入驻: 'Open a store',
    前往申请入驻: 'Apply now',
    商家中心: 'My store',
    点进进入商家中心: 'Open the panel',
    我的店铺: 'My store',
    店铺类型: 'Store type',
    店铺信息: 'Store details',
    店铺名称: 'Name',
    主营类目: 'Category',
    发货方式: 'Delivery',
    门脸图片: 'Store front',
    继续完善资料: 'Continue',
    选择店铺类型: 'Store type',
    请先选择店铺类型: 'Choose a store type',
    资料审核中: 'Under review',
    已通过审核: 'Accepted',
    您的申请未通过: 'Your application was refused',
    更改信息: 'Change details',
    开始营业: 'Open',
    店铺销量: 'Sales',
    综合评分: 'Rating',
    人均消费: 'Avg. spend',
    我的工具: 'My tools',
    搜索商家名称: 'Search stores',
    休息中: 'Resting',
    购买商品: 'Buy goods',
    前往产品店铺: 'Go to the store',
    商家简介: 'About',
  },
  sample: seedMerchants,
};
