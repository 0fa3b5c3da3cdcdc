import { describeOrder } from '../payments/orders.ts';
import type { RecordRow, Table } from './schema.ts';
import { describeSiteuser } from './siteusers.ts';

/** Reads all records of a table whose `column` ("id", "uuid" or a field) holds one of `keys`, in one go. */
export type ReadBy = (table: string, column: string, keys: (string | number)[]) => RecordRow[];

interface Sources {
  findTable: (name: string) => Table;
  readBy: ReadBy;
  /** Whether site users show their number and balance: only where the records themselves are not public. */
  siteuserFor: 'owner' | 'stranger';
}

const levels = 2;

/** Adds captions and relations to records of one table. Each relation is one query, however many records there are. */
export function expand(table: Table, rows: RecordRow[], sources: Sources, level = 0, holder?: string): RecordRow[] {
  const expanded = rows.map((row) => ({ ...row, data: { ...row.data } }));

  const related = (name: string, column: string, keys: unknown[], from?: string) => {
    const wanted = [...new Set(keys.filter((key) => typeof key === 'string' || typeof key === 'number'))];
    if (wanted.length === 0) return [];
    return expand(sources.findTable(name), sources.readBy(name, column, wanted), sources, level + 1, from);
  };

  for (const [name, field] of Object.entries(table.fields)) {
    for (const { data } of expanded) data[name] ??= null;
    if (field.kind === 'choice') {
      for (const { data } of expanded) data[`_${name}_display`] = field.choices[data[name]] ?? '';
    }
    // A record inside its holder's list does not carry the holder once more.
    if (level === levels || name === holder) continue;

    if (field.kind === 'toone') {
      const byUuid = new Map(
        related(
          field.table,
          'uuid',
          expanded.map(({ data }) => data[name]),
        ).map((row) => [row.uuid, row]),
      );
      for (const { data } of expanded) data[`${name}__toone`] = byUuid.get(data[name]) ?? null;
    } else if (field.kind === 'manytomany') {
      const byUuid = new Map(
        related(
          field.table,
          'uuid',
          expanded.flatMap(({ data }) => data[name] ?? []),
        ).map((row) => [row.uuid, row]),
      );
      for (const { data } of expanded) {
        data[`${name}__manytomany`] = (data[name] ?? []).flatMap((uuid: string) => byUuid.get(uuid) ?? []);
      }
    } else if (field.kind === 'siteuser' || field.kind === 'order') {
      const ids = [...new Set(expanded.flatMap(({ data }) => data[name] ?? []))];
      const found =
        ids.length > 0 ? sources.readBy(field.kind === 'order' ? 'system_order' : 'siteuser', 'id', ids) : [];
      const describe = (row: RecordRow) =>
        field.kind === 'order' ? describeOrder(row) : describeSiteuser(row, sources.siteuserFor);
      const byId = new Map(found.map((row) => [row.id, describe(row)]));
      for (const { data } of expanded) data[`${name}__toone`] = byId.get(data[name]) ?? null;
    }
  }

  if (level < levels) {
    for (const { table: child, field } of table.tomany ?? []) {
      const children = Map.groupBy(
        related(
          child,
          field,
          expanded.map(({ uuid }) => uuid),
          field,
        ),
        ({ data }) => data[field],
      );
      for (const { uuid, data } of expanded) data[`tomany__${child}__${field}`] = children.get(uuid) ?? [];
    }
  }
  return expanded;
}
