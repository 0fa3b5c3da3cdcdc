/*
 * Tests used-car orders from the booked viewing to the completed sale, along with the deposit and
 * the seller's service fee. Members act through their methods and the company through its step
 * functions, on one backend that the tests share. Cars, orders and balances therefore carry over
 * from test to test, so a balance is compared with one read at the start of the same test. In the
 * codes, an order goes from 'key_0' to 'key_1' when its deposit is paid, 'key_2' is cancelled and
 * 'key_3' complete; a car on sale is 'key_1'.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { dueCharge } from '../../payments/index.ts';
import { mediaItem } from '../../sample/pictures.ts';
import { dayOf, days, later } from '../../clock.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { carTable } from '../cars/tables.ts';
import { listedSampleSale, submitSampleSale } from '../selling/sampleSales.ts';
import { approveSale, confirmFee } from '../selling/steps.ts';
import { saleTable } from '../selling/tables.ts';
import { bookViewing, orderCar } from './sampleOrders.ts';
import { completeCarOrder, confirmDeposit, refundDeposit, refuseDepositTransfer } from './steps.ts';
import { carOrderTable, reservationTable } from './tables.ts';

const world = openTestBackend();
const { records, member, newcomer: seller } = world;

/**
 * Raised by each call of ordered(), so that no two calls pass the same number.
 */
let cars = 3;

function ordered(deposit = 19.99) {
  const carUuid = listedSampleSale(world, seller, cars++).data.car_info_uuid!;
  const { id, uuid } = orderCar(world, member, carUuid, deposit);
  // `attempt` hands back a refusal as a result with status 'error', so that tests can compare it
  // instead of catching it.
  const send = (formData: object, as = member) => as.attempt('car_order_admin.update', { id, formData });
  return {
    id,
    uuid,
    // Car and order are fetched anew at each call, so an assertion sees what the steps before it
    // have changed.
    car: () => records.get(carTable, carUuid)!,
    stored: () => records.get(carOrderTable, id)!.data,
    send,
    update: (formData: object, as = member) => send(formData, as).status,
    payFromBalance: () => member.attempt('qororder_user.submit_money_pay', { uuid }).status,
  };
}

test('a deposit is taken once, in whole fen, and refunded once', () => {
  const { id, payFromBalance } = ordered();
  const before = member.balance;
  // The array is evaluated left to right, so the balance is read after both payments. In floating
  // point 19.99 * 100 falls just short of 1999, so dropping the fraction instead of rounding would
  // lose a fen.
  assert.deepEqual([payFromBalance(), payFromBalance(), member.balance], ['success', 'error', before - 1999]);
  refundDeposit(records, id);
  assert.throws(() => refundDeposit(records, id));
  // A refunded deposit is not due again: the payment fails and the balance stays where it began.
  assert.deepEqual([payFromBalance(), member.balance], ['error', before]);
});

test('a buyer writes nothing but the steps that the pages offer', () => {
  const { update } = ordered();
  // Each form has a single field, so it passes the count in takeStep and is refused for what it
  // asks: settling a deposit that is not zero, changing the amount, completing the order, or an
  // unknown way to pay.
  for (const form of [{ deposit_type: 'key_1' }, { deposit: 0 }, { order_status: 'key_3' }, { payment_code: 'GOLD' }])
    assert.equal(update(form), 'error', JSON.stringify(form));
  // Cancelling is a valid step here; it fails because the order is not the seller's.
  assert.equal(update({ order_status: 'key_2' }, seller), 'error');
  assert.equal(ordered(0).update({ deposit_type: 'key_1' }), 'success');
});

test('cancelling frees the car, and the late car update does not take it from the next buyer', () => {
  const { update, car, payFromBalance } = ordered();
  assert.equal(update({ order_status: 'key_2' }), 'success');
  // The car is back on sale, and a cancelled order can no longer be paid.
  assert.deepEqual([car().data.car_status, payFromBalance()], ['key_1', 'error']);
  orderCar(world, world.signUp('13900001001'), car().uuid, 500);
  // The member's cancelled order makes this count as the late request after cancelling, which
  // reports success and leaves the car alone.
  member.run('car_info_admin.update', { id: car().id, formData: { car_status: 'key_1' } });
  // 'key_5' is the state in which the second buyer's order holds the car.
  assert.equal(car().data.car_status, 'key_5');
});

test('staff who have cancelled an order of their own still put its car on sale, unless another holds it', () => {
  const { id, uuid } = records.find(carTable, { car_status: 'key_1', data_source: 'key_0' })!;
  const setStatus = (car_status: string) =>
    world.staff.attempt('car_info_admin.update', { id, formData: { car_status } });
  const own = orderCar(world, world.staff, uuid, 500);
  world.staff.run('car_order_admin.update', { id: own.id, formData: { order_status: 'key_2' } });
  // Cancelling has already put the car on sale, so it is moved away first; otherwise the next
  // assertion could pass without any change.
  setStatus('key_3');
  assert.equal(setStatus('key_1').object.data.car_status, 'key_1');
  orderCar(world, member, uuid, 500);
  // The staff member's cancelled order still counts, but the member's live order now stands in the
  // way.
  assert.equal(setStatus('key_1').message, '该车辆已有其他订单');
});

test('cash counts once the company has it, and the seller sees the order once it is complete', () => {
  const { id, uuid, stored } = ordered();
  const seen = () => seller.run('car_order_admin.list', { filters: { uuid } }).objects;
  member.run('qororder_user.submit_codpay', { uuid });
  // Choosing cash records an intention; the deposit stays unpaid until confirmDeposit.
  assert.equal(stored().deposit_type, 'key_0');
  confirmDeposit(records, id);
  // A paid deposit is not enough for the seller, with whom an order is shared from 'key_3' on.
  assert.deepEqual(seen(), []);
  completeCarOrder(records, id);
  const { siteuser_id__toone: buyer, member_uuid__toone: adviser } = seen()[0].data;
  // The seller gets the buyer's phone number, but not the `pshop_money` field.
  assert.deepEqual([buyer.mobile, buyer.pshop_money], [member.mobile, undefined]);
  assert.equal(adviser.data.siteuser_id__toone.mobile, world.staff.mobile);
});

test('while the company looks for a transfer, its sender sees it, and can neither cancel nor pay again', () => {
  const { id, uuid, send, stored } = ordered();
  // No way of paying has been chosen yet, so there is nothing to confirm.
  assert.throws(() => confirmDeposit(records, id));
  const bank_images = [mediaItem('avatar/1.svg')];
  const transfer = () => member.run('qororder_user.submit_bank_data', { uuid, bank_remark: '尾号 0216', bank_images });
  transfer();
  const shown = member.run('car_order_admin.list', { filters: { uuid } }).objects[0].data;
  assert.deepEqual([shown.payment_code, shown.bank_data.bank_remark], ['BANK', '尾号 0216']);
  assert.match(send({ order_status: 'key_2' }).message, /审核中，暂不能取消/);
  for (const refused of [send({ payment_code: 'MONEY' }), member.attempt('qororder_user.submit_money_pay', { uuid })])
    assert.match(refused.message, /请勿重复支付/);

  refuseDepositTransfer(records, id);
  // Refusing clears the transfer's data, which lets the buyer send it once more.
  assert.equal(stored().bank_data, null);
  transfer();
  confirmDeposit(records, id);
  // Confirming clears the data too, but keeps 'BANK' as the way the deposit was paid.
  assert.deepEqual([stored().deposit_type, stored().payment_code, stored().bank_data], ['key_1', 'BANK', null]);
});

test('a car that somebody has ordered cancels the other bookings of it, and tells their visitors', () => {
  const carUuid = records.find(carTable, { car_status: 'key_1' })!.uuid;
  const [late, double] = [bookViewing(seller, carUuid), bookViewing(member, carUuid, dayOf(later(days(1))))];
  orderCar(world, member, carUuid, 500);
  const newsOf = (person: typeof member) => person.run('qoruser_message_user.list').objects[0].data.name;
  for (const booking of [late, double]) assert.equal(records.get(reservationTable, booking)!.data.status, 'key_1');
  // The buyer's own booking is cancelled as well, yet their first message asks for the deposit,
  // while the seller's tells of the cancelled visit.
  assert.deepEqual([newsOf(seller), newsOf(member)], ['看车预约已取消', '请支付购车定金']);
});

test('a booking is cancelled before it is deleted, and its visitor cannot call it done', () => {
  const carUuid = records.find(carTable, { car_status: 'key_1' })!.uuid;
  assert.throws(() => bookViewing(member, carUuid, '2020-01-01'));
  const id = bookViewing(member, carUuid);
  const set = (status: string) =>
    member.attempt('reservation_record_admin.update', { id, formData: { status } }).status;
  const remove = () => member.attempt('reservation_record_admin.delete', { id }).status;
  // In order: a live booking cannot be deleted, nor set to done; cancelling works; a cancelled
  // booking cannot be revived, but can be deleted.
  assert.deepEqual(
    [remove(), set('key_2'), set('key_1'), set('key_0'), remove()],
    ['error', 'error', 'success', 'error', 'success'],
  );
});

test('WeChat Pay after Alipay opens WeChat, and the charge still returns to the result page', () => {
  const { uuid, update, stored } = ordered();
  const order_id = stored().order_id!;
  const charge = () => dueCharge(records, order_id).charge.data;
  const alipay = { channel: 'ALIPAY_APP', order_id, return_url: '/', paymethod_code: 'ALIPAY' };
  member.run('qororder_payment.update_return_url', alipay);
  assert.equal(charge().code, 'ALIPAY');
  update({ payment_code: 'WXPAY' });
  // The Alipay call passed '/' as return_url, so the switch has to renew the address along with
  // the code.
  assert.deepEqual([charge().code, charge().return_url], ['WXPAY', `app_usedcar-buy_result?uuid=${uuid}`]);
});

test('a deposit is not split between the balance and WeChat', () => {
  const { uuid } = ordered(90_000);
  const before = member.balance;
  const { status } = member.attempt('qororder_user.submit_money_wxpay_pay', { uuid, composeList: [] });
  // The refusal must come before anything is taken from the balance.
  assert.deepEqual([status, member.balance], ['error', before]);
});

test("a seller's fee in cash counts once the company has it, and is then not taken again", () => {
  // Here the member is the one selling, so the shared `seller` is a stranger to this sale and is
  // refused below.
  const { id, uuid } = approveSale(records, submitSampleSale(world, member, 3).id, 599);
  const isPaid = () => records.get(saleTable, id)!.data.pay_service_fee;
  assert.equal(seller.attempt('qororder_user.submit_codpay', { uuid }).status, 'error');
  member.run('qororder_user.submit_codpay', { uuid });
  assert.equal(isPaid(), false);
  confirmFee(records, id);
  assert.deepEqual([isPaid(), member.attempt('qororder_user.submit_money_pay', { uuid }).status], [true, 'error']);
});
