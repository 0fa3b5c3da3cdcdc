import { z } from 'zod';

/** Arguments that a method takes, with `record` named wherever one can be. */
export function argumentsFor(schema: z.ZodType, record: { id: number; uuid: string }, name = ''): unknown {
  if (schema instanceof z.ZodObject) {
    return Object.fromEntries(
      Object.entries(schema.shape).map(([key, inner]) => [key, argumentsFor(inner, record, key)]),
    );
  }
  const { id, uuid } = record;
  const named = /uuids?$/.test(name) ? [uuid, [uuid]] : /(^|_)ids?$/.test(name) ? [id, [id]] : [];
  const newest = { order_by: [['-id']], limit: [20] }[name] ?? [];
  const options = schema instanceof z.ZodEnum ? schema.options : [];
  return [...named, ...newest, undefined, ...options, 1, 'x', true, [], {}].find(
    (value) => schema.safeParse(value).success,
  );
}
