/*
 * Runs steps that should each tell the newcomer something, and checks that exactly one message
 * with the expected link arrives. The cases run in order against one backend and their messages
 * pile up, so each pattern must match the link of its own case and of no other.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { changeBalance } from '../../payments/index.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { bookViewing, orderCar } from '../carOrders/sampleOrders.ts';
import { carTable } from '../cars/tables.ts';
import { saveTitle } from '../invoices/sampleTitles.ts';
import { issueInvoice } from '../invoices/steps.ts';
import { invoiceTable } from '../invoices/tables.ts';
import { approveMerchant } from '../merchants/review.ts';
import { merchantTable } from '../merchants/tables.ts';
import { payWithdrawal, requestWithdrawal } from '../promoters/withdrawals.ts';
import { addSampleCar, submitSampleSale } from '../selling/sampleSales.ts';
import { approveSale, rejectSale } from '../selling/steps.ts';

const world = openTestBackend();
const { records, newcomer } = world;
const { siteuserId: siteuser_id } = newcomer;

/**
 * Looked up when a case runs, not when the list is built, so it sees the car statuses that earlier
 * cases left behind.
 */
const aCar = () => records.find(carTable, { car_status: 'key_1' })!.uuid;

/**
 * `step` completes the test's name, `link` is the pattern to find, and `run` does the work.
 */
const cases: [step: string, link: RegExp, run: () => unknown][] = [
  ['asks for a deposit', /buy_payment\?uuid=/, () => orderCar(world, newcomer, aCar(), 500)],
  ['asks for a fee', /payment_page\?uuid=/, () => approveSale(records, submitSampleSale(world, newcomer, 3).id, 599)],
  ['refuses a car', /order_list/, () => rejectSale(records, submitSampleSale(world, newcomer, 3).id, '照片不清晰')],
  [
    'accepts a store',
    /qorstore_storecenter/,
    () => approveMerchant(records, records.create(merchantTable, { name: '新店', siteuser_id }).id),
  ],
  [
    'issues an invoice',
    /qorpiao_itemlist/,
    () => issueInvoice(records, records.create(invoiceTable, { siteuser_id, name: '机油', state: 'apply' }).uuid, []),
  ],
  [
    'pays a withdrawal',
    /qorpsp_withdrawlist/,
    () => {
      // Credits the same 500 that the withdrawal then takes out.
      changeBalance(records, siteuser_id, { type: 'system', money: 500, remark: '充值' });
      const account = { withdraw_type: 'alipay', alipay_account: 'a@example.com', alipay_name: '扎西' };
      payWithdrawal(records, requestWithdrawal(records, siteuser_id, { ...account, money: 500, remark: '佣金' }));
    },
  ],
  ['first sees somebody book', /qorbaidu_pnvs/, () => bookViewing(newcomer, aCar())],
  [
    'first sees a car registered',
    /qorbaidu_ocr_vehicle/,
    () => [3, 4].map((car) => addSampleCar(world, newcomer, car)),
  ],
  ['first sees a company’s title', /qorbaidu_ocr_business_ver/, () => saveTitle(world, newcomer, 'unit')],
];

// The case that registers cars adds two, yet still expects one message: only the first car may
// bring the hint.
for (const [step, link, run] of cases) {
  test(`whoever it concerns gets one message with its link as the company ${step}`, () => {
    run();
    const links = newcomer
      .run('qoruser_message_user.list')
      .objects.map(({ data }: { data: { vykhref: string } }) => data.vykhref);
    // A missing message and a repeated one both fail here, and the joined links show what did
    // arrive.
    assert.equal(links.filter((each: string) => link.test(each)).length, 1, links.join());
  });
}
