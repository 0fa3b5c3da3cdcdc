import type { Member } from '../common/records';

/** Null until the member is there. */
export function balanceInYuan(member: Member | null): number | null {
  const siteuser = member?.data.siteuser_id__toone;
  return siteuser ? (siteuser.pshop_money ?? 0) / 100 : null;
}
