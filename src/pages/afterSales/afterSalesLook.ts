/*
 * Holds the accent and background shared by after-sales pages.
 */
import { colors } from '../../runtime/looks';

export const afterSalesLook = { accent: colors.red, background: colors.pageGrey };
