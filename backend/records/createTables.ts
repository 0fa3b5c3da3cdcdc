/*
 * Registers every definition by name before checking the first, so tables may refer to each other
 * in any order, or to themselves. Each table is checked before its own names enter any SQL, then
 * gets its table, starting id and indexes. The returned map is what later finds a table by name.
 */
import type { Database } from './database.ts';
import { isRelation } from './fields.ts';
import { fieldSql } from './query.ts';
import { fieldOf, type Table } from './table.ts';

function check(table: Table, tables: Map<string, Table>): void {
  const wrong = (what: string) => new Error(`Table ${table.name} ${what}.`);
  // These names are the only texts that become part of the SQL.
  const odd = [table.name, ...Object.keys(table.fields)].find((part) => !/^[\p{L}_][\p{L}\p{N}_]*$/u.test(part));
  if (odd !== undefined) throw wrong(`has the name "${odd}"; use letters, digits and "_"`);

  for (const { table: name } of [...Object.values(table.fields).filter(isRelation), ...(table.tomany ?? [])]) {
    if (!tables.has(name)) throw wrong(`refers to "${name}", which no feature lists in its \`tables\``);
  }
  for (const list of table.tomany ?? []) {
    if (!fieldOf(tables.get(list.table)!, list.field))
      throw wrong(`lists ${list.table} by "${list.field}", which it lacks`);
  }

  // An `owner` of "id" needs no field. Otherwise the holder must have an owner too, because
  // `Access.ownKeys` climbs from holder to holder until it reaches the site user.
  const owner = table.owner && table.owner !== 'id' ? table.fields[table.owner] : undefined;
  if (owner && !(owner.kind === 'toone' && tables.get(owner.table)!.owner))
    throw wrong('needs an `owner` that is a site user or a relation to a table with an owner');
  const { list, ...writes } = table.rights ?? {};
  if (!table.owner && (list === 'owner' || Object.keys(writes).length > 0)) throw wrong('has rights but no `owner`');
  if (!table.public && list && list !== 'owner') throw wrong('is listed to strangers: say which fields are `public`');
}

/** Checks the definitions against each other, and makes what the data file lacks of them. */
export function createTables(database: Database, list: Table[]): Map<string, Table> {
  const tables = new Map<string, Table>();
  for (const table of list) {
    if (tables.has(table.name)) throw new Error(`Table ${table.name} is defined twice; keep one of the two.`);
    tables.set(table.name, table);
  }
  for (const table of list) {
    check(table, tables);
    const { name, fields, indexed = [], firstId } = table;
    database.exec(`CREATE TABLE IF NOT EXISTS "${name}" (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      uuid TEXT NOT NULL UNIQUE,
      created TEXT NOT NULL,
      last_modified TEXT NOT NULL,
      data BLOB NOT NULL
    ) STRICT`);
    // AUTOINCREMENT gives out `seq` + 1, so a `firstId` of 1000 stores 999. Once the table has a
    // row in `sqlite_sequence`, its numbering is left alone on later starts.
    if (firstId && !database.get('SELECT 1 FROM sqlite_sequence WHERE name = ?', name))
      database.run('INSERT INTO sqlite_sequence (name, seq) VALUES (?, ?)', name, firstId - 1);
    for (const field of Object.keys(fields)) {
      // SQLite uses an index on an expression only for queries with the same expression, hence
      // `fieldSql` here instead of SQL written out by hand.
      if (fields[field].kind !== 'toone' && !indexed.includes(field)) continue;
      database.exec(`CREATE INDEX IF NOT EXISTS "${name}.${field}" ON "${name}" (${fieldSql(field)})`);
    }
  }
  return tables;
}
