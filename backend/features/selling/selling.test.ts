/*
 * Tests a sale from the request to the payout against a test backend, with the seller going
 * through the public methods and the company through steps.ts. `inState` brings a new request to a
 * given stage, and `writes` says which of a seller's actions each stage admits. The tests after
 * that take one rule each: forged fields, duplicates, regions, the fee, refunds, listings and
 * withdrawals.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { clock, dayOf, days } from '../../clock.ts';
import { areaTree, type Area } from '../../geo/areaTree.ts';
import { chargeTable, payCharge, walletTable } from '../../payments/index.ts';
import { mediaItem } from '../../sample/pictures.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { orderCarAndPay } from '../carOrders/sampleOrders.ts';
import { completeCarOrder } from '../carOrders/steps.ts';
import { carTable, equipmentTable } from '../cars/tables.ts';
import { seriesTable } from '../catalogue/tables.ts';
import { regionTable } from '../regions/tables.ts';
import { addSampleCar, listedSampleSale, paidSampleSale, submitSampleSale } from './sampleSales.ts';
import { approveSale, listSale, payOut, refundFee, refuseFeeTransfer, rejectSale, startReview } from './steps.ts';
import { saleTable, vehicleTable, type Sale } from './tables.ts';

const world = openTestBackend();
const { records, guest, member, newcomer: seller, staff } = world;

/**
 * Each call registers another car, so requests made this way don't refuse each other as
 * duplicates.
 */
const submit = () => submitSampleSale(world, seller, 0);
const stored = ({ id }: Sale) => records.get(saleTable, id)!.data;
/**
 * `attempt` answers a refusal with a status and a message to compare, where the steps of the
 * company throw.
 */
const update = ({ id }: Sale, formData: object) => seller.attempt('sale_car_admin.update', { id, formData });
/**
 * The request as the garage gets it, with the read-only fields included, so that sending it back
 * resembles a real form.
 */
const loaded = ({ uuid }: Sale) => seller.run('sale_car_admin.list', { filters: { uuid } }).objects[0].data;

/**
 * Holds functions, not requests, because a write may change or delete what it is tried on. The
 * order of the keys matters: the results are compared in this order.
 */
const inState = {
  waiting: submit,
  // The seller of the request isn't its reviewer, hence the staff member's uuid.
  inReview: () => startReview(records, submit().id, staff.memberUuid),
  rejected: () => rejectSale(records, submit().id, '照片模糊'),
  // A fee with a fraction, for the rounding to fen that is tested further down.
  approved: () => approveSale(records, submit().id, 19.99),
  // A fee of 0 is the one case in which the seller may declare it paid.
  free: () => approveSale(records, submit().id, 0),
  paid: () => paidSampleSale(world, seller, 0),
  listed: () => listedSampleSale(world, seller, 0),
};

/**
 * Each entry holds the words for the title, the write, and the stages that grant it; in the stages
 * left out it must be refused. Keep the stages in the order of `inState`. An empty list means that
 * it is refused throughout: an unlisted request blocks deleting the car, and so does a car on
 * sale.
 */
const writes: [string, (sale: Sale) => { status: string }, (keyof typeof inState)[]][] = [
  ['edits', (sale) => update(sale, { ...loaded(sale), sale_car_status: 'key_0' }), ['waiting', 'rejected']],
  ['cancels', ({ id }) => seller.attempt('sale_car_admin.delete', { id }), ['waiting', 'rejected', 'approved', 'free']],
  ['asks for a refund', (sale) => update(sale, { apply_refund: true }), ['paid']],
  ['chooses how to pay', (sale) => update(sale, { payment_code: 'ALIPAY' }), ['approved', 'free']],
  ['declares the fee paid', (sale) => update(sale, { pay_service_fee: true }), ['free']],
  ['deletes the car', ({ data }) => seller.attempt('user_vehicle_admin.delete', { uuid: data.user_vehicle_uuid }), []],
  [
    'corrects the mileage',
    ({ data }) =>
      seller.attempt('user_vehicle_admin.update', { uuid: data.user_vehicle_uuid, formData: { mileage: 1 } }),
    ['waiting', 'rejected', 'listed'],
  ],
];

for (const [name, write, states] of writes) {
  test(`a seller ${name} only when the request is ${states.join(' or ')}`, () => {
    // Makes a new request for each stage and tries the write on it once. Checking the full set of
    // granted stages catches a right that is too wide as well as one that is missing.
    const granted = Object.entries(inState).filter(([, make]) => write(make()).status === 'success');
    assert.deepEqual(
      granted.map(([state]) => state),
      states,
    );
  });
}

test('what is the company’s to write is dropped from a seller’s forms', () => {
  const forged = { sale_car_status: 'key_2', pay_service_fee: true, push_car: 'key_1', uer_payment: true };
  const rejected = inState.rejected();
  // The new request needs a car of its own. With the rejected one's car it would be open for that
  // car, and the edit below would be refused as a duplicate.
  const user_vehicle_uuid = addSampleCar(world, seller, 1).uuid;
  const formData = { ...loaded(rejected), ...forged, user_vehicle_uuid };
  const { object } = seller.run('sale_car_admin.create', { formData });
  // Editing a rejected request sends it back to key_0 and empties its reason, whatever status the
  // form claims.
  update(rejected, { ...loaded(rejected), ...forged, service_fee: 1, remark: '已重拍' });
  // Creating and editing must both drop the forged values, so both results are held against the
  // same defaults.
  for (const sale of [object, rejected]) {
    const { sale_car_status, pay_service_fee, push_car, uer_payment, service_fee, audit_reason } = stored(sale);
    assert.deepEqual(
      [sale_car_status, pay_service_fee, push_car, uer_payment, service_fee, audit_reason],
      ['key_0', false, 'key_0', false, 0, ''],
    );
  }
  assert.equal(stored(rejected).remark, '已重拍');
});

test('a request needs an own car that has no other one, a real photo and an account', () => {
  // This request stays open while the cases run. The last case changes nothing but the remark, so
  // it gets past the checks on photos and account and fails on the duplicate.
  const form = loaded(submit());
  const noPhotos = { img1: '', img2: '', img3: '', img4: '', img5: '', img6: '' };
  const anothers = records.find(vehicleTable, { member_uuid: member.memberUuid })!.uuid;
  // Each case spoils one thing in a form that is otherwise complete, so the message shows which
  // check stopped it. An account name of one space counts as blank, because the rule trims it.
  for (const [changes, message] of [
    [{ user_vehicle_uuid: anothers }, '车辆不存在或已被删除'],
    [{ user_vehicle_uuid: null }, '请选择车辆'],
    [noPhotos, '请上传至少一张车辆照片'],
    [{ img2: 'https://elsewhere.example/a.png' }, '车辆照片无效，请重新上传'],
    [{ account_name: ' ' }, '请填写银行户名'],
    [{ remark: '急售' }, '该车辆的卖车申请正在办理，请勿重复提交'],
  ] as const) {
    assert.equal(seller.attempt('sale_car_admin.create', { formData: { ...form, ...changes } }).message, message);
  }
});

test('a car’s series, model and regions must fit together; the form’s working keys are dropped', () => {
  const { id, data } = addSampleCar(world, seller, 0);
  const save = (formData: object) => seller.attempt('user_vehicle_admin.update', { id, formData });
  // A series of another brand. Sent alone it clashes with the car's brand; sent with its own brand
  // it passes that check, and the unchanged model becomes the misfit.
  const other = records.find(seriesTable, { brand_uuid: { not: data.brand_uuid } })!;
  assert.match(save({ series_uuid: other.uuid }).message, /车系与品牌不符/);
  assert.match(save({ series_uuid: other.uuid, brand_uuid: other.data.brand_uuid }).message, /车型与车系不符/);
  assert.match(save({ district_uuid: records.find(regionTable, { regions_id: '310117' })!.uuid }).message, /上牌城市/);
  assert.match(save({ plate_time: dayOf(clock.now() + days(1)) }).message, /不能晚于今天/);
  // The mileage must come back as it was sent: the number stays a number, "850.50" keeps its last
  // zero, and an empty text is accepted.
  for (const mileage of [850, '850.50', '']) {
    assert.equal(save({ mileage, brand_name: '甲', city_code: '540100' }).object.data.mileage, mileage);
  }
});

test('a car can be registered in every city that the region picker offers, also one without districts', () => {
  const { id } = addSampleCar(world, seller, 0);
  // Region ids have six digits, so a shorter code is filled up with zeros: "54" finds 540000 and
  // "5401" finds 540100.
  const uuidOf = ({ code }: Area) => records.find(regionTable, { regions_id: code.padEnd(6, '0') })!.uuid;
  // Collects the refused cities instead of stopping at the first, so a failure lists them all.
  const refused = areaTree().flatMap((province) =>
    province.children!.filter((city) => {
      const [province_uuid, regions_uuid, district_uuid] = [province, city, city.children![0]].map(uuidOf);
      const formData = { province_uuid, regions_uuid, district_uuid };
      return seller.attempt('user_vehicle_admin.update', { id, formData }).status !== 'success';
    }),
  );
  assert.deepEqual(refused, []);
});

test('the fee is charged in whole fen, by the app chosen last, and not for a cancelled request', () => {
  const sale = inState.approved();
  // Read anew at each call, since the choice of an app changes the stored charge.
  const charge = () => records.get(chargeTable, sale.data.order_id!)!.data;
  update(sale, { payment_code: 'ALIPAY' });
  // 19.99 * 100 comes out slightly below 1999 in floating point, so the amount has to be rounded,
  // not cut off.
  assert.deepEqual([charge().amount, charge().code], [1999, 'ALIPAY']);
  assert.equal(update(sale, { payment_code: 'GOLD' }).status, 'error');

  const bank_images = [mediaItem('avatar/1.svg')];
  // Announcing a transfer blocks the cancellation until the company refuses it. The deletion then
  // closes the charge, which is why paying it afterwards throws.
  seller.run('qororder_user.submit_bank_data', { uuid: sale.uuid, bank_remark: '尾号 0216', bank_images });
  assert.match(seller.attempt('sale_car_admin.delete', { id: sale.id }).message, /审核中，暂不能取消/);
  refuseFeeTransfer(records, sale.id);
  seller.run('sale_car_admin.delete', { id: sale.id });
  assert.throws(() => payCharge(records, sale.data.order_id!), /订单已关闭/);
});

test('a refund is made once, keeps the car off the market, and lets the seller start again', () => {
  const sale = inState.paid();
  // Refused because the seller hasn't asked yet: `refundFee` requires `apply_refund`. It also
  // clears that flag, which is what stops the second refund below.
  assert.throws(() => refundFee(records, sale.id));
  update(sale, { apply_refund: true });
  // The fee is paid, but a pending refund is enough to keep the car from being listed.
  assert.throws(() => listSale(records, sale.id, { price: 50000 }));
  refundFee(records, sale.id);
  assert.throws(() => refundFee(records, sale.id));
  // 599 yuan in fen.
  assert.equal(seller.balance, 59900);
  assert.equal(records.find(walletTable, { siteuser_id: seller.siteuserId }, ['-id'])!.data.type, 'refund');

  // Saving the form again takes the request from key_3 back to key_0. Without this `approveSale`
  // would refuse it, and the new approval must bring a new charge instead of the refunded one.
  update(sale, loaded(sale));
  assert.notEqual(approveSale(records, sale.id, 599).data.order_id, sale.data.order_id);
});

test('a listing is a whole car that tells nothing of its seller', () => {
  const { car_info_uuid: uuid } = inState.listed().data;
  const [{ data }] = guest.run('car_info_admin.list', { filters: { uuid } }).objects;
  assert.equal(data.car_imgs.length, 6);
  assert.ok(data.price > data.first_price && data.month_price > 0 && data.mileage > 0 && data.store_info_uuid__toone);
  assert.equal(data.tomany__car_detail_info__car_info_uuid.length, 1);
  assert.equal(records.count(equipmentTable, { car_info_uuid: uuid }), 1);
  // Searches the whole answer as text, so the seller's uuid or number is found in nested rows too.
  assert.doesNotMatch(JSON.stringify(data), new RegExp(`${seller.memberUuid}|${seller.mobile}`));
});

test('a car that is registered twice is on sale once', () => {
  const sale = inState.listed();
  const car = records.get(carTable, sale.data.car_info_uuid)!;
  const move = (car_status: string) =>
    seller.attempt('car_info_admin.update', { id: car.id, formData: { car_status } });
  // The same sample number gives a second registration of the same car. It has its own uuid, so
  // the request is accepted, and only the comparison with its twin stops the listing.
  const again = inState.paid();
  const list = () => listSale(records, again.id, { price: 50000 });
  assert.throws(list, /已经上架/);
  move('key_4');
  // Works now that the first listing is withdrawn. The failed try above left nothing behind, as
  // each step runs in a transaction.
  list();
  assert.equal(move('key_1').message, '该车辆已经上架，不能重复出售');
});

test('a car that is on sale is neither offered again nor deleted until it is sold', () => {
  const sale = inState.listed();
  // The earlier request is listed and no longer open, so the refusal has to come from `isListed`,
  // not from the search for open requests.
  const again = { ...loaded(sale), remark: '急售' };
  assert.equal(seller.attempt('sale_car_admin.create', { formData: again }).message, '该车辆正在出售，请勿重复提交');
  const removal = () => seller.attempt('user_vehicle_admin.delete', { uuid: sale.data.user_vehicle_uuid });
  assert.equal(removal().message, '该车辆正在出售，不能删除');
  completeCarOrder(records, orderCarAndPay(world, member, sale.data.car_info_uuid!, 500).id);
  assert.equal(removal().status, 'success');
});

test('what staff took off the market, staff alone put back', () => {
  const { id } = records.get(carTable, inState.listed().data.car_info_uuid!)!;
  const set = (car_status: string, as = seller) =>
    as.attempt('car_info_admin.update', { id, formData: { car_status } });
  // The withdrawal by staff sets `is_withheld`, and their relisting clears it. The seller's own
  // withdrawal leaves it unset, so they may undo that themselves.
  set('key_4', staff);
  assert.equal(set('key_1').message, '该车辆已由平台下架，请联系客服');
  set('key_1', staff);
  set('key_4');
  assert.equal(set('key_1').status, 'success');
});

test('a seller moves their listing between on sale and withdrawn, and is paid out once it is sold', () => {
  const sale = inState.listed();
  const car = records.get(carTable, sale.data.car_info_uuid!)!;
  const set = (formData: object, as = seller) => as.attempt('car_info_admin.update', { id: car.id, formData }).status;
  // Three refusals: another member's attempt, a status other than key_1 and key_4, and a field
  // that isn't the seller's to change.
  assert.deepEqual(
    [set({ car_status: 'key_4' }, member), set({ car_status: 'key_2' }), set({ price: 1 })],
    ['error', 'error', 'error'],
  );
  assert.deepEqual([set({ car_status: 'key_4' }), set({ car_status: 'key_1' })], ['success', 'success']);
  // Too early: the payout needs the car at key_2, which it reaches when the order is completed.
  assert.throws(() => payOut(records, sale.id));

  completeCarOrder(records, orderCarAndPay(world, member, car.uuid, 500).id);
  assert.equal(set({ car_status: 'key_1' }), 'error');
  assert.equal(payOut(records, sale.id).data.uer_payment, true);
  // `uer_payment` is already set, so the proceeds can't be noted as paid twice.
  assert.throws(() => payOut(records, sale.id));
});
