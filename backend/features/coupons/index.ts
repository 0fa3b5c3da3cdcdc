/*
 * Gathers the coupon tables, rules, methods, banners and sample data into one feature object, and
 * answers the mall's `couponActivitiesOf` hook with `activitiesFor`.
 */
import type { Feature } from '../../feature.ts';
import { paintBanner } from '../../media/banners.ts';
import { byName } from '../../media/picture.ts';
import { couponActivitiesOf } from '../mall/offers.ts';
import { activitiesFor } from './activitiesFor.ts';
import { banners } from './banners.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import { seedCoupons } from './sample.ts';
import * as tables from './tables.ts';

/**
 * `tables` and `rules` are whole module namespaces, so whatever those modules export becomes part
 * of this object.
 */
export const coupons = {
  tables,
  rules,
  methods,
  doneOnce: ['qorcoupon_item_web.send_to_siteuser'],
  modules: ['qorcoupon'],
  configs: { qorcoupon_allow_share: true },
  listeners: [couponActivitiesOf.on(activitiesFor)],
  pictures: { banner: byName(banners, paintBanner) },
  english,
  sample: seedCoupons,
} satisfies Feature;
