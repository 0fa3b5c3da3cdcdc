/**
 * The rows of a long reply name the same brands, models and places again and again, each time with all that belongs to
 * them. Here one copy of each stays, which the rows share; this is safe as nothing changes a record in place.
 */
export function shareRelated<T>(reply: T): T {
  const records = new Map<string, unknown>();

  function share(value: object, path: string): void {
    for (const [name, field] of Object.entries(value)) {
      if (typeof field !== 'object' || field === null) continue;
      if (!name.endsWith('__toone') || !field.uuid) {
        share(field, path);
        continue;
      }
      // How much of a record comes with it depends on the way that leads to it.
      const place = `${path}/${name}`;
      const known = records.get(place + field.uuid);
      if (known) (value as Record<string, unknown>)[name] = known;
      else {
        records.set(place + field.uuid, field);
        share(field, place);
      }
    }
  }

  if (typeof reply === 'object' && reply !== null) share(reply, '');
  return reply;
}
