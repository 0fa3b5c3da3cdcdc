import type { Field, Grant } from './fields.ts';
import type { Row } from './row.ts';
import type { Where } from './where.ts';

type Name<Data> = keyof Data & string;

/** A field or "id", "created", "last_modified"; descending with a "-" before it. */
export type Order<Data> = readonly `${'' | '-'}${Name<Data> | 'id' | 'created' | 'last_modified'}`[];

/** The records of another table that name this one, answered as `tomany__<table>__<field>`. */
interface ReverseList extends Grant {
  table: string;
  field: string;
}

/** A table is closed until one of these lines opens it. */
interface TableOptions<Data> {
  /**
   * The field that says whose record it is: a site user, a member, or a relation to any other record with an owner
   * (a line belongs to whoever owns its order). The owner sees the whole record.
   */
  owner?: Name<Data> | 'id';
  /** The fields that strangers see, also through relations. Without it they see nothing of a record. */
  public?: 'all' | readonly Name<Data>[] | { except: readonly Name<Data>[] };
  /** The records of which strangers see anything. */
  publicWhen?: Where<Data>;
  /** Staff see every record whole, and with "manage" write them too. Without it they are members like any other. */
  staff?: 'read' | 'manage';
  /** The generic methods that others may call. A list holds own records and, unless "owner", the public ones. */
  rights?: { list?: 'all' | 'member' | 'owner'; create?: 'owner'; update?: 'owner'; delete?: 'owner' };

  /** The fields that an owner may write. A change of any other is refused. */
  writable?: readonly Name<Data>[];
  /** A form's working keys, and fields that are not `writable`, to drop in place of refusing them. */
  ignored?: readonly string[] | 'others';
  /** The states in which an owner may update a record, and delete it. */
  updateWhen?: Where<Data>;
  deleteWhen?: Where<Data>;
  /** Records carry a `_version`, and a form that brings back an old one is refused. */
  versioned?: boolean;

  /** Further names for the generic methods, such as "qorstore_web", beside "<table>_admin" and "<table>_web". */
  servedAs?: readonly string[];
  /** Records are answered with their fields directly in them, without `data`. */
  flat?: boolean;
  tomany?: readonly ReverseList[];
  /** How many relations deep a record is answered; two when left out. */
  depth?: number;
  /** The order of a list that asks for none, reverse lists included; by `id` when left out. */
  order?: Order<Data>;
  /** Fields that are often filtered by. Relations are indexed anyway. */
  indexed?: readonly Name<Data>[];
  /** The first record's `id`, where people read it as a number of business. */
  firstId?: number;
}

/** The fields of a record of any table. */
export type AnyData = Record<string, unknown>;

export interface Table<Data = AnyData> extends TableOptions<AnyData> {
  name: string;
  fields: Readonly<Record<string, Field>>;
  /** Never set: it carries the type of the records' `data`. */
  readonly $data?: Data;
}

export type DataOf<Given extends Table> = NonNullable<Given['$data']>;
export type RowOf<Given extends Table> = Row<DataOf<Given>>;

type Values<Fields> = { [Key in keyof Fields]: Fields[Key] extends Field<infer Value> ? Value : never };

/** The name and the further ones of `servedAs` are known to the type check, as callers name methods by them. */
export const defineTable = <Name extends string, Fields extends Record<string, Field>, Alias extends string = never>(
  name: Name,
  definition: { fields: Fields; servedAs?: readonly Alias[] } & NoInfer<TableOptions<Values<Fields>>>,
) =>
  ({ name, ...definition }) as Table<{ [Key in keyof Fields]: Values<Fields>[Key] }> & {
    name: Name;
    servedAs?: readonly Alias[];
  };

/** For what the company publishes: everybody reads it, staff write it. */
export const published = { public: 'all', rights: { list: 'all' }, staff: 'manage' } as const;

/** The `rights` of records that their owner lists, makes, changes and deletes. */
export const ownerRights = { list: 'owner', create: 'owner', update: 'owner', delete: 'owner' } as const;

export const fieldOf = ({ fields }: Table, name: string) => (Object.hasOwn(fields, name) ? fields[name] : undefined);

export const captionOf = (table: Table, name: string) => table.fields[name].caption ?? name;

/** The caption of a choice field's key, as `_<field>_display` carries it. */
export function displayOf(table: Table, name: string, key: unknown): string {
  const field = table.fields[name];
  return (field.kind === 'choice' && field.choices[String(key)]) || '';
}

export function isPublicField({ public: shown }: Table, name: string): boolean {
  if (shown === undefined || shown === 'all') return shown === 'all';
  return 'except' in shown ? !shown.except.includes(name) : shown.includes(name);
}
