/*
 * Keeps at most one default address per member by clearing the flag on the others after one is
 * written with it.
 */
import { defineRules } from '../../records/index.ts';
import { addressTable } from './tables.ts';

export const addressRules = defineRules(addressTable, {
  afterWrite({ id, data: { siteuser_id, is_default } }, { records }) {
    if (!is_default) return;
    // The row just written is left out, or it would lose the flag it was given.
    const others = records.all(addressTable, { siteuser_id, is_default, id: { not: id } });
    for (const other of others) records.update(addressTable, other, { is_default: false });
  },
});
