import { z } from 'zod';
import { toNumber } from '../records/input.ts';

/** Pages send null and "" for what is not set. */
const orUnset = <Schema extends z.ZodType>(schema: Schema) =>
  z.preprocess((value) => (value === null || value === '' ? undefined : toNumberFor(schema, value)), schema.optional());

const toNumberFor = (schema: z.ZodType, value: unknown) => (schema instanceof z.ZodNumber ? toNumber(value) : value);

/** The arguments that recur. Any other is a zod schema, whose own message, if it has one, is the refusal. */
export const arg = {
  /** These two may be missing; the lookup then finds nothing. */
  uuid: orUnset(z.string()),
  id: orUnset(z.number().int()),
  /** "" when missing. A number counts as its digits, as a number pad delivers them. */
  text: z.preprocess((value) => (typeof value === 'number' ? String(value) : (value ?? '')), z.string()),
  /** A number or the text of one, such as `arg.number(z.int('请输入整数').min(1, '至少 1 件'))`. */
  number: (schema: z.ZodType<number> = z.number()) => z.preprocess(toNumber, schema),
  /** Undefined where a page sends nothing, null or "". */
  optional: orUnset,
  /** A form's fields, for `generic.create` and `generic.update` to check. */
  form: orUnset(z.record(z.string(), z.unknown())).transform((form) => form ?? {}),
};

const count = orUnset(z.number().int().min(0));

/** What every list page sends. */
export const listArgs = { filters: arg.form, order_by: orUnset(z.array(z.string())), limit: count, offset: count };
