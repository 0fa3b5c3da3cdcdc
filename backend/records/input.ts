import { InputError } from './inputError.ts';
import type { Field, Table } from './schema.ts';

/** Keys that the engine adds to a record it answers; forms send them back, and they are dropped again. */
const answeredOnly = /(__toone|__manytomany)$|^tomany__|^_/;

const isScalar = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value);
const isTime = (value: unknown) => typeof value === 'string' && /^\d{4}-\d\d(-\d\d)?([T ]\d\d:\d\d|$)/.test(value);

/** `value` as the field keeps it, or undefined when it can't hold it. Number fields take the text of an input box. */
export function toFieldValue(field: Field, value: unknown): unknown {
  switch (field.kind) {
    case 'text':
      return isScalar(value) ? String(value) : undefined;
    case 'int':
    case 'float':
    case 'siteuser':
    case 'order': {
      const number = typeof value === 'string' && value.trim() ? Number(value) : value;
      const fits = field.kind === 'float' ? Number.isFinite(number) : Number.isSafeInteger(number);
      return fits ? number : undefined;
    }
    case 'bool':
      if (value === 1 || value === 'true') return true;
      if (value === 0 || value === 'false') return false;
      return typeof value === 'boolean' ? value : undefined;
    case 'time':
      return isTime(value) ? value : undefined;
    case 'choice':
      return typeof value === 'string' && Object.hasOwn(field.choices, value) ? value : undefined;
    case 'toone':
      return typeof value === 'string' ? value : undefined;
    case 'manytomany':
      return Array.isArray(value) && value.every((item) => typeof item === 'string') ? value : undefined;
    case 'json':
      return value;
  }
}

/** The fields of `data` that the table keeps, each in the form it keeps them in. */
export function readInput(table: Table, data: unknown): Record<string, unknown> {
  if (typeof data !== 'object' || data === null || Array.isArray(data)) {
    throw new InputError(`${table.name}：缺少要保存的数据`);
  }
  const kept: Record<string, unknown> = {};
  for (const [name, value] of Object.entries(data)) {
    const field = Object.hasOwn(table.fields, name) ? table.fields[name] : undefined;
    if (!field) {
      if (answeredOnly.test(name)) continue;
      throw new InputError(`${table.name} 没有字段 ${name}`);
    }
    if (value === null || value === undefined || (value === '' && field.kind !== 'text' && field.kind !== 'json')) {
      kept[name] = null;
      continue;
    }
    const fitting = toFieldValue(field, value);
    if (fitting === undefined)
      throw new InputError(`${table.name} 的字段 ${name} 不能是 ${JSON.stringify(value).slice(0, 80)}`);
    kept[name] = fitting;
  }
  return kept;
}
