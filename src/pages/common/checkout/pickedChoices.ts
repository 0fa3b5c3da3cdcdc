import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreContext } from '../../../runtime/store';
import { PICKED_ADDRESS, type Address, type AddressData } from '../addresses/address';
import { takeLocal } from '../behaviours';
import { PICKED_COUPON } from '../coupons/coupon';
import { PICKED_TITLE } from '../invoices/title';
import { listKwargs, listRecords, recordOf } from '../records';
import type { CheckoutState } from './checkoutState';

type Context = StoreContext<CheckoutState>;

/** The actions that take what the pickers have handed back, and clear it. */
export function pickedChoices(vyk: DarurVykProxy) {
  let pickedAddress: string | undefined;

  async function take<Key extends typeof PICKED_COUPON | typeof PICKED_ADDRESS>(key: Key) {
    const choice = await vyk.getStorage(key);
    await vyk.removeStorage({ key });
    return choice;
  }

  /** As it was last edited; null once it is deleted. */
  async function reread(held: Address | null): Promise<Address | null> {
    if (!held) return null;
    const kwargs = listKwargs({ limit: 1, filters: { uuid: held.uuid } });
    const [address] = await listRecords<AddressData>(vyk, 'qoraddress_address_web.list', kwargs);
    return address ?? null;
  }

  const findDefault = async (): Promise<Address | null> =>
    recordOf<AddressData>(await vyk.app.run('qoraddress_address_web.get_default', {}));

  /** A picked address goes before the default; any other stays only while there is no default. */
  async function findAddress(held: Address | null): Promise<Address | null> {
    if (held?.uuid === pickedAddress) return (await reread(held)) ?? findDefault();
    return (await findDefault()) ?? reread(held);
  }

  return {
    async loadCouponData({ commit }: Context) {
      const coupon = await take(PICKED_COUPON);
      if (coupon) commit('setState', { 'state.coupon_item': coupon });
    },

    async loadAddress({ state, commit }: Context) {
      const picked = await take(PICKED_ADDRESS);
      if (picked) pickedAddress = picked.uuid;
      const held = state.addressbook;
      const address = picked ?? (await findAddress(held));
      // A later show may have brought a picked one meanwhile.
      if (picked || state.addressbook === held) commit('setState', { 'state.addressbook': address });
    },

    loadReceipt({ commit }: Context) {
      const title = takeLocal(vyk, PICKED_TITLE);
      if (title) commit('setState', { 'state.receipt': title });
    },
  };
}
