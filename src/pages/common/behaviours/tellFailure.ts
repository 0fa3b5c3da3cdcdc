import type { VykProxyBase } from '../../../runtime/proxy';

/** For a load that a tap waits for: without a word of its failure the control would seem dead. */
export async function tellFailure<Result>(vyk: VykProxyBase, load: Promise<Result>): Promise<Result> {
  try {
    return await load;
  } catch (error) {
    vyk.showToast({ title: '加载失败', duration: 1500 });
    throw error;
  }
}
