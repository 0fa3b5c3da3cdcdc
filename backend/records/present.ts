import { Access, type Sight } from './access.ts';
import type { Caller } from './caller.ts';
import { isPeople, isRelation, namesPerson, type Grant } from './fields.ts';
import { originOf, originsOf, versionOf, type Origin, type Row } from './row.ts';
import type { RuleContext, View } from './rules.ts';
import type { Records } from './store.ts';
import { displayOf, fieldOf, type AnyData } from './table.ts';

/** Where in an answer a record stands. */
interface Place {
  /** How many more relations are followed from here; as its table says for a record that the method itself answers. */
  depth?: number;
  grant?: Grant;
  /** A record inside its holder's list does not carry the holder once more. */
  holder?: string;
}

type Source = Origin & { sight: Sight | null };
type SeenSource = Origin & { sight: Sight };

/** Answers that are ready, so that an endpoint which passes a method's on does not go through it again. */
const presented = new WeakSet<object>();

const isObject = (value: unknown): value is AnyData => typeof value === 'object' && value !== null;

/** Of two records laid over each other, a value goes out only if one that shows the field could have given it. */
function isShown(sources: Source[], name: string, value: unknown): boolean {
  const holders = sources.filter(({ table }) => fieldOf(table, name));
  const showing = holders.filter(
    ({ table, sight }) => sight?.hasField(name) && (sight.isWhole || !namesPerson(table.fields[name])),
  );
  return showing.length === holders.length || showing.some(({ row }) => row.data[name] === value);
}

class Presenter {
  readonly #context: RuleContext;
  readonly #access: Access;
  readonly #loaded = new Map<unknown, unknown>();
  /** The many rows that name one record share its answer. */
  readonly #related = new Map<Row, { place: Place; shown: AnyData | null }>();

  constructor(context: RuleContext) {
    this.#context = context;
    this.#access = new Access(context.records, context.caller);
  }

  value(value: unknown, place: Place): unknown {
    if (!isObject(value) || 'toJSON' in value || presented.has(value)) return value;
    if (Array.isArray(value)) {
      return value.map((item) => this.value(item, place)).filter((shown, index) => shown !== null || !value[index]);
    }
    if (originsOf(value).length > 0) return this.#record(null, value, place);
    const { data } = value;
    if (isObject(data) && originsOf(data).some(({ row }) => row.id === value.id))
      return this.#record(value, data, place);
    return Object.fromEntries(Object.entries(value).map(([key, held]) => [key, this.value(held, place)]));
  }

  /** `frame` is what stands around `data`; there is none where a method has spread the fields into something else. */
  #record(frame: object | null, data: AnyData, place: Place): AnyData | null {
    if (place.depth !== undefined && place.depth < 0) return null;
    const sources = originsOf(data).map((origin) => ({
      ...origin,
      sight: this.#access.sightOf(origin, origin.grant ?? place.grant),
    }));
    const seen = sources.filter((source): source is SeenSource => source.sight !== null);
    if (seen.length === 0) return null;

    const [inside, outside]: AnyData[] = [{}, {}];
    const inner = { depth: place.depth };
    for (const source of seen) {
      const depth = place.depth ?? source.table.depth ?? 2;
      Object.assign(inside, this.#captions(source), depth > 0 && this.#relations(source, depth, place.holder));
      Object.assign(inside, this.#derive(source, 'derived', depth));
      Object.assign(outside, this.#derive(source, 'beside', depth));
      if (source.table.versioned && source.sight.isWhole) inside._version = versionOf(source.row);
    }
    // What the method itself has set or changed stands above what is derived.
    const fields: AnyData = {};
    for (const [name, value] of Object.entries(data)) {
      if (!isShown(sources, name, value)) continue;
      if (sources.some(({ table, row }) => fieldOf(table, name) && row.data[name] === value)) fields[name] = value;
      else inside[name] = this.value(value, inner);
    }
    const [{ table, row, sight }] = seen;
    // Ids and times would tell two strangers apart, and when somebody last moved money.
    const isHidden = (name: string) => isPeople(table.name) && Object.hasOwn(row, name) && !sight.hasField(name);
    for (const [name, value] of Object.entries(frame ?? {}))
      if (name !== 'data' && !isHidden(name)) outside[name] = this.value(value, inner);
    Object.assign(fields, inside);
    return frame && !seen[0].table.flat ? { ...outside, data: fields } : { ...fields, ...outside };
  }

  #captions({ table, row, sight }: SeenSource): AnyData {
    const captions: AnyData = {};
    for (const [name, field] of Object.entries(table.fields)) {
      if (field.kind === 'choice' && sight.hasField(name))
        captions[`_${name}_display`] = displayOf(table, name, row.data[name]);
    }
    return captions;
  }

  #relations({ table, row, sight }: SeenSource, depth: number, holder?: string): AnyData {
    const { records } = this.#context;
    const relations: AnyData = {};
    for (const [name, field] of Object.entries(table.fields)) {
      if (!isRelation(field) || name === holder || !sight.hasField(name)) continue;
      const found = this.#shown(records.relatedAll(row, name, records.table(field.table)), {
        depth: depth - 1,
        grant: field,
      });
      relations[`${name}__${field.kind}`] = field.kind === 'toone' ? (found[0] ?? null) : found;
    }
    for (const list of table.tomany ?? []) {
      const name = `tomany__${list.table}__${list.field}`;
      if (!sight.hasExtra(name)) continue;
      // Standing in the list tells the field that names the holder.
      const children = records
        .children(row, records.table(list.table), list.field)
        .filter((child) => list.shows || list.only || this.#access.sightOf(originOf(child))?.hasField(list.field));
      relations[name] = this.#shown(children, { depth: depth - 1, grant: list, holder: list.field });
    }
    return relations;
  }

  #shown(rows: Row[], place: Place): AnyData[] {
    return rows.flatMap<AnyData>((row) => {
      const known = this.#related.get(row);
      if (known && known.place.depth === place.depth && known.place.grant === place.grant) return known.shown ?? [];
      const shown = this.#record(row, row.data, place);
      this.#related.set(row, { place, shown });
      return shown ?? [];
    });
  }

  #derive({ table, row, sight }: SeenSource, hook: 'derived' | 'beside', depth: number): AnyData {
    const values: AnyData = {};
    for (const rules of this.#context.records.rulesOf(table)) {
      const view: View = { ...this.#context, sees: sight.hasField, once: (load) => this.#once(load) };
      for (const [name, value] of Object.entries(rules[hook]?.(row, view) ?? {})) {
        const isSeen = fieldOf(table, name) ? sight.hasField(name) : sight.hasExtra(name);
        if (isSeen) values[name] = this.value(value, { depth: depth - 1 });
      }
    }
    return values;
  }

  #once<Value>(load: (context: RuleContext) => Value): Value {
    if (!this.#loaded.has(load)) this.#loaded.set(load, load(this.#context));
    return this.#loaded.get(load) as Value;
  }
}

/**
 * The way out of the backend. Every record in `answer`, in whatever shape, gets its captions, relations and derived
 * values, and loses what the caller may not see. One of which they see nothing is null, and is left out of lists.
 */
export function present(answer: unknown, records: Records, caller: Caller): unknown {
  const shown = new Presenter({ records, caller }).value(answer, {});
  if (isObject(shown)) presented.add(shown);
  return shown;
}
