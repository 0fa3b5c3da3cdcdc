import { Refused, type Key, type Records } from '../../records/index.ts';
import { merchantTable, type Merchant } from './tables.ts';

// The company's answers to an application. No page gives them.

/** What the company agrees with a merchant, beyond what their form holds. */
export type MerchantTerms = Partial<Merchant['data']>;

function decide(records: Records, key: Key, outcome: MerchantTerms): Merchant {
  const store = records.get(merchantTable, key);
  if (store?.data.apply_state !== 'tocheck') throw new Refused('该店铺不在审核中');
  return records.update(merchantTable, store, outcome);
}

/** The store is listed from now on; its owner opens it. */
export const approveMerchant = (records: Records, key: Key, terms: MerchantTerms = {}) =>
  decide(records, key, { ...terms, apply_state: 'success' });

export const refuseMerchant = (records: Records, key: Key, refuse_reason: string) =>
  decide(records, key, { apply_state: 'refuse', refuse_reason });
