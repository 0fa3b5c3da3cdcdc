/*
 * Holds the accent and background that `StandingPage` spreads into its `Page`.
 */
import { colors } from '../../runtime/looks';

export const promoterLook = { accent: colors.red, background: colors.pageLight };
