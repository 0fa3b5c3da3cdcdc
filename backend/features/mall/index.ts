/*
 * Joins the mall's tables, rules, methods, pictures, texts and sample data into one feature.
 * `cartMethods` is spread last, so it would win if a method name occurred twice.
 */
import type { Feature } from '../../feature.ts';
import { cartMethods } from './cart.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import { drawGoods } from './pictures/drawGoods.ts';
import { drawMallBanner } from './pictures/drawMallBanner.ts';
import * as rules from './rules.ts';
import { seedMall } from './sample.ts';
import * as tables from './tables.ts';

export const mall = {
  tables,
  rules,
  methods: { ...methods, ...cartMethods },
  modules: ['qorprod'],
  pictures: { goods: drawGoods, mall: drawMallBanner },
  english,
  sample: seedMall,
} satisfies Feature;
