import { contentOf } from '../../content.ts';
import type { Records } from '../../records/index.ts';

/** The value that a feature declares under its `configs`; null for a key that none has. */
export function configOf(records: Records, key: string) {
  const { configs } = contentOf(records);
  return Object.hasOwn(configs, key) ? configs[key] : null;
}
