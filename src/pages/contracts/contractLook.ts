/*
 * Holds the greens and the header colour that the contract pages share.
 */
import { colors } from '../../runtime/looks';

export const GREEN = '#068917';
export const GREEN_TINT = '#daffdb';

export const contractLook = { accent: GREEN, headerColor: colors.white };
