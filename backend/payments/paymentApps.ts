import { timingSafeEqual } from 'node:crypto';
import { newKey } from '../chance.ts';
import { clock } from '../clock.ts';
import { Refused, type Records } from '../records/index.ts';
import { chargeTable, dueCharge, payCharge, type Channel, type Charge } from './charges.ts';

const channels: Channel[] = ['WXPAY', 'ALIPAY'];

/** Each app gets a sign of its own, so its report says who took the money: the charge's channel may have changed since. */
const signFor = (channel: Channel, { data }: Charge) => `${channel}-${data.ticket}`;

function isSame(one: string, other: string): boolean {
  const [known, given] = [Buffer.from(one), Buffer.from(other)];
  return known.length === given.length && timingSafeEqual(known, given);
}

/** What the payment screen hands to the payment app. Refuses a charge that is neither paid nor due. */
export function describeCharge(records: Records, stored: Charge) {
  const { id } = stored;
  const { amount, paid, return_url, code } = stored.data;
  const charge = { id, amount, paid, vykapp_return_url: return_url };
  if (paid) return { charge };
  dueCharge(records, id);
  if (code === 'ALIPAY') {
    const order = {
      app_id: 'local',
      out_trade_no: String(id),
      total_amount: (amount / 100).toFixed(2),
      sign: signFor('ALIPAY', stored),
    };
    return { charge, app_pay_url: new URLSearchParams(order).toString() };
  }
  const app_pay_params = {
    partnerid: 'local',
    prepayid: String(id),
    noncestr: newKey(),
    timestamp: String(Math.floor(clock.now() / 1000)),
    package: 'Sign=WXPay',
    sign: signFor('WXPAY', stored),
  };
  return { charge, app_pay_params };
}

/**
 * Takes a payment app's word, given with the sign that it got, that the money was paid, and says whether it is kept.
 * Saying it twice changes nothing more.
 */
export function acceptPayment(records: Records, id: number, sign: string): boolean {
  const charge = records.get(chargeTable, id);
  const channel = charge && channels.find((each) => isSame(signFor(each, charge), sign));
  if (!channel) return false;
  // What was paid in another way meanwhile must not be paid again.
  if (charge.data.paid) return charge.data.code === channel;
  try {
    payCharge(records, id, channel);
    return true;
  } catch (error) {
    if (error instanceof Refused) return false;
    throw error;
  }
}
