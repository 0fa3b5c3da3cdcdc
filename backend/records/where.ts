/*
 * Compiles a nested `Where` object into one `Condition`: SQL text with `?` marks, and the values
 * to bind to them in the same order. `readWhere` walks the entries, calls itself for the parts of
 * `or` and `and`, and hands each test of a field to `compile`; the results are joined so that all
 * must hold. A field name that the table lacks throws.
 */
import { all, any, findColumn, like, type Column, type Condition, type SqlValue } from './query.ts';
import type { Row } from './row.ts';
import type { AnyData, Table } from './table.ts';

interface Tests<Value> {
  in?: readonly (Value | null | undefined)[];
  not?: Value;
  gt?: Value;
  gte?: Value;
  lt?: Value;
  lte?: Value;
  /** Of a text, whatever its case. */
  contains?: string;
  /** Of a list. */
  has?: string;
  isnull?: boolean;
}

type Columns<Data> = Omit<Row, 'data'> & Data;

/**
 * A condition as the backend's own code writes it: `{ state: { in: ['topay', 'send'] }, siteuser_id: 7 }`.
 * Unlike in a page's filters, a value that is missing (undefined, null, "") finds nothing.
 */
export type Where<Data = AnyData> = {
  [Key in keyof Columns<Data>]?: Columns<Data>[Key] | Tests<NonNullable<Columns<Data>[Key]>> | null;
} & { or?: readonly Where<Data>[]; and?: readonly Where<Data>[] };

const comparisons: Record<string, string> = { is: '=', not: 'IS NOT', gt: '>', gte: '>=', lt: '<', lte: '<=' };

const isMissing = (value: unknown) => value === undefined || value === null || value === '';
const toSql = (value: unknown) => (typeof value === 'boolean' ? Number(value) : (value as SqlValue));

function compile({ sql, field }: Column, test: string, value: unknown): Condition {
  if (isMissing(value)) return any([]);
  switch (test) {
    case 'in': {
      // Missing entries are dropped and the rest are bound as one JSON parameter, however long the
      // list: `in: [null, 7]` binds `[7]`. An empty list matches no record.
      const values = (value as unknown[]).filter((each) => !isMissing(each)).map(toSql);
      return { sql: `${sql} IN (SELECT value FROM json_each(?))`, values: [JSON.stringify(values)] };
    }
    case 'contains':
      return like(sql, String(value));
    case 'has':
      return { sql: `EXISTS (SELECT 1 FROM json_each(${sql}) WHERE value = ?)`, values: [toSql(value)] };
    case 'isnull':
      return { sql: `${sql} IS ${value ? '' : 'NOT '}NULL`, values: [] };
  }
  if (!Object.hasOwn(comparisons, test)) throw new Error(`"${test}" is no test of a condition; see \`Where\`.`);
  // A bool without a stored value counts as false, so testing for false compares `ifnull(…, 0)`
  // with 0 and finds such records too. `IS NOT` also matches NULL, which `<>` would leave out.
  return { sql: `${field.kind === 'bool' ? `ifnull(${sql}, 0)` : sql} ${comparisons[test]} ?`, values: [toSql(value)] };
}

export function readWhere(table: Table, where: Where): Condition {
  return all(
    Object.entries(where).map(([name, value]) => {
      if (name === 'or' || name === 'and') {
        const parts = (value as Where[]).map((part) => readWhere(table, part));
        return name === 'or' ? any(parts) : all(parts);
      }
      const column = findColumn(table, name);
      if (!column) throw new Error(`Table ${table.name} has no field "${name}" to look records up by.`);
      // A bare null becomes `{ is: null }` and so finds nothing; records without a value are found
      // by `isnull: true`.
      const tests = typeof value === 'object' && value !== null ? value : { is: value };
      return all(Object.entries(tests).map(([test, operand]) => compile(column, test, operand)));
    }),
  );
}
