import type { ComponentType } from 'react';
import Svg, { Path } from 'react-native-svg';

export interface IconProps {
  size: number;
  color: string;
  strokeWidth?: number;
  fill?: string;
}

/** An icon of the set (`import Heart from 'lucide-react-native/icons/heart'`), or one made by `drawIcon`. */
export type Icon = ComponentType<IconProps>;

/** Makes an icon that the set lacks, in the set's manner: one line drawing in a box of 24 by 24. */
export const drawIcon = (path: string): Icon =>
  function DrawnIcon({ size, color, strokeWidth = 2, fill = 'none' }) {
    return (
      <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
        <Path
          d={path}
          fill={fill}
          stroke={color}
          strokeWidth={strokeWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    );
  };
