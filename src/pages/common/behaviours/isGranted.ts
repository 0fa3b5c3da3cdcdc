import type { Outcome } from '../../../net/api';
import { phrase } from '../../../runtime/phrase';
import type { DarurVykProxy, VykProxyBase } from '../../../runtime/proxy';

/** An error, or what is no record at all: a gateway's page is no yes. */
export const isRefusal = (reply: Outcome | null | undefined): boolean =>
  !reply || typeof reply !== 'object' || Array.isArray(reply) || reply.status === 'error';

export const tellRefusal = (vyk: VykProxyBase, reply: Outcome | null | undefined, fallback = '操作错误！'): void =>
  vyk.alert('提示', reply?.message || fallback);

/** Tells that something failed, such as "取消失败！", and the backend's reason where it gave one. */
export const tellFailure = (vyk: DarurVykProxy, what: string, reason = ''): void =>
  vyk.alert('提示', phrase(vyk.t, `${what}\${t1}`, vyk.t(reason)));

/** Answers whether the backend did what it was asked to; if not, the user is told why. */
export function isGranted(vyk: VykProxyBase, reply: Outcome | null | undefined, fallback?: string): boolean {
  if (!isRefusal(reply)) return true;
  tellRefusal(vyk, reply, fallback);
  return false;
}
