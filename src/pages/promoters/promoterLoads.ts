import type { DarurVykProxy } from '../../runtime/proxy';
import { granted, isRefusal } from '../../runtime/refusal';
import type { StoreContext } from '../../runtime/store';
import type { CustomForm } from '../../widgets/form/customForm';
import { accountOf, loadMember, type Member, type MemberAccount } from '../common/records';

export interface PromoterSettings {
  data?: {
    apply_need_pform?: boolean;
    apply_pform?: CustomForm | null;
    withdraw_type?: string;
    withdraw_types?: string[];
    /** In fen. */
    withdraw_min?: number;
    withdraw_max?: number;
    withdraw_description?: string;
  };
}

export interface PromoterSummary {
  order_count?: number;
  user_count?: number;
  /** The commission of unfinished orders, in fen. */
  unpay_money?: number;
  /** The part of the balance that can't be withdrawn yet, in fen. */
  hot_money?: number;
}

export interface AccountState {
  member: Member | null;
  siteuser: MemberAccount | null;
}

export async function readAccount(vyk: DarurVykProxy): Promise<AccountState> {
  const member = await loadMember(vyk);
  return { member, siteuser: accountOf(member) };
}

/** A refusal is alerted as `failure`, and leaves the settings as they were. Answers those that it has stored. */
export async function loadSettings(
  vyk: DarurVykProxy,
  { commit }: StoreContext<{ settings: PromoterSettings | null }>,
  failure: string,
): Promise<PromoterSettings | null> {
  const settings = await vyk.app.run<PromoterSettings>('qorpsp_admin.get_settings', {});
  if (isRefusal(settings)) {
    vyk.alert('提示', failure);
    return null;
  }
  commit('setState', { 'state.settings': settings });
  return settings;
}

export async function loadSummary(vyk: DarurVykProxy, { commit }: StoreContext<{ summary: PromoterSummary | null }>) {
  const summary = await vyk.app.run<PromoterSummary>('qorpsp_user.get_pshop_summary', {});
  commit('setState', { 'state.summary': granted(summary) });
}
