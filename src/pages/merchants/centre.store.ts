/*
 * Holds the state and actions of the personal centre. One load fetches the member, the member's
 * store and the merchant settings side by side, and each part commits its own keys of the state.
 * The page draws itself from those keys, and the other actions log in, log out, follow a link or
 * phone the service.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { goToHref, type Link } from '../common/account';
import { isRefusal, loadState, pageLoad, type LoadState } from '../common/behaviours';
import type { Merchant, MerchantData } from '../common/products/merchant';
import { loadMember, recordOf, type Member } from '../common/records';

interface MerchantConfig {
  data?: { is_open_apply?: boolean; contact_mobile?: string };
}

interface CentreState extends LoadState {
  member: Member | null;
  config: MerchantConfig | null;
  storeObject: Merchant | null;
  load: boolean;
}

const initialState: CentreState = { ...loadState, member: null, config: null, storeObject: null, load: false };

type Context = StoreContext<CentreState>;

export const centreStore = (vyk: DarurVykProxy) => {
  const findStore = async () => recordOf<MerchantData>(await vyk.app.run('qorstore_store_admin.get_store_info', {}));

  // Without a login id no store is asked for: `Promise.all` passes the plain null through and
  // `storeObject` becomes null.
  async function loadOwner({ commit }: Context) {
    const [member, store] = await Promise.all([loadMember(vyk), vyk.getLoginSiteuserId() ? findStore() : null]);
    commit('setState', { 'state.member': member, 'state.storeObject': store });
  }

  // A refusal leaves `config` as it was, null on a first load, and the page then offers no
  // merchant tile.
  async function loadDetail({ commit }: Context) {
    const config = await vyk.app.run<MerchantConfig>('qorstore_config.get', {});
    if (!isRefusal(config)) commit('setState', { 'state.config': config });
  }

  return defineStore(initialState, {
    ...pageLoad<CentreState>(vyk, {
      flag: 'load',
      pause: 0,
      load: (context) => Promise.all([loadOwner(context), loadDetail(context)]),
    }),

    login: () => vyk.app.wxLogin(),
    logout: () => vyk.app.wxGotoLogin(),

    // The inner `goToHref` is the imported function, since a method's name is not in scope in its
    // own body. The link is followed only after a truthy login result.
    async goToHref(context, event: BoundEvent<Link>) {
      if (await vyk.app.wxLogin()) await goToHref(vyk)(context, event);
    },

    // The number is undefined as long as no config has arrived.
    call({ state }) {
      const number = state.config?.data?.contact_mobile;
      return vyk.asPromiseNoReject(vyk.makePhoneCall, { phoneNumber: number, number });
    },
  });
};

export type CentreProps = PageProps<typeof centreStore>;
