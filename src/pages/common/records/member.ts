import type { DarurVykProxy } from '../../../runtime/proxy';
import type { DataRecord } from './records';

export interface MemberData {
  name?: string;
  siteuser_id?: number;
  siteuser_id__toone?: {
    id?: number;
    nickname?: string;
    mobile?: string;
    headimgurl?: string;
    [field: string]: unknown;
  };
  [field: string]: unknown;
}

export type Member = DataRecord<MemberData>;

/** The logged-in user's member record; null for a guest, who is not asked to log in. */
export async function loadMember(vyk: DarurVykProxy): Promise<Member | null> {
  if (!vyk.getLoginSiteuserId()) return null;
  const reply = await vyk.app.run('qoruser_member_web.get_create_member', {});
  return reply.object ?? null;
}

/** The same behind the login gate: a guest is led to the login, and the answer is null. */
export async function requireMember(vyk: DarurVykProxy): Promise<Member | null> {
  return (await vyk.app.wxLogin({})) ? loadMember(vyk) : null;
}
