/**
 * What a table holds under a name that comes from elsewhere. A plain `table[name]` also finds what every object
 * inherits, such as "constructor".
 */
export const own = <Value>(
  table: Readonly<Record<string, Value>>,
  name: string | null | undefined,
): Value | undefined => (name != null && Object.hasOwn(table, name) ? table[name] : undefined);
