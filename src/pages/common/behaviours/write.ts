import type { Outcome } from '../../../net/api';
import type { VykProxyBase } from '../../../runtime/proxy';
import { isConfirmed, type Question } from './isConfirmed';
import { isRefusal, tellLateRefusal, tellRefusal } from './isGranted';
import { whileLoading, type LoadingLook } from './whileLoading';

export interface WriteSteps<Result extends Outcome = Outcome> {
  /** Asked first; anything but a yes ends it. */
  confirm?: Question;
  /** Shown while `send` runs; `{}` is the plain toast. */
  loading?: LoadingLook;
  send: () => Promise<Result>;
  /** Where it takes more than a reply that is no error. */
  isDone?: (reply: Result) => unknown;
  /** What a refusal without a message alerts. */
  fallback?: string;
  /** Tells a refusal in place of that alert. */
  onRefused?: (message: string | undefined) => unknown;
  /** The toast that tells of success. */
  success?: string;
  /** What follows a success, while the toast shows. */
  reload?: (reply: Result) => unknown;
}

/**
 * Confirm, write, tell, reload. Answers the reply when the backend did it, and null when the user or the backend said
 * no; a call that fails rejects. The action around it holds the latch: `onceAtATime` or `oncePerRow`.
 */
export async function write<Result extends Outcome = Outcome>(
  vyk: VykProxyBase,
  { confirm, loading, send, isDone, fallback, onRefused, success, reload }: WriteSteps<Result>,
): Promise<Result | null> {
  if (confirm && !(await isConfirmed(vyk, confirm))) return null;
  // The loading ends first, as its end takes any toast with it.
  const reply = await (loading ? whileLoading(vyk, send, loading) : send());
  if (isRefusal(reply) || (isDone && !isDone(reply))) {
    tellLateRefusal(vyk, reply, fallback);
    if (onRefused) await onRefused(reply?.message || undefined);
    else tellRefusal(vyk, reply, fallback);
    return null;
  }
  if (success) vyk.showToast({ title: success, icon: 'success', duration: 1500 });
  await reload?.(reply);
  return reply;
}
