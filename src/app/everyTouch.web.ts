import type { GestureResponderEvent, ViewProps } from 'react-native';
import { noteTouch } from '../runtime/views/steadyTap';

// A browser tells of a tap by a click, wherever that lands, and the window hears of it first.
window.addEventListener('click', (nativeEvent) => noteTouch({ nativeEvent } as unknown as GestureResponderEvent), true);

export const everyTouch: ViewProps = {};
