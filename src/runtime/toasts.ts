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

let toast: Toast | null = null;
let lastId = 0;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

function change(next: Toast | null) {
  toast = next;
  listeners.forEach((listener) => listener());
}

/** The one toast on screen, drawn by the overlay host. */
export const toastStore = {
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  get: () => toast,
};

export function hideAllToast(): void {
  clearTimeout(timer);
  if (toast) change(null);
}

export function showToast({ title, position = 'center', duration = 1500 }: ToastOptions) {
  clearTimeout(timer);
  const place = position === 'center' || position === 'top' ? position : 'bottom';
  change({ id: ++lastId, title: String(title ?? ''), position: place });
  timer = setTimeout(hideAllToast, duration);
  return { errMsg: 'showToast:ok' };
}
