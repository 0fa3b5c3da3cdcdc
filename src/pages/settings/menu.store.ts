import type { PageProps } from '../../runtime/definePage';
import { clearCachedFiles } from '../../runtime/functions/files';
import type { PageName } from '../../runtime/pageNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { isConfirmed, newestOnly, together, wait } from '../common/behaviours';
import { loadMember, readModules, type Member } from '../common/records';

export type Module = 'qoraccount' | 'qorhelp' | 'qorterms' | 'qorapplyd';

export interface MenuLink {
  page: PageName;
  params?: Record<string, string>;
}

interface MenuState {
  member: Member | null;
  /** True until a load says otherwise, so that a member's rows don't jump in. */
  showMemberRelated: boolean;
  allqoros: Partial<Record<Module, boolean>>;
  /** The modules' rows are missing, since the modules could not be loaded. */
  hasGaps: boolean;
}

const initialState: MenuState = { member: null, showMemberRelated: true, allqoros: {}, hasGaps: false };

const CLEARING_PAUSE = 1000;

/** The store of every menu; only one with rows that belong to a module asks which are installed. */
export const menuStore = (needsModules: boolean) => (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    onShow: ({ dispatch }) => together(dispatch('loadMember'), needsModules ? dispatch('get_all_qormods') : undefined),

    loadMember: newestOnly(async ({ commit }: StoreContext<MenuState>) => {
      const member = await loadMember(vyk);
      commit('setState', { 'state.member': member, 'state.showMemberRelated': Boolean(member) });
    }),

    async get_all_qormods({ commit }) {
      try {
        commit('setState', { 'state.allqoros': await readModules<Module>(vyk), 'state.hasGaps': false });
      } catch (error) {
        commit('setState', { 'state.hasGaps': true });
        throw error;
      }
    },

    goToHref: (_context, { context: { eventData: link } }: BoundEvent<{ eventData: MenuLink }>) =>
      vyk.app.goToPappUrl(link.page, link.params),

    /** The login page has the button that ends the login. */
    logout: () => vyk.app.wxGotoLogin(),

    async clearCache() {
      if (!(await isConfirmed(vyk, '是否确定清除缓存？'))) return;
      try {
        await Promise.all([clearCachedFiles(), wait(CLEARING_PAUSE)]);
        vyk.showToast({ title: '清除成功', icon: 'success', duration: 1500 });
      } catch (error) {
        console.warn('clearCache:error', error);
        vyk.showToast({ title: '清除失败', duration: 1500 });
      }
    },
  });

export type MenuProps = PageProps<ReturnType<typeof menuStore>>;
