import type { RefObject } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** Lets a mouse drag a scroll view in steps, as a finger does. On a phone there is none. */
export function useMouseDrag(_scroller: RefObject<ScrollViewInstance | null>, _step: number, _vertical: boolean) {}
