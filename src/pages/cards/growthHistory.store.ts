/*
 * Builds the store behind a paged list of growth records and the member they belong to. Showing
 * the page asks for a login first, then loads the list with the member's info beside it under one
 * loading state. A pull to refresh reloads both together.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { pagedList, pagedState, pullRefresh, together, whileLoading, type PagedState } from '../common/behaviours';
import { loadUserInfo, type MemberState } from '../common/ledger';
import type { DataRecord } from '../common/records';

export type GrowthRecord = DataRecord<{ type?: string; _type_display?: string; remark?: string; growth?: number }>;

/**
 * The sign put before a record's amount, by its type. A `_cancel` type has the opposite sign of
 * the type it undoes, and a type not listed here has none.
 */
export const SIGN_MAP: Record<string, '+' | '-' | undefined> = {
  send: '+',
  buy: '+',
  buy_cancel: '-',
  buy_money: '+',
  buy_money_cancel: '-',
  exchange: '-',
  exchange_cancel: '+',
};

type GrowthState = PagedState<GrowthRecord> & MemberState;

type Context = StoreContext<GrowthState, 'loadUserInfo'>;

const initialState: GrowthState = { ...pagedState(10), member: null };

export function growthHistoryStore(vyk: DarurVykProxy) {
  const list = pagedList<GrowthState, 'loadUserInfo'>(vyk, {
    method: 'qorcard_growth_user.list',
    beside: ({ dispatch }) => dispatch('loadUserInfo'),
  });

  return defineStore(initialState, {
    // A login that comes to nothing ends here, before the loading state starts and before the list
    // is asked for.
    async onShow(context: Context) {
      if (await vyk.app.wxLogin()) await whileLoading(vyk, () => list.onShow(context));
    },
    retry: list.retry,
    reachbottom: list.handleScrollToLower,
    refresh: pullRefresh((context: Context) => together(list.refresh(context), context.dispatch('loadUserInfo')), {
      pause: 0,
    }),
    loadUserInfo: loadUserInfo(vyk),
  });
}

export type GrowthHistoryProps = PageProps<typeof growthHistoryStore>;
