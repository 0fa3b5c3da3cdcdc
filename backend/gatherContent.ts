/*
 * Merges the features into one `Content`. Lists are strung together in the order of `features`,
 * while parts keyed by name go through `join`, which refuses a name that comes twice. The methods
 * are joined first, since those named in `doneOnce` are wrapped before the result is built.
 * Seeding waits until `seed` is called with a backend.
 */
import type { Content } from './content.ts';
import type { Feature } from './feature.ts';
import { doneOnce } from './methods/method.ts';
import { numberByDate } from './sample/numberByDate.ts';
import { Seeder } from './sample/seeder.ts';

export function gatherContent(features: Record<string, Feature>): Content {
  const all = Object.values(features);

  /** Two features with one name would silently undo each other. */
  function join<Part extends 'methods' | 'endpoints' | 'configs' | 'english' | 'tibetan'>(part: Part) {
    const entries = all.flatMap((feature) => Object.entries(feature[part] ?? {}));
    const names = new Set<string>();
    for (const [name] of entries) {
      // `Object.fromEntries` would quietly keep the later of two entries, so a repeated name has
      // to stop the gathering here.
      if (names.has(name)) throw new Error(`Two features have "${name}" among their ${part}; keep one of the two.`);
      names.add(name);
    }
    return Object.fromEntries(entries) as Content[Part];
  }

  const methods = join('methods');
  for (const name of all.flatMap((feature) => feature.doneOnce ?? [])) {
    // `hasOwn` also turns down inherited names such as "toString", which a plain lookup would
    // find.
    if (!Object.hasOwn(methods, name)) throw new Error(`There is no method "${name}" to be done once.`);
    methods[name] = doneOnce(methods[name]);
  }

  return {
    tables: all.flatMap(({ tables = {} }) => Object.values(tables)),
    rules: all.flatMap(({ rules = {} }) => Object.values(rules)),
    routes: all.flatMap(({ routes = [] }) => routes),
    listeners: all.flatMap(({ listeners = [] }) => listeners),
    chargeKinds: all.flatMap(({ chargeKinds = [] }) => chargeKinds),
    modules: all.flatMap(({ modules = [] }) => modules),
    pictures: all.flatMap(({ pictures }) => (pictures ? [pictures] : [])),
    methods,
    endpoints: join('endpoints'),
    configs: join('configs'),
    english: join('english'),
    tibetan: join('tibetan'),
    seed(backend) {
      const seeder = new Seeder(backend);
      // Two passes, so that every feature's set-up is begun before the first sample, whichever
      // feature that belongs to.
      for (const [name, { setUp }] of Object.entries(features)) if (setUp) seeder.begin(`${name} set-up`, setUp);
      for (const [name, { sample }] of Object.entries(features)) if (sample) seeder.begin(name, sample);
      // Comes last because it goes over the tables once the seeder has been given all it has to
      // begin.
      numberByDate(backend.database, backend.records.tables.values());
    },
  };
}
