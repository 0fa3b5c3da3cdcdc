import type { VykProxyBase } from '../../../runtime/proxy';
import { toastStore } from '../../../runtime/toasts';

export interface LoadingLook {
  /** Without one the toast says "加载中...", and the layer nothing. */
  title?: string;
  /** A layer that keeps all touches from the page, in place of the toast. Its end takes any toast with it. */
  mask?: boolean;
}

/** Shows that the page is busy until `work` has ended, however it ends, and answers what `work` does. */
export async function whileLoading<Result>(
  vyk: VykProxyBase,
  work: () => Promise<Result>,
  { title = '', mask = false }: LoadingLook = {},
): Promise<Result> {
  void vyk.showLoading({ title, mask });
  const ownToast = toastStore.get();
  try {
    return await work();
  } finally {
    // A toast that has taken this one's place is somebody else's, perhaps another page's.
    if (mask || toastStore.get() === ownToast) vyk.hideLoading();
  }
}
