import type { Database } from '../records/database.ts';
import type { Table } from '../records/index.ts';

/**
 * Each feature makes its sample records for the same two months, one feature after the other. Staff's lists sort by
 * `id` for "创建时间", so what staff manage is numbered anew, in the order of its dates. Its records are named by uuid.
 */
export function numberByDate(database: Database, tables: Iterable<Table>): void {
  for (const { name, staff } of tables) {
    if (staff !== 'manage') continue;
    database.exec(`
      CREATE TEMP TABLE numbers (old INTEGER PRIMARY KEY, new INTEGER NOT NULL);
      INSERT INTO numbers SELECT dated.id, numbered.id
        FROM (SELECT id, row_number() OVER (ORDER BY created, id) AS place FROM "${name}") AS dated
        JOIN (SELECT id, row_number() OVER (ORDER BY id) AS place FROM "${name}") AS numbered USING (place);
      UPDATE "${name}" SET id = -(SELECT new FROM numbers WHERE old = "${name}".id);
      UPDATE "${name}" SET id = -id;
      DROP TABLE numbers;
    `);
  }
}
