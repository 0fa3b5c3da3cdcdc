import type { VykProxyBase } from '../../../runtime/proxy';

const KEY = 'qorpsp_inviter';
const REMEMBERED_MS = 7 * 24 * 60 * 60 * 1000;

interface Inviter {
  pshop_id: string;
  until: number;
}

/** Keeps the promoter whose link a guest has followed, as they may register only at a later start. */
export async function rememberInviter(vyk: VykProxyBase, pshop_id: string | undefined): Promise<void> {
  if (!pshop_id || vyk.getLoginSiteuserId()) return;
  await vyk.setStorage(KEY, { pshop_id, until: Date.now() + REMEMBERED_MS } satisfies Inviter);
}

/** What a request that may make an account adds to its form. */
export async function inviterField(vyk: VykProxyBase): Promise<{ pshop_id?: string }> {
  const inviter = await vyk.getStorage<Inviter>(KEY).catch(() => null);
  return inviter && inviter.until > Date.now() ? { pshop_id: inviter.pshop_id } : {};
}

/** The next person who registers on this phone was not invited. */
export const forgetInviter = (vyk: VykProxyBase) => vyk.setStorage(KEY, null);
