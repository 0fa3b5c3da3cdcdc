/*
 * The red accent and grey background shared by the review pages.
 */
import { colors } from '../../runtime/looks';

export const reviewLook = { accent: colors.red, background: colors.pageGrey };
