import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Answer } from '../backend/sample/person.ts';
import { pageList, tabs, type PageSlug } from '../src/config/pageList.ts';
import type { HandOffs } from './handOver.ts';
import { accountOf, callAs, type RunningBackend } from './logIn.ts';
import { MEMBER } from './people.ts';

interface SampleRecord {
  id: number;
  uuid: string;
  data: Record<string, Answer>;
}

/** The ways to find something in the sample data. Those that answer one record throw where there is none. */
export interface Sample {
  /** The id of the visitor's account. */
  me: number;
  /** The first record of a table, whoever owns it. */
  first(table: string, filters?: Record<string, unknown>): SampleRecord;
  all(table: string, filters?: Record<string, unknown>): SampleRecord[];
  /** The first of the `objects` that a method answers the visitor, just as a list page gets it. */
  listed(method: string, kwargs?: object): Promise<SampleRecord>;
  /** Any method's result, called as the visitor. */
  call(method: string, kwargs?: object): Promise<Answer>;
}

type Found<Value> =
  Record<string, Value> | ((sample: Sample) => Record<string, Value> | Promise<Record<string, Value>>);

/** How a page is come to. One that has none is opened by the sample member, without parameters. */
export interface Visit {
  /** Tells several visits of one page apart. */
  name?: string;
  /** The visitor's number. */
  as?: string;
  params?: Found<string | number | boolean>;
  storage?: Found<unknown>;
  locals?: Found<unknown>;
}

/** What each file in visits/ exports, by the pages' slugs. */
export type Visits = Partial<Record<PageSlug, Visit | Visit[]>>;

export interface PageVisit extends Visit {
  slug: string;
  /** The slug without its app, and the visit's name after a dot. */
  label: string;
  as: string;
  isTab: boolean;
}

export interface Arrival extends HandOffs {
  /** The page's address in the app, with its parameters. */
  path: string;
}

const tabSlugs: string[] = tabs.map(([slug]) => slug);

async function readVisits(): Promise<Visits> {
  const folder = join(import.meta.dirname, 'visits');
  const declared: Visits = {};
  for (const file of readdirSync(folder)) {
    const visits: Visits = (await import(join(folder, file))).default;
    for (const [slug, visit] of Object.entries(visits) as [PageSlug, Visit | Visit[]][]) {
      declared[slug] = [declared[slug] ?? [], visit].flat();
    }
  }
  return declared;
}

const declared = await readVisits();

/** Every page of the page list, once for each of its visits. */
export const pageVisits: PageVisit[] = pageList.flatMap((slug) =>
  [declared[slug] ?? {}].flat().map((visit) => ({
    ...visit,
    slug,
    label: slug.replace('app_usedcar-', '') + (visit.name ? `.${visit.name}` : ''),
    as: visit.as ?? MEMBER,
    isTab: tabSlugs.includes(slug),
  })),
);

/** The visits of a page by its slug or its label, in which "*" stands for any letters. */
export function findVisits(pattern: string): PageVisit[] {
  const whole = new RegExp(`^${pattern.split('*').map(RegExp.escape).join('.*')}$`);
  const found = pageVisits.filter(({ slug, label }) => [slug, label, label.split('.')[0]].some((n) => whole.test(n)));
  if (found.length === 0) throw new Error(`No page is called "${pattern}": write car_detail, or 'car_*' for several`);
  return found;
}

function sampleFor(server: RunningBackend, { as, label }: PageVisit): Sample {
  const need = (record: SampleRecord | undefined, source: string, query: object) => {
    if (!record) throw new Error(`The visit of ${label} finds nothing in ${source} with ${JSON.stringify(query)}`);
    return record;
  };
  const { records } = server.backend;
  const all: Sample['all'] = (table, filters = {}) =>
    records.page(records.table(table), {}, { filters }, () => {}).objects;
  const call: Sample['call'] = (method, kwargs) => callAs(server, as, method, kwargs);
  return {
    me: accountOf(server.backend, as),
    all,
    call,
    first: (table, filters = {}) => need(all(table, filters)[0], table, filters),
    listed: async (method, kwargs = {}) => need((await call(method, kwargs)).objects?.[0], method, kwargs),
  };
}

/** Looks up in a backend's data what a visit needs. */
export async function arrivalOf(visit: PageVisit, server: RunningBackend): Promise<Arrival> {
  const sample = sampleFor(server, visit);
  const find = async (found: Found<unknown> = {}) => (typeof found === 'function' ? found(sample) : found);
  const query = Object.entries(await find(visit.params))
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&');
  const tabPath = visit.slug === tabSlugs[0] ? '/' : `/?tab=${visit.slug}`;
  return {
    path: visit.isTab ? tabPath : `/${visit.slug}${query && `?${query}`}`,
    storage: await find(visit.storage),
    locals: await find(visit.locals),
  };
}
