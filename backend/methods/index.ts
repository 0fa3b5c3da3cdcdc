import { ads } from './ads.ts';
import { carSearch } from './carSearch.ts';
import { cities } from './cities.ts';
import { conditions } from './conditions.ts';
import { contracts } from './contracts.ts';
import { members } from './members.ts';
import type { Methods } from './method.ts';
import { rankings } from './rankings.ts';

/** Every feature's methods, one file a feature. What is no more than a table needs none: the engine answers it. */
export const methods: Methods = {
  ...carSearch,
  ...conditions,
  ...rankings,
  ...cities,
  ...ads,
  ...members,
  ...contracts,
};
