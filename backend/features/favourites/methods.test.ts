import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openStock } from '../../testing/openStock.ts';
import { carTable } from '../cars/tables.ts';
import { memberTable } from '../../records/index.ts';

const { records, run } = openStock();
const [one, other] = records.all(memberTable).map(({ uuid }) => uuid);
const carOf = (car_status: 'key_1' | 'key_2') => records.find(carTable, { car_status }, ['-id'])!;
const list = (member?: string, filters = {}) => run('collect_vehicle_admin.list', { limit: 999, filters }, member);

test('favourites are the caller’s own, whoever the filter names', () => {
  const owners = new Set(list(one).objects.map(({ data }: any) => data.member_uuid));
  assert.deepEqual([...owners], [one]);
  assert.deepEqual(list(one, { data__member_uuid: other }).objects, []);
  assert.deepEqual(list(undefined, { data__member_uuid: one }).objects, []);
});

test('a car is kept once, and favourites are narrowed by the car’s status', () => {
  const sold = carOf('key_2');
  const before = list(one).meta.total_count;
  const keep = () =>
    run('collect_vehicle_admin.create', { formData: { car_info_uuid: sold.uuid, member_uuid: other } }, one);
  assert.equal(keep().object.id, keep().object.id);
  assert.equal(list(one).meta.total_count, before + 1);
  assert.deepEqual(
    list(one, { data__car_status: 'key_2' }).objects.map(({ data }: any) => data.car_info_uuid),
    [sold.uuid],
  );
  assert.equal(list(one, { data__car_status: '' }).meta.total_count, before + 1);
});

test('a guest keeps nothing and has no member record', () => {
  assert.equal(
    run('collect_vehicle_admin.create', { formData: { car_info_uuid: carOf('key_1').uuid } }).status,
    'error',
  );
  assert.equal(run('qoruser_member_web.get_create_member').status, 'error');
});
