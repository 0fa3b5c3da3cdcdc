import { systemAlert } from '../../platform/alert';
import {
  hideLoadingSibling,
  openSystemShare,
  previewImage,
  showLoadingSibling,
  type SystemShareOptions,
} from '../overlayRequests';
import { showModal } from '../showModal';
import { hideAllToast, showToast } from '../toasts';

const LOADING_TOAST_DURATION = 60000;

export const dialogs = {
  alert(title?: string, message?: string): void {
    systemAlert(String(title ?? ''), message);
  },
  showToast,
  hideToast() {
    hideAllToast();
    return { errMsg: 'hideToast:ok' };
  },
  async showLoading({ title, mask }: { title?: string; mask?: boolean } = {}) {
    if (mask === true) showLoadingSibling(title);
    else showToast({ title: title || '加载中...', duration: LOADING_TOAST_DURATION });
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
