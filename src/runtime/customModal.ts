import type { ReactNode } from 'react';
import type { Text, TextStyle, View, ViewStyle } from 'react-native';
import { globalEvents } from '../net/globals';
import type { FadingTouchable } from './views/Touchable';
import type { Image } from './views/ZorbelcImage';

export interface CustomModalStyles {
  root: ViewStyle;
  container: ViewStyle;
  title: TextStyle;
  content: TextStyle;
  contentNoTitle: TextStyle;
  buttonContainer: ViewStyle;
  buttonCancel: ViewStyle;
  cancelText: TextStyle;
  buttonConfirm: ViewStyle;
  confirmText: TextStyle;
}

/** What a renderer of the modal's body gets to draw with. */
export interface CustomModalParts {
  showModalOption: ShowModalOption;
  styles: CustomModalStyles;
  View: typeof View;
  Text: typeof Text;
  Image: typeof Image;
  TouchableOpacity: typeof FadingTouchable;
  handleConfirm: () => void;
  handleCancel: () => void;
}

export type CustomModalRender = (parts: CustomModalParts) => ReactNode;

export interface ShowModalOption {
  title?: string;
  content?: string;
  showCancel?: boolean;
  cancelText?: string;
  confirmText?: string;
  styleTheme?: 'default' | 'dark';
  /** Each entry given replaces the theme's whole entry of that name. */
  styleThemeStyles?: Partial<CustomModalStyles>;
  render?: CustomModalRender;
  [field: string]: unknown;
}

export interface ModalResult {
  errMsg: 'showModal:ok';
  confirm: boolean;
  cancel: boolean;
}

/** "closed" when something other than the user's press ended the question. */
export type ModalAnswer = 'confirm' | 'cancel' | 'closed';

declare global {
  interface AppEvents {
    'useCustomShowModal.show': [isVisible: boolean, option?: ShowModalOption];
    'useCustomShowModal.confirm': [];
    'useCustomShowModal.cancel': [];
  }
}

export const toModalResult = (answer: ModalAnswer): ModalResult => ({
  errMsg: 'showModal:ok',
  confirm: answer === 'confirm',
  cancel: answer !== 'confirm',
});

let defaultRender: CustomModalRender | undefined;

/** Draws the modals whose option brings no `render` of its own. */
export const setDefaultCustomRender = (render?: CustomModalRender) => {
  defaultRender = render;
};
export const getDefaultCustomRender = () => defaultRender;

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

/** How the device's functions explain what the system is about to ask for. A page asks in its own name. */
export type AskModal = typeof askCustomModal;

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
