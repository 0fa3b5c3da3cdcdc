import { withWordedText, worded } from './alertWording';

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertOptions {
  /** Whether a tap beside the alert, or the back key, closes it. For notices: a question has its buttons. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

export interface OpenAlert {
  id: number;
  title: string;
  message: string;
  buttons: AlertButton[];
  options: AlertOptions;
}

/** The alerts that wait for an answer. `SystemAlertHost` shows the first, so that none takes another one's place. */
let openAlerts: readonly OpenAlert[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function change(next: readonly OpenAlert[]) {
  openAlerts = next;
  listeners.forEach((listener) => listener());
}

/** Takes an alert away; answers whether it was still open. */
function remove(alert: OpenAlert): boolean {
  const isOpen = openAlerts.includes(alert);
  if (isOpen) change(openAlerts.filter((open) => open !== alert));
  return isOpen;
}

/** Above everything, and not bound to any page. The function that it returns withdraws it without an answer. */
export function systemAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options: AlertOptions = {},
): () => void {
  const alert: OpenAlert = {
    id: ++lastId,
    title: worded(String(title ?? '')),
    message: worded(String(message ?? '')),
    buttons: (buttons?.length ? buttons : [{ text: '确定' }]).map(withWordedText),
    options,
  };
  change([...openAlerts, alert]);
  return () => void remove(alert);
}

/** Ends an alert by one of its buttons or, without one, by a tap beside it. */
export function closeAlert(alert: OpenAlert, button?: AlertButton): void {
  if (!remove(alert)) return;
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
