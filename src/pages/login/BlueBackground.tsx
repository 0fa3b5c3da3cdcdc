import Svg, { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { colors } from '../../runtime/looks';

/** A clear sky over far mountains, fading into the page. */
export const BlueBackground = ({ width, height }: { width: number; height: number }) => (
  <Svg width={width} height={height} viewBox="0 0 320 215" preserveAspectRatio="xMidYMin slice">
    <Defs>
      <LinearGradient id="blueSky" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#c4e4ff" />
        <Stop offset="1" stopColor={colors.white} />
      </LinearGradient>
      <LinearGradient id="peaks" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor={colors.skyBlue} stopOpacity="0.3" />
        <Stop offset="0.85" stopColor={colors.skyBlue} stopOpacity="0" />
      </LinearGradient>
    </Defs>
    <Path d="M0 0h320v215H0z" fill="url(#blueSky)" />
    <Circle cx="268" cy="52" r="17" fill={colors.white} opacity="0.75" />
    <Path d="M100 190 216 62l30 36 22-18 52 52v58Z" fill="url(#peaks)" />
    <Path d="m216 62 17 20-10-3-7 8-8-8-11 4Z" fill={colors.white} opacity="0.85" />
    <Path d="m170 205 116-105 34 28v77Z" fill="url(#peaks)" />
  </Svg>
);
