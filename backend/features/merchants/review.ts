import type { PageLink } from '../../pageLink.ts';
import { Refused, type Key, type Records } from '../../records/index.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { merchantTable, type Merchant } from './tables.ts';

// The company's answers to an application. No page gives them.

/** What the company agrees with a merchant, beyond what their form holds. */
export type MerchantTerms = Partial<Merchant['data']>;

const decide = (records: Records, key: Key, outcome: MerchantTerms, news: string, page: PageLink) =>
  records.transaction(() => {
    const store = records.get(merchantTable, key);
    if (store?.data.apply_state !== 'tocheck') throw new Refused('该店铺不在审核中');
    if (store.data.siteuser_id)
      sendMessage(records, store.data.siteuser_id, { name: '店铺审核结果', description: news, vykhref: page });
    return records.update(merchantTable, store, outcome);
  });

/** The store is listed from now on; its owner opens it. */
export const approveMerchant = (records: Records, key: Key, terms: MerchantTerms = {}) =>
  decide(
    records,
    key,
    { ...terms, apply_state: 'success' },
    '您的店铺资料已通过审核，可在“我的店铺”中管理。',
    'app_usedcar-qorstore_storecenter',
  );

export const refuseMerchant = (records: Records, key: Key, refuse_reason: string) =>
  decide(
    records,
    key,
    { apply_state: 'refuse', refuse_reason },
    `您的店铺资料未通过审核：${refuse_reason}`,
    'app_usedcar-qorstore_apply',
  );
