/*
 * Runs an engine over five small linked tables and compares what a guest, two users and staff get
 * back for the same rows. One purchase, in which `ann` buys from a shop of `bob`, is created while
 * the module loads, and several tests add rows to the same database, so they share state. Requests
 * go through `run`, either to a table's list and get endpoints or to the `shapes` method, and the
 * assertions look at which fields survive and how deep relations reach.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { forAll } from '../methods/index.ts';
import type { Answer } from '../sample/person.ts';
import { openEngine } from '../testing/openEngine.ts';
import {
  choice,
  defineRules,
  defineTable,
  int,
  manytomany,
  published,
  shownAs,
  siteuser,
  text,
  toone,
} from './index.ts';

/**
 * Points at itself, so that a chain of tags can show at which depth relations stop.
 */
const tag = defineTable('tag', { fields: { name: text(), parent: toone('tag') }, ...published });
const shop = defineTable('shop', {
  fields: {
    name: text(),
    state: choice(['营业', '审核中']),
    licence: text(),
    merchant: siteuser(),
    tags: manytomany('tag'),
  },
  ...published,
  owner: 'merchant',
  public: { except: ['licence'] },
  publicWhen: { state: 'key_0' },
  tomany: [{ table: 'sale', field: 'shop' }],
});
/**
 * Sets neither public nor staff access, so a guest and staff alike get null for a sale.
 */
const sale = defineTable('sale', {
  fields: {
    buyer: siteuser({ shows: ['mobile'] }),
    shop: toone('shop', { only: ['name'] }),
    address: text(),
    code: text({ secret: true }),
  },
  owner: 'buyer',
  rights: { list: 'owner' },
});
const review = defineTable('review', {
  fields: { writer: siteuser(), sale: toone('sale'), shop: toone('shop') },
  ...published,
  depth: 3,
});
const ledger = defineTable('ledger', {
  fields: { holder: siteuser(), money: int() },
  owner: 'holder',
  rights: { list: 'owner' },
  flat: true,
});

/**
 * Counts the runs of `loadRate`. `once` keys its cache by the function itself, so the rule must
 * pass this one constant; a new arrow for each row would load again each time.
 */
let loads = 0;
const loadRate = () => (loads += 1);

const rules = {
  sale: defineRules(sale, {
    // Opens a sale to the merchant of its shop, which is how `bob` has a row in his sale list
    // though `ann` is the buyer.
    sharedWith: ({ records, caller }) => ({
      shop: { in: records.all(shop, { merchant: caller.siteuser?.id }).map(({ uuid }) => uuid) },
    }),
    beside: (row, { records }) => ({ _can_review: records.children(row, review, 'sale').length === 0 }),
  }),
  review: defineRules(review, {
    derived: (row, { records, once }) => ({ _rate: once(loadRate), _bought: records.related(row, 'sale', sale) }),
  }),
};

const methods = {
  shapes: forAll({}, (_, { records }) => {
    // Both rows are read without regard to the caller, so even a guest's answer starts out holding
    // ADDRESS and LICENCE and must lose them on the way out. `spread` and `merged` have no `data`,
    // so their records are recognised from the spread fields alone.
    const [[store], [order]] = [records.all(shop), records.all(sale)];
    return {
      nested: { deep: [[store]] },
      changed: { ...store, rank: 1, data: { ...store.data, name: '改名' } },
      spread: { id: store.id, ...store.data },
      merged: { ...order.data, ...store.data },
      others: [order],
      other: order,
      granted: shownAs(order, { only: ['address'] }),
    };
  }),
};

const { records, database, guest, ann, bob, staff } = openEngine({
  tables: { tag, shop, sale, review, ledger },
  rules,
  methods,
});

/**
 * Each step hands its new uuid on as the next parent, so `chain` ends as the uuid of 叶, which lies
 * under 枝, which lies under 根.
 */
const chain = ['根', '枝', '叶'].reduce<string | null>(
  (parent, name) => records.create(tag, { name, parent }).uuid,
  null,
)!;

/**
 * `key_0` is 营业, the state that `publicWhen` asks for; with `key_1` a guest gets null for the
 * shop.
 */
function addPurchase(state: 'key_0' | 'key_1' = 'key_0') {
  const store = records.create(shop, { name: '一店', state, licence: 'LICENCE', merchant: bob.id, tags: [chain] });
  const order = records.create(sale, { buyer: ann.id, shop: store.uuid, address: 'ADDRESS', code: 'CODE' });
  return records.create(review, { writer: ann.id, sale: order.uuid, shop: store.uuid });
}
addPurchase();

const firstOf = (who: typeof guest, table: string) => who.run(`${table}_web.list`).objects[0];

test('a relation shows a stranger what its own table does, and nothing of a table that says nothing', () => {
  for (const who of [guest, staff]) {
    const { data } = firstOf(who, 'review');
    assert.deepEqual([data.sale__toone, data._bought, data.shop__toone.data.tomany__sale__shop], [null, null, []]);
    assert.equal(data.shop__toone.data._state_display, '营业');
    assert.equal(data.shop__toone.data.licence, who === staff ? 'LICENCE' : undefined);
    assert.deepEqual(
      [data.writer__toone.nickname, data.writer__toone._display_nickname],
      ['138****1234', '138****1234'],
    );
    assert.doesNotMatch(JSON.stringify(data), /13800001234|13900005678|pshop_money|hashed/);
  }
});

test('a person’s id, and when they last did something, are told to nobody else', () => {
  const row = records.create(review, { writer: ann.id });
  const seen = ({ run }: typeof bob) => run('review_admin.get', { id: row.id }).object.data;
  const { writer, writer__toone: face } = seen(bob);
  assert.deepEqual([face.nickname, writer, face.id, face.last_modified], ['138****1234', ...Array(3).fill(undefined)]);
  assert.equal(seen(staff).writer, ann.id);
  // Filtering or sorting by the hidden writer would give away what the answer leaves out, so both
  // are refused.
  const ask = (by: object) => bob.run('review_admin.list', by).message_type;
  assert.deepEqual(
    [ask({ filters: { writer: ann.id } }), ask({ order_by: ['writer'] })],
    Array(2).fill('no_permission'),
  );
});

test('owners see their records whole, wherever they stand, but for the secrets', () => {
  const { data } = firstOf(ann, 'review');
  assert.deepEqual([data.sale__toone.data.address, data.writer__toone.pshop_money], ['ADDRESS', 777]);
  assert.equal(data.sale__toone._can_review, false);
  // `code` is secret even from the buyer, and the licence is hidden here because the shop belongs
  // to `bob`.
  assert.doesNotMatch(JSON.stringify(data), /CODE|hashed|LICENCE/);
});

test('a relation can show the other party more, or less', () => {
  const { mobile, pshop_money } = firstOf(bob, 'sale').data.buyer__toone;
  assert.deepEqual([mobile, pshop_money], ['13800001234', undefined]);
  assert.deepEqual(firstOf(ann, 'sale').data.shop__toone.data, { name: '一店' });
});

test('a record that is not public yet is its owner’s alone, also through a relation', () => {
  const { uuid } = addPurchase('key_1');
  const shopFor = (who: typeof guest) => who.run('review_web.get', { uuid }).object.data.shop__toone;
  assert.deepEqual([shopFor(guest), shopFor(bob).data.name], [null, '一店']);
});

test('a method’s own answer is filtered in whatever shape it has', () => {
  // `granted` is set apart because `shownAs` lets its address through, which the pattern below
  // would reject.
  const { granted, ...answer } = guest.run('shapes');
  assert.doesNotMatch(JSON.stringify(answer), /LICENCE|ADDRESS|CODE|13900005678/);
  // A hidden record drops out of a list but leaves null under a key of its own.
  assert.deepEqual([answer.others, answer.other, granted.data], [[], null, { address: 'ADDRESS' }]);
  assert.deepEqual([answer.changed.rank, answer.changed.data.name, answer.merged.name], [1, '改名', '一店']);
  assert.equal(answer.spread.tags__manytomany[0].data.name, '叶');
  assert.equal(bob.run('shapes').nested.deep[0][0].data.licence, 'LICENCE');
});

test('relations go as deep as the answered table says, and a flat table has no `data`', () => {
  const parentOf = (row: Answer) => row.data.parent__toone;
  // A listed shop starts at depth 2, its tag stands at 1 and the tag's parent 枝 at 0, where no
  // relation is followed, so 根 is missing. A `review` starts at 3, which puts its shop at 2 and
  // still reaches 枝.
  assert.equal(parentOf(parentOf(firstOf(guest, 'shop').data.tags__manytomany[0])), undefined);
  assert.equal(parentOf(firstOf(guest, 'review').data.shop__toone.data.tags__manytomany[0]).data.name, '枝');
  records.create(ledger, { holder: ann.id, money: 5 });
  assert.deepEqual([firstOf(ann, 'ledger').money, firstOf(ann, 'ledger').data], [5, undefined]);
});

test('a long list costs no more queries than a short one', (t) => {
  for (let count = 0; count < 30; count += 1) addPurchase();
  // Without a replacement the mock still calls the real `all`, so it merely counts queries.
  const queries = t.mock.method(database, 'all').mock;
  const costOf = (limit: number) => {
    queries.resetCalls();
    loads = 0;
    ann.run('review_web.list', { limit });
    return [queries.callCount(), loads];
  };
  assert.deepEqual(costOf(30), costOf(2));
});
