/*
 * Exercises the admin methods as a guest, a member, a newcomer and staff, and checks what the
 * rules derive, refuse, book or delete. The helpers send whole records as a form does, so a copy
 * loaded before another change counts as stale and has to be loaded again. The test with the
 * booking table opens an engine of its own; the others work on the one test backend.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { clock, days } from '../../clock.ts';
import { pointsTable } from '../../payments/index.ts';
import { defineTable, memberTable, toone, type Table } from '../../records/index.ts';
import { openEngine } from '../../testing/openEngine.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { carRules } from '../cars/rules.ts';
import { brandTable } from '../catalogue/tables.ts';
import { carDetailTable, carTable, equipmentTable, promotionTable } from '../cars/tables.ts';
import { contractEntryTable } from '../contracts/tables.ts';
import { keptCarTable } from '../favourites/tables.ts';
import { visitTable } from '../history/tables.ts';
import { leadTable } from '../leads/tables.ts';
import { storeTable } from '../stores/tables.ts';

const { backend, records, guest, member, newcomer, staff } = openTestBackend();

type Listed = { id: number; uuid: string; data: Record<string, unknown> };

/**
 * Newest first, so `[0]` is the latest record and `.at(-1)` the oldest of those listed.
 */
const list = (table: string, filters = {}, limit = 200): Listed[] =>
  staff.run(`${table}_admin.list`, { filters, limit, order_by: ['-id', 'uuid'] }).objects;
const create = (table: string, formData: object): Listed => staff.run(`${table}_admin.create`, { formData }).object;
/** Saves as a form does: the whole record as it was loaded, with the changes. */
const save = (table: string, { id, data }: Listed, changes: object, as = staff) =>
  as.attempt(`${table}_admin.update`, { id, formData: { ...data, ...changes } });
const load = (table: string, uuid: string) => list(table, { uuid })[0];
/**
 * Longitude comes first. The other way round, 91.1 would be a latitude beyond 90, which a test
 * below expects to be refused.
 */
const newStore = { name: '新店', lon_lat: '91.1,29.6' };

test('the figures follow the cars, and only a car that became sold today is a deal', () => {
  // The sample data has a car become sold on the day of seeding, so a day must pass before the
  // count of today's deals starts at 0.
  clock.advance(days(1));
  const before = staff.run('vehicle_statistics');
  assert.equal(before.jrcs_car, 0);

  const [[soldLongAgo], [onSale]] = ['key_2', 'key_1'].map((status) => list('car_info', { data__car_status: status }));
  // Saving a car that was sold earlier must not renew its date of sale, or it would count among
  // today's deals.
  assert.equal(save('car_info', soldLongAgo, { car_color: '白' }).status, 'success');
  save('car_info', onSale, { car_status: 'key_2' });
  create('car_info', { audit_status: 'key_0' });
  // The created car adds to `sh_car` alone. The sold one leaves `zs_car` and is the single deal,
  // while the recoloured one changes no figure.
  assert.deepEqual(staff.run('vehicle_statistics'), {
    sh_car: before.sh_car + 1,
    zs_car: before.zs_car - 1,
    jrcs_car: 1,
  });

  save('car_info', load('car_info', onSale.uuid), { car_status: 'key_1' });
  assert.equal(staff.run('vehicle_statistics').jrcs_car, 0);
});

test('a car’s series and model are its brand’s, for staff too', () => {
  const [car] = list('car_info', {}, 1);
  // The first save sends the old series with the new brand, so the series is refused; the second
  // leaves the model without its series.
  const other = records.find(brandTable, { uuid: { not: String(car.data.brand_uuid) } })!;
  assert.equal(save('car_info', car, { brand_uuid: other.uuid }).message, '车系与品牌不符，请重新选择');
  assert.equal(save('car_info', car, { series_uuid: null }).message, '车型与车系不符，请重新选择');
});

test('figures, roles, departments, and writing are for staff', () => {
  // Three reading calls and nine writing ones are tried by two callers, 24 refusals in all. The
  // ids belong to real records, so a missing record can't be the reason.
  const calls: [string, object?][] = [
    ['vehicle_statistics'],
    ['qoruser_role_admin.list'],
    ['qoruser_department_admin.list'],
    ...[carTable, storeTable, memberTable].flatMap((table: Table): [string, object][] => [
      [`${table.name}_admin.create`, { formData: newStore }],
      [`${table.name}_admin.update`, { id: records.find(table, {})!.id, formData: { name: '改名' } }],
      [`${table.name}_admin.delete`, { id: records.find(table, {})!.id }],
    ]),
  ];
  for (const [method, kwargs] of calls) {
    for (const caller of [guest, newcomer]) assert.equal(caller.attempt(method, kwargs).status, 'error', method);
  }
  // The list itself is open to a newcomer, so searching for another's name gives an empty result
  // instead of an error.
  assert.deepEqual(newcomer.run('qoruser_member_admin.list', { filters: { data__name__icontains: '周' } }).objects, []);
});

test('a store’s manager shows others a name alone', () => {
  const [{ data }] = guest.run('store_info_admin.list', { limit: 1 }).objects;
  assert.deepEqual(data.member_uuid__toone.data, { name: '周予安' });
});

test('whether a record is on sale, and its picture, are the backend’s', () => {
  const sent = { is_onsale: true, image: 'x.png' };
  // The last value is the `is_onsale` to expect. Four forms send its opposite and one sends none,
  // so a value taken over from the form would fail.
  const cases: [string, object, boolean][] = [
    ['car_info', { ...sent, car_status: 'key_0' }, false],
    ['car_info', { is_onsale: false, car_status: 'key_1' }, true],
    ['store_info', { ...newStore, ...sent, is_on: false }, false],
    ['store_info', { ...newStore, is_on: true }, true],
    ['qoruser_member', sent, false],
  ];
  for (const [table, form, isOnSale] of cases) {
    const { uuid, data } = create(table, form);
    assert.deepEqual([data.is_onsale, data.image], [isOnSale, null], table);
    assert.equal(list(table, { uuid, data__is_onsale: isOnSale }).length, 1);
    assert.equal(list(table, { uuid, data__is_onsale: !isOnSale }).length, 0);
  }
});

test('numbers come as texts, and a refusal names the row', () => {
  // An empty text means no value and becomes null, not 0.
  const { data } = create('car_info', { mileage: '850.50', transfer_num: '03', score: '' });
  assert.deepEqual([data.mileage, data.transfer_num, data.score], [850.5, 3, null]);

  // Relations are checked too: a uuid that no record has is refused, alone or within a list, and a
  // name of blanks counts as missing.
  const cases: [string, object, string][] = [
    ['car_info', { mileage: '三万' }, '表显里程必须是数字'],
    ['car_info', { transfer_num: -1 }, '过户次数不能小于0'],
    ['car_info', { city_regions_uuid: 'none' }, '车源地-市不存在或已被删除'],
    ['car_info', { item_uuid: 'none' }, '优惠金额不存在或已被删除'],
    ['store_info', { ...newStore, name: ' ' }, '请填写门店名称'],
    ['store_info', { ...newStore, lon_lat: '' }, '请填写经纬度'],
    ['store_info', { ...newStore, lon_lat: '91.1' }, '经纬度格式不正确'],
    ['store_info', { ...newStore, lon_lat: '29.6,91.1' }, '经纬度格式不正确'],
    ['qoruser_member', { fans_count: '-2' }, '粉丝数量不能小于0'],
    ['qoruser_member', { department_uuids: ['none'] }, '部门不存在或已被删除'],
  ];
  for (const [table, formData, message] of cases)
    assert.equal(staff.attempt(`${table}_admin.create`, { formData }).message, message);
});

test('a form that was loaded before a change can’t undo it', () => {
  const cases: [Table, object][] = [
    [carTable, { car_status: 'key_5' }],
    [storeTable, { address: '别处' }],
    [memberTable, { growth: 9 }],
  ];
  for (const [table, meanwhile] of cases) {
    const loaded = list(table.name).at(-1)!;
    // Changes the record behind the form's back: `loaded` keeps the old data, and saving it whole
    // would write the old value over this one.
    records.update(table, loaded, meanwhile);
    assert.equal(save(table.name, loaded, { name: '改名' }).message_type, 'stale', table.name);
    // The same change passes from a fresh copy, so it is the age of the form that was refused, not
    // the name.
    assert.equal(save(table.name, load(table.name, loaded.uuid), { name: '改名' }).status, 'success');
  }
});

test('a member changes their own name and no right; made staff, they have the rights at once', () => {
  const own = () => newcomer.run('qoruser_member_admin.list').objects[0];
  const [role] = list('qoruser_role', { data__name: '管理员' });
  for (const change of [{ is_staff: true }, { role_uuid: role.uuid }])
    assert.equal(save('qoruser_member', own(), change, newcomer).message_type, 'no_permission');
  // Points and an account that are sent along are ignored without a refusal, unlike the rights
  // above; the name alone is saved.
  const { data } = save('qoruser_member', own(), { name: '桑吉', credit: 900, siteuser_id: 1 }, newcomer).object;
  assert.deepEqual([data.name, data.credit, data.siteuser_id], ['桑吉', 0, newcomer.siteuserId]);

  save('qoruser_member', own(), { is_staff: true, role_uuid: role.uuid });
  assert.ok(newcomer.run('vehicle_statistics').zs_car > 0);
  const made = load('qoruser_member', newcomer.memberUuid);
  // The rule compares the account being changed with the caller's own, so the same change passes
  // in the next step, where another member of staff makes it.
  assert.equal(save('qoruser_member', made, { is_staff: false }, newcomer).message, '不能取消自己的员工身份');
  save('qoruser_member', made, { is_staff: false });
  // The role stays on the record, yet without `is_staff` it gives no rights.
  assert.equal(own().data.role_uuid__toone.data.name, '管理员');
  assert.equal(newcomer.attempt('vehicle_statistics').status, 'error');
});

test('points that staff change are booked, and a nickname is found but does not become the name', () => {
  const before = member.points;
  // This is part of the newcomer's nickname, which the search reads because that member has no
  // name of their own.
  const [found, ...others] = list('qoruser_member', { data__name__icontains: '0002' });
  assert.deepEqual([found.uuid, others], [newcomer.memberUuid, []]);
  // The loaded form holds the nickname as its name and sends it back. The rule sees that it equals
  // the account's nickname and keeps the stored name missing.
  save('qoruser_member', found, { growth: '07' });
  assert.equal(records.get(memberTable, found.id)!.data.name, null);

  // The credit goes out as a text, and what gets booked is the difference: the newest ledger entry
  // is -30, not the new total.
  save('qoruser_member', load('qoruser_member', member.memberUuid), { credit: String(before - 30) });
  assert.equal(member.points, before - 30);
  assert.equal(records.find(pointsTable, { siteuser_id: member.siteuserId }, ['-id'])!.data.credit, -30);
});

test('a member without an account gets no points, as they could not be booked', () => {
  const refusal = '该会员还没有账号，不能调整积分';
  // A new record's points are compared with 0, so 50 is a change that needs an account, while the
  // 0 of the next record is none.
  assert.equal(staff.attempt('qoruser_member_admin.create', { formData: { credit: 50 } }).message, refusal);
  const { uuid } = create('qoruser_member', { credit: 0 });
  assert.equal(save('qoruser_member', load('qoruser_member', uuid), { credit: '50' }).message, refusal);
  assert.equal(save('qoruser_member', load('qoruser_member', uuid), { name: '桑吉' }).object.data.credit, 0);
});

test('what is in use is not deleted; a deleted car takes along what was only about it', () => {
  // Gives the message of a refusal, or undefined once the record is deleted.
  const remove = (table: string, { id }: { id: number }) => staff.attempt(`${table}_admin.delete`, { id }).message;
  const manager = create('qoruser_member', {});
  const store = create('store_info', { ...newStore, member_uuid: manager.uuid });
  const car = create('car_info', { store_info_uuid: store.uuid });
  const ofCar = { car_info_uuid: car.uuid };
  // Records of these five tables are only about the car and go with it, whereas a contract stops
  // the deletion.
  const parts: Table[] = [carDetailTable, equipmentTable, promotionTable, keptCarTable, visitTable];
  const made = parts.map((table) => records.create(table, ofCar));
  const [lead, contract] = [records.create(leadTable, ofCar), records.create(contractEntryTable, ofCar)];

  assert.equal(remove('qoruser_member', load('qoruser_member', newcomer.memberUuid)), '该会员已有账号，不能删除');
  assert.equal(remove('store_info', store), '该门店还有车辆，不能删除');
  assert.equal(remove('car_info', car), '该车辆已有合同，不能删除');
  const left = () => parts.filter((table, index) => records.get(table, made[index].id));
  // A refused deletion must leave all of them in place, so none may be removed before the contract
  // is noticed.
  assert.deepEqual(left(), parts);

  records.remove(contractEntryTable, contract);
  assert.equal(remove('car_info', car), undefined);
  assert.deepEqual(left(), []);
  // The lead outlives its car, with the reference emptied instead of pointing at a deleted record.
  assert.equal(records.get(leadTable, lead.id)!.data.car_info_uuid, null);
  assert.equal(remove('qoruser_member', manager), undefined);
  assert.equal(load('store_info', store.uuid).data.member_uuid, null);
  assert.equal(remove('store_info', store), undefined);
});

test('a table that names cars keeps them without saying so', () => {
  // The table exists in this test alone, so the car rules can't know it by name, and the refusal
  // speaks of business records in general.
  const bookingTable = defineTable('booking', { fields: { car_uuid: toone('car_info') } });
  const tables = Object.fromEntries([...backend.content.tables, bookingTable].map((table) => [table.name, table]));
  const engine = openEngine({ tables, rules: { carRules } });
  const { id, uuid } = engine.records.create(carTable, {});
  engine.records.create(bookingTable, { car_uuid: uuid });
  assert.equal(engine.staff.run('car_info_admin.delete', { id }).message, '该车辆已有业务记录，不能删除');
});

test('the pickers offer the sample records’ relations by name', () => {
  for (const table of [carTable, storeTable, memberTable] as Table[]) {
    const rows = records.all(table);
    for (const [name, field] of Object.entries(table.fields)) {
      if (!('table' in field) || field.table === 'siteuser') continue;
      // A picker is filled from the admin list, here with at most 200 entries, and the relations
      // in use must be among them.
      const offered = new Map(list(field.table).map(({ uuid, data }) => [uuid, data.name]));
      const used = rows.flatMap(({ data }) => data[name] ?? []) as string[];
      assert.ok([...offered.values()].every(Boolean), `${field.table} has an entry without a name`);
      // `every` holds for an empty list as well, so the length is tested too: a relation that no
      // sample record uses fails here.
      assert.ok(used.length > 0 && used.every((uuid) => offered.has(uuid)), `${table.name}.${name}`);
    }
  }
});
