import type { VykProxyBase } from '../../../runtime/proxy';
import { waitAtMost } from '../../../runtime/waitAtMost';
import { whileLoading, type LoadingLook } from './whileLoading';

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
export function tellIfLeft(vyk: VykProxyBase, title = '操作错误！'): void {
  if (!vyk.isFocused()) vyk.showToast({ title });
}

/**
 * Calls the backend for a tap that waits for it. A slow call shows that it is under way, and one that fails is told
 * and rejects, so that no button is dead without a network.
 */
export async function attempt<Result>(
  vyk: VykProxyBase,
  call: () => Promise<Result>,
  loading?: LoadingLook,
): Promise<Result> {
  try {
    return await (loading ? whileLoading(vyk, call, loading) : showIfSlow(vyk, call()));
  } catch (error) {
    vyk.alert('提示', MAY_BE_DONE);
    tellIfLeft(vyk, MAY_BE_DONE);
    throw error;
  }
}
