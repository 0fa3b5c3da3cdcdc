import { toFieldValue } from './input.ts';
import { InputError } from './inputError.ts';
import { Refused } from './refused.ts';
import type { Field } from './fields.ts';
import { fieldOf, type Table } from './table.ts';

export type SqlValue = string | number | null;

export interface Condition {
  sql: string;
  values: SqlValue[];
}

export interface Column {
  sql: string;
  field: Field;
  /** The field's name; the columns that every record has carry none. */
  name?: string;
}

/** What a list page sends. */
export interface ListKwargs {
  filters?: Record<string, unknown>;
  order_by?: readonly string[];
  limit?: number;
  offset?: number;
}

/** Is told each field that a filter or an order uses, and throws where it must not. */
export type FieldGuard = (name: string) => void;

const join = (word: string, ofNone: string) => (conditions: Condition[]) => ({
  sql: conditions.map(({ sql }) => `(${sql})`).join(` ${word} `) || ofNone,
  values: conditions.flatMap(({ values }) => values),
});

export const all = join('AND', '1');
export const any = join('OR', '0');

/** What a person could search for, and a list page ask for at once. */
const most = { letters: 100, filters: 50, orders: 10 };

export function like(sql: string, part: string): Condition {
  if (part.length > most.letters) throw new Refused('搜索内容过长，请缩短后再试');
  return { sql: `${sql} LIKE ? ESCAPE '\\'`, values: [`%${part.replace(/[\\%_]/g, '\\$&')}%`] };
}

const own: Record<string, Field> = {
  id: { kind: 'int' },
  uuid: { kind: 'text' },
  created: { kind: 'time' },
  last_modified: { kind: 'time' },
};

/** The one place where a field's name becomes SQL. Indexes are made with the same text, or they would not be used. */
export const fieldSql = (name: string) => `json_extract(data, '$.${name}')`;

/** Finds what "data__price", "price", "created" or "data__created" names in the table. */
export function findColumn(table: Table, name: string): Column | undefined {
  const bare = name.startsWith('data__') ? name.slice('data__'.length) : name;
  if (name === bare && Object.hasOwn(own, name)) return { sql: name, field: own[name] };
  const field = fieldOf(table, bare);
  if (field) return { sql: fieldSql(bare), field, name: bare };
  return Object.hasOwn(own, bare) ? { sql: bare, field: own[bare] } : undefined;
}

const noCondition = (value: unknown) =>
  value === null ||
  value === undefined ||
  value === '' ||
  (Array.isArray(value) && value.length > 0 && value.every((bound) => bound === null || bound === ''));

/** Times are compared as texts and kept to the millisecond, so a finer bound would cut off its own last moment. */
const toMilliseconds = (time: string) => time.replace(/(\.\d{3})\d+$/, '$1');

function compile(key: string, { sql, field }: Column, suffix: string, value: unknown): Condition {
  const bad = () => new InputError(`筛选条件 ${key} 的值无效：${JSON.stringify(value).slice(0, 80)}`);
  const operand = (raw: unknown): SqlValue => {
    // A choice that nobody can have picked matches nothing; it is no fault of the caller's.
    const fitting = field.kind === 'choice' && typeof raw === 'string' ? raw : toFieldValue(field, raw);
    if (typeof fitting === 'boolean') return Number(fitting);
    if (typeof fitting === 'string') return field.kind === 'time' ? toMilliseconds(fitting) : fitting;
    if (typeof fitting === 'number') return fitting;
    throw bad();
  };

  switch (suffix) {
    case '':
      if (field.kind === 'bool') return { sql: `ifnull(${sql}, 0) = ?`, values: [operand(value)] };
      return { sql: `${sql} = ?`, values: [operand(value)] };
    case 'gte':
      return { sql: `${sql} >= ?`, values: [operand(value)] };
    case 'lte':
      return { sql: `${sql} <= ?`, values: [operand(value)] };
    case 'range': {
      if (!Array.isArray(value) || value.length !== 2) throw bad();
      const bounds = [`${sql} >= ?`, `${sql} <= ?`].map((part, index) => ({ part, bound: value[index] }));
      const set = bounds.filter(({ bound }) => !noCondition(bound));
      return { sql: set.map(({ part }) => part).join(' AND '), values: set.map(({ bound }) => operand(bound)) };
    }
    case 'in':
      if (!Array.isArray(value)) throw bad();
      return { sql: `${sql} IN (SELECT value FROM json_each(?))`, values: [JSON.stringify(value.map(operand))] };
    case 'icontains':
      if (typeof value !== 'string' && typeof value !== 'number') throw bad();
      return like(sql, String(value));
    case 'inone':
      if (typeof value !== 'string') throw bad();
      return { sql: `EXISTS (SELECT 1 FROM json_each(${sql}) WHERE value = ?)`, values: [value] };
    case 'isnull':
      if (typeof value !== 'boolean') throw bad();
      return { sql: `${sql} IS ${value ? '' : 'NOT '}NULL`, values: [] };
    default:
      throw new InputError(`不支持的筛选条件：${key}`);
  }
}

/** Null, "" and a range without bounds set no condition; false does. */
export function readFilters(table: Table, filters: Record<string, unknown>, guard: FieldGuard): Condition {
  const set = Object.entries(filters).filter(([, value]) => !noCondition(value));
  if (set.length > most.filters) throw new Refused('筛选条件过多');
  const conditions = set.map(([key, value]) => {
    const cut = findColumn(table, key) ? key.length : key.lastIndexOf('__');
    const column = cut > 0 ? findColumn(table, key.slice(0, cut)) : undefined;
    if (!column) throw new InputError(`${table.name} 没有可筛选的字段 ${key}`);
    if (column.name) guard(column.name);
    return compile(key, column, key.slice(cut + 2), value);
  });
  return all(conditions);
}

const casts: Record<string, string> = { float: 'REAL', int: 'INTEGER' };

/** Ends with the id, so that pages of a list never overlap. */
export function readOrder(table: Table, asked: readonly string[] = [], guard?: FieldGuard): string {
  if (asked.length > most.orders) throw new Refused('排序条件过多');
  const terms = (asked.length > 0 ? asked : (table.order ?? [])).map((term) => {
    const [, descending, name, cast] = /^(-?)(.+?)(?:__(float|int))?$/s.exec(term) ?? [];
    const column = name ? findColumn(table, name) : undefined;
    if (!column) throw new InputError(`${table.name} 不能按 ${term} 排序`);
    if (column.name && asked.length > 0) guard?.(column.name);
    return `${cast ? `CAST(${column.sql} AS ${casts[cast]})` : column.sql}${descending ? ' DESC' : ''}`;
  });
  const last = terms.at(-1)?.endsWith(' DESC') ? 'id DESC' : 'id';
  return [...terms, last].join(', ');
}
