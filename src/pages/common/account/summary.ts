/*
 * Holds the part of a page's store that describes the caller's account, and the two loads that
 * fill it. `loadPlatform` asks the native bridge for the operating system, and `loadSummary` asks
 * the backend for counts, modules and staff. They commit separate fields, so neither depends on
 * the other's order.
 */
import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreContext } from '../../../runtime/store';
import { isRefusal } from '../../../runtime/refusal';

export type OrderCounts = Partial<Record<string, number>>;

/** The company's installed modules, by their names. */
type Modules = Partial<Record<string, unknown>>;

/** What the backend counts for the caller. A guest gets the modules alone. */
interface AccountSummary {
  state_count_response?: { aggs?: { group_by__state?: OrderCounts } };
  qormods?: Modules;
  store_staff?: object | null;
  message_unread_count?: number;
  member_card_count?: number;
}

export interface SummaryState {
  zcenterSummary: AccountSummary;
  group_by__state: OrderCounts;
  qormods: Modules;
  staff: object | null;
  darurPlatform: string | null;
}

export const summaryState: SummaryState = {
  zcenterSummary: {},
  group_by__state: {},
  qormods: {},
  staff: null,
  darurPlatform: null,
};

/**
 * Spread beneath the reply's counts, so that a state the backend leaves out reads 0: a reply of
 * only topay 2 gives topay 2 and tosend 0.
 */
const noOrders = { topay: 0, tosend: 0, send: 0, success: 0, cancel: 0 };

export async function loadPlatform(vyk: DarurVykProxy, { commit }: StoreContext<SummaryState>): Promise<void> {
  commit('setState', { 'state.darurPlatform': await vyk.app.DarurBridge.call<string>('getPlatformOS', {}) });
}

/** A refusal leaves the earlier values. */
export async function loadSummary(vyk: DarurVykProxy, { commit }: StoreContext<SummaryState>): Promise<void> {
  const summary = await vyk.app.run<AccountSummary>('qoraccount_zcenter.summary', {});
  if (isRefusal(summary)) return;
  // Fields absent from a granted reply are reset, not kept, so modules or staff of an earlier
  // summary do not linger.
  commit('setState', {
    'state.zcenterSummary': summary,
    'state.group_by__state': { ...noOrders, ...summary.state_count_response?.aggs?.group_by__state },
    'state.qormods': summary.qormods ?? {},
    'state.staff': summary.store_staff ?? null,
  });
}
