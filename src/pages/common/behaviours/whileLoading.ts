import type { VykProxyBase } from '../../../runtime/proxy';

export interface LoadingLook {
  /** Without one the toast says "加载中...", and the layer nothing. */
  title?: string;
  /** A layer that keeps all touches from the page, in place of the toast. */
  mask?: boolean;
}

/** Shows that the page is busy until `work` has ended, however it ends, and answers what `work` does. */
export async function whileLoading<Result>(
  vyk: VykProxyBase,
  work: () => Promise<Result>,
  { title = '', mask = false }: LoadingLook = {},
): Promise<Result> {
  const endLoading = vyk.openLoading({ title, mask });
  try {
    return await work();
  } finally {
    endLoading();
  }
}
