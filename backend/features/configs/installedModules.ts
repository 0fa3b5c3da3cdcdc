/*
 * Maps each module name that features declare to true; others are absent.
 */
import { contentOf } from '../../content.ts';
import type { Records } from '../../records/index.ts';

export const installedModules = (records: Records) =>
  Object.fromEntries(contentOf(records).modules.map((name) => [name, true]));
