import { observable } from './observable';

interface ToastOptions {
  title?: string;
  position?: 'center' | 'top' | 'bottom';
  duration?: number;
  [ignored: string]: unknown;
}

interface Toast {
  id: number;
  title: string;
  position: 'center' | 'top' | 'bottom';
}

let lastId = 0;
let timer: ReturnType<typeof setTimeout> | undefined;

/** The one toast on screen, drawn by the overlay host. */
export const toastStore = observable<Toast | null>(null);

/** Drawn in the toast's place while it stands. */
export const noticeStore = observable<Toast | null>(null);

const NOTICE_DURATION = 3000;

/** Tells what has happened to all pages at once. None of them can hide it, nor cover it with a toast of its own. */
export function showNotice(title: string): void {
  const notice: Toast = { id: ++lastId, title, position: 'bottom' };
  noticeStore.set(notice);
  setTimeout(() => noticeStore.get() === notice && noticeStore.set(null), NOTICE_DURATION);
}

export function hideAllToast(): void {
  clearTimeout(timer);
  if (toastStore.get()) toastStore.set(null);
}

/** Answers how to hide the toast that shows now; a later one is spared. */
export function ownToast(): () => void {
  const own = toastStore.get();
  return () => {
    if (toastStore.get() === own) hideAllToast();
  };
}

export function showToast({ title, position = 'center', duration = 1500 }: ToastOptions) {
  clearTimeout(timer);
  const place = position === 'center' || position === 'top' ? position : 'bottom';
  toastStore.set({ id: ++lastId, title: String(title ?? ''), position: place });
  timer = setTimeout(hideAllToast, duration);
  return { errMsg: 'showToast:ok' };
}
