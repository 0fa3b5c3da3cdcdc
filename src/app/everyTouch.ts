import type { ViewProps } from 'react-native';
import { noteTouch } from '../runtime/views/steadyTap';

/** Has the view that all else stands in tell of every touch, also of those in a modal, and take none. */
export const everyTouch: ViewProps = { onTouchEndCapture: noteTouch };
