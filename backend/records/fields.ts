import { z, type ZodType } from 'zod';
import { picture, type Picture } from './picture.ts';

export interface FieldOptions<Value> {
  /** What a refusal calls the field: the caption of its row in the form. */
  caption?: string;
  /** Stands in wherever the field is unset, so the field is never null. */
  default?: Value;
  /** No record is saved with the field unset or blank, so the field is never null. */
  required?: boolean;
  /** Bounds of a number, or of the length of a text or list. */
  min?: number;
  max?: number;
  /** What else a value that is set must fulfil. */
  check?(value: Value): boolean;
  /** The backend's own: whatever a form sends for it is dropped, also from staff. */
  readonly?: boolean;
  /** Never leaves the backend, not even to the record's owner. */
  secret?: boolean;
}

/** How a relation changes what its holder's readers see of a related record that is not theirs. */
export interface Grant {
  /** These fields beside the public ones. */
  shows?: readonly string[] | 'all';
  /** These fields and derived values, and no others. */
  only?: readonly string[];
}

interface RelationOptions extends Grant {
  /** What deleting the related record does: it takes this record along, empties the field, or is refused with this message. */
  onDelete?: 'cascade' | 'unset' | { refuse: string };
}

interface Relation extends RelationOptions {
  kind: 'toone' | 'manytomany';
  table: string;
  by: 'uuid' | 'id';
}

type Kind =
  | { kind: 'text' | 'int' | 'float' | 'bool' | 'time' }
  | { kind: 'json'; schema?: ZodType }
  | { kind: 'choice'; choices: Readonly<Record<string, string>> }
  | Relation;

/** `$value` is never set: it carries the type from which a table's records get theirs. */
export type Field<Value = unknown> = Kind & FieldOptions<unknown> & { readonly $value?: Value };

type NeverNull<Value> = { default: Value } | { required: true };

interface Maker<Value, More = unknown> {
  (options: FieldOptions<Value> & More & NeverNull<Value>): Field<Value>;
  (options?: FieldOptions<Value> & More): Field<Value | null>;
}

const maker = <Value, More = unknown>(kind: Kind) =>
  ((options?: object) => ({ ...kind, ...options })) as Maker<Value, More>;

export const text = maker<string>({ kind: 'text' });
export const int = maker<number>({ kind: 'int' });
export const float = maker<number>({ kind: 'float' });
export const bool = maker<boolean>({ kind: 'bool' });
/** A UTC+8 text without a zone letter; a date or a month alone will do. */
export const time = maker<string>({ kind: 'time' });

/** A site user's id, answered as `<field>__toone`. */
export const siteuser = maker<number, Grant>({ kind: 'toone', table: 'siteuser', by: 'id' });
/** A charge's id, answered as `<field>__toone`. */
export const charge = maker<number, Grant>({ kind: 'toone', table: 'system_order', by: 'id' });

type JsonOptions<Value> = FieldOptions<NoInfer<Value>> & { schema?: ZodType<Value> };

/** Any shape. One that members write needs a `schema`, which also gives the type. */
export function json<Value>(options: JsonOptions<Value> & NeverNull<NoInfer<Value>>): Field<Value>;
export function json<Value>(options?: JsonOptions<Value>): Field<Value | null>;
export function json(options?: object): Field {
  return { kind: 'json', ...options };
}

/** Pictures as the upload widgets hold them. */
export const pictures = (options?: FieldOptions<Picture[]>) =>
  json({ schema: z.array(picture), ...options, default: [] });

type Captions = Readonly<Record<string, string>> | readonly string[];

export type KeyOf<Given extends Captions> = Given extends readonly string[]
  ? `key_${number extends Given['length'] ? number : keyof Given & `${number}`}`
  : keyof Given & string;

/** A key, whose caption is answered as `_<field>_display`. A list of captions has the keys "key_0", "key_1" and so on. */
export function choice<const Given extends Captions>(
  captions: Given,
  options: FieldOptions<KeyOf<Given>> & NeverNull<KeyOf<Given>>,
): Field<KeyOf<Given>>;
export function choice<const Given extends Captions>(
  captions: Given,
  options?: FieldOptions<KeyOf<Given>>,
): Field<KeyOf<Given> | null>;
export function choice(captions: Captions, options?: object): Field {
  const choices = Array.isArray(captions)
    ? Object.fromEntries(captions.map((caption, index) => [`key_${index}`, caption]))
    : (captions as Record<string, string>);
  return { kind: 'choice', choices, ...options };
}

/** The uuid of a record of `table`, answered as `<field>__toone`. */
export function toone(
  table: string,
  options: FieldOptions<string> & RelationOptions & { required: true },
): Field<string>;
export function toone(table: string, options?: FieldOptions<string> & RelationOptions): Field<string | null>;
export function toone(table: string, options?: object): Field {
  return { kind: 'toone', table, by: 'uuid', ...options };
}

/** Uuids of records of `table`, answered as `<field>__manytomany`. */
export const manytomany = (table: string, options?: FieldOptions<string[]> & Grant): Field<string[]> => ({
  kind: 'manytomany',
  table,
  by: 'uuid',
  default: [],
  ...options,
});

export const isRelation = (field: Field): field is Field & Relation => 'table' in field;

/** Strangers may see a person's face, but nothing to recognise them by elsewhere. */
export const isPeople = (table: string) => table === 'siteuser' || table === 'qoruser_member';

export const namesPerson = (field: Field) => isRelation(field) && isPeople(field.table);
