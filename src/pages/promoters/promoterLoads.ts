import type { Outcome } from '../../net/api';
import type { DarurVykProxy } from '../../runtime/proxy';
import type { StoreContext } from '../../runtime/store';
import type { CustomForm } from '../../widgets/form/customForm';
import { askForMember, type Member, type MemberAccount } from '../common/records';

export interface PromoterSettings extends Outcome {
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

export interface PromoterSummary extends Outcome {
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

/** Any answer but a success means that nobody is logged in. */
export async function readAccount(vyk: DarurVykProxy): Promise<AccountState> {
  const reply = await askForMember(vyk);
  const member = (reply?.status === 'success' && reply.object) || null;
  return { member, siteuser: member?.data?.siteuser_id__toone ?? null };
}

/** A refusal is alerted as `failure`, and leaves the settings as they were. Answers those that it has stored. */
export async function loadSettings(
  vyk: DarurVykProxy,
  { commit }: StoreContext<{ settings: PromoterSettings | null }>,
  failure: string,
): Promise<PromoterSettings | null> {
  const settings: PromoterSettings = await vyk.app.run('qorpsp_admin.get_settings', {});
  if (!settings || settings.status === 'error') {
    vyk.alert('提示', failure);
    return null;
  }
  commit('setState', { 'state.settings': settings });
  return settings;
}

export async function loadSummary(vyk: DarurVykProxy, { commit }: StoreContext<{ summary: PromoterSummary | null }>) {
  const summary: PromoterSummary = await vyk.app.run('qorpsp_user.get_pshop_summary', {});
  commit('setState', { 'state.summary': summary });
}
