/*
 * Colours shared by merchant pages, which spread them into `Page`.
 */
import { colors } from '../../runtime/looks';

export const merchantLook = { accent: colors.red, background: colors.pageLight };
