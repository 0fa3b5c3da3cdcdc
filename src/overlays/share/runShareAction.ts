/*
 * Carries out one share item with the options given. `runShareAction` hands the type to `run`,
 * which picks the system's share, the clipboard, a link opened by the system, the album or a
 * WeChat scene. The WeChat, clipboard and album helpers judge the answer they get and show a
 * toast, while whatever is thrown ends in the one catch at the bottom.
 */
import { own } from '../../config/own';
import { translateNow } from '../../net/translations';
import { openWithSystem } from '../../platform/links';
import { systemShare } from '../../platform/systemShare';
import { qiniu } from '../../runtime/filters';
import { files } from '../../runtime/functions/files';
import { system } from '../../runtime/functions/system';
import type { SystemShareOptions } from '../../runtime/overlayRequests';
import { phrase } from '../../runtime/phrase';
import { shareToWechat } from '../../runtime/shareToWechat';
import { showToast } from '../../runtime/toasts';

const wechatScenes: Record<string, number | undefined> = { wechat: 0, moments: 1, favorites: 2 };

async function shareWebpage({ image, message, url, description }: SystemShareOptions, scene: number): Promise<void> {
  // The description may be missing and is then sent as an empty text; the other three are
  // required.
  if (!image || !message || !url) return;
  const { errCode, errStr } = await shareToWechat('shareWebpage', {
    title: message,
    description: description ?? '',
    thumbImageUrl: qiniu(image),
    webpageUrl: url,
    scene,
  });
  // Code 0 alone counts as success. A code of 5 with the text "busy" would fill the placeholder
  // with "5:busy".
  showToast({ title: errCode === 0 ? '分享成功' : phrase(translateNow, '分享失败(${t1})', `${errCode}:${errStr}`) });
}

async function copy(text?: string): Promise<void> {
  if (!text) return;
  // Failure is read from `errMsg`, which has to match the ok text exactly.
  const { errMsg } = await system.setClipboardData({ data: text });
  showToast({ title: errMsg === 'setClipboardData:ok' ? '复制成功' : '复制失败，请开启剪贴板插件' });
}

async function saveToAlbum(image?: string): Promise<void> {
  if (!image) return;
  const { errMsg } = await files.saveImageToPhotosAlbum({ filePath: image });
  showToast({ title: errMsg === 'saveImageToPhotosAlbum:ok' ? '保存成功' : '保存失败' });
}

async function run(type: string, options: SystemShareOptions): Promise<void> {
  // `image` gets no default, since the helpers that use it check for it themselves.
  const { message = '', url = '', image } = options;
  switch (type) {
    case 'more':
      return systemShare({ message, url });
    case 'copylink':
      // `||` also passes over an empty link, so the message is copied instead; with both empty,
      // `copy` returns without a toast.
      return copy(url || message);
    case 'browser':
      return url ? openWithSystem(url) : undefined;
    case 'album':
      return saveToAlbum(image);
    default: {
      const scene = own(wechatScenes, type);
      // Compared with undefined because scene 0 is valid and a plain truth test would drop it.
      return scene === undefined ? undefined : shareWebpage(options, scene);
    }
  }
}

/** Does what the chosen item stands for; what lacks a value that it needs is left undone. */
export async function runShareAction(type: string, options: SystemShareOptions): Promise<void> {
  console.log('options', options);
  try {
    // Without this await a rejected promise would escape the catch below.
    await run(type, options);
  } catch (error) {
    console.error('分享失败', error);
    showToast({ title: phrase(translateNow, '分享失败(${t1})', error instanceof Error ? error.message : error) });
  }
}
