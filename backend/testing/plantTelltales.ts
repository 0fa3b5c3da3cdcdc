import type { Backend } from '../backend.ts';
import { isRelation, type Field, type Grant } from '../records/fields.ts';
import { withDefaults } from '../records/input.ts';
import { isPublicField, type AnyData, type Table } from '../records/table.ts';

export interface Planted {
  table: Table;
  id: number;
  uuid: string;
  data: AnyData;
}

/** Nine digits that no sample has; texts hold them too, so one search finds both. */
const first = 739_100_000;
const telltalePattern = /(?<![\da-f])7391\d{5}(?![\da-f])|13977770001/g;
const victimMobile = '13977770001';

const plantIn = (value: unknown, telltale: string): unknown => {
  if (Array.isArray(value)) return value.length > 0 ? value.map((item) => plantIn(item, telltale)) : [telltale];
  if (typeof value !== 'object') return typeof value === 'string' ? telltale : value;
  const entries = Object.entries(value ?? {}).map(([key, held]) => [key, plantIn(held, telltale)]);
  return { ...Object.fromEntries(entries), telltale };
};

/** The fields, as "table.field", that the definitions open beyond the public ones: to staff, or through a relation. */
function openedFields(tables: ReadonlyMap<string, Table>, isStaff: boolean): Set<string> {
  const opened = new Set<string>();
  const open = (name: string, { shows = [], only = [] }: Grant) => {
    const { fields } = tables.get(name)!;
    for (const field of shows === 'all' ? Object.keys(fields) : [...shows, ...only])
      if (!fields[field]?.secret) opened.add(`${name}.${field}`);
  };
  for (let size = -1; size !== opened.size;) {
    size = opened.size;
    for (const table of tables.values()) {
      if (isStaff && table.staff) open(table.name, { shows: 'all' });
      const isSeen = (name: string) => isPublicField(table, name) || opened.has(`${table.name}.${name}`);
      for (const [name, field] of Object.entries(table.fields))
        if (isRelation(field) && isSeen(name)) open(field.table, field);
      if (Object.keys(table.fields).some(isSeen)) for (const list of table.tomany ?? []) open(list.table, list);
    }
  }
  return opened;
}

/**
 * Gives one new person two records in every table, related to each other in every way, with a value of its own in each
 * field that strangers may not see. They are copies of a sample record, and go past the table's checks.
 * The second keeps a sum from being a telltale; where only some records are public, it is one of the others.
 */
export function plantTelltales({ records, database }: Backend) {
  const sources = new Map([[victimMobile, 'siteuser.mobile']]);
  const plantedId = 900_001;
  const keyOf = (table: string, by: 'id' | 'uuid', copy = 0) =>
    by === 'id' ? plantedId + copy : `planted-${table}-${copy}`;

  function valueFor(source: string, field: Field, sample: unknown): unknown {
    if (!['text', 'int', 'float', 'json'].includes(field.kind)) return sample;
    const number = first + sources.size;
    sources.set(String(number), source);
    if (field.kind === 'json') return plantIn(sample, `<${number}>`);
    return field.kind === 'text' ? `<${number}>` : number;
  }

  function plant(table: Table, copy: number): Planted {
    const when = table.publicWhen ?? {};
    const data = withDefaults(table, records.find(table, when)?.data ?? {});
    const isWithheld = copy === 1 && table.publicWhen !== undefined;
    for (const [name, field] of Object.entries(table.fields)) {
      if (Object.hasOwn(when, name)) {
        if (isWithheld) data[name] = field.kind === 'bool' ? !data[name] : 'withheld';
        else if (typeof when[name] !== 'object') data[name] = when[name];
      } else if (isRelation(field)) {
        data[name] = field.kind === 'toone' ? keyOf(field.table, field.by) : [keyOf(field.table, field.by)];
      } else if (isWithheld || field.secret || !isPublicField(table, name)) {
        data[name] = valueFor(`${table.name}.${name}`, field, data[name]);
      }
    }
    if (table.name === 'siteuser')
      Object.assign(data, { mobile: victimMobile, nickname: victimMobile, is_staff: false });
    if (table.name === 'qoruser_member') Object.assign(data, { name: victimMobile, is_staff: false });

    const [id, uuid, time] = [plantedId + copy, String(keyOf(table.name, 'uuid', copy)), '2999-01-01T00:00:00.000'];
    database.run(
      `INSERT INTO "${table.name}" VALUES (?, ?, ?, ?, jsonb(?))`,
      id,
      uuid,
      time,
      time,
      JSON.stringify(data),
    );
    return { table, id, uuid, data };
  }

  const planted = database.transaction(() =>
    [...records.tables.values()].flatMap((table) => [plant(table, 0), plant(table, 1)]),
  );
  const opened = { staff: openedFields(records.tables, true), others: openedFields(records.tables, false) };

  return {
    planted,
    victimId: plantedId,
    /** The fields, as "table.field", whose telltales stand in an answer although nothing opens them. */
    leaksIn(answer: unknown, isStaff = false): string[] {
      const found = (JSON.stringify(answer) ?? '').match(telltalePattern) ?? [];
      const fields = new Set(found.flatMap((telltale) => sources.get(telltale) ?? []));
      return [...fields.difference(isStaff ? opened.staff : opened.others)];
    },
  };
}
