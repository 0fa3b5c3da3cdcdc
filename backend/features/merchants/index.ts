import type { Feature } from '../../feature.ts';
import { byName } from '../../media/picture.ts';
import { drawEmblem } from './drawEmblem.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import { emblems, seedMerchants } from './sample.ts';
import * as tables from './tables.ts';

export const merchants: Feature = {
  tables,
  rules,
  methods,
  pictures: { emblem: byName(emblems, drawEmblem) },
  english: {
    营业中: 'Open',
    暂停营业: 'Paused',
    已注销: 'Closed',
    平台物流: 'Our delivery',
    商家物流: 'Store delivery',
    暂无评分: 'Not rated',
  },
  sample: seedMerchants,
};
