import type { ComponentRef } from 'react';
import type { View } from 'react-native';

/** As a button's `ref`, puts the keyboard on it, so that the Enter key presses it. */
export const focusOnMount = (button: ComponentRef<typeof View> | null): void => button?.focus();
