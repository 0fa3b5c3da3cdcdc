import type { ReactNode } from 'react';
import { globalEvents } from '../net/globals';

export interface ShowModalOption {
  title?: string;
  content?: string;
  showCancel?: boolean;
  cancelText?: string;
  confirmText?: string;
  styleTheme?: 'default' | 'dark';
  styleThemeStyles?: Record<string, object>;
  render?: (parts: any) => ReactNode;
  [field: string]: unknown;
}

export interface ModalResult {
  errMsg: 'showModal:ok';
  confirm: boolean;
  cancel: boolean;
}

/** "closed" when something other than the user's press ended the question. */
export type ModalAnswer = 'confirm' | 'cancel' | 'closed';

export const toModalResult = (answer: ModalAnswer): ModalResult => ({
  errMsg: 'showModal:ok',
  confirm: answer === 'confirm',
  cancel: answer !== 'confirm',
});

let openedCount = 0;
let waiting: ((answer: ModalAnswer) => void) | null = null;

function settle(answer: ModalAnswer) {
  const resolve = waiting;
  waiting = null;
  resolve?.(answer);
}

globalEvents.on('useCustomShowModal.confirm', () => settle('confirm'));
globalEvents.on('useCustomShowModal.cancel', () => settle('cancel'));

/** Asks through the app's own modal, and tells a press on the cancel button from a modal that was closed. */
export function askCustomModal(option: ShowModalOption): Promise<ModalAnswer> {
  settle('closed');
  openedCount += 1;
  return new Promise((resolve) => {
    waiting = resolve;
    globalEvents.emit('useCustomShowModal.show', true, option);
  });
}

function closeCustomModal() {
  settle('closed');
  globalEvents.emit('useCustomShowModal.show', false);
}

export async function showCustomShowModal(visible: boolean, option: ShowModalOption = {}): Promise<ModalResult> {
  if (visible) return toModalResult(await askCustomModal(option));
  closeCustomModal();
  return toModalResult('closed');
}

/** How many modals have been opened so far; a page remembers it to spare the ones that came after. */
export const getCustomModalCount = () => openedCount;

/** Closes a modal that an earlier page left open, but not one that was opened after the first `count`. */
export function closeCustomModalOpenedWithin(count: number): void {
  if (openedCount <= count) closeCustomModal();
}
