/*
 * Gathers the alerts, toasts, loadings, modals and previews that pages can call. A loading is
 * either a long toast or, with a mask, a sibling overlay, so whoever ends one without the function
 * from openLoading has to close both kinds.
 */
import { systemAlert } from '../../platform/alert';
import {
  hideLoadingSibling,
  openSystemShare,
  previewImage,
  showLoadingSibling,
  type SystemShareOptions,
} from '../overlayRequests';
import { showModal } from '../showModal';
import { hideAllToast, ownToast, showToast } from '../toasts';

const LOADING_TOAST_DURATION = 60000;

export interface LoadingOptions {
  title?: string;
  mask?: boolean;
}

/** Answers how to end this loading, and no other that has come since. */
export function openLoading({ title, mask }: LoadingOptions = {}): () => void {
  // Only a literal true picks the overlay; other values fall through to the toast.
  if (mask === true) return showLoadingSibling(title);
  showToast({ title: title || '加载中...', duration: LOADING_TOAST_DURATION });
  // Taken right after showToast, so that it refers to the toast just shown.
  return ownToast();
}

export const dialogs = {
  alert(title?: string, message?: string): void {
    // A null or undefined title becomes an empty string instead of the word "null" or "undefined".
    systemAlert(String(title ?? ''), message);
  },
  showToast,
  hideToast() {
    hideAllToast();
    return { errMsg: 'hideToast:ok' };
  },
  async showLoading(options?: LoadingOptions) {
    openLoading(options);
    return { errMsg: 'showLoading:ok' };
  },
  /** Ends either kind of loading, and an ordinary toast too. */
  hideLoading() {
    hideAllToast();
    hideLoadingSibling();
    return { errMsg: 'hideLoading:ok' };
  },
  showModal,
  showSystemShare: (options?: SystemShareOptions) => openSystemShare(true, options),
  previewImage,
  hideShareMenu: () => ({ errMsg: 'hideShareMenu:ok' }),
};
