import { own } from '../../../config/own';
import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreContext } from '../../../runtime/store';
import { together } from '../behaviours/running';
import { tellFailure } from '../behaviours/tellFailure';
import type { Member } from '../records/member';

/** What the buyer went on to when the sales lead was written. */
export const leadSources = { buy_car: 'key_0', loan_installment: 'key_1', qorsts_support: 'key_2' } as const;

type LeadSource = (typeof leadSources)[keyof typeof leadSources];

export const leadSourceOf = (page: string): LeadSource | undefined => own(leadSources, page);

/** Tells the company's sales staff who is interested in which car. The buyer, who goes on, neither waits nor hears of it. */
export function writeLead(vyk: DarurVykProxy, member: Member, carUuid: string | undefined, source: LeadSource): void {
  const formData = { customer_uuid: member.uuid, car_info_uuid: carUuid, source };
  void together(vyk.app.run('clue_track_admin.create', { formData }));
}

interface MemberState {
  log_on: boolean;
  member: Member | null;
}

/** The login gate of a page that is also open to guests: whoever has logged in since gets their member loaded. */
export async function passLoginGate(
  vyk: DarurVykProxy,
  { state, commit, dispatch }: StoreContext<MemberState, '获取登录用户信息'>,
): Promise<boolean> {
  if (!(await vyk.app.wxLogin())) return false;
  if (!state.member || !state.log_on) {
    commit('setState', { 'state.log_on': true });
    await tellFailure(vyk, dispatch('获取登录用户信息'));
  }
  return true;
}
