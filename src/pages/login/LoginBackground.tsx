/*
 * Paints a landscape from vector shapes: a graded sky, a pale sun, two hills that share one
 * gradient and a small car in the accent colour. Later shapes cover earlier ones, so their order
 * is their depth. The sky ends in white, which lets the picture run into a white page without an
 * edge.
 */
import Svg, { Defs, G, LinearGradient, Path, Stop } from 'react-native-svg';
import { colors } from '../../runtime/looks';

/**
 * The picture fills this box whatever its shape, as `slice` scales the 320 by 500 drawing until it
 * covers both sides. A box of 640 by 500 doubles it to 640 by 1000, and `YMin` keeps the top half.
 */
interface Props {
  width: number;
  height: number;
}

/** A road into the morning, behind the header and the forms. */
export const LoginBackground = ({ width, height }: Props) => (
  <Svg width={width} height={height} viewBox="0 0 320 500" preserveAspectRatio="xMidYMin slice">
    <Defs>
      <LinearGradient id="sky" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#ffd9bd" />
        <Stop offset="0.45" stopColor="#fff1e7" />
        <Stop offset="1" stopColor={colors.white} />
      </LinearGradient>
      <LinearGradient id="hill" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#ffc59c" stopOpacity="0.55" />
        <Stop offset="1" stopColor="#ffe9da" stopOpacity="0" />
      </LinearGradient>
    </Defs>
    <Path d="M0 0h320v500H0z" fill="url(#sky)" />
    <Path d="M78 40a24 24 0 1 1 0 48 24 24 0 0 1 0-48Z" fill={colors.white} opacity="0.6" />
    <Path d="M0 118c46-30 82-34 122-12s70 18 108-6 62-22 90-10v170H0Z" fill="url(#hill)" />
    <Path d="M0 150c60-22 104-18 152 0s104 20 168-8v150H0Z" fill="url(#hill)" />
    <G transform="translate(194 68)" fill={colors.accent} opacity="0.9">
      <Path d="M3 24c0-4 2-6 6-7l12-3 12-10c3-2 6-3 10-3h17c5 0 9 2 12 5l9 9 11 3c4 1 6 4 6 8v5c0 2-2 4-4 4H7c-2 0-4-2-4-4Z" />
      <Path d="M29 14 38 7c2-1 3-1 5-1h5v8Zm23 0V6h8c3 0 5 1 7 3l5 5Z" fill={colors.white} />
      <Path d="M24 25a8 8 0 1 1 0 16 8 8 0 0 1 0-16Zm52 0a8 8 0 1 1 0 16 8 8 0 0 1 0-16Z" fill="#7a3a10" />
      <Path d="M24 30a3 3 0 1 1 0 6 3 3 0 0 1 0-6Zm52 0a3 3 0 1 1 0 6 3 3 0 0 1 0-6Z" fill={colors.white} />
    </G>
  </Svg>
);
