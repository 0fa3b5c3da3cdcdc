/*
 * Turns calls with plain options into slides on the modal stack, each under its own type, by which
 * the hide methods find them again. `pushSlide` uses no React state, so these methods may be
 * called outside a component.
 */
import { hideModal, useModal as pushSlide } from './modalStack';
import { Loading, Modal, Share, Toast, type ModalProps, type ShareProps, type ToastProps } from './slides';

/** The toasts, loading boxes and questions of web pages. */
export const ModalManager = {
  showLoading: ({ title = '', mask = false }: Partial<Pick<ToastProps, 'title' | 'mask'>> = {}): void =>
    pushSlide(<Loading title={title} mask={mask} />, { type: 'loading' }),
  hideLoading: () => hideModal({ type: 'loading', all: true }),

  // The duration is in milliseconds; with 0 no timer is set and the toast stays until it is
  // hidden.
  showToast: ({
    title = '',
    mask = false,
    icon = 'success',
    duration = 1000,
  }: Partial<ToastProps> & { duration?: number } = {}): void =>
    pushSlide(<Toast title={title} mask={mask} icon={icon} />, { type: 'toast', timeout: duration }),
  // Takes away the newest toast only.
  hideToast: () => hideModal({ type: 'toast' }),

  showModal: (options: Partial<ModalProps> = {}): void => pushSlide(<Modal {...options} />, { type: 'modal' }),
  hideModal: () => hideModal({ type: 'modal', all: true }),

  showShare: (options: ShareProps): void => pushSlide(<Share {...options} />, { type: 'share' }),
  hideShare: () => hideModal({ type: 'share', all: true }),
};
