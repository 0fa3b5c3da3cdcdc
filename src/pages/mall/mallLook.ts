/*
 * Holds the colours shared by the mall's pages, to be spread into Page.
 */
import { colors } from '../../runtime/looks';

export const mallLook = { accent: colors.red, background: colors.white };

export const redHeader = { headerColor: colors.red, theme: 'dark' } as const;
