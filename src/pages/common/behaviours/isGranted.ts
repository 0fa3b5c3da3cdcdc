import type { VykProxyBase } from '../../../runtime/proxy';
import { isRefusal, type Refusal } from '../../../runtime/refusal';

export const tellRefusal = (vyk: VykProxyBase, reply?: { message?: string }, fallback = '操作错误！'): void =>
  vyk.alert('提示', reply?.message || fallback);

/** Answers whether the backend did what it was asked to; if not, the user is told why. */
export function isGranted<Answer>(vyk: VykProxyBase, reply: Answer | Refusal, fallback?: string): reply is Answer {
  if (!isRefusal(reply)) return true;
  tellRefusal(vyk, reply, fallback);
  return false;
}
