import { colors } from '../../../runtime/looks';

export const orderLook = { accent: colors.red, background: colors.pageGrey, headerColor: colors.pageGrey };

export const payGradient = [colors.red, colors.redOrange] as const;
