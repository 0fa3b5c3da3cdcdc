import type { Caller } from './caller.ts';
import { isRelation, type Grant } from './fields.ts';
import type { Origin, Row } from './row.ts';
import type { Records } from './store.ts';
import { isPublicField, type Table } from './table.ts';
import type { Where } from './where.ts';

/** What a caller sees of one record. */
export interface Sight {
  isWhole: boolean;
  hasField(name: string): boolean;
  /** Of derived values and reverse lists. */
  hasExtra(name: string): boolean;
}

/** The one place that decides whose a record is and how much of it a caller sees. It holds until the next write. */
export class Access {
  readonly #records: Records;
  readonly #caller: Caller;
  readonly #ownKeys = new Map<string, unknown[]>();
  readonly #shared = new Map<string, Where[]>();

  constructor(records: Records, caller: Caller) {
    this.#records = records;
    this.#caller = caller;
  }

  readsAll(table: Table): boolean {
    return this.#caller.isStaff && table.staff !== undefined;
  }

  manages(table: Table): boolean {
    return this.#caller.isStaff && table.staff === 'manage';
  }

  /** What the owner field holds in the caller's own records. */
  ownKeys({ owner, fields }: Table): unknown[] {
    const { siteuser } = this.#caller;
    if (!owner || !siteuser) return [];
    const field = fields[owner];
    if (owner === 'id' || !isRelation(field) || field.table === 'siteuser') return [siteuser.id];
    if (!this.#ownKeys.has(field.table)) {
      const holder = this.#records.table(field.table);
      const keys = this.#records.all(holder, this.own(holder)).map((row) => row[field.by]);
      this.#ownKeys.set(field.table, keys);
    }
    return this.#ownKeys.get(field.table)!;
  }

  owns(table: Table, { id, data }: Pick<Row, 'id' | 'data'>): boolean {
    return table.owner !== undefined && this.ownKeys(table).includes(table.owner === 'id' ? id : data[table.owner]);
  }

  own(table: Table): Where {
    return table.owner ? { [table.owner]: { in: this.ownKeys(table) } } : { or: [] };
  }

  #sharedOf(table: Table): Where[] {
    if (!this.#shared.has(table.name)) {
      const context = { records: this.#records, caller: this.#caller };
      const shared = this.#records.rulesOf(table).map(({ sharedWith }) => sharedWith?.(context));
      this.#shared.set(
        table.name,
        shared.filter((where) => where !== null && where !== undefined),
      );
    }
    return this.#shared.get(table.name)!;
  }

  /** Whether the caller's lists hold records of which they see only the public fields. */
  listsStrangers(table: Table): boolean {
    const right = table.rights?.list;
    return !this.readsAll(table) && (right === 'all' || (right === 'member' && this.#caller.siteuser !== null));
  }

  /** The records that the caller finds in lists, and so may name in a relation. */
  listed(table: Table): Where {
    const isOpen = this.listsStrangers(table);
    if (this.readsAll(table) || (isOpen && !table.publicWhen)) return {};
    return { or: [this.own(table), ...this.#sharedOf(table), ...(isOpen ? [table.publicWhen!] : [])] };
  }

  #matches({ table, row }: Origin, where: Where): boolean {
    const ids = this.#records.forBatch(row, JSON.stringify(where), (rows) => {
      const found = this.#records.all(table, { and: [where, { id: { in: rows.map(({ id }) => id) } }] });
      return new Set(found.map(({ id }) => id));
    });
    return ids.has(row.id);
  }

  /** Null where the caller sees nothing of the record, not even that it is there. */
  sightOf(origin: Origin, { shows, only }: Grant = {}): Sight | null {
    const { table, row } = origin;
    const sight = (isWhole: boolean, hasField: (name: string) => boolean, hasExtra = hasField): Sight => ({
      isWhole,
      hasField: (name) => !table.fields[name]?.secret && hasField(name),
      hasExtra,
    });

    const isShared = () => this.#sharedOf(table).some((where) => this.#matches(origin, where));
    if (shows === 'all' || this.readsAll(table) || this.owns(table, row) || isShared()) return sight(true, () => true);
    if (only) return sight(false, (name) => only.includes(name));

    const isGranted = (name: string) => shows?.includes(name) ?? false;
    if (table.public && (!table.publicWhen || this.#matches(origin, table.publicWhen))) {
      return sight(
        false,
        (name) => isPublicField(table, name) || isGranted(name),
        () => true,
      );
    }
    return shows ? sight(false, isGranted) : null;
  }
}
