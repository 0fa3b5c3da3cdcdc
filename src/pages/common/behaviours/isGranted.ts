import type { Reply } from '../../../net/api';
import type { VykProxyBase } from '../../../runtime/proxy';

/** Answers whether the backend did what it was asked to; if not, the user is told why. A gateway's page is no yes. */
export function isGranted(vyk: VykProxyBase, reply: Reply | null | undefined, fallback = '操作错误！'): boolean {
  if (reply && typeof reply === 'object' && reply.status !== 'error') return true;
  vyk.alert('提示', reply?.message || fallback);
  return false;
}
