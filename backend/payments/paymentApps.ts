import { timingSafeEqual } from 'node:crypto';
import { newKey } from '../chance.ts';
import { clock } from '../clock.ts';
import { Refused, type Records } from '../records/index.ts';
import { channelCodes, isChannel, type Channel } from './channels.ts';
import { chargeTable, checkUnannounced, dueCharge, payCharge, type Charge } from './charges.ts';

/** Each app gets a sign of its own, so its report says who took the money: the charge's channel may have changed since. */
const signFor = (channel: Channel, { data }: Charge) => `${channel}-${data.ticket}`;

function isSame(one: string, other: string): boolean {
  const [known, given] = [Buffer.from(one), Buffer.from(other)];
  return known.length === given.length && timingSafeEqual(known, given);
}

interface HandOver {
  app_pay_url?: string;
  app_pay_params?: Record<string, string>;
}

/** What each payment app is opened with. */
const handOvers: Record<Channel, (charge: Charge, sign: string) => HandOver> = {
  WXPAY: ({ id }, sign) => ({
    app_pay_params: {
      partnerid: 'local',
      prepayid: String(id),
      noncestr: newKey(),
      timestamp: String(Math.floor(clock.now() / 1000)),
      package: 'Sign=WXPay',
      sign,
    },
  }),
  ALIPAY: ({ id, data }, sign) => {
    const order = { app_id: 'local', out_trade_no: String(id), total_amount: (data.amount / 100).toFixed(2), sign };
    return { app_pay_url: new URLSearchParams(order).toString() };
  },
};

/** What the payment screen hands to the payment app. Refuses a charge that is neither paid nor due. */
export function describeCharge(records: Records, stored: Charge): HandOver & { charge: object } {
  const { id } = stored;
  const { amount, paid, return_url, code } = stored.data;
  const charge = { id, amount, paid, vykapp_return_url: return_url };
  if (paid) return { charge };
  checkUnannounced(dueCharge(records, id).charge);
  const channel = isChannel(code) ? code : 'WXPAY';
  return { charge, ...handOvers[channel](stored, signFor(channel, stored)) };
}

/**
 * Takes a payment app's word, given with the sign that it got, that the money was paid, and says whether it is kept.
 * Saying it twice changes nothing more.
 */
export function acceptPayment(records: Records, id: number, sign: string): boolean {
  const charge = records.get(chargeTable, id);
  const channel = charge && channelCodes.find((each) => isSame(signFor(each, charge), sign));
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
