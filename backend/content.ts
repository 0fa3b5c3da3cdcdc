import type { Feature } from './feature.ts';
import type { Methods } from './methods/index.ts';
import type { Records } from './records/index.ts';
import { Seeder } from './sample/seeder.ts';

/** What the features add up to. */
export function gatherContent(features: Record<string, Feature>) {
  const all = Object.values(features);
  return {
    tables: all.flatMap(({ tables = {} }) => Object.values(tables)),
    rules: all.flatMap(({ rules = {} }) => Object.values(rules)),
    methods: Object.assign({}, ...all.map(({ methods }) => methods)) as Methods,
    english: Object.assign({}, ...all.map(({ english }) => english)) as Record<string, string>,
    routes: all.flatMap(({ routes = [] }) => routes),
    /** Fills an empty data file. */
    seed(records: Records): void {
      const seeder = new Seeder(records);
      for (const { sample } of all) sample?.(seeder);
    },
  };
}

export type Content = ReturnType<typeof gatherContent>;
