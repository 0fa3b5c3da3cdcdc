/*
 * Follows contracts from submission to listing, and from a completed car order to the message that
 * asks for signatures. The tests share one backend, so what one writes is still there for the
 * next; they narrow their listings by car where the exact result matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { orderCarAndPay } from '../carOrders/sampleOrders.ts';
import { completeCarOrder } from '../carOrders/steps.ts';
import { carOrderTable } from '../carOrders/tables.ts';
import { listedSampleSale } from '../selling/sampleSales.ts';
import { templateTable } from './tables.ts';

const world = openTestBackend();
const { records, member, newcomer, staff } = world;

/**
 * Builds a valid request from the member's sample order. The extra `name` tries to pose as the
 * other party, and the first test shows that the company is named instead.
 */
const request = () => ({
  uuid: records.find(templateTable, {})!.uuid,
  car_info_uuid: records.find(carOrderTable, { siteuser_id: member.siteuserId, order_status: 'key_1' })!.data
    .car_info_uuid,
  initname: '林小满',
  initmobile: member.mobile,
  name: '冒名者',
});

test('a contract is with the company, and is listed with both names for its party alone', () => {
  member.run('qorsigned_contract_web.submit', request());
  const list = (as: typeof member) =>
    as.run('qorsigned_contract_item_web.list', { filters: { car_info_uuid: request().car_info_uuid } }).objects;
  const [{ data }] = list(member);
  // The initiator's entry comes first because submitting creates it first.
  const [own, other] = data.contract_uuid__toone.data.tomany__qorsigned_item__contract_uuid;
  assert.equal(data.state, 'towrite');
  assert.deepEqual(
    [own.data.signer_uuid__toone.data, other.data.signer_uuid__toone.data],
    [{ name: '林小满' }, { name: 'Rovaly' }],
  );
  assert.deepEqual(list(newcomer), []);
});

test('what was filled in reaches neither the app nor the staff', () => {
  for (const as of [member, staff]) {
    const listed = JSON.stringify(as.run('qorsigned_contract_item_web.list', {}).objects);
    // Proves that the listing holds contracts; an empty one would pass the next check without
    // showing anything.
    assert.match(listed, /tosign/);
    assert.doesNotMatch(listed, /id_number/);
  }
});

test('it needs an order for the car, a known template and a right phone', () => {
  // In turn: a member without an order for the car, a template uuid that finds nothing, and a
  // phone that fails the pattern.
  for (const [as, change] of [
    [newcomer, {}],
    [member, { uuid: '' }],
    [member, { initmobile: '123' }],
  ] as const)
    assert.equal(as.attempt('qorsigned_contract_web.submit', { ...request(), ...change }).status, 'error');
});

test('a completed order asks buyer and seller to sign, and each sees only their own contract', () => {
  // The newcomer sells this car and the member buys it, so both are parties to the same car.
  const car_info_uuid = listedSampleSale(world, newcomer, 30).data.car_info_uuid!;
  completeCarOrder(records, orderCarAndPay(world, member, car_info_uuid, 500).id);
  for (const party of [member, newcomer]) {
    const [message] = party.run('qoruser_message_user.list', {}).objects;
    assert.match(message.data.vykhref, new RegExp(`contracttemple\\?car_uuid=${car_info_uuid}`));
    party.run('qorsigned_contract_web.submit', { ...request(), car_info_uuid });
    // The filter keeps the member's contract from the first test, which is for another car, out of
    // the count.
    assert.equal(party.run('qorsigned_contract_item_web.list', { filters: { car_info_uuid } }).objects.length, 1);
  }
});
