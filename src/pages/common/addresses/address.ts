import type { DataRecord } from '../records';

export interface AddressData {
  siteuser_id?: number | null;
  name?: string;
  mobile?: string;
  /** Province, city and district; `detail` is the street. */
  address?: string;
  adcode?: string;
  detail?: string;
  position?: string;
  sex?: 'secret' | 'male' | 'female';
  is_default?: boolean;
  tag?: string;
  _resource_uri?: string;
}

export type Address = DataRecord<AddressData>;

/** Where the address book leaves its choice in page storage. Whoever opened it reads and clears the key. */
export const PICKED_ADDRESS = 'qoraddress_addressbook';

declare global {
  interface PageStorage {
    [PICKED_ADDRESS]: Address;
  }
}
