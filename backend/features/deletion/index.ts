/*
 * Joins the tables, the method, the English wording and the sample reasons of account deletion
 * into one object, whose shape `satisfies` holds to `Feature`.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import * as tables from './tables.ts';

const reasons = [
  '暂时没有买车、卖车的需要',
  '有多个账号，想注销这一个',
  '担心个人信息安全',
  '对服务不满意',
  '其他原因',
];

export const deletion = {
  tables,
  methods,
  doneOnce: ['qorapplyd_web.submit_applydelete'],
  modules: ['qorapplyd'],
  english,
  // The place in `reasons` becomes `order`, from 0 to 4.
  sample: (seeder) => reasons.forEach((name, order) => seeder.add(tables.deletionReasonTable, { name, order })),
} satisfies Feature;
