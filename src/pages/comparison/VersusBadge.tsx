import Svg, { Path } from 'react-native-svg';
import { colors } from '../../runtime/looks';
import { RIGHT_CAR_COLOR } from './rightCarColor';

/** Stands between the two cars: each half has the colour of its car's values. */
export const VersusBadge = ({ width }: { width: number }) => (
  <Svg width={width} height={width * 0.6} viewBox="0 0 50 30">
    <Path d="M15 0h14L21 30h-6a15 15 0 0 1 0-30Z" fill={colors.accent} />
    <Path d="M29 0h6a15 15 0 0 1 0 30H21Z" fill={RIGHT_CAR_COLOR} />
    <Path
      d="m10.5 10 3.5 10L17.5 10M35.5 11.5c-3-2.5-6.5-1-6 1 .6 2.5 6 2 6 5 0 2.5-4 3.2-6.5.8"
      stroke={colors.white}
      strokeWidth={2.4}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </Svg>
);
