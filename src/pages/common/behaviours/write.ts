import { isNetworkFailure } from '../../../net/api';
import type { VykProxyBase } from '../../../runtime/proxy';
import { isRefusal, type Refusal, type Success } from '../../../runtime/refusal';
import { waitAtMost } from '../../../runtime/waitAtMost';
import { isConfirmed, type Question } from './isConfirmed';
import { tellRefusal } from './isGranted';
import { runLater } from './runLater';
import { whileLoading, type LoadingLook } from './whileLoading';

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
  onRefused?: (message: string | undefined) => unknown;
  /** The toast that tells of success. */
  success?: string;
  /** Renews what the write changes: after a success, and after a call that failed, which may have written all the same. */
  reload?: () => unknown;
  /** What follows a success in place of `reload`, such as another page. */
  next?: (reply: Result) => unknown;
}

/** The answer may be all that was lost. */
export const MAY_BE_DONE = '网络错误，请先确认是否已成功，再重试';

const QUICK = 500;

/** Work that ends soon would only flash a sign. */
const showIfSlow = async <Result>(vyk: VykProxyBase, work: Promise<Result>): Promise<Result> =>
  (await waitAtMost(
    QUICK,
    work.then(() => true),
  ))
    ? work
    : whileLoading(vyk, () => work);

/** An alert stays with its page. Whoever has gone on meanwhile still learns how what they had sent ended. */
function tellIfLeft(vyk: VykProxyBase, title = '操作错误！'): void {
  if (!vyk.isFocused()) vyk.showToast({ title });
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

  let reply: Result | Refusal;
  try {
    // The loading ends first, as its end takes any toast with it.
    reply = await (loading ? whileLoading(vyk, send, loading) : showIfSlow(vyk, send()));
  } catch (error) {
    vyk.alert('提示', MAY_BE_DONE);
    tellIfLeft(vyk, MAY_BE_DONE);
    // Not waited for: on a dead network it would keep the button from a second try.
    if (reload) void runLater(0, reload);
    throw error;
  }

  if (isRefusal(reply) || (isDone && !isDone(reply))) {
    tellIfLeft(vyk, reply?.message || fallback);
    if (onRefused) await onRefused(reply?.message || undefined);
    else tellRefusal(vyk, reply, fallback);
    return null;
  }
  if (success) vyk.showToast({ title: success, icon: 'success', duration: 1500 });
  await next?.(reply);
  return reply;
}
