import { z } from 'zod';
import type { Feature } from '../../feature.ts';
import { forAll } from '../../methods/index.ts';
import { configOf } from './configOf.ts';
import { installedModules } from './installedModules.ts';

/** Both answers are flat maps, without a status. */
export const configs = {
  methods: {
    'qoruser_base.get_all_qormods': forAll({}, (_, { records }) => installedModules(records)),
    'qorconf_group.get_configs': forAll({ keys: z.array(z.string()) }, ({ keys }, { records }) =>
      Object.fromEntries(keys.map((key) => [key, configOf(records, key)])),
    ),
  },
} satisfies Feature;
