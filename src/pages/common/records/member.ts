import type { DarurVykProxy } from '../../../runtime/proxy';
import type { DataRecord, Related } from './records';
import { recordOf, type RecordReply } from './replies';

/** The account that a member logs in with. It is flat: its fields have no `data` around them. */
export interface MemberAccount {
  id?: number;
  nickname?: string;
  mobile?: string;
  /** The key of a stored picture. */
  avatar?: string;
  _display_avatar?: string;
  _hide_mobile_nickname?: string;
  /** The balance, in fen. */
  pshop_money?: number;
  /** The commission earned in all, in fen. */
  pshop_total_money?: number;
  /** A promoter has a shop, and its state is "open". */
  pshop_open?: boolean;
  pshop_state?: string;
}

export interface MemberData {
  name?: string;
  siteuser_id?: number;
  siteuser_id__toone?: MemberAccount | null;
  is_staff?: boolean;
  role_uuid__toone?: Related<{ name?: string; permissions_keys?: string[] }>;
  /** Points. */
  credit?: number;
  growth?: number;
  /** Has passed the real-name check. */
  qorbaidu_is_identify?: boolean;
  birthday?: string | null;
  sex?: 'default' | 'male' | 'female';
  type?: string;
  _type_display?: string;
  stars_count?: number;
  likes_count?: number;
  follows_count?: number;
  fans_count?: number;
}

export type Member = DataRecord<MemberData>;

/** The answer as it comes, for the page that tells a refusal in words of its own. All others load the member. */
export const askForMember = (vyk: DarurVykProxy) =>
  vyk.app.run<RecordReply<MemberData>>('qoruser_member_web.get_create_member', {});

/** The logged-in user's member record; null for a guest alone, who is not asked to log in. A refusal rejects. */
export async function loadMember(vyk: DarurVykProxy): Promise<Member | null> {
  if (!vyk.getLoginSiteuserId()) return null;
  const member = recordOf(await askForMember(vyk));
  if (!member) throw new Error('The backend answered no member.');
  return member;
}

/** The same behind the login gate: a guest is led to the login. */
export const requireMember = async (vyk: DarurVykProxy): Promise<Member | null> =>
  (await vyk.app.wxLogin({})) ? loadMember(vyk) : null;

/** The account that a member logs in with; null where there is no member. */
export const accountOf = (member: Member | null): MemberAccount | null => member?.data?.siteuser_id__toone ?? null;

/** Whom a form about the member names until somebody else is typed. */
export function contactOf(member: Member | null): { name: string; mobile: string } {
  const account = accountOf(member);
  return { name: account?.nickname ?? '', mobile: account?.mobile ?? '' };
}
