import {
  announceTransfer,
  changeChannel,
  createCharge,
  defineChargeKind,
  isChannel,
  payBack,
  payCharge,
  withdrawTransfer,
} from '../../payments/index.ts';
import type { PageSlug } from '../../pageLink.ts';
import { charge, choice, json, Refused, type Records, type Row, type Table } from '../../records/index.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { paymentCaptions, type PaymentCode } from './kinds.ts';
import { findPayable } from './payables.ts';
import type { BankTransfer } from './values.ts';

/** Where a record keeps how its due is paid. */
export const dueFields = {
  order_id: charge({ readonly: true }),
  payment_code: choice(paymentCaptions, { caption: '支付方式', default: 'WXPAY', readonly: true }),
  /** Kept while the company looks for the transfer. */
  bank_data: json<BankTransfer>({ readonly: true }),
};

type DueData = { order_id: number | null; payment_code: PaymentCode; bank_data: BankTransfer | null };

interface DueTerms<Data> {
  /** The kind of its charges. */
  name: string;
  /** What the wallet calls it. */
  caption: string;
  /** Why it is asked for now. */
  occasion: string;
  /** What is told to somebody who declares it paid. */
  reminder: string;
  /** The slugs of the page that shows the record, of the one that pays, and of the one that follows the payment. */
  detailPage: PageSlug;
  paymentPage: PageSlug;
  resultPage: PageSlug;
  yuanOf: (data: Data) => number;
  /** The site user who owes it. */
  payerOf: (data: Data, records: Records) => number;
  isDue: (data: Data) => boolean;
  /** What the payment changes in the record. */
  paid: Partial<Data>;
}

const inFen = (yuan: number) => Math.round(yuan * 100);

export const toWholeFen = (yuan: number) => inFen(yuan) / 100;

/**
 * An amount that is no order but is paid like one: a seller's fee, a buyer's deposit. Its feature lists `chargeKind`
 * and the listener `payable`; the rest are steps, of which none asks who takes it.
 */
export function defineDue<Data extends DueData>(table: Table<Data>, terms: NoInfer<DueTerms<Data>>) {
  const { caption, yuanOf, payerOf, isDue, paymentPage } = terms;
  const note = (records: Records, row: Row<Data>, changes: Partial<DueData>) =>
    records.update(table, row, changes as Partial<Data>);

  const chargeKind = defineChargeKind(terms.name, table, {
    isDue: ({ data }) => isDue(data),
    onPaid: (row, records, { data }) => note(records, row, { ...terms.paid, payment_code: data.code, bank_data: null }),
  });

  const ask = (records: Records, { uuid, data }: Row<Data>, why: string) =>
    sendMessage(records, payerOf(data, records), {
      message_type: 'order',
      name: `请支付${caption}`,
      description: `${why}，请支付${caption}${yuanOf(data)}元。`,
      vykhref: `${paymentPage}?uuid=${uuid}`,
    });

  function chargeIdOf({ data }: Row<Data>): number {
    if (!isDue(data) || !data.order_id) throw new Refused('订单无需支付');
    return data.order_id;
  }

  return {
    chargeKind,

    payable: findPayable.on((records, { uuid, siteuserId }) => {
      const row = records.get(table, uuid);
      if (!row || payerOf(row.data, records) !== siteuserId) return null;
      return {
        chargeId: row.data.order_id,
        detailPage: terms.detailPage,
        remark: `${caption}，订单 ${row.data.order_id}`,
        onCashOnDelivery: () => note(records, row, { payment_code: 'CODPAY' }),
        onTransfer(bank_data) {
          announceTransfer(records, row.data.order_id);
          note(records, row, { payment_code: 'BANK', bank_data });
        },
      };
    }),

    /** Asks for the record's amount by a new charge, and tells its payer. */
    demand(records: Records, row: Row<Data>): Row<Data> {
      const { id } = createCharge(records, chargeKind, {
        subject: row,
        siteuserId: payerOf(row.data, records),
        amount: inFen(yuanOf(row.data)),
        returnUrl: `${terms.resultPage}?uuid=${row.uuid}`,
      });
      ask(records, row, terms.occasion);
      return note(records, row, { order_id: id, payment_code: 'WXPAY' });
    },

    /** Money on its way can't be cancelled. */
    checkNoTransfer({ data }: Row<Data>): void {
      if (data.bank_data) throw new Refused('您的转账正在审核中，暂不能取消');
    },

    /** Notes how the payer means to pay; the table refuses an unknown code. The payment screen opens the charge's app. */
    choosePayment(records: Records, row: Row<Data>, code: unknown): Row<Data> {
      const chargeId = chargeIdOf(row);
      if (row.data.bank_data && code !== 'BANK') throw new Refused('您的转账正在审核中，请勿重复支付');
      if (isChannel(code)) changeChannel(records, chargeId, code);
      return note(records, row, { payment_code: code as DueData['payment_code'] });
    },

    /** Only an amount of 0 may be declared paid. */
    settleZero(records: Records, row: Row<Data>): Row<Data> {
      const chargeId = chargeIdOf(row);
      if (yuanOf(row.data) > 0) throw new Refused(terms.reminder);
      payCharge(records, chargeId);
      return records.get(table, row.id)!;
    },

    /** The transfer, or the cash, that the payer announced has come. */
    receive(records: Records, row: Row<Data>): void {
      const chargeId = chargeIdOf(row);
      const { payment_code, bank_data }: DueData = row.data;
      if (!bank_data && payment_code !== 'CODPAY') throw new Refused('该订单未选择转账或现金支付');
      payCharge(records, chargeId, bank_data ? 'BANK' : 'CODPAY');
    },

    /** The transfer that the payer announced did not come. */
    refuseTransfer(records: Records, row: Row<Data>): void {
      withdrawTransfer(records, chargeIdOf(row));
      ask(records, note(records, row, { payment_code: 'WXPAY', bank_data: null }), '未查到您的转账');
    },

    /** Into the payer's balance. The caller notes it in the record, and so sees to it that it happens once. */
    payBack(records: Records, { data }: Row<Data>): void {
      const remark = `${caption}退款，订单 ${data.order_id}`;
      payBack(records, payerOf(data, records), { money: inFen(yuanOf(data)), remark });
    },
  };
}
