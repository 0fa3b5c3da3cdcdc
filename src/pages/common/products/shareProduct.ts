import { settings } from '../../../config/settings';
import { qiniu } from '../../../runtime/filters';
import type { ListedPage } from '../../../runtime/pageNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { readPappEntry } from '../behaviours';
import { tellFailure } from '../behaviours/tellFailure';
import type { Product } from './product';
import { tell } from './tell';

/** Shares a card that opens `page` for this product in the mini-program with the account id `userName`. */
export async function shareProduct(
  vyk: DarurVykProxy,
  page: ListedPage,
  { uuid, data: { name, image } }: Product,
  userName: string | null | undefined,
): Promise<void> {
  const slug = await tellFailure(vyk, readPappEntry(vyk, 'pagetemplate.slug', '默认值'));
  if (!vyk.isFocused()) return;
  if (!userName) return void vyk.alert('提示', '请商家配置好 App 分享到小程序的原始 ID');

  try {
    await vyk.app.DarurBridge.share('shareMiniProgram', {
      title: name,
      description: name,
      thumbImageUrl: qiniu(image),
      userName,
      path: `pages/plugin-redirect/index?path=app_${slug}-${page}&uuid=${uuid}`,
      hdImageUrl: qiniu(image),
      webpageUrl: settings.shareFallbackUrl,
      scene: 0,
    });
  } catch (error) {
    // As on a phone without WeChat; the dialog says what to check.
    console.info('share:error', error);
  }
  await tell(vyk, '正在尝试分享到微信，请确定安装了微信并允许微信分享，点击确定可以关闭此提示');
}
