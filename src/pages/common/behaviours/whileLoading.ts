import type { VykProxyBase } from '../../../runtime/proxy';

/** Keeps the loading layer over the page until `work` has ended, however it ends. Toasts go with the layer. */
export async function whileLoading(vyk: VykProxyBase, work: () => Promise<unknown>): Promise<void> {
  void vyk.showLoading({ title: '', mask: true });
  try {
    await work();
  } finally {
    vyk.hideLoading();
  }
}
