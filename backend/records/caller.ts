import type { Member } from './members.ts';
import type { OwnSiteuser } from './siteusers.ts';

/** Who is calling, taken from the request's token and never from its arguments. */
export interface Caller {
  installationId: string | null;
  siteuser: OwnSiteuser | null;
  /** The caller's own member record; made on first use, null for a guest. */
  member(): Member | null;
  isStaff: boolean;
}
