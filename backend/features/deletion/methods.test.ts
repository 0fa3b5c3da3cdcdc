/*
 * Tests account deletion from the filed request to its approval or refusal. Requests go through
 * the public method, as a user would send them, while the answers call `approveDeletion` and
 * `refuseDeletion` directly. The longest test puts one obstacle after another in the way of the
 * same user and clears each before the next; the last follows a store that goes with its owner.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { changeBalance } from '../../payments/index.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { carTable } from '../cars/tables.ts';
import { productTable } from '../mall/tables.ts';
import { merchantTable } from '../merchants/tables.ts';
import { cancelOrder } from '../orders/progress.ts';
import { goodsLine, placeOrder } from '../orders/sampleOrders.ts';
import { placeBelow } from '../promoters/invitations.ts';
import { approvePromoter } from '../promoters/promoter.ts';
import { payWithdrawal, requestWithdrawal } from '../promoters/withdrawals.ts';
import { listedSampleSale, submitSampleSale } from '../selling/sampleSales.ts';
import { approveSale, refuseFeeTransfer } from '../selling/steps.ts';
import { approveDeletion, refuseDeletion } from './review.ts';

/**
 * A test counts on starting without the requests of the one before. The second leaves `newcomer` a
 * waiting request, which would answer the third before any obstacle is looked at.
 */
const world = openTestBackend();
const { records, guest, member, newcomer, staff } = world;

const file = (more = {}, person: typeof guest = newcomer) =>
  person.attempt('qorapplyd_web.submit_applydelete', { name: '不用了', applydelete_reason_uuid: null, ...more });

test('a guest, an empty description and an unknown reason are refused', () => {
  assert.equal(file({}, guest).message, '请先登录');
  assert.equal(file({ name: '' }).message, '请填写描述');
  // An id that isn't null must belong to a reason in the table. The null that `file` sends by
  // default skips the lookup.
  assert.equal(file({ applydelete_reason_uuid: 'gone' }).message, '注销原因不存在，请重新选择');
});

test('a user has one waiting request, which they and staff read', () => {
  // The foreign `siteuser_id` has no effect: the method takes the account from the caller, so
  // nobody can file for another user.
  const { uuid, data } = file({ siteuser_id: member.siteuserId }).object;
  assert.equal(data.siteuser_id, newcomer.siteuserId);
  assert.equal(file().message, '您已提交过注销申请，请等待管理员审核');
  const counts = [newcomer, staff, member].map((person) => person.run('qorapplyd_admin.list').objects.length);
  assert.deepEqual(counts, [1, 1, 0]);

  // A refused request is no longer waiting. It can't be approved afterwards, and it doesn't block
  // a new one.
  refuseDeletion(records, uuid);
  assert.throws(() => approveDeletion(records, uuid), /不在审核中/);
  assert.equal(file().status, 'success');
});

test('an account stays with its money, its orders and its cars, and the refusal says which', () => {
  // Each entry sets up one obstacle and returns the function that clears it. `obstacleToDeletion`
  // reports just the first one it meets, so one left open could hide those that follow.
  const closes: [message: RegExp, open: () => () => void][] = [
    [
      /订单“雨刷”/,
      () => {
        const order = placeOrder(records, newcomer, [
          { product_name: '雨刷', product_price: 100, product_quantity: 1 },
        ]);
        return () => cancelOrder(records, order);
      },
    ],
    [
      /车辆正在出售/,
      () => {
        // The car blocks while it is on sale. Status key_4 clears both halves of `hasOpenSale`:
        // the count of cars in key_1 or key_5, and the unpaid sale, which is passed over when its
        // car is in key_4.
        const { car_info_uuid } = listedSampleSale(world, newcomer, 0).data;
        const { id } = records.get(carTable, car_info_uuid!)!;
        return () => newcomer.run('car_info_admin.update', { id, formData: { car_status: 'key_4' } });
      },
    ],
    [
      /佣金 ¥10\.00 尚未到账/,
      () => {
        newcomer.run('qorpsp_user.apply', { formdata: { name: '扎西', city: '拉萨' } });
        approvePromoter(records, newcomer.siteuserId);
        const friend = world.signUp('13900017001');
        placeBelow(records, friend.siteuserId, newcomer.siteuserId);
        const line = goodsLine(records, '玻璃水');
        // Ten percent of 10,000 fen is 1,000 fen, the ¥10.00 of the message. The friend places the
        // order, so it isn't an open order of `newcomer` that would be reported instead.
        const promoted = { price: 10_000, is_pshop: true, pshop_percent: 10 };
        records.update(productTable, records.get(productTable, line.product_uuid)!, promoted);
        const order = placeOrder(records, friend, [{ ...line, product_price: 10_000 }]);
        return () => cancelOrder(records, order);
      },
    ],
    [
      /提现申请正在处理/,
      () => {
        // The withdrawal takes the whole 500, because a remaining balance would be reported first.
        changeBalance(records, newcomer.siteuserId, { type: 'system', money: 500, remark: '退款' });
        const account = { withdraw_type: 'alipay', alipay_account: 'a@example.com', alipay_name: '扎西' };
        const asked = requestWithdrawal(records, newcomer.siteuserId, { ...account, money: 500, remark: '余额' });
        return () => payWithdrawal(records, asked);
      },
    ],
    [
      /车辆正在出售/,
      () => {
        const sale = approveSale(records, submitSampleSale(world, newcomer, 1).id, 599);
        // No listing is needed here: an unpaid sale with bank data is enough for `hasOpenSale`,
        // unless its car is in key_4.
        const bank_images = [{ value: 'slip/transfer.svg' }];
        newcomer.run('qororder_user.submit_bank_data', { uuid: sale.uuid, bank_remark: '尾号 0216', bank_images });
        return () => refuseFeeTransfer(records, sale.id);
      },
    ],
  ];
  for (const [message, open] of closes) {
    const close = open();
    assert.match(file().message, message);
    close();
  }
  const request = file().object;
  // The request was filed with nothing in the way. Approval looks for obstacles again and meets
  // these 1,250 fen.
  changeBalance(records, newcomer.siteuserId, { type: 'system', money: 1250, remark: '退款' });
  assert.throws(() => approveDeletion(records, request.uuid), /余额 ¥12\.50/);
});

test('a store closes with its owner’s account, once its buyers have their goods', () => {
  const owner = world.person('13800001901');
  const { uuid } = records.find(merchantTable, { siteuser_id: owner.siteuserId })!;
  const goods = () => guest.run('qorprod_product_web.list', { filters: { data__store_uuid: uuid } }).objects;
  // The buyer is another user, so the refusal comes from the goods that the store owes and not
  // from an order of the owner's own.
  const order = placeOrder(records, newcomer, [goodsLine(records, goods()[0].data.name)]);
  assert.match(file({}, owner).message, /店铺还有未完成的订单/);
  cancelOrder(records, order);

  approveDeletion(records, file({}, owner).object.uuid);
  assert.deepEqual(goods(), []);
  assert.equal(guest.attempt('qorstore_web.detail', { uuid }).message_type, 'not_found');
});
