import { accountOf, type Member } from '../common/records';

/** Null until the member is there. */
export function balanceInYuan(member: Member | null): number | null {
  const siteuser = accountOf(member);
  return siteuser ? (siteuser.pshop_money ?? 0) / 100 : null;
}
