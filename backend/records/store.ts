import { randomUUID } from 'node:crypto';
import { wallClock } from '../clock.ts';
import type { ListKwargs, ListResult, Records } from '../methods/method.ts';
import type { Database } from './database.ts';
import { readInput } from './input.ts';
import { InputError } from './inputError.ts';
import { fieldSql, readFilters, readOrder } from './query.ts';
import { expand } from './relations.ts';
import type { RecordRow, Table } from './schema.ts';

/** Records lie in SQLite's own binary JSON, which it can look into without parsing the whole text for each row. */
const columns = 'id, uuid, created, last_modified, json(data) AS data';

type StoredRow = Omit<RecordRow, 'data'> & { data: string };

const parse = (row: StoredRow): RecordRow => ({ ...row, data: JSON.parse(row.data) });

/** A whole number from 0 up; anything else counts as not given. */
const readCount = (value: unknown) => (Number.isSafeInteger(Number(value)) ? Math.max(0, Number(value)) : 0);

/** Every table of the backend, each kept as its records' JSON texts, so that a new field needs no migration. */
export class RecordStore implements Records {
  readonly tables = new Map<string, Table>();
  readonly #database: Database;

  constructor(database: Database, tables: Table[]) {
    this.#database = database;
    for (const table of tables) this.#define(table);
    for (const table of tables) this.#checkRelations(table);
  }

  #define(table: Table): void {
    const { name, fields } = table;
    // These names are the only texts that become part of the SQL.
    const odd = [name, ...Object.keys(fields)].find((part) => !/^[\p{L}_][\p{L}\p{N}_]*$/u.test(part));
    if (odd !== undefined) throw new Error(`Table ${name}: "${odd}" is no name; use letters, digits and "_".`);
    if (this.tables.has(name)) throw new Error(`Table ${name} is defined twice; keep one of the two.`);
    this.tables.set(name, table);

    this.#database.exec(`CREATE TABLE IF NOT EXISTS "${name}" (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      uuid TEXT NOT NULL UNIQUE,
      created TEXT NOT NULL,
      last_modified TEXT NOT NULL,
      data BLOB NOT NULL
    ) STRICT`);
    const relations = Object.keys(fields).filter((field) => ['toone', 'siteuser'].includes(fields[field].kind));
    for (const field of new Set([...relations, ...(table.owner ? [table.owner] : []), ...(table.indexed ?? [])])) {
      if (!Object.hasOwn(fields, field))
        throw new Error(`Table ${name} has no field "${field}" to index; add it to \`fields\`.`);
      this.#database.exec(`CREATE INDEX IF NOT EXISTS "${name}.${field}" ON "${name}" (${fieldSql(field)})`);
    }
  }

  #checkRelations(table: Table): void {
    const named = Object.values(table.fields).flatMap((field) => ('table' in field ? [field.table] : []));
    for (const other of [...named, ...(table.tomany ?? []).map((list) => list.table)]) {
      if (!this.tables.has(other)) throw new Error(`Table ${table.name} refers to "${other}", which is not defined.`);
    }
  }

  #table(name: string): Table {
    const table = this.tables.get(name);
    if (!table) throw new InputError(`没有数据表 ${name}`);
    return table;
  }

  #expand(table: Table, rows: RecordRow[]): RecordRow[] {
    return expand(table, rows, {
      findTable: (name) => this.#table(name),
      readBy: (name, column, keys) => {
        const sql = column === 'id' || column === 'uuid' ? column : fieldSql(column);
        const found = this.#database.all<StoredRow>(
          `SELECT ${columns} FROM "${name}" WHERE ${sql} IN (SELECT value FROM json_each(?)) ORDER BY id`,
          JSON.stringify(keys),
        );
        return found.map(parse);
      },
      siteuserFor: table.rights.list === 'all' ? 'stranger' : 'owner',
    });
  }

  list(name: string, { filters, order_by, limit, offset }: ListKwargs = {}): ListResult {
    const table = this.#table(name);
    const where = readFilters(table, filters);
    const order = readOrder(table, order_by);
    const [count, skip] = [readCount(limit), readCount(offset)];
    const rows = this.#database.all<StoredRow>(
      `SELECT ${columns} FROM "${name}" WHERE ${where.sql} ORDER BY ${order} LIMIT ? OFFSET ?`,
      ...where.values,
      count || -1,
      skip,
    );
    const total =
      !count && !skip
        ? rows.length
        : this.#database.get<{ total: number }>(
            `SELECT count(*) AS total FROM "${name}" WHERE ${where.sql}`,
            ...where.values,
          )!.total;
    return {
      status: 'success',
      objects: this.#expand(table, rows.map(parse)),
      meta: { offset: skip, total_count: total },
    };
  }

  /** The record without relations and captions. */
  read(name: string, column: 'id' | 'uuid', key: string | number): RecordRow | null {
    this.#table(name);
    const row = this.#database.get<StoredRow>(`SELECT ${columns} FROM "${name}" WHERE ${column} = ?`, key);
    return row ? parse(row) : null;
  }

  get(name: string, uuid: string): RecordRow | null {
    const row = this.read(name, 'uuid', uuid);
    return row && this.#expand(this.#table(name), [row])[0];
  }

  create(name: string, data: Record<string, unknown>, fixed: Partial<Omit<RecordRow, 'id' | 'data'>> = {}): RecordRow {
    const kept = readInput(this.#table(name), data);
    const { uuid = randomUUID(), created = wallClock(), last_modified = created } = fixed;
    const { id } = this.#database.run(
      `INSERT INTO "${name}" (uuid, created, last_modified, data) VALUES (?, ?, ?, jsonb(?))`,
      uuid,
      created,
      last_modified,
      JSON.stringify(kept),
    );
    return { id, uuid, created, last_modified, data: kept };
  }

  update(name: string, id: number, data: Record<string, unknown>): RecordRow | null {
    const kept = readInput(this.#table(name), data);
    const row = this.read(name, 'id', id);
    if (!row) return null;
    const changed = { ...row, last_modified: wallClock(), data: { ...row.data, ...kept } };
    this.#database.run(
      `UPDATE "${name}" SET last_modified = ?, data = jsonb(?) WHERE id = ?`,
      changed.last_modified,
      JSON.stringify(changed.data),
      id,
    );
    return changed;
  }

  remove(name: string, id: number): boolean {
    this.#table(name);
    return this.#database.run(`DELETE FROM "${name}" WHERE id = ?`, id).changes > 0;
  }
}
