import type { Outcome } from '../../../net/api';
import type { VykProxyBase } from '../../../runtime/proxy';

/** An error, or what is no record at all: a gateway's page is no yes. */
export const isRefusal = (reply: Outcome | null | undefined): boolean =>
  !reply || typeof reply !== 'object' || Array.isArray(reply) || reply.status === 'error';

/** An alert stays with its page. Whoever has gone on meanwhile still learns that what they had sent was refused. */
export function tellLateRefusal(vyk: VykProxyBase, reply: Outcome | null | undefined, fallback = '操作错误！'): void {
  if (!vyk.isFocused()) vyk.showToast({ title: reply?.message || fallback });
}

export const tellRefusal = (vyk: VykProxyBase, reply: Outcome | null | undefined, fallback = '操作错误！'): void =>
  vyk.alert('提示', reply?.message || fallback);

/** Answers whether the backend did what it was asked to; if not, the user is told why. */
export function isGranted(vyk: VykProxyBase, reply: Outcome | null | undefined, fallback?: string): boolean {
  if (!isRefusal(reply)) return true;
  tellRefusal(vyk, reply, fallback);
  return false;
}
