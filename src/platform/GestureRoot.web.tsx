import { View } from 'react-native';

/** A browser needs no root for gestures, and its start not the library behind them. */
export const GestureRoot = View;
