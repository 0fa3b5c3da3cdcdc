import { isNetworkFailure } from '../../../net/api';
import type { VykProxyBase } from '../../../runtime/proxy';
import { isRefusal, type Refusal, type Success } from '../../../runtime/refusal';
import { attempt, tellIfLeft } from './attempt';
import { isConfirmed, type Question } from './isConfirmed';
import { tellRefusal } from './isGranted';
import { runLater } from './runLater';
import type { LoadingLook } from './whileLoading';

export interface WriteSteps<Result extends { message?: string } = Success> {
  /** Asked first; anything but a yes ends it. */
  confirm?: Question;
  /** Shown while `send` runs; `{}` is the plain toast. Without it that toast shows once `send` proves to be slow. */
  loading?: LoadingLook;
  send: () => Promise<Result | Refusal>;
  /** Where it takes more than a reply that is no error. */
  isDone?: (reply: Result) => unknown;
  /** What a refusal without a message alerts. */
  fallback?: string;
  /** Tells a refusal in place of that alert. */
  onRefused?: (message: string | undefined, reply: Refusal | undefined) => unknown;
  /** The toast that tells of success. */
  success?: string;
  /** Renews what the write changes: after a success, and after a call that failed, which may have written all the same. */
  reload?: () => unknown;
  /** What follows a success in place of `reload`, such as another page. */
  next?: (reply: Result) => unknown;
}

/**
 * Confirm, write, tell, reload. Answers the reply when the backend did it, and null when the user or the backend said
 * no. A call that fails is told, too, and rejects. The action around it holds the latch: `onceAtATime` or `oncePerRow`.
 */
export async function write<Result extends { message?: string } = Success>(
  vyk: VykProxyBase,
  steps: WriteSteps<Result>,
): Promise<Result | null> {
  const { confirm, loading, isDone, fallback, onRefused, success, reload, next = reload } = steps;
  if (confirm && !(await isConfirmed(vyk, confirm))) return null;

  async function send(): Promise<Result | Refusal> {
    const reply = await steps.send();
    if (isNetworkFailure(reply)) throw new Error(reply.message);
    return reply;
  }

  const reply = await attempt(vyk, send, loading).catch((error) => {
    // Not waited for: on a dead network it would keep the button from a second try.
    if (reload) void runLater(0, reload);
    throw error;
  });
  if (isRefusal(reply) || (isDone && !isDone(reply))) {
    tellIfLeft(vyk, reply?.message || fallback);
    if (onRefused) await onRefused(reply?.message || undefined, isRefusal(reply) ? reply : undefined);
    else tellRefusal(vyk, reply, fallback);
    return null;
  }
  if (success) vyk.showToast({ title: success, icon: 'success', duration: 1500 });
  await next?.(reply);
  // Else a second tap would still find the old row, and write again.
  await vyk.whenDrawn();
  return reply;
}
