import { colors } from '../../../runtime/looks';

/** The frame of the settings and of the pages that they lead to. */
export const settingsLook = { accent: colors.red, background: colors.pageLight, headerColor: colors.pageLight };
