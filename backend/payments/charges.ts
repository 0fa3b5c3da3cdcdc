import { newKey } from '../chance.ts';
import { wallClock } from '../clock.ts';
import { contentOf } from '../content.ts';
import {
  bool,
  choice,
  defineRules,
  defineTable,
  int,
  Refused,
  siteuser,
  siteuserTable,
  text,
  time,
} from '../records/index.ts';
import type { Key, Records, Row, RowOf, Table } from '../records/index.ts';
import type { AnyData } from '../records/table.ts';
import { changeBalance } from './balance.ts';
import { channels, type Channel } from './channels.ts';

const ways = { ...channels, MONEY: '余额支付', BANK: '银行转账', CODPAY: '货到付款' };

/** An amount that somebody owes for one record, which names it in its `order_id`. */
export const chargeTable = defineTable('system_order', {
  fields: {
    siteuser_id: siteuser({ required: true }),
    /** In fen. */
    amount: int({ caption: '金额', required: true, min: 0 }),
    state: choice({ key_0: '待支付', key_1: '已支付', key_2: '已作废' }, { default: 'key_0' }),
    /** The channel while it waits; once paid, the way in which the money came. */
    code: choice(ways, { default: 'WXPAY' }),
    paid: bool({ default: false }),
    paid_at: time(),
    kind: text({ required: true, secret: true }),
    subject: text({ required: true, secret: true }),
    /** The page to show after paying; the screen goes back when there is none. */
    return_url: text({ secret: true }),
    /** Known to the payment app alone, which reports the payment with it. */
    ticket: text({ required: true, secret: true }),
  },
  owner: 'siteuser_id',
  flat: true,
  depth: 0,
  indexed: ['subject'],
  // It is the order number of a fee or a deposit.
  firstId: 60_183_501,
});

export type Charge = RowOf<typeof chargeTable>;

export const chargeRules = defineRules(chargeTable, {
  derived: ({ id }) => ({ _vyk_pay_url: `charge?id=${id}&order_id=${id}` }),
});

interface Handling<Data> {
  /** Whether the record still waits for this money: not once it is cancelled, refunded or paid otherwise. */
  isDue(subject: Row<Data>, records: Records): boolean;
  /** Runs once, in the payment's transaction: a throw leaves the charge unpaid. */
  onPaid(subject: Row<Data>, records: Records, charge: Charge): void;
}

export interface ChargeKind extends Handling<AnyData> {
  name: string;
  table: Table;
}

/** What is paid for with records of `table`. A feature lists it under its `chargeKinds`. */
export const defineChargeKind = <Data>(name: string, table: Table<Data>, handling: NoInfer<Handling<Data>>) =>
  ({ name, table, ...handling }) as ChargeKind;

function kindOf(records: Records, name: string): ChargeKind {
  const found = contentOf(records).chargeKinds.filter((kind) => kind.name === name);
  if (found.length !== 1) throw new Error(`List the kind of charge "${name}" once, under a feature's \`chargeKinds\`.`);
  return found[0];
}

interface NewCharge {
  subject: { uuid: string };
  siteuserId: number;
  amount: number;
  returnUrl?: string;
}

export const createCharge = (
  records: Records,
  kind: ChargeKind,
  { subject, siteuserId, amount, returnUrl }: NewCharge,
) =>
  records.create(chargeTable, {
    kind: kindOf(records, kind.name).name,
    subject: subject.uuid,
    siteuser_id: siteuserId,
    amount,
    return_url: returnUrl,
    ticket: newKey(),
  });

/** The charge with the record that it pays for; refuses one that can't be paid now. */
export function dueCharge(records: Records, id: Key) {
  const charge = records.get(chargeTable, id);
  if (!charge) throw new Refused('订单不存在');
  if (charge.data.paid) throw new Refused('订单已支付，无需重复支付');
  const kind = kindOf(records, charge.data.kind);
  const subject = records.get(kind.table, charge.data.subject);
  if (charge.data.state !== 'key_0' || !subject || !kind.isDue(subject, records))
    throw new Refused('订单已关闭，无法支付');
  return { charge, kind, subject };
}

const isAnnounced = ({ data }: Charge) => data.state === 'key_0' && data.code === 'BANK';

/** The payer has sent a transfer. Until the company has looked for it, nobody pays the charge in another way. */
export function announceTransfer(records: Records, id: Key): void {
  records.update(chargeTable, dueCharge(records, id).charge, { code: 'BANK' });
}

/** The transfer did not come: the charge can be paid in any way again. */
export function withdrawTransfer(records: Records, id: Key): void {
  const charge = records.get(chargeTable, id);
  if (!charge || !isAnnounced(charge)) throw new Refused('该订单没有待审核的转账');
  records.update(chargeTable, charge, { code: 'WXPAY' });
}

/** Refuses to have a charge paid twice. */
export function checkUnannounced(charge: Charge): void {
  if (isAnnounced(charge)) throw new Refused('您的转账正在审核中，请勿重复支付');
}

/** A charge that no longer waits stays as it is, here and in `voidCharge`; so does one whose transfer is being checked. */
export function changeChannel(records: Records, id: Key, channel: Channel): void {
  const charge = records.get(chargeTable, id);
  if (charge?.data.state === 'key_0' && !isAnnounced(charge)) records.update(chargeTable, charge, { code: channel });
}

export function voidCharge(records: Records, id: Key): void {
  const charge = records.get(chargeTable, id);
  if (charge?.data.state === 'key_0') records.update(chargeTable, charge, { state: 'key_2' });
}

/** The money has come from outside: by the charge's channel, or as the company confirms it. An amount of 0 needs none. */
export function payCharge(records: Records, id: Key, way?: Exclude<keyof typeof ways, 'MONEY'>): Charge {
  return complete(records, id, ({ data }) => way ?? data.code);
}

/** Takes the whole amount from the payer's balance; `remark` is what their wallet shows. */
export function payChargeFromBalance(records: Records, id: Key, remark: string): Charge {
  return complete(records, id, ({ data }) => {
    const balance = records.get(siteuserTable, data.siteuser_id)?.data.pshop_money ?? 0;
    if (balance < data.amount) throw new Refused('余额不足，请先在首页的“余额充值”中充值');
    changeBalance(records, data.siteuser_id, { type: 'system_deduct', money: data.amount, remark });
    return 'MONEY';
  });
}

function complete(records: Records, id: Key, takeMoney: (charge: Charge) => keyof typeof ways): Charge {
  return records.transaction(() => {
    const { charge, kind, subject } = dueCharge(records, id);
    const code = takeMoney(charge);
    const paid = records.update(chargeTable, charge, { state: 'key_1', paid: true, paid_at: wallClock(), code });
    kind.onPaid(subject, records, paid);
    return paid;
  });
}
