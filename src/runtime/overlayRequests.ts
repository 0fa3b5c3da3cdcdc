import { globalEvents } from '../net/globals';

declare global {
  interface AppEvents {
    'useLoadingSibling.enable': [isVisible: boolean, text?: string];
    'usePreviewImage.show': [urls: string[], current: string];
    'useVideoPlayerSibling.show': [record: VideoPlayerRecord];
    [USE_VIDEOPLAYERSIBLING_EVENT_CLOSE]: [record: VideoPlayerRecord];
    'useSystemShare.show': [isVisible: boolean, options?: SystemShareOptions];
    'useSystemShare.confirm': [item: ShareItem];
    'useSystemShare.cancel': [];
  }
}

let loadings = 0;

/** Answers how to end it; a later one that has taken its place is spared. */
export function showLoadingSibling(text?: string): () => void {
  const own = ++loadings;
  globalEvents.emit('useLoadingSibling.enable', true, text ?? '');
  return () => {
    if (own === loadings) hideLoadingSibling();
  };
}
export const hideLoadingSibling = () => globalEvents.emit('useLoadingSibling.enable', false, '');

export const showPreviewImageSibling = (urls: string[], current: string) =>
  globalEvents.emit('usePreviewImage.show', urls, current);

export function previewImage({ urls, current }: { urls?: string[]; current?: string }) {
  console.log('previewImage', urls, current);
  showPreviewImageSibling(urls ?? [], current ?? '');
  return { errMsg: 'previewImage:ok' };
}

export interface VideoPlayerRecord {
  /** A stored file's key or an address. */
  src?: string;
  /** When the page's own player stood at `currentPosition`; both in milliseconds. */
  timestamp?: number;
  currentPosition?: number;
  visible?: boolean;
  /** Keeps the video loaded and playing, also while it is not visible. */
  warm?: boolean;
}

/** Raised with the record when the user leaves the full screen, so that the page's player can take over. */
export const USE_VIDEOPLAYERSIBLING_EVENT_CLOSE = 'useVideoPlayerSibling.close';

export const showVideoPlayerSibling = (record: VideoPlayerRecord) =>
  globalEvents.emit('useVideoPlayerSibling.show', record);

export interface ShareItem {
  type: string;
  name: string;
  handler?: 'custom' | string;
}

export interface SystemShareOptions {
  message?: string;
  url?: string;
  image?: string;
  description?: string;
  list?: ShareItem[];
}

interface ShareResult {
  errMsg: 'showSystemShare:ok';
  item?: ShareItem;
  confirm: boolean;
  cancel: boolean;
}

/** Opens the share sheet; answers with the first choice made after it. */
export function openSystemShare(visible: boolean, options?: SystemShareOptions): Promise<ShareResult> {
  return new Promise((resolve) => {
    const stop = () => {
      globalEvents.removeListener('useSystemShare.confirm', onConfirm);
      globalEvents.removeListener('useSystemShare.cancel', onCancel);
    };
    const onConfirm = (item: ShareItem) => {
      stop();
      resolve({ errMsg: 'showSystemShare:ok', item, confirm: true, cancel: false });
    };
    const onCancel = () => {
      stop();
      resolve({ errMsg: 'showSystemShare:ok', confirm: false, cancel: true });
    };
    globalEvents.on('useSystemShare.confirm', onConfirm);
    globalEvents.on('useSystemShare.cancel', onCancel);
    globalEvents.emit('useSystemShare.show', visible, options);
  });
}
