/*
 * Gives order pages a red accent and one grey throughout.
 */
import { colors } from '../../../runtime/looks';

export const orderLook = { accent: colors.red, background: colors.pageGrey, headerColor: colors.pageGrey };
