/*
 * Keeps the open alerts in order and tells listeners of each change. `systemAlert` appends one,
 * `closeAlert` takes it out and runs its callback, and `alertQueue` lets a view subscribe and read
 * the list.
 */
import type { AlertButton, AlertOptions } from './alert';
import { withWordedText, worded } from './alertWording';

export interface OpenAlert {
  id: number;
  title: string;
  message: string;
  buttons: AlertButton[];
  options: AlertOptions;
}

/** A browser has no alert like the system's, so `SystemAlertHost` draws the ones that wait here. */
let openAlerts: readonly OpenAlert[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

/**
 * The array is replaced and never altered, so a reader can tell a change by identity. It is in
 * place before the listeners run.
 */
function change(next: readonly OpenAlert[]) {
  openAlerts = next;
  listeners.forEach((listener) => listener());
}

export function systemAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options: AlertOptions = {},
): void {
  // Missing or empty `buttons` become a single 确定, so there is a button to answer with.
  const alert = {
    id: ++lastId,
    title: worded(String(title ?? '')),
    message: worded(String(message ?? '')),
    buttons: (buttons?.length ? buttons : [{ text: '确定' }]).map(withWordedText),
    options,
  };
  change([...openAlerts, alert]);
}

export function closeAlert(alert: OpenAlert, button?: AlertButton): void {
  // A second call for the same alert ends here, so its callback runs once at most. The alert
  // leaves the list before the callback, which may open another.
  if (!openAlerts.includes(alert)) return;
  change(openAlerts.filter((open) => open !== alert));
  if (button) button.onPress?.();
  else alert.options.onDismiss?.();
}

export const alertQueue = {
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  get: () => openAlerts,
};
