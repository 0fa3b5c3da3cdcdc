/*
 * Turns an invitation link into a lasting relation between two users. The link leaves the
 * promoter's id in a cookie, which is read again when an account is registered, and placeBelow
 * then decides whether it counts. Relations are stored as a first-level row and, where the
 * promoter has an inviter, a second-level row.
 */
import type { Route } from '../../feature.ts';
import { siteuserTable, type Records, type Siteuser } from '../../records/index.ts';
import { isRunning } from './promoter.ts';
import { childTable } from './tables.ts';

const REMEMBERED_SECONDS = 7 * 24 * 60 * 60;

export const inviterOf = (records: Records, siteuserId: number) =>
  records.find(childTable, { siteuser_id: siteuserId, level: 'first' })?.data.promoter_id;

/**
 * Compares the user's present number with all former ones of the other, which catches somebody who
 * changed their number and registered the old one again.
 */
const isSamePerson = (records: Records, siteuserId: number, otherId: number) => {
  const mobile = records.get(siteuserTable, siteuserId)?.data.mobile;
  return Boolean(mobile && records.get(siteuserTable, otherId)?.data.former_mobiles.includes(mobile));
};

/** Puts a user below a running promoter. It happens once, and never so that somebody is below themselves. */
export function placeBelow(records: Records, siteuserId: number, promoterId: number): void {
  const above = inviterOf(records, promoterId);
  if (siteuserId === promoterId || siteuserId === above || isSamePerson(records, siteuserId, promoterId)) return;
  if (inviterOf(records, siteuserId) || !isRunning(records, promoterId)) return;
  records.create(childTable, { siteuser_id: siteuserId, promoter_id: promoterId, level: 'first' });
  // If A invited B and B invites C, then C gets two rows: B at the first level and A at the
  // second.
  if (above) records.create(childTable, { siteuser_id: siteuserId, promoter_id: above, level: 'second' });
}

/** The site's side of an invitation link: the browser remembers who invited, and goes on to the landing page. */
export const serveInvitation: Route = ({ settings }, _request, response, { pathname, searchParams }) => {
  const promoterId = searchParams.get('pshop_id') ?? '';
  // Up to 15 digits stay exact as a JavaScript number, which the id becomes later. Anything else
  // returns false with the response untouched.
  if (pathname !== `/p/${settings.pageId}/` || !/^\d{1,15}$/.test(promoterId)) return false;
  response.writeHead(302, {
    'Set-Cookie': `pshop_id=${promoterId}; Max-Age=${REMEMBERED_SECONDS}; Path=/; HttpOnly; SameSite=Lax`,
    Location: `/app_usedcar-qorpsp_sharetarget?pshop_id=${promoterId}`,
  });
  response.end();
  return true;
};

export function followInvitation(records: Records, { account, cookies }: { account: Siteuser; cookies: string }): void {
  // The name must start the header or follow a semicolon, so a cookie whose name merely ends in
  // pshop_id isn't taken. Without a match promoterId is undefined.
  const [, promoterId] = /(?:^|;\s*)pshop_id=(\d{1,15})(?:;|$)/.exec(cookies) ?? [];
  if (promoterId) placeBelow(records, account.id, Number(promoterId));
}
