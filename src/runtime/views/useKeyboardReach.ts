import type { RefObject } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** Lets a keyboard scroll what holds nothing to press, once that is drawn. A phone does so by itself, not each browser. */
export function useKeyboardReach(_scroller: RefObject<ScrollViewInstance | null>, _isDrawn = true) {}
