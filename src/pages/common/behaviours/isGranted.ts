import { isNetworkFailure } from '../../../net/api';
import type { VykProxyBase } from '../../../runtime/proxy';
import { isRefusal, type Refusal } from '../../../runtime/refusal';
import { MAY_BE_DONE } from './attempt';

export const tellRefusal = (vyk: VykProxyBase, reply?: { message?: string }, fallback = '操作错误！'): void =>
  // The message of a dead network is an address and an error, for the log.
  vyk.alert('提示', isNetworkFailure(reply) ? MAY_BE_DONE : reply?.message || fallback);

/** Answers whether the backend did what it was asked to; if not, the user is told why. */
export function isGranted<Answer>(vyk: VykProxyBase, reply: Answer | Refusal, fallback?: string): reply is Answer {
  if (!isRefusal(reply)) return true;
  tellRefusal(vyk, reply, fallback);
  return false;
}
