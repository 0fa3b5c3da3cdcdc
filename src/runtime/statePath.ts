const CONCAT = '__uconcat';
const FORBIDDEN = new Set(['__proto__', 'prototype', 'constructor']);

type Fields = Record<string, unknown>;

interface Concat {
  field: string;
  list: Fields[];
}

function parsePath(path: string): string[] {
  const names = path
    .replace(/^state\./, '')
    .replace(/\[(\d+)\]/g, '.$1')
    .split('.')
    .filter(Boolean);
  const forbidden = names.find((name) => FORBIDDEN.has(name));
  if (names.length === 0 || forbidden)
    throw new Error(`State path "${path}" can't be written: name a field of the state.`);
  return names;
}

function appendNew(list: unknown, { field, list: rows }: Concat): unknown[] {
  const known = Array.isArray(list) ? list : [];
  const seen = new Set(known.map((row) => row?.[field]));
  const added = rows.filter((row) => !seen.has(row[field]) && seen.add(row[field]));
  return [...known, ...added];
}

function withValue(container: unknown, [name, ...rest]: string[], value: unknown): Fields {
  const copy = (Array.isArray(container) ? [...container] : { ...(container as object) }) as Fields;
  if (rest.length > 0) copy[name] = withValue(copy[name], rest, value);
  else if (name.endsWith(CONCAT)) {
    const listName = name.slice(0, -CONCAT.length);
    copy[listName] = appendNew(copy[listName], value as Concat);
  } else copy[name] = value;
  return copy;
}

/**
 * Writes one value into the state map. The map itself stays the same object, so actions see the value at once; what
 * lies on the way to it is replaced by a copy, so that only the views that show it draw again.
 */
export function setStatePath(state: object, path: string, value: unknown): void {
  const names = parsePath(path);
  const root = names[0].endsWith(CONCAT) ? names[0].slice(0, -CONCAT.length) : names[0];
  const fields = state as Fields;
  fields[root] = withValue({ [root]: fields[root] }, names, value)[root];
}
