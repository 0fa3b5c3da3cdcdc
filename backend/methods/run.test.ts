/*
 * Checks through an engine with one small table what the runner promises around a method:
 * rollback, checked arguments, audience, and one result for a repeated call. The methods come in
 * plain and `async` forms, because the runner opens the transaction at a different moment for
 * each. The tests share the stored rows and `isOpen`, so they compare counts and ids with earlier
 * ones instead of expecting an empty table.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { z } from 'zod';
import { clock, minutes } from '../clock.ts';
import { defineTable, int, published, refuse, Refused, type Records } from '../records/index.ts';
import { openEngine } from '../testing/openEngine.ts';
import { arg, forAll, forMembers, forStaff } from './index.ts';

const entry = defineTable('entry', { fields: { amount: int() }, ...published });
const end = z.enum(['well', 'refusal', 'refused', 'crash']);

/**
 * Creates the row before any failure, so a rollback that did not happen would show in the count.
 */
function write(records: Records, how: z.output<typeof end>) {
  const object = records.create(entry, { amount: 1 });
  if (how === 'refused') throw new Refused('余额不足');
  if (how === 'crash') throw new TypeError('a fault');
  return how === 'refusal' ? refuse('余额不足') : { status: 'success', object };
}

/**
 * Switches `give` between refusing and writing while its arguments and key stay the same.
 */
let isOpen = true;
const give = (records: Records, amount: number) =>
  isOpen ? { status: 'success', object: records.create(entry, { amount }) } : refuse('暂未开放');

const { records, guest, ann, bob, staff } = openEngine({
  tables: { entry },
  methods: {
    now: forAll({ end }, (args, context) => write(context.records, args.end)),
    later: forAll({ end }, async (args, context) => () => write(context.records, args.end)),
    echo: forMembers(
      { amount: arg.number(z.int().min(1, '至少 1 分')), note: arg.text, uuid: arg.uuid },
      (args) => args,
    ),
    figures: forStaff({}, () => 7),
    give: forMembers({ amount: z.int() }, (args, context) => give(context.records, args.amount)),
    giveLater: forMembers({ amount: z.int() }, async (args, context) => () => give(context.records, args.amount)),
  },
  doneOnce: ['give', 'giveLater'],
});

for (const action of ['now', 'later']) {
  test(`the writes of a method that answers ${action} are all or nothing`, async () => {
    const before = records.count(entry);
    for (const how of ['refusal', 'refused'])
      assert.deepEqual(await guest.run(action, { end: how }), refuse('余额不足'));
    // The `async` wrapper turns the throw of the plain method into a rejection, so one assertion
    // fits both forms.
    await assert.rejects(async () => guest.run(action, { end: 'crash' }), /a fault/);
    // 'never' is not in the enum, so the arguments are refused before the method runs.
    assert.equal((await guest.run(action, { end: 'never' })).message_type, 'invalid_argument');
    assert.equal(records.count(entry), before);
    assert.equal((await guest.run(action, { end: 'well' })).object.data.amount, 1);
    assert.equal(records.count(entry), before + 1);
  });
}

test('a method gets the arguments that it names, in their types, or is not run', () => {
  assert.deepEqual(ann.run('echo', { amount: '03', note: 138, uuid: '', price: 1 }), {
    amount: 3,
    note: '138',
    uuid: undefined,
  });
  assert.equal(ann.run('echo', { amount: 0 }).message, '至少 1 分');
  // None of these reads as a whole number, so the general message answers, not the one about the
  // minimum that 0 gets.
  for (const amount of [undefined, null, '', ' ', 'abc', '1e3', 1.5, NaN, true, [1], {}])
    assert.equal(ann.run('echo', { amount }).message, '参数无效：amount');
  assert.equal(ann.run('echo', 'amount').status, 'error');
});

test('a method is run only for those it is meant for', () => {
  assert.equal(guest.run('echo', { amount: 1 }).message_type, 'not_login');
  assert.deepEqual([ann.run('figures').message_type, staff.run('figures')], ['no_permission', 7]);
});

for (const action of ['give', 'giveLater']) {
  test(`the same ${action} with the same key is one, while what it made stands`, async (t) => {
    clock.stopAt('2026-12-30T12:00');
    t.after(clock.reset);
    const idOf = async ({ person = ann, amount = 5, key = 'a' } = {}): Promise<number> =>
      (await person.run(action, { amount }, key)).object.id;

    // Both calls start before either is awaited, so the second must get the record of the first
    // even then.
    const [first, second] = await Promise.all([idOf(), idOf()]);
    assert.equal(second, first);
    // Person, arguments and key each make a call a different one. An empty key switches the memory
    // off, so two such calls make two records.
    const others = [
      await idOf({ person: bob }),
      await idOf({ amount: 6 }),
      await idOf({ key: 'b' }),
      await idOf({ key: '' }),
      await idOf({ key: '' }),
    ];
    clock.advance(minutes(2) - 1);
    assert.equal(await idOf(), first);
    // Changing the record ends the memory of it: the same call creates anew. So does removing the
    // newest record below, and so does the time that passes after that.
    records.update(entry, { id: first }, { amount: 4 });
    others.push(await idOf());
    records.remove(entry, records.get(entry, others.at(-1))!);
    others.push(await idOf());
    clock.advance(minutes(2));
    others.push(await idOf());
    // The first id and the eight in `others` (five, then one each after the update, the removal
    // and the wait) must all differ: 1 + 8 = 9.
    assert.equal(new Set([first, ...others]).size, 9);
  });
}

test('a refusal is not remembered', () => {
  isOpen = false;
  assert.equal(ann.run('give', { amount: 9 }, 'c').message, '暂未开放');
  isOpen = true;
  assert.equal(ann.run('give', { amount: 9 }, 'c').status, 'success');
});
