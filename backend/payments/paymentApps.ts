import { timingSafeEqual } from 'node:crypto';
import { newKey } from '../chance.ts';
import { clock } from '../clock.ts';
import { Refused, type Records } from '../records/index.ts';
import { chargeTable, dueCharge, payCharge, type Charge } from './charges.ts';

/** What the payment screen hands to the payment app. Refuses a charge that is neither paid nor due. */
export function describeCharge(records: Records, { id, data }: Charge) {
  const { amount, paid, return_url, ticket, code } = data;
  const charge = { id, amount, paid, vykapp_return_url: return_url };
  if (paid) return { charge };
  dueCharge(records, id);
  if (code === 'ALIPAY') {
    const order = { app_id: 'local', out_trade_no: String(id), total_amount: (amount / 100).toFixed(2), sign: ticket };
    return { charge, app_pay_url: new URLSearchParams(order).toString() };
  }
  const app_pay_params = {
    partnerid: 'local',
    prepayid: String(id),
    noncestr: newKey(),
    timestamp: String(Math.floor(clock.now() / 1000)),
    package: 'Sign=WXPay',
    sign: ticket,
  };
  return { charge, app_pay_params };
}

/**
 * Takes a payment app's word, given with the charge's ticket, that the money was paid, and says whether it is kept.
 * Saying it twice changes nothing more.
 */
export function acceptPayment(records: Records, id: number, ticket: string): boolean {
  const charge = records.get(chargeTable, id);
  const [known, given] = [Buffer.from(charge?.data.ticket ?? ''), Buffer.from(ticket)];
  if (!charge || known.length !== given.length || !timingSafeEqual(known, given)) return false;
  // What was paid in another way meanwhile must not be paid again.
  if (charge.data.paid) return charge.data.code === 'WXPAY' || charge.data.code === 'ALIPAY';
  try {
    payCharge(records, id);
    return true;
  } catch (error) {
    if (error instanceof Refused) return false;
    throw error;
  }
}
