import type { Feature } from '../../feature.ts';
import { couponActivitiesOf } from '../mall/offers.ts';
import { activitiesFor } from './activitiesFor.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import * as tables from './tables.ts';

export const coupons: Feature = {
  tables,
  rules,
  methods,
  modules: ['qorcoupon'],
  configs: { qorcoupon_allow_share: true },
  listeners: [couponActivitiesOf.on(activitiesFor)],
};
