/*
 * Gives sample buyers an invoice title of either type. `saveTitle` creates it through the buyer's
 * own method call and reuses it afterwards, so a buyer gets at most one of each type from here.
 */
import type { People } from '../../sample/people.ts';
import type { Person } from '../../sample/person.ts';
import { titleTable } from './tables.ts';

const titles = {
  person: { name: '林小满' },
  unit: {
    name: '拉萨云杉户外用品有限公司',
    code: '91540100MA00000X0Y',
    address: '拉萨市城关区江苏东路 66 号',
    mobile: '0891-0000166',
    bank: '雪域商业银行城关支行',
    account: '6200000000000166',
    email: 'finance@example.com',
  },
};

export type TitleType = keyof typeof titles;

/** The buyer's title of that type, which they enter when they first need it. */
export function saveTitle({ records }: People, buyer: Person, type: TitleType) {
  // A function, since it is asked again after the title is created.
  const saved = () => records.find(titleTable, { siteuser_id: buyer.siteuserId, type });
  if (!saved()) buyer.run('qorpiao_web.create', { data: { type, ...titles[type] } });
  return saved()!;
}
