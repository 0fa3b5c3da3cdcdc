import type { Field } from './fields.ts';
import { InputError } from './inputError.ts';
import { Refused } from './refused.ts';
import { captionOf, fieldOf, type AnyData, type Table } from './table.ts';

const isScalar = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value);

const isTime = (value: unknown) =>
  typeof value === 'string' && /^\d{4}-(0[1-9]|1[0-2])(-(0[1-9]|[12]\d|3[01]))?([T ]\d\d:\d\d|$)/.test(value);

/** A number, or the text of an input box that holds one: "03" is 3. */
export const toNumber = (value: unknown) =>
  typeof value === 'string' && /^\s*[+-]?(\d+(\.\d*)?|\.\d+)\s*$/.test(value) ? Number(value) : value;

const toWhole = (value: unknown) => (Number.isSafeInteger(toNumber(value)) ? toNumber(value) : undefined);

/** A field with room for no more than this is a name or one row of a form. */
const longestLine = 300;

/** The longest review fills about as many lines without any. */
const mostLineBreaks = 80;

/**
 * What people type, which is what has a bound, takes no more room than its words need, since others stand below it: a
 * name stays in one line, and a text keeps its paragraphs with one empty line between them.
 */
function inFewLines(text: string, max?: number): string {
  if (max === undefined) return text;
  const lines = text.replace(/\r\n|[\v\f\r\u0085\u2028\u2029]/g, '\n');
  if (max <= longestLine) return lines.replace(/\n+/g, ' ');
  let left = mostLineBreaks;
  return lines.replace(/(\n[^\S\n]*){3,}/g, '\n\n').replace(/\n/g, (lineBreak) => (left-- > 0 ? lineBreak : ' '));
}

/** `value` as the field keeps it, or undefined when it can't hold it. */
export function toFieldValue(field: Field, value: unknown): unknown {
  switch (field.kind) {
    case 'text':
      return isScalar(value) ? inFewLines(String(value), field.max) : undefined;
    case 'int':
      return toWhole(value);
    case 'float':
      return Number.isFinite(toNumber(value)) ? toNumber(value) : undefined;
    case 'bool':
      if (value === 1 || value === 'true') return true;
      if (value === 0 || value === 'false') return false;
      return typeof value === 'boolean' ? value : undefined;
    case 'time':
      return isTime(value) ? value : undefined;
    case 'choice':
      return typeof value === 'string' && Object.hasOwn(field.choices, value) ? value : undefined;
    case 'toone':
      if (field.by === 'id') return toWhole(value);
      return typeof value === 'string' ? value : undefined;
    case 'manytomany':
      return Array.isArray(value) && value.every((item) => typeof item === 'string') ? [...new Set(value)] : undefined;
    case 'json':
      return field.schema ? field.schema.safeParse(value).data : value;
  }
}

/** The most letters of a value whose field sets no bound: a long article, or the pictures of a car with their records. */
const longest = 100_000;

/** What is wrong with a value of the right kind, in the words that follow the field's caption. */
function faultOf({ min, max, check }: Field, value: unknown): string | undefined {
  if (typeof value === 'number') {
    if (min !== undefined && value < min) return `不能小于${min}`;
    if (max !== undefined && value > max) return `不能大于${max}`;
  } else if (typeof value === 'string' || Array.isArray(value)) {
    const unit = Array.isArray(value) ? '项' : '个字';
    if (min !== undefined && value.length < min) return `不能少于${min}${unit}`;
    if (max !== undefined && value.length > max) return `不能超过${max}${unit}`;
  }
  if (typeof value !== 'number' && JSON.stringify(value).length > longest) return '内容过长';
  return check && !check(value) ? '格式不正确' : undefined;
}

const misfits: Partial<Record<Field['kind'], string>> = { int: '必须是整数', float: '必须是数字' };

export const unknownField = (table: Table, name: string) => new InputError(`${table.name} 没有字段 ${name}`);

/** One value as the table keeps it. An empty input box unsets its field, unless the field is a text. */
export function readValue(table: Table, name: string, value: unknown): unknown {
  const field = fieldOf(table, name);
  if (!field) throw unknownField(table, name);
  if (value === null || value === undefined) return null;
  if (value === '') return field.kind === 'text' ? '' : null;
  const fitting = toFieldValue(field, value);
  const fault = fitting === undefined ? (misfits[field.kind] ?? '格式不正确') : faultOf(field, fitting);
  if (fault) throw new Refused(`${captionOf(table, name)}${fault}`);
  return fitting;
}

/** Every field of the table: as in `data`, or else its default, or else null. */
export function withDefaults({ fields }: Table, data: AnyData): AnyData {
  const whole: AnyData = {};
  for (const name in fields) {
    const fallback = fields[name].default ?? null;
    whole[name] = data[name] ?? (fallback && structuredClone(fallback));
  }
  return whole;
}

/** `data` with `changes` laid over it, each checked. A change that is undefined is none. */
export function withChanges(table: Table, data: AnyData, changes: object): AnyData {
  const given = Object.entries(changes).filter(([, value]) => value !== undefined);
  const checked = given.map(([name, value]) => [name, readValue(table, name, value)]);
  return withDefaults(table, { ...data, ...Object.fromEntries(checked) });
}

export function checkRequired(table: Table, data: AnyData): void {
  for (const [name, { required, kind }] of Object.entries(table.fields)) {
    const value = data[name];
    const isBlank =
      value === null || (typeof value === 'string' && !value.trim()) || (Array.isArray(value) && !value.length);
    if (!required || !isBlank) continue;
    const isPicked = ['choice', 'toone', 'manytomany'].includes(kind);
    throw new Refused(`请${isPicked ? '选择' : '填写'}${captionOf(table, name)}`);
  }
}
