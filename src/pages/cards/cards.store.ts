/*
 * Builds the store behind the card pages from a page's description. Loading fetches the records,
 * picks the card the page is about and either commits everything or sends the member to the
 * account centre. The layouts read that state and fire the handlers by name. Buying and applying
 * share a pattern: confirm, send, then report a refusal or replace the page with the next one,
 * with repeated taps ignored while one is running.
 */
import type { PageProps } from '../../runtime/definePage';
import { colors } from '../../runtime/looks';
import type { PageProxy } from '../../runtime/proxy';
import type { Success } from '../../runtime/refusal';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { goToHref } from '../common/account/goToHref';
import { loadState, onceAtATime, pageLoad, whileLoading, write, type LoadState } from '../common/behaviours';
import type { Question } from '../common/behaviours/isConfirmed';
import type { CardPage, CardTab } from './cardPages';
import { isExpired, type Benefit, type Card, type Product } from './cardRecords';
import { loadCards, type LoadedCards } from './loadCards';

/**
 * Merges into the global route table, so that the uuid in this page's query is typed.
 */
declare global {
  interface RouteParams {
    qorcard_cardcard: { uuid: string };
  }
}

interface CardsState extends LoadedCards, LoadState {
  ready: boolean;
  member_card: Card | null;
  is_expired: boolean;
  tabs: NonNullable<CardPage['tabs']>;
  activeTab: CardTab | null;
}

const initialState: CardsState = {
  ...loadState,
  ready: false,
  config: null,
  member: null,
  member_cards: [],
  simplecards: [],
  member_levels: [],
  growth_rules: [],
  member_card: null,
  is_expired: false,
  tabs: [],
  activeTab: null,
};

type Context = StoreContext<CardsState>;
type Purchase = BoundEvent<{ eventData: Product }>;

export const cardsStore = (page: CardPage) => (vyk: PageProxy<'qorcard_cardcard'>) => {
  // Leaves ready for pageLoad to raise, and returns false when the member has been sent elsewhere,
  // in which case the loaded records are not committed.
  async function init({ state, commit }: Context) {
    const { showsLoading, pick, applies } = page;
    const load = () => loadCards(vyk, page);
    // A pull to refresh already shows its own indicator, so the loading one is skipped then.
    const loaded = await (showsLoading && !state.refresherTriggered ? whileLoading(vyk, load) : load());
    const card = pick?.(loaded, vyk.query);
    if (applies && !applies(loaded, card)) {
      // A covered page is not replaced, and must not go on offering what no longer holds.
      commit('setState', { 'state.ready': false });
      vyk.app.goToPappUrl('qoraccount_center', {}, { redirectTo: true });
      return false;
    }
    commit('setState', {
      'state.config': loaded.config,
      'state.member': loaded.member,
      'state.member_cards': loaded.member_cards,
      'state.simplecards': loaded.simplecards,
      'state.member_levels': loaded.member_levels,
      'state.growth_rules': loaded.growth_rules,
      'state.member_card': card ?? null,
      'state.is_expired': isExpired(card),
    });
  }

  // Both purchase handlers go through this one function, so a tap on either is dropped while a
  // purchase is under way.
  const buy = onceAtATime(async (product: Product, confirm: Question) => {
    // Set in send and read in onRefused, to tell a decline by the backend from a reply without an
    // order. Being local, it starts afresh with each purchase.
    let isDeclined = false;
    await write<Success & { order?: { uuid?: string } }>(vyk, {
      confirm,
      async send() {
        const reply = await vyk.app.run('qorcard_card_user.buy', { product_uuid: product.uuid });
        isDeclined = reply?.status === 'error';
        return reply;
      },
      // An order's uuid is the proof of success, since payment cannot be opened without it; a
      // success status alone is not enough.
      isDone: ({ order }) => order?.uuid,
      // The backend declines in its own words or silently; only a reply that makes no sense needs ours.
      onRefused: (message) => (isDeclined ? message && vyk.alert('提示', message) : vyk.alert('提示', '操作错误！')),
      success: '订单提交成功',
      next: ({ order }) => vyk.app.goToPappUrl('qororder_payment', { order_uuid: order?.uuid }, { redirectTo: true }),
    });
  });

  const { tabs = [] } = page;
  // The handler is renamed because the page frame's event refers to it as refresh.
  const { handlePullRefresh: refresh, ...loads } = pageLoad<CardsState>(vyk, {
    flag: 'ready',
    needsLogin: true,
    pause: 0,
    load: init,
  });

  // A page without tabs starts with activeTab null.
  return defineStore({ ...initialState, tabs, activeTab: tabs[0]?.id ?? null } as CardsState, {
    ...loads,
    refresh,
    goToHref: goToHref(vyk),

    handleTabs: ({ commit }, { data }: { data: CardTab }) => commit('setState', { 'state.activeTab': data }),

    // A benefit without a summary keeps an empty place, so A, none and B read "A; ; B".
    viewRight(_context, { context: { eventData: benefits } }: BoundEvent<{ eventData: Benefit[] }>) {
      const content = benefits.map((benefit) => benefit?.data?.summary ?? '').join('; ');
      return vyk.showModal({ title: '权益内容', content, confirmText: '确定', showCancel: false });
    },

    doMission: () => vyk.app.goToPappUrl('qorprod_list'),

    applyMember: onceAtATime((context: Context) =>
      write(vyk, {
        confirm: '是否确定领取免费会员卡？申请之后将根据成长值发放匹配的会员卡',
        send: () => vyk.app.run('qorcard_card_user.apply', {}),
        success: '申请成功',
        // Runs the same load as showing the page, so the applies rule is checked again.
        reload: () => loads.onShow(context),
        next: () => vyk.app.goToPappUrl('qorcard_card', {}, { redirectTo: true }),
      }),
    ),

    // A renewal asks a different question, because the new period counts from now and not from the
    // old end date.
    buyVip: ({ state }, { context: { eventData } }: Purchase) =>
      buy(eventData, state.is_expired ? '是否确认续费？有效期从现在开始计算' : '是否确认购买？'),

    confirmBuy: (_context, { context: { eventData } }: Purchase) =>
      buy(eventData, { content: '是否确定购买权益卡？', cancelColor: colors.black, confirmColor: colors.link }),
  });
};

export type CardsProps = PageProps<ReturnType<typeof cardsStore>>;
