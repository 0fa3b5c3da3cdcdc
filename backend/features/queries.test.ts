import assert from 'node:assert/strict';
import { test } from 'node:test';
import { allMethods } from '../methods/run.ts';
import type { Table } from '../records/index.ts';
import { InputError } from '../records/inputError.ts';
import { isRefusal } from '../records/refused.ts';
import type { Guest, Person } from '../sample/person.ts';
import { argumentsFor } from '../testing/argumentsFor.ts';
import { multiplyRecords } from '../testing/multiplyRecords.ts';
import { openTestBackend } from '../testing/openTestBackend.ts';
import { plantTelltales } from '../testing/plantTelltales.ts';
import { samplePromoters } from './promoters/sample.ts';

const world = openTestBackend();
const { backend, records } = world;
const { database, content } = backend;

interface Call {
  action: string;
  kwargs: object;
  caller: Guest;
}

interface Statements {
  reads: string[];
  writes: number;
}

/** Those of the call that is being watched. */
let statements: Statements = { reads: [], writes: 0 };
const [all, run] = [database.all.bind(database), database.run.bind(database)];
database.all = (sql, ...values) => (statements.reads.push(sql), all(sql, ...values));
database.run = (sql, ...values) => (statements.writes++, run(sql, ...values));

/** Null for a call that is refused. Whatever it writes is undone. */
async function statementsOf({ action, kwargs, caller }: Call) {
  database.exec('SAVEPOINT call');
  try {
    records.settle();
    statements = { reads: [], writes: 0 };
    return isRefusal(await caller.attempt(action, kwargs)) ? null : { ...statements, reads: [...statements.reads] };
  } catch (error) {
    if (error instanceof InputError) return null;
    throw error;
  } finally {
    database.exec('ROLLBACK TO call; RELEASE call');
  }
}

/** The person's own oldest record, or anybody's; and the records that it names. */
function examplesOf(table: Table, { siteuserId, memberUuid }: Person) {
  const own = table.owner && records.find(table, { [table.owner]: { in: [siteuserId, memberUuid] } }, ['id']);
  const row = own || records.find(table, {}, ['id'])!;
  const named = Object.entries(table.fields).flatMap(([name, field]) =>
    field.kind === 'toone' ? records.relatedAll(row, name, records.table(field.table)) : [],
  );
  return [row, ...named];
}

/** What can't be guessed from a method's arguments. */
const givenArguments: Record<string, object> = {
  'qorcoupon_item_web.checkout_coupon_item_list': { item_type: 'qorprod' },
  'qorcheckin_user.new_get_calendar': { year: 2026, month: 12 },
  'qorreview_web.list_review': { type: 'reviewed' },
  'qorreview_web.get_tag_andi_tem': { item_type: 'product' },
  'qorbaidu_product_image.search': { image: 'goods/oil-gold.svg' },
};

/** Every table's list whole, and every method of a feature aimed at a record of each table in turn. */
function callsOf(caller: Person): Call[] {
  const tables = [...records.tables.values()];
  const examples = tables.flatMap((table) => examplesOf(table, caller));
  const lists = new Set(tables.map(({ name }) => `${name}_admin.list`));
  return Object.entries(allMethods(content.methods, records))
    .filter(([action]) => lists.has(action) || Object.hasOwn(content.methods, action))
    .flatMap(([action, { args }]) => {
      const guesses = examples.map((example) => argumentsFor(args, example) as object);
      const texts = [givenArguments[action], ...guesses].map((kwargs) => JSON.stringify({ ...kwargs, limit: 0 }));
      return [...new Set(texts)].map((text) => ({ action, kwargs: JSON.parse(text), caller }));
    });
}

test('no call makes more queries for more records', async () => {
  // They leave no table empty.
  plantTelltales(backend);
  const callers = [world.member, world.staff, world.person(samplePromoters.running)];
  // The coupon picker advises by the last basket.
  world.member.run('qorprod_order.get_checkout_data');
  const answered: { call: Call; few: Statements }[] = [];
  for (const call of callers.flatMap(callsOf)) {
    const few = await statementsOf(call);
    if (few) answered.push({ call, few });
  }

  multiplyRecords(backend);
  const growing = new Map<string, string>();
  for (const { call, few } of answered) {
    const many = await statementsOf(call);
    // What writes each record, such as selecting a whole cart, may read each too.
    if (many && many.writes <= few.writes && many.reads.length > few.reads.length)
      growing.set(call.action, `${few.reads.length} queries became ${many.reads.length}`);
  }
  assert.deepEqual(Object.fromEntries(growing), {});
});
