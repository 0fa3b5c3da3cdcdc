import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { startServer } from '../server.ts';
import { TestApp } from '../testing/client.ts';
import { defineTable, siteuser, text, toone } from './schema.ts';

const own = { list: 'owner', create: 'owner', update: 'owner', delete: 'owner' } as const;
const tables = [
  defineTable('qoruser_member', { siteuser_id: siteuser }),
  defineTable('brand', { name: text }),
  defineTable(
    'saved',
    { member_uuid: toone('qoruser_member'), title: text, state: text },
    { owner: 'member_uuid', rights: own, writable: ['title'] },
  ),
  defineTable(
    'offer',
    { state: text, price: text },
    { rights: { list: 'all', create: 'staff', update: 'member', delete: 'staff' }, writable: ['state'] },
  ),
];

let server: Awaited<ReturnType<typeof startServer>>;
let guest: TestApp;
let ann: TestApp;
let bob: TestApp;
let staff: TestApp;

async function openAs(data: object): Promise<TestApp> {
  const app = await TestApp.open(server);
  await app.logIn(server.backend.records.create('siteuser', { ...data }).id);
  return app;
}

before(async () => {
  server = await startServer({ port: 0, dataFile: ':memory:', content: { tables, methods: {}, seed: () => {} } });
  guest = await TestApp.open(server);
  [ann, bob, staff] = await Promise.all([
    openAs({ nickname: 'Ann' }),
    openAs({ nickname: 'Bob' }),
    openAs({ is_staff: true }),
  ]);
});
after(() => server.close());

test('a member’s records are the member’s alone', async () => {
  const { object } = await ann.run('saved_web.create', { formData: { title: 'mine', member_uuid: 'somebody else' } });
  assert.equal((await ann.run('saved_admin.list')).objects.length, 1);
  for (const other of [bob, guest]) {
    assert.equal(
      (await other.run('saved_admin.list', { filters: { data__member_uuid: object.data.member_uuid } })).objects.length,
      0,
    );
    assert.equal((await other.run('saved_admin.get', { uuid: object.uuid })).object, undefined);
    assert.equal(
      (await other.run('saved_admin.update', { id: object.id, formData: { title: 'theirs' } })).status,
      'error',
    );
    assert.equal((await other.run('saved_admin.delete', { id: object.id })).status, 'error');
  }
  assert.equal((await staff.run('saved_admin.list')).objects[0].data.title, 'mine');
});

test('a form may send back fields that are not the member’s to change, unchanged', async () => {
  const { object } = await bob.run('saved_web.create', { formData: { title: 'a', state: '' } });
  const { data } = object;
  assert.equal(
    (await bob.run('saved_web.update', { id: object.id, formData: { ...data, title: 'b' } })).object.data.title,
    'b',
  );
  const refused = await bob.run('saved_web.update', { id: object.id, formData: { ...data, state: 'paid' } });
  assert.match(refused.message, /state/);
});

test('only staff write what is the company’s', async () => {
  for (const app of [guest, ann])
    assert.equal((await app.run('brand_admin.create', { formData: { name: 'x' } })).status, 'error');
  assert.equal((await staff.run('brand_admin.create', { formData: { name: 'x' } })).object.data.name, 'x');
  assert.equal((await guest.run('brand_admin.list')).objects.length, 1);
});

test('a member may set only the named fields of a shared record', async () => {
  const { object } = await staff.run('offer_admin.create', { formData: { state: 'open', price: '9' } });
  assert.equal((await guest.run('offer_admin.update', { id: object.id, formData: { state: 'held' } })).status, 'error');
  assert.equal(
    (await ann.run('offer_admin.update', { id: object.id, formData: { state: 'held' } })).object.data.state,
    'held',
  );
  assert.equal((await ann.run('offer_admin.update', { id: object.id, formData: { price: '1' } })).status, 'error');
});

test('accounts and stored files can’t be reached as tables, not even by staff', async () => {
  for (const table of ['siteuser', 'pagestatic'])
    assert.equal((await staff.run(`${table}_admin.list`)).status, 'error');
});

test('only an id names the record to delete', async () => {
  const { object } = await staff.run('brand_admin.create', { formData: { name: 'y' } });
  for (const id of [true, null, [object.id], {}, 'all'])
    assert.equal((await staff.run('brand_admin.delete', { id })).message_type, 'not_found');
  assert.equal((await staff.run('brand_admin.delete', { id: String(object.id) })).status, 'success');
});
