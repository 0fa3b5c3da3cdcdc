/*
 * The stock share items; each `type` is one that `ShareIcon` has a picture for and
 * `runShareAction` handles.
 */
import type { ShareItem } from '../../runtime/overlayRequests';

export const defaultShareItems: ShareItem[] = [
  { type: 'wechat', name: '微信' },
  { type: 'moments', name: '朋友圈' },
  { type: 'favorites', name: '微信收藏' },
  { type: 'copylink', name: '复制链接' },
  { type: 'browser', name: '浏览器打开' },
  { type: 'album', name: '保存到相册' },
  { type: 'more', name: '更多' },
];
