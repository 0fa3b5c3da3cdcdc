import type { People } from '../../sample/people.ts';
import type { Person } from '../../sample/person.ts';
import { approveMerchant, type MerchantTerms } from './review.ts';
import { merchantTable, type Merchant } from './tables.ts';

// A merchant's steps through the real methods, for sample data.

const inLhasa = {
  province: '西藏自治区',
  city: '拉萨市',
  district: '城关区',
  adcode: '540102',
  address: '西藏自治区拉萨市城关区',
};

export function applyForStore({ records }: People, owner: Person, form: Partial<Merchant['data']>): Merchant {
  owner.run('qorstore_web.create', { formData: { ...inLhasa, license_image: 'licence/sample.svg', ...form } });
  return records.find(merchantTable, { siteuser_id: owner.siteuserId })!;
}

/** The same, approved on `terms` and opened by its owner. */
export function openStore(people: People, owner: Person, form: Partial<Merchant['data']>, terms: MerchantTerms) {
  const store = approveMerchant(people.records, applyForStore(people, owner, form).id, terms);
  owner.run('qorstore_web.change_state', { state: 'open' });
  return store;
}
