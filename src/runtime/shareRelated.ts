import { createComparison } from './createComparison';

/**
 * The rows of a long reply name the same brands, models and places again and again, each time with all that belongs to
 * them. Here one copy stays of those that are equal, which the rows share; this is safe as nothing changes a record in
 * place.
 */
export function shareRelated<T>(reply: T): T {
  const records = new Map<string, object>();
  const isEqual = createComparison();

  function share(value: object, path: string): void {
    for (const [name, field] of Object.entries(value)) {
      if (typeof field !== 'object' || field === null) continue;
      const isRecord = name.endsWith('__toone') && field.uuid;
      // How much of a record comes with it mostly depends on the way that leads to it.
      const place = isRecord ? `${path}/${name}` : path;
      share(field, place);
      if (!isRecord) continue;
      const known = records.get(place + field.uuid);
      if (known && isEqual(known, field)) (value as Record<string, unknown>)[name] = known;
      else records.set(place + field.uuid, field);
    }
  }

  if (typeof reply === 'object' && reply !== null) share(reply, '');
  return reply;
}
