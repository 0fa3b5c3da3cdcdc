import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';

function subscribe(listener: () => void): () => void {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', listener),
    Keyboard.addListener('keyboardDidHide', listener),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}

const isVisible = () => Keyboard.isVisible();

/** Whether the system's keyboard is open. A browser keeps that to itself. */
export const useIsKeyboardOpen = (): boolean => useSyncExternalStore(subscribe, isVisible);
