/*
 * Runs the generic actions as a guest, two members and staff against one engine, and checks what
 * each may read and write. The records stay from one test to the next, so a test looks at records
 * it made itself, filters by its own values or compares counts before and after. Calls through
 * `run` pass the caller's rights, while direct calls on `records` go round them to set up states
 * that no form could reach.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openEngine } from '../testing/openEngine.ts';
import {
  choice,
  defineRules,
  defineTable,
  int,
  manytomany,
  ownerRights,
  pictures,
  published,
  Refused,
  siteuser,
  text,
  toone,
} from './index.ts';

const brand = defineTable('brand', {
  fields: {
    name: text(),
    state: text({ default: 'open' }),
    margin: int({ caption: '毛利' }),
    sales: int({ readonly: true }),
    agent: siteuser(),
  },
  ...published,
  owner: 'agent',
  public: ['name', 'state'],
  publicWhen: { state: 'open' },
  versioned: true,
  servedAs: ['marque_web'],
});
/**
 * Covers each way a form's key can be treated: `title` is writable, `fee` is a field that is
 * dropped silently, `pickerIndex` is no field at all but tolerated, and a changed `state` is
 * refused.
 */
const saved = defineTable('saved', {
  fields: {
    member_uuid: toone('qoruser_member'),
    title: text(),
    state: choice({ new: '新', paid: '已付' }, { caption: '状态', default: 'new' }),
    fee: int(),
    slug: text(),
    photos: pictures(),
    brands: manytomany('brand', { caption: '品牌' }),
    after: toone('saved', { caption: '上一条' }),
  },
  owner: 'member_uuid',
  rights: ownerRights,
  writable: ['title', 'brands', 'after'],
  ignored: ['fee', 'pickerIndex'],
  updateWhen: { state: 'new' },
  deleteWhen: { state: 'new' },
});
/**
 * Owned through `saved`, two steps from the member. The token can't tell which holder is meant, so
 * the form has to name it.
 */
const line = defineTable('line', { fields: { saved: toone('saved') }, owner: 'saved', rights: ownerRights });

const savedRules = defineRules(saved, {
  beforeWrite: ({ data }) => ({ slug: data.title?.toUpperCase() }),
  afterWrite({ data }) {
    if (data.title === 'late') throw new Refused('太晚了');
  },
  beforeDelete({ data }) {
    if (data.title === 'kept') throw new Refused('不能删除');
  },
});

const { records, database, guest, ann, bob, staff } = openEngine({
  tables: { brand, saved, line },
  rules: { savedRules },
});
const save = (who: typeof ann, formData: object) => who.run('saved_web.create', { formData });

test('a member’s records are the member’s alone, and staff are members where they manage nothing', () => {
  // The form names bob as owner, but a member's owner field is dropped from the form and filled in
  // from the token, so the record is ann's.
  const { object } = save(ann, { title: 'mine', member_uuid: bob.member.uuid });
  assert.equal(ann.run('saved_admin.get', { uuid: object.uuid }).object.data.member_uuid, ann.member.uuid);
  for (const other of [bob, guest, staff]) {
    assert.deepEqual(other.run('saved_admin.list', { filters: { data__member_uuid: ann.member.uuid } }).objects, []);
    assert.equal(other.run('saved_admin.get', { uuid: object.uuid }).object, undefined);
    assert.equal(other.run('saved_admin.update', { id: object.id, formData: { title: 'theirs' } }).status, 'error');
    assert.equal(other.run('saved_admin.delete', { id: object.id }).status, 'error');
  }
  assert.equal(ann.run('saved_admin.get', { uuid: '' }).object, undefined);
});

test('a record belongs to whoever owns its holder', () => {
  const formData = { saved: save(ann, {}).object.uuid };
  // Bob fails first because ann's record is not one he can name in a relation, then because a line
  // without a holder belongs to nobody.
  assert.equal(bob.run('line_web.create', { formData }).status, 'error');
  assert.equal(bob.run('line_web.create', { formData: {} }).status, 'error');
  assert.equal(ann.run('line_web.create', { formData }).status, 'success');
  assert.deepEqual(
    [ann, bob].map((who) => who.run('line_web.list').meta.total_count),
    [1, 0],
  );
});

test('a form may send back the whole record with its working keys, but change only what is the member’s', () => {
  // `beforeWrite` made the slug "A", and sending that back unchanged needs no right. The update
  // then derives "B" from the new title, while `fee` stays null.
  const { id, data } = save(bob, { title: 'a', state: 'new', slug: '' }).object;
  const update = (changes: object) => bob.run('saved_web.update', { id, formData: { ...data, ...changes } });
  const { title, fee, slug } = update({ title: 'b', fee: 1, pickerIndex: 2 }).object.data;
  assert.deepEqual([title, fee, slug], ['b', null, 'B']);
  // The stored slug is "B" by now but `data` still holds "A", which would count as a change to a
  // field the member can't write.
  assert.equal(update({ slug: 'B', state: 'paid' }).message, '没有权限修改状态');
  assert.throws(() => update({ slug: 'B', colour: 'red' }), /没有字段 colour/);
});

test('a record from before its field took less can still be edited', () => {
  const { id } = save(bob, { title: 'a' }).object;
  const photos = [{ value: 'avatar/1.svg', width: 3 }];
  // Plain SQL puts in a picture without passing the field's schema. The later update succeeds
  // because a sent value equal to the stored one is skipped before it is validated.
  database.run(
    'UPDATE saved SET data = jsonb_set(data, ?, json(?)) WHERE id = ?',
    '$.photos',
    JSON.stringify(photos),
    id,
  );
  const { data } = bob.run('saved_web.get', { id }).object;
  assert.deepEqual(data.photos, photos);
  assert.equal(bob.run('saved_web.update', { id, formData: { ...data, title: 'b' } }).object?.data.title, 'b');
});

test('a write holds only in the states that allow it, and as the table’s rules say', () => {
  const { object } = save(ann, { title: 'kept' });
  assert.equal(ann.run('saved_web.delete', { id: object.id }).message, '不能删除');
  // `afterWrite` refuses only once the row has been written, so the title must still read "kept"
  // afterwards.
  assert.equal(ann.run('saved_web.update', { id: object.id, formData: { title: 'late' } }).message, '太晚了');
  assert.equal(records.update(saved, object, { state: 'paid' }).data.title, 'kept');
  for (const action of ['saved_web.update', 'saved_web.delete'])
    assert.equal(ann.run(action, { id: object.id }).message_type, 'wrong_state');
});

test('a relation names a record that exists and that the member may use', () => {
  const [open, closed] = ['open', 'closed'].map((state) => records.create(brand, { state }).uuid);
  const [own, others] = [ann, bob].map((who) => save(who, {}).object.uuid);
  assert.equal(save(ann, { after: own, brands: [open] }).status, 'success');
  // Another member's record and one that doesn't exist give the same message, so the answer
  // doesn't reveal which records exist.
  for (const after of [others, 'nothing']) assert.equal(save(ann, { after }).message, '上一条不存在或已被删除');
  // One unusable uuid refuses the whole list: two are added, only the open brand is counted, and 1
  // < 2.
  assert.equal(save(ann, { brands: [open, closed] }).message, '品牌不存在或已被删除');
  assert.equal(staff.run('brand_admin.create', { formData: { agent: 999 } }).status, 'error');
});

test('only staff write what is the company’s, and nobody what is the backend’s', () => {
  const formData = { name: 'x', sales: 5 };
  for (const who of [guest, ann]) assert.equal(who.run('brand_admin.create', { formData }).status, 'error');
  const { data } = staff.run('brand_admin.create', { formData }).object;
  // `sales` is readonly and dropped even for staff. `agent` stays null because staff name the
  // owner of a brand themselves instead of becoming it.
  assert.deepEqual([data.name, data.sales, data.agent], ['x', null, null]);
  assert.equal(guest.run('marque_web.list', { filters: { data__name: 'x' } }).objects.length, 1);
});

test('a filter or an order on a hidden field is refused, unless every listed record is seen whole', () => {
  records.create(brand, { margin: 30, agent: ann.id, state: 'closed' });
  for (const kwargs of [
    { filters: { data__margin__gte: 1 } },
    { filters: { margin: 30 } },
    { order_by: ['-data__margin__int'] },
  ]) {
    // Ann is refused too, although the brand with margin 30 is hers: without a filter on the
    // owner, her list also holds brands of which she sees only the public fields.
    for (const who of [guest, ann]) assert.equal(who.run('brand_web.list', kwargs).message, '没有权限按毛利查询');
    assert.equal(staff.run('brand_web.list', kwargs).status, 'success');
  }
  // Filtering by herself as agent leaves only brands that ann sees whole, so the margin may be
  // used. The same filter from bob names someone else and is refused.
  const ofAnn = { filters: { data__agent: ann.id, data__margin: 30 } };
  assert.equal(ann.run('brand_web.list', ofAnn).objects.length, 1);
  assert.equal(bob.run('brand_web.list', ofAnn).status, 'error');
  assert.deepEqual(bob.run('brand_web.list', { filters: { data__state: 'closed', data__margin: '' } }).objects, []);
});

test('a form from before a change undoes nothing', () => {
  const { object } = staff.run('brand_admin.create', { formData: { name: 'old' } });
  const send = (data: object) => staff.run('brand_admin.update', { id: object.id, formData: { ...data, name: 'new' } });
  const saved = send(object.data).object;
  assert.equal(send(saved.data).status, 'success');
  // Changes the brand after the form was loaded. Without the version check, the form's old `state`
  // of "open" would count as a change and reopen it.
  records.update(brand, object, { state: 'closed' });
  assert.equal(send(saved.data).message_type, 'stale');
});

test('accounts and stored files can’t be reached as tables, not even by staff', () => {
  for (const table of ['siteuser', 'pagestatic']) assert.equal(staff.run(`${table}_admin.list`).status, 'error');
});

test('only an id names the record to delete', () => {
  const { object } = staff.run('brand_admin.create', { formData: { name: 'y' } });
  const before = records.count(brand);
  // Loose conversion would turn some of these into ids: in JavaScript `Number(true)` is 1, and a
  // list of one id reads as that id. The final count shows that none of them deleted anything.
  for (const id of [true, null, [object.id], {}, 'all'])
    assert.equal(staff.run('brand_admin.delete', { id }).status, 'error');
  assert.equal(staff.run('brand_admin.delete', { id: String(object.id) }).status, 'success');
  assert.equal(records.count(brand), before - 1);
});
