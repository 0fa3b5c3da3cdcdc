import type { Records, Siteuser } from '../../records/index.ts';
import { isRunning } from './promoter.ts';
import { childTable } from './tables.ts';

export const isSiteuserId = (text: string) => /^\d{1,15}$/.test(text);

export const inviterOf = (records: Records, siteuserId: number) =>
  records.find(childTable, { siteuser_id: siteuserId, level: 'first' })?.data.promoter_id;

/** Puts a user below a running promoter. It happens once, and never so that somebody is below themselves. */
export function placeBelow(records: Records, siteuserId: number, promoterId: number): void {
  const above = inviterOf(records, promoterId);
  if (siteuserId === promoterId || siteuserId === above) return;
  if (inviterOf(records, siteuserId) || !isRunning(records, promoterId)) return;
  records.create(childTable, { siteuser_id: siteuserId, promoter_id: promoterId, level: 'first' });
  if (above) records.create(childTable, { siteuser_id: siteuserId, promoter_id: above, level: 'second' });
}

export function followInvitation(
  records: Records,
  { account, invitedBy }: { account: Siteuser; invitedBy: string },
): void {
  if (isSiteuserId(invitedBy)) placeBelow(records, account.id, Number(invitedBy));
}
