import { defineRules } from '../../records/index.ts';
import { visitTable } from './tables.ts';

/** Who opens a car more often on one day makes it no more popular. */
const mostADay = 20;

export const visitRules = defineRules(visitTable, {
  // The page counts, one visit at a time.
  beforeWrite: ({ data, before }) => ({
    number: before ? Math.min(data.number, before.data.number + 1, mostADay) : 1,
  }),
});
