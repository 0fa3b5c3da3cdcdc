import { createContext, use } from 'react';
import { colors } from './colors';

export const AccentContext = createContext(colors.accent);

/** The one colour that marks what can be done on the page around, and its prices. */
export const useAccent = () => use(AccentContext);
