import type { Backend } from '../backend.ts';
import { memberTable, siteuserTable } from '../records/index.ts';

/**
 * Gives every record two copies with the same owner. One names the same records as it does, so that what has children
 * has more of them; the other names their copies, so that a list has more related records. People are added instead.
 */
export function multiplyRecords({ records, database, accounts }: Backend): void {
  const tables = [...records.tables.values()].filter((table) => table !== siteuserTable && table !== memberTable);
  const stored = tables.flatMap((table) => records.all(table).map((row) => ({ table, row })));
  const uuids = new Set(stored.map(({ row }) => row.uuid));
  for (const { table, row } of stored) {
    const data = JSON.stringify(row.data);
    const amongCopies = data.replace(/(?<=")[\w-]+(?=")/g, (text) => (uuids.has(text) ? `${text}-far` : text));
    const insert = `INSERT INTO "${table.name}" VALUES (NULL, ?, ?, ?, jsonb(?))`;
    database.run(insert, `${row.uuid}-near`, row.created, row.last_modified, data);
    database.run(insert, `${row.uuid}-far`, row.created, row.last_modified, amongCopies);
  }
  for (const mobile of ['13977770011', '13977770012', '13977770013']) accounts.signUp(mobile);
}
