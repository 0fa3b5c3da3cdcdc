/*
 * Pairs red with red-orange, in that order, as a readonly tuple.
 */
import { colors } from '../../runtime/looks';

export const redGradient = [colors.red, colors.redOrange] as const;
