import { newUuid } from '../chance.ts';
import { wallClock } from '../clock.ts';
import { createTables } from './createTables.ts';
import type { Database } from './database.ts';
import { isRelation } from './fields.ts';
import { checkRequired, withChanges, withDefaults } from './input.ts';
import { InputError } from './inputError.ts';
import { all, readFilters, readOrder, type Condition, type FieldGuard, type ListKwargs } from './query.ts';
import { notFound, Refused } from './refused.ts';
import { markRows, originOf, type Batch, type Row } from './row.ts';
import type { Rules } from './rules.ts';
import type { AnyData, Order, Table } from './table.ts';
import { readWhere, type Where } from './where.ts';

/** A record's uuid or its id. A missing one finds nothing. */
export type Key = string | number | null | undefined;

export interface ListResult<Item = Row> {
  status: 'success';
  objects: Item[];
  meta: { offset: number; total_count: number };
}

interface Range<Data> {
  order?: Order<Data>;
  limit?: number;
}

type StoredRow = Omit<Row, 'data'> & { data: string };

export const byKey = (key: Key) => (typeof key === 'number' ? { id: key } : { uuid: key });

/**
 * Every table of the backend, each kept as its records' JSON, so that a new field needs no migration.
 * Nothing here looks at rights: `Generic` reads and writes as a caller may, and `present` decides what they see.
 */
export class RecordStore {
  readonly tables: ReadonlyMap<string, Table>;
  readonly #database: Database;
  readonly #rules: Map<string, Rules[]>;
  readonly #settling: Rules[];
  /** The moment and the revision at which all that was due had been tried. */
  #settled = '';
  /** The uuids of the records that could not be settled. */
  readonly #failed = new Set<string>();

  constructor(database: Database, tables: Table[], rules: Rules[] = []) {
    this.#database = database;
    this.tables = createTables(database, tables);
    this.#rules = Map.groupBy(rules, ({ table }) => this.table(table.name).name);
    this.#settling = rules.filter(({ settle }) => settle);
  }

  /** For code that knows a table only by its name. */
  table(name: string): Table {
    const table = this.tables.get(name);
    if (!table) throw new InputError(`没有数据表 ${name}`);
    return table;
  }

  rulesOf(table: Table): Rules[] {
    return this.#rules.get(table.name) ?? [];
  }

  /** Runs `work` on settled records; a throw undoes all of it. */
  transaction<Result>(work: () => Result): Result {
    this.#settleFirst();
    return this.#database.transaction(work);
  }

  /**
   * Brings about what has become due, in every table, since an overdue order also holds stock and coupons.
   * It happens by itself before each read and transaction, but never inside one, whose records must not change under it.
   * A record that fails stays as it was and holds up no other. Reads log it once and then pass it by; a call of this
   * tries it again, and throws once all others are settled.
   */
  settle(): void {
    this.#settled = '';
    this.#failed.clear();
    const failure = this.#settleDue();
    if (failure) throw failure;
  }

  #settleFirst(): void {
    if (this.#database.isInTransaction) return;
    const failure = this.#settleDue();
    if (failure) console.error(failure);
  }

  #settleDue(): AggregateError | null {
    const now = wallClock();
    if (this.#settling.length === 0 || this.#settled === `${now} ${this.#database.revision}`) return null;
    const errors = new Map<string, unknown>();
    for (const { table, settle } of this.#settling) {
      const due = settle!.due(now);
      for (const { id, uuid } of this.#database.transaction(() => this.all(table, due))) {
        if (this.#failed.has(uuid)) continue;
        try {
          this.#database.transaction(() => {
            // Settling one record can settle others with it.
            const row = this.find(table, { and: [due, { id }] });
            if (row) settle!.run(row, this);
          });
        } catch (error) {
          this.#failed.add(uuid);
          errors.set(`${table.name} ${id}`, error);
        }
      }
    }
    this.#settled = `${now} ${this.#database.revision}`;
    return errors.size > 0
      ? new AggregateError(errors.values(), `Could not settle ${[...errors.keys()].join(', ')}`)
      : null;
  }

  #query<Found>(table: Table<unknown>, columns: string, where: Condition, rest = '', ...values: number[]): Found[] {
    this.#settleFirst();
    const sql = `SELECT ${columns} FROM "${table.name}" WHERE ${where.sql} ${rest}`;
    return this.#database.all<Found>(sql, ...where.values, ...values);
  }

  #select(table: Table, where: Condition, order: string, limit = 0, offset = 0): Row[] {
    // Records lie in SQLite's own binary JSON, which it can look into without parsing the whole text for each row.
    const columns = 'id, uuid, created, last_modified, json(data) AS data';
    const rows = this.#query<StoredRow>(
      table,
      columns,
      where,
      `ORDER BY ${order} LIMIT ? OFFSET ?`,
      limit || -1,
      offset,
    );
    return markRows(
      table,
      rows.map((row) => ({ ...row, data: withDefaults(table, JSON.parse(row.data)) })),
    );
  }

  #count(table: Table, where: Condition): number {
    return this.#query<{ total: number }>(table, 'count(*) AS total', where)[0].total;
  }

  all<Data extends AnyData>(table: Table<Data>, where: NoInfer<Where<Data>> = {}, range: NoInfer<Range<Data>> = {}) {
    return this.#select(
      table,
      readWhere(table, where as Where),
      readOrder(table, range.order),
      range.limit,
    ) as Row<Data>[];
  }

  find<Data extends AnyData>(
    table: Table<Data>,
    where: NoInfer<Where<Data>>,
    order?: NoInfer<Order<Data>>,
  ): Row<Data> | null {
    return this.all(table, where, { order, limit: 1 })[0] ?? null;
  }

  get<Data extends AnyData>(table: Table<Data>, key: Key): Row<Data> | null {
    return this.find(table, byKey(key) as Where<Data>);
  }

  count<Data extends AnyData>(table: Table<Data>, where: NoInfer<Where<Data>> = {}): number {
    return this.#count(table, readWhere(table, where as Where));
  }

  /** Whether a record of any table but `except` has this text in it, in whatever field. */
  isNamed(text: string, except: Table): boolean {
    const names = { sql: 'instr(json(data), ?)', values: [text] };
    return [...this.tables.values()].some((table) => table !== except && this.#count(table, names) > 0);
  }

  /** The one record with these values, made with the defaults at its first use: a configuration, or a member's. */
  ensure<Data extends AnyData>(table: Table<Data>, values: NoInfer<Partial<Data>> = {}): Row<Data> {
    return this.find(table, values as Where<Data>) ?? this.create(table, values);
  }

  /** A page's filters, order and range within `where`. Methods take `generic.list`, which knows what to guard. */
  page(table: Table, where: Where, kwargs: ListKwargs, guard: FieldGuard): ListResult {
    const { filters = {}, order_by, limit = 0, offset = 0 } = kwargs;
    const condition = all([readWhere(table, where), readFilters(table, filters, guard)]);
    const objects = this.#select(table, condition, readOrder(table, order_by, guard), limit, offset);
    const total_count = limit || offset ? this.#count(table, condition) : objects.length;
    return { status: 'success', objects, meta: { offset, total_count } };
  }

  /** Reads something for all records that were read together with `row`, and keeps it until the next write. */
  forBatch<Value>(row: Row<object>, what: string, read: (rows: Row[]) => Value): Value {
    const { rows, known }: Batch = originOf(row).batch;
    const { revision } = this.#database;
    if (known.get(what)?.revision !== revision) known.set(what, { revision, value: read(rows) });
    return known.get(what)!.value as Value;
  }

  /** The records of `table` that a list of uuids in `row` names. Asked of each row of a list, it is one query. */
  relatedAll<From extends AnyData, Data extends AnyData>(
    row: Row<From>,
    field: keyof From & string,
    table: Table<Data>,
  ): Row<Data>[] {
    const keysOf = ({ data }: Row) => [data[field] ?? []].flat() as (string | number)[];
    const keys = keysOf(row);
    if (keys.length === 0) return [];
    const by = typeof keys[0] === 'number' ? 'id' : 'uuid';
    const found = this.forBatch(row, `${field} in ${table.name}`, (rows) => {
      const where = { [by]: { in: [...new Set(rows.flatMap(keysOf))] } } as Where<Data>;
      return new Map(this.all(table, where).map((each) => [each[by], each]));
    });
    return keys.flatMap((key) => found.get(key) ?? []);
  }

  /** The record of `table` that a field of `row` names. Asked of each row of a list, it is one query. */
  related<From extends AnyData, Data extends AnyData>(
    row: Row<From>,
    field: keyof From & string,
    table: Table<Data>,
  ): Row<Data> | null {
    return this.relatedAll(row, field, table)[0] ?? null;
  }

  /** The records of `table` whose `field` names `row`. Asked of each row of a list, it is one query. */
  children<Data extends AnyData>(row: Row<object>, table: Table<Data>, field: keyof Data & string): Row<Data>[] {
    const relation = table.fields[field];
    const by = isRelation(relation) ? relation.by : 'uuid';
    const found = this.forBatch(row, `${table.name} by ${field}`, (rows) => {
      const where = { [field]: { in: rows.map((each) => each[by]) } } as Where<Data>;
      return Map.groupBy(this.all(table, where), ({ data }): unknown => data[field]);
    });
    return [...(found.get(row[by]) ?? [])];
  }

  /** The data to save: checked, with defaults and computed fields. */
  #complete(table: Table, before: Row | null, changes: object): AnyData {
    let data = withChanges(table, before?.data ?? {}, changes);
    checkRequired(table, data);
    for (const { compute } of this.rulesOf(table)) {
      if (compute) data = withChanges(table, data, compute({ data, before }, this));
    }
    return data;
  }

  /** `fixed` is for sample data, which must come out the same every time. */
  create<Data extends AnyData>(
    table: Table<Data>,
    values: NoInfer<Partial<Data>>,
    fixed: Partial<Omit<Row, 'id' | 'data'>> = {},
  ): Row<Data> {
    const data = this.#complete(table, null, values);
    const { uuid = newUuid(table.name), created = wallClock(), last_modified = created } = fixed;
    const { id } = this.#database.run(
      `INSERT INTO "${table.name}" (uuid, created, last_modified, data) VALUES (?, ?, ?, jsonb(?))`,
      uuid,
      created,
      last_modified,
      JSON.stringify(data),
    );
    return markRows(table, [{ id, uuid, created, last_modified, data }])[0] as Row<Data>;
  }

  /** Lays `changes` over the record as it is stored now, and answers the result; the record passed in stays as it was. */
  update<Data extends AnyData>(table: Table<Data>, { id }: { id: number }, changes: NoInfer<Partial<Data>>): Row<Data> {
    const before = this.get(table, id);
    if (!before) throw notFound();
    const row = { ...before, last_modified: wallClock(), data: this.#complete(table, before, changes) };
    this.#database.run(
      `UPDATE "${table.name}" SET last_modified = ?, data = jsonb(?) WHERE id = ?`,
      row.last_modified,
      JSON.stringify(row.data),
      id,
    );
    return markRows(table, [row])[0] as Row<Data>;
  }

  /** Relations with an `onDelete` refuse this, let go of the record, or their records go too. */
  remove(table: Table, { id, uuid }: { id: number; uuid: string }): void {
    this.transaction(() => {
      this.#database.run(`DELETE FROM "${table.name}" WHERE id = ?`, id);
      for (const other of this.tables.values()) {
        for (const [name, field] of Object.entries(other.fields)) {
          if (field.kind !== 'toone' || field.table !== table.name || !field.onDelete) continue;
          for (const holder of this.all(other, { [name]: uuid })) {
            if (field.onDelete === 'cascade') this.remove(other, holder);
            else if (field.onDelete === 'unset') this.update(other, holder, { [name]: null });
            else throw new Refused(field.onDelete.refuse);
          }
        }
      }
    });
  }
}

export type Records = RecordStore;
