/*
 * Starts a whole server on an in-memory database and calls its methods and endpoints as a guest, a
 * member and a staff account. One test feeds odd arguments to the features' methods and collects
 * the errors that aren't proper refusals. The other plants recognizable private values and
 * searches every outcome for them. Both gather their findings in a set and compare it with an
 * empty list, so one run reports all failures together.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { callEndpoint, createContext } from '../api/call.ts';
import { endpoints } from '../api/index.ts';
import type { Method } from '../methods/method.ts';
import { allMethods } from '../methods/run.ts';
import { isRelation } from '../records/fields.ts';
import { siteuserTable } from '../records/index.ts';
import { InputError } from '../records/inputError.ts';
import { startServer } from '../server.ts';
import { argumentsFor } from '../testing/argumentsFor.ts';
import { plantTelltales, type Planted } from '../testing/plantTelltales.ts';

/**
 * Port 0 lets the system pick a free port, so the test can't collide with a running server.
 */
const server = await startServer({ port: 0, dataFile: ':memory:' });
after(() => server.close());
const { backend } = server;
const { records, accounts, database, content } = backend;
/**
 * Holds the generic methods of the tables as well as the features' own; the first test below goes
 * through the features' own only.
 */
const methods = Object.entries(allMethods(content.methods, records));

function contextOf(siteuserId?: number) {
  const { installation_id } = accounts.register({});
  const token = siteuserId ? accounts.issueToken(siteuserId) : '';
  return createContext(backend, { installationId: installation_id, token, lang: '', root: server.url });
}

const callers = {
  guest: contextOf(),
  member: contextOf(records.create(siteuserTable, { mobile: '13977770002' }).id),
  staff: contextOf(records.create(siteuserTable, { mobile: '13977770003', is_staff: true }).id),
};

/** What a call answers or throws. Whatever it writes is undone. */
async function outcomeOf(call: () => unknown): Promise<unknown> {
  // The savepoint keeps the calls independent: without it, a deletion or a changed record would
  // alter what later calls find.
  database.exec('SAVEPOINT outcome');
  try {
    // The await matters: without it, the finally block would roll back before an asynchronous call
    // had finished writing.
    return await call();
  } catch (error) {
    return error;
  } finally {
    // Rolling back to a savepoint leaves it open, so it has to be released as well.
    database.exec('ROLLBACK TO outcome; RELEASE outcome');
  }
}

/** A feature's method may read any table, so it is asked for every planted record; a generic one for its table's. */
function callsOf(action: string, { args }: Method, planted: Planted[]): object[] {
  // The part before the dot names the table: qoruser_config_web.update belongs to qoruser_config.
  const isOwnTable = ({ table }: Planted) =>
    [`${table.name}_admin`, `${table.name}_web`, ...(table.servedAs ?? [])].includes(action.split('.')[0]);
  const calls = planted
    .filter((record) => Object.hasOwn(content.methods, action) || isOwnTable(record))
    .flatMap((record) => {
      const kwargs = argumentsFor(args, record) as object;
      const { table, data } = record;
      if (!isOwnTable(record)) return [kwargs];
      const relations = Object.keys(data).filter((name) => isRelation(table.fields[name]));
      // Each relation that the record has gives one more call, which filters by its value and also
      // tries to save it. A record with two relations thus makes three calls.
      const naming = relations.map((name) => ({
        ...kwargs,
        filters: { [`data__${name}`]: data[name] },
        formData: { [name]: data[name] },
      }));
      return [kwargs, ...naming];
    });
  // Many records lead to the same arguments; keyed by their JSON, equal calls run once.
  return [...new Map(calls.map((kwargs) => [JSON.stringify(kwargs), kwargs])).values()];
}

test('no method falls over an argument of the wrong type', async () => {
  const crashes = new Set<string>();
  for (const [action, { args }] of Object.entries(content.methods)) {
    const fitting = argumentsFor(args, { id: 1, uuid: 'none' }) as object;
    const odd = [null, '', 'x', -1, 0.5, 1e300, true, [], [null], {}];
    // One argument at a time is replaced while the others stay fitting, so that a check of one
    // can't hide the failure of another. Three arguments make 1 + 3 × 10 = 31 calls for each
    // caller.
    const calls = [
      fitting,
      ...Object.keys(args.shape).flatMap((key) => odd.map((value) => ({ ...fitting, [key]: value }))),
    ];
    for (const [who, context] of Object.entries(callers)) {
      for (const kwargs of calls) {
        const outcome = await outcomeOf(() => context.run(action, kwargs));
        if (outcome instanceof Error && !(outcome instanceof InputError))
          crashes.add(`${action}(${JSON.stringify(kwargs)}) as ${who}: ${outcome.message}`);
      }
    }
  }
  assert.deepEqual([...crashes], []);
});

test('nobody finds another person’s private values, by any method, table or relation', async (t) => {
  const { planted, victimId, leaksIn } = plantTelltales(backend);
  // The victim must see their own values here; otherwise an empty list of leaks would prove
  // nothing.
  const own = await contextOf(victimId).run('qoruser_member_admin.list', {});
  assert.ok(leaksIn(own).includes('siteuser.pshop_money'), 'the telltales can be found');

  const leaks = new Set<string>();
  const search = async (what: string, call: (context: typeof callers.guest) => unknown) => {
    for (const [who, context] of Object.entries(callers)) {
      const outcome = await outcomeOf(() => call(context));
      // An error's message is searched like an answer, since it could quote a private value too.
      for (const field of leaksIn(outcome instanceof Error ? outcome.message : outcome, who === 'staff'))
        leaks.add(`${what} tells ${field} to ${who}`);
    }
  };
  for (const [action, method] of methods) {
    for (const kwargs of callsOf(action, method, planted)) await search(action, ({ run }) => run(action, kwargs));
  }
  t.mock.method(console, 'error', () => {});
  // The victim's id goes in under several names, whichever of them an endpoint reads.
  const kwargs = { id: victimId, charge_id: victimId, siteuser_id: victimId };
  for (const path of Object.keys(endpoints)) await search(path, (context) => callEndpoint(path, kwargs, context));
  assert.deepEqual([...leaks], []);
});
