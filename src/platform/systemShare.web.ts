import type { SharedText } from './systemShare';

/** Not every browser can share; one that can counts a closed sheet as a failure, which it is not. */
export async function systemShare({ message, url }: SharedText): Promise<void> {
  if (!navigator.share) throw new Error('当前浏览器不支持分享');
  try {
    await navigator.share({ text: message, url: url || undefined });
  } catch (error) {
    if ((error as Error).name !== 'AbortError') throw error;
  }
}
