/*
 * Bundles the help pages' tables, methods, drawing, translations and sample rows into one feature.
 */
import type { Feature } from '../../feature.ts';
import { drawSupport } from './drawSupport.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import { seedHelp } from './sample.ts';
import * as tables from './tables.ts';

/**
 * `satisfies` checks the shape without widening the inferred type.
 */
export const help = {
  tables,
  methods,
  doneOnce: ['qorhelp_feedback.submit_feedback'],
  modules: ['qorhelp'],
  pictures: { help: drawSupport },
  english,
  sample: seedHelp,
} satisfies Feature;
