/*
 * Accent and background that several coupon pages spread into their `Page`.
 */
import { colors } from '../../runtime/looks';

export const look = { accent: colors.red, background: colors.pageGrey };
