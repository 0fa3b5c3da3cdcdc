/*
 * Draws one of a fixed set of stroked outlines, chosen by name, as an unfilled SVG path in a
 * square of the given size.
 */
import Svg, { Path } from 'react-native-svg';

/**
 * Coordinates lie in a 24 by 24 box, and the stroke scales with it: at size 48 a width of 2.2 is
 * drawn 4.4 wide.
 */
const shapes = {
  down: 'M3 8.5 12 17l9-8.5',
  right: 'M8.5 3 17 12l-8.5 9',
  close: 'M4 4l16 16M20 4 4 20',
  search: 'M10.5 18a7.5 7.5 0 1 0 0-15 7.5 7.5 0 0 0 0 15ZM16 16l5 5',
  bin: 'M4 6.500h16M9 6V3.500h6V6M6 6.5 7 21h10l1-14.500M10 10.500v6M14 10.500v6',
} as const;

export type IconName = keyof typeof shapes;

interface IconProps {
  name: IconName;
  size: number;
  color: string;
  strokeWidth?: number;
}

/** The small line pictures that pages share. */
export function Icon({ name, size, color, strokeWidth = 2.2 }: IconProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
      <Path d={shapes[name]} stroke={color} strokeWidth={strokeWidth} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  );
}
