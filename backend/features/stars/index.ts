import type { Feature } from '../../feature.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import { seedStars } from './sample.ts';
import * as tables from './tables.ts';

export const stars: Feature = {
  tables,
  rules,
  methods,
  english: { 商品: 'Products', 店铺: 'Stores', 暂无相关收藏: 'Nothing kept yet', 收藏于: 'Kept on' },
  sample: seedStars,
};
