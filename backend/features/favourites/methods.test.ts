/*
 * Checks that favourites stay with the caller whatever member the arguments name, and that a car
 * is kept once. Two sample buyers act on one opened backend, and lists are taken with a high limit
 * so that a page's end doesn't hide rows.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Guest } from '../../sample/person.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { carTable } from '../cars/tables.ts';
import { sampleBuyers } from '../members/sample.ts';

const world = openTestBackend();
const { records, guest } = world;
const [one, other] = sampleBuyers(world);
const carOf = (car_status: 'key_1' | 'key_2') => records.find(carTable, { car_status }, ['-id'])!;
const list = (person: Guest, filters = {}) => person.run('collect_vehicle_admin.list', { limit: 999, filters });

test('favourites are the caller’s own, whoever the filter names', () => {
  const owners = new Set(list(one).objects.map(({ data }: { data: { member_uuid: string } }) => data.member_uuid));
  assert.deepEqual([...owners], [one.memberUuid]);
  assert.deepEqual(list(one, { data__member_uuid: other.memberUuid }).objects, []);
  assert.deepEqual(list(guest, { data__member_uuid: one.memberUuid }).objects, []);
});

test('a car is kept once, and favourites are narrowed by the car’s status', () => {
  // This car must not be a favourite yet, nor may another sold one be, or the counts and the list
  // below would differ.
  const sold = carOf('key_2');
  const before = list(one).meta.total_count;
  // Another member is named on purpose: the new row must still count among the caller's own.
  const keep = () =>
    one.run('collect_vehicle_admin.create', { formData: { car_info_uuid: sold.uuid, member_uuid: other.memberUuid } });
  assert.equal(keep().object.id, keep().object.id);
  assert.equal(list(one).meta.total_count, before + 1);
  assert.deepEqual(
    list(one, { data__car_status: 'key_2' }).objects.map(
      ({ data }: { data: { car_info_uuid: string } }) => data.car_info_uuid,
    ),
    [sold.uuid],
  );
  // An empty status filters nothing.
  assert.equal(list(one, { data__car_status: '' }).meta.total_count, before + 1);
});

test('a guest keeps nothing', () => {
  const formData = { car_info_uuid: carOf('key_1').uuid };
  assert.equal(guest.attempt('collect_vehicle_admin.create', { formData }).status, 'error');
});
