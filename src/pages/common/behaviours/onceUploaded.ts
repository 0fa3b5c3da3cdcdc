import { phrase } from '../../../runtime/phrase';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { tilesOf } from '../../../widgets/upload/tileUploads';
import { isConfirmed } from './isConfirmed';
import { onceAtATime } from './running';
import { whileLoading } from './whileLoading';

/** Waits for the pictures that are on their way, and answers whether the form may go: none has failed. */
async function haveArrived(vyk: DarurVykProxy): Promise<boolean> {
  const tiles = [...tilesOf(vyk)];
  if (tiles.some((tile) => tile.isRunning())) {
    // Another picture may be picked meanwhile.
    async function wait() {
      while (tiles.some((tile) => tile.isRunning())) await Promise.all(tiles.map((tile) => tile.whenEnded()));
    }
    await whileLoading(vyk, wait, { title: '图片上传中，请稍候' });
    // Whoever left the form meanwhile did not wait for it to be sent.
    if (!vyk.isFocused()) return false;
  }
  const failed = tiles.filter((tile) => tile.hasFailed());
  if (failed.length === 0) return true;
  const names = failed.map((tile) => `“${tile.getName()}”`).join(vyk.t('、'));
  const isSentAgain = await isConfirmed(vyk, {
    content: phrase(vyk.t, '${t1}上传失败。请重新上传，或点按图片将其移除', names),
    cancelText: '返回修改',
    confirmText: '重新上传',
  });
  if (!isSentAgain) return false;
  for (const tile of failed) void tile.sendAgain();
  return haveArrived(vyk);
}

/**
 * The submission of a form with pictures: it runs once at a time, and reads the form when all of them have arrived. One
 * that failed is named, and holds the form until it was sent again or removed.
 */
export const onceUploaded = <Args extends unknown[]>(vyk: DarurVykProxy, submit: (...args: Args) => Promise<unknown>) =>
  onceAtATime(async (...args: Args) => {
    if (await haveArrived(vyk)) await submit(...args);
  });
