/*
 * Defines the text tables behind the company's public content. Contracts also read the name and
 * phone in `global_config` for the company's side.
 */
import { defineTable, published, text } from '../../records/index.ts';

export const guaranteeTable = defineTable('app_guarantee', {
  fields: { name: text(), remark: text(), img1: text(), img2: text() },
  ...published,
});

export const questionTable = defineTable('questions_answers', {
  fields: { name: text(), answer: text() },
  ...published,
});

export const companyConfigTable = defineTable('global_config', {
  fields: { name: text(), mobile: text() },
  ...published,
});
