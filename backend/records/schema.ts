/** What a table's field holds, and so what the engine adds to a record that carries it. */
export type Field =
  | { kind: 'text' | 'int' | 'float' | 'bool' | 'time' | 'json' }
  /** Holds a key such as "key_1"; the caption is answered as `_<field>_display`. */
  | { kind: 'choice'; choices: Record<string, string> }
  /** Holds the uuid of one record of `table`, answered as `<field>__toone`. */
  | { kind: 'toone'; table: string }
  /** Holds a list of uuids of `table`, answered as `<field>__manytomany`. */
  | { kind: 'manytomany'; table: string }
  /** Holds a site user's id, answered as `<field>__toone` with the user's fields directly in it. */
  | { kind: 'siteuser' }
  /** Holds the id of a payment (payments/orders.ts), answered as `<field>__toone` with its fields and pay link directly in it. */
  | { kind: 'order' };

/**
 * Who may do a thing: everybody, any logged-in member, only the record's owner, only staff,
 * or nobody through the generic methods.
 */
export type Right = 'all' | 'member' | 'owner' | 'staff' | 'none';

export interface Table {
  name: string;
  fields: Record<string, Field>;
  /** The field that names whose record it is: a member's uuid or a site user's id. */
  owner?: string;
  rights: { list: Right; create: Right; update: Right; delete: Right };
  /** The fields that a caller who is not staff may write; all of them when left out. */
  writable?: string[];
  /** Reverse lists answered with each record: `tomany__<table>__<field>`. */
  tomany?: { table: string; field: string }[];
  /** Fields that lists often filter by. Relations and the owner are indexed anyway. */
  indexed?: string[];
  /** The order of a list that asks for none; by `id` when left out. */
  order?: string[];
}

/** A stored record as the wire carries it. Times are UTC+8 texts without a zone letter. */
export interface RecordRow {
  id: number;
  uuid: string;
  created: string;
  last_modified: string;
  data: Record<string, any>;
}

export const text = { kind: 'text' } as const;
export const int = { kind: 'int' } as const;
export const float = { kind: 'float' } as const;
export const bool = { kind: 'bool' } as const;
export const time = { kind: 'time' } as const;
export const json = { kind: 'json' } as const;
export const siteuser = { kind: 'siteuser' } as const;
export const order = { kind: 'order' } as const;
export const choice = (...captions: string[]): Field => ({
  kind: 'choice',
  choices: Object.fromEntries(captions.map((caption, index) => [`key_${index}`, caption])),
});
export const toone = (table: string): Field => ({ kind: 'toone', table });
export const manytomany = (table: string): Field => ({ kind: 'manytomany', table });

const staffWrites = { list: 'all', create: 'staff', update: 'staff', delete: 'staff' } as const;

/** A table that everybody reads and only staff writes, unless `more` says otherwise. */
export function defineTable(
  name: string,
  fields: Record<string, Field>,
  more: Partial<Omit<Table, 'name' | 'fields'>> = {},
): Table {
  return { name, fields, rights: { ...staffWrites }, ...more };
}
