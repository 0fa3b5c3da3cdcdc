import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** Native gestures work only below this view. */
export const GestureRoot = GestureHandlerRootView;
