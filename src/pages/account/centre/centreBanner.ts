/*
 * Keeps the look of the banner shown before the first answer.
 */
import { colors } from '../../../runtime/looks';

export const centreBanner = { tones: [colors.red, '#ff7a45'], height: 200 } as const;
