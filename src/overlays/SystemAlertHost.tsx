import { useEffect, useState, useSyncExternalStore, type ReactNode } from 'react';
import { Alert, AppState } from 'react-native';
import { alertQueue, closeAlert, type AlertButton } from '../platform/alert';
import { afterQuickTaps, noteAnswer } from '../runtime/views/steadyTap';

/** Rises whenever the app comes back to the foreground. */
function useReturns(): number {
  const [returns, setReturns] = useState(0);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') setReturns((count) => count + 1);
    });
    return () => subscription.remove();
  }, []);
  return returns;
}

/**
 * The system draws its alerts itself, but knows only one: a second takes the first one's place and dismisses it. One
 * that is shown while the app is in the background is lost, so the open one is shown anew at each return.
 */
export function SystemAlertHost(): ReactNode {
  const [alert] = useSyncExternalStore(alertQueue.subscribe, alertQueue.get);
  const returns = useReturns();
  useEffect(() => {
    if (!alert) return;
    let isShown = true;
    const { title, message, buttons, options } = alert;
    const close = (button?: AlertButton) => {
      if (!isShown) return;
      noteAnswer();
      closeAlert(alert, button);
    };
    const answers = buttons.map((button) => ({ ...button, onPress: () => close(button) }));
    const callOff = afterQuickTaps(() =>
      Alert.alert(title, message, answers, { ...options, onDismiss: () => close() }),
    );
    return () => {
      isShown = false;
      callOff();
    };
  }, [alert, returns]);
  return null;
}
