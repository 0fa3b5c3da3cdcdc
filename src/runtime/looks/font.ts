import type { TextStyle } from 'react-native';
import type { Pm } from '../scale';
import { colors } from './colors';

const textStyle =
  (size: number, lineHeight: number, fontWeight?: TextStyle['fontWeight']) =>
  (pm: Pm, color: string = colors.text) => ({
    fontSize: pm(size),
    lineHeight: pm(lineHeight),
    color,
    ...(fontWeight && { fontWeight }),
  });

/** The text styles that recur, each a size with its line and a colour: `font.caption(pm, colors.textMuted)`. */
export const font = {
  tiny: textStyle(10, 15),
  caption: textStyle(11, 16),
  small: textStyle(12, 18),
  body: textStyle(13, 20),
  large: textStyle(14, 20),

  smallBold: textStyle(12, 18, 'bold'),
  bodyBold: textStyle(13, 20, 'bold'),
  largeBold: textStyle(14, 20, 'bold'),
  title: textStyle(15, 22, 'bold'),
  heading: textStyle(16, 22, 'bold'),
};
