/*
 * Draws line icons from SVG path data. `Icon` looks a name up in the table of shapes and passes
 * the path to `LineIcon`, which strokes it in one colour. `LineIcon` can also be used directly,
 * with a path that is not in the table.
 */
import Svg, { Path } from 'react-native-svg';

/**
 * Each path is drawn in a box of 24 by 24, so a new one must fit those coordinates with room for
 * its stroke. `down`, for example, runs from (3, 8.5) to (12, 17), then by a relative step of (9,
 * -8.5) to (21, 8.5). Steps such as `h.01` are dots: the line has almost no length, and its round
 * caps make it visible.
 */
const shapes = {
  down: 'M3 8.5 12 17l9-8.5',
  right: 'M8.5 3 17 12l-8.5 9',
  close: 'M4 4l16 16M20 4 4 20',
  check: 'm4 12.5 5.5 5.5L20 6.5',
  edit: 'M4 20l1-4.5L16.5 4l3.5 3.5L8.5 19ZM14 6.5l3.5 3.5',
  search: 'M10.5 18a7.5 7.5 0 1 0 0-15 7.5 7.5 0 0 0 0 15ZM16 16l5 5',
  home: 'M3.5 11 12 3.5l8.5 7.5M5.5 9.5V20h4.5v-5.5h4V20h4.5V9.5',
  chat: 'M12 4c-5 0-9 3.2-9 7.3 0 2.3 1.3 4.3 3.3 5.7L5.5 20.5l4.2-2.1c.7.1 1.5.2 2.3.2 5 0 9-3.2 9-7.3S17 4 12 4ZM8 11.3h.01M12 11.3h.01M16 11.3h.01',
  phone:
    'M5.5 3.5h3.5l1.5 4.5-2.2 1.6a12.5 12.5 0 0 0 6.1 6.1L16 13.5l4.5 1.5v3.5a2 2 0 0 1-2.2 2A16.5 16.5 0 0 1 3.5 5.7a2 2 0 0 1 2-2.2Z',
  heart:
    'M12 20.5C6 16.5 3 13 3 9.2A4.7 4.7 0 0 1 7.7 4.5c1.8 0 3.4 1 4.3 2.5.9-1.5 2.5-2.5 4.3-2.5A4.7 4.7 0 0 1 21 9.2c0 3.8-3 7.3-9 11.3Z',
  question: 'M12 21a9 9 0 1 0 0-18 9 9 0 0 0 0 18ZM9.3 9.5a2.7 2.7 0 1 1 4 2.4c-.9.5-1.3 1-1.3 2M12 17h.01',
  shield: 'M12 3 4.5 5.8v5.7c0 4.6 3.1 8 7.5 9.5 4.4-1.5 7.5-4.9 7.5-9.5V5.8L12 3ZM8.5 12l2.5 2.5 4.5-4.8',
  undo: 'M4 4.5V10h5.5M4.5 9.8A8.3 8.3 0 1 1 4 14.5',
  document: 'M6 3h8l4.5 4.5V21H6V3ZM14 3v4.5h4.5M9 12h6M9 16h6',
  wrench: 'M14.5 9.5 20 15a3.5 3.5 0 0 1-5 5l-5.5-5.5a5.5 5.5 0 0 1-6-7.7L7 10.3l3-.3.3-3-3.5-3.5a5.5 5.5 0 0 1 7.7 6Z',
  gear: 'M12 17.5a5.5 5.5 0 1 0 0-11 5.5 5.5 0 0 0 0 11ZM12 14a2 2 0 1 0 0-4 2 2 0 0 0 0 4ZM12 3v3.5M12 17.5V21M3 12h3.5M17.5 12H21M5.6 5.6l2.5 2.5M15.9 15.9l2.5 2.5M18.4 5.6l-2.5 2.5M8.1 15.9l-2.5 2.5',
  warning: 'M12 4 21 19.5H3L12 4ZM12 10v4M12 17h.01',
  bin: 'M4 6.5h16M9 6V3.5h6V6M6 6.5 7 21h10l1-14.5M10 10.5v6M14 10.5v6',
  speaker: 'M4 9.5v5h3.5L13 19V5L7.5 9.5H4ZM16.5 9a4.2 4.2 0 0 1 0 6M19 6.5a8 8 0 0 1 0 11',
  car: 'M3 16.5v-3.8c0-1 .6-1.700 1.500-2L7 10l2.300-3.200c.4-.5 1-.8 1.600-.8h4.600c.7 0 1.300.3 1.700.8L19.500 10c1 .3 1.500 1 1.500 2v4.500h-2M8.500 16.500h7M7.500 10h12M6.800 18.500a1.900 1.900 0 1 0 0-3.800 1.900 1.900 0 0 0 0 3.800ZM17.200 18.500a1.900 1.900 0 1 0 0-3.800 1.900 1.900 0 0 0 0 3.800Z',
  seat: 'M7 4.500 9 13h7.500a2 2 0 0 1 2 2v1.500H8.300a2 2 0 0 1-2-1.500L4 5.500a1.500 1.500 0 0 1 3-1ZM8.500 16.500V20M17 16.500V20M11.500 10h4',
  ticket: 'M3 6h18v4a2 2 0 0 0 0 4v4H3v-4a2 2 0 0 0 0-4V6ZM14 9v1.5M14 13.5V15',
  pin: 'M12 21.5s-7-6.5-7-12a7 7 0 0 1 14 0c0 5.5-7 12-7 12ZM12 12a2.5 2.5 0 1 0 0-5 2.5 2.5 0 0 0 0 5Z',
  star: 'm12 3 2.7 5.7 6.3.8-4.6 4.3 1.2 6.2L12 17l-5.6 3 1.2-6.2L3 9.5l6.3-.8L12 3Z',
  flame:
    'M12 21.5c-4 0-6.5-2.7-6.5-6.3 0-3.2 2-4.7 3-7 .6 1 1 1.8 1 2.8C12 9 12.5 6 12 2.5c3.5 2 6.5 6.5 6.5 12 0 4-2.5 7-6.5 7Z',
} as const;

/**
 * Taken from the table's keys, so adding a shape allows its name and removing one turns its
 * remaining uses into type errors.
 */
export type IconName = keyof typeof shapes;

interface LineIconProps {
  /** A drawing in a box of 24 by 24. */
  path: string;
  /**
   * Used as it is for both width and height. Nothing is scaled here, so a caller that wants design
   * pixels must convert them first.
   */
  size: number;
  color: string;
  /**
   * Measured in the units of the 24 box, so it grows with the icon: the default 2.2 comes out as
   * 2.2 at size 24 and as 4.4 at size 48.
   */
  strokeWidth?: number;
  /**
   * Fills with the stroke's own colour, so lines inside an outline vanish. Open paths are filled
   * too, as if their ends were joined.
   */
  isFilled?: boolean;
}

export function LineIcon({ path, size, color, strokeWidth = 2.2, isFilled = false }: LineIconProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
      <Path
        d={path}
        fill={isFilled ? color : 'none'}
        stroke={color}
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

/**
 * `path` is left out because the remaining props are spread after it and would otherwise replace
 * the looked-up shape.
 */
interface IconProps extends Omit<LineIconProps, 'path'> {
  name: IconName;
}

/** The small line pictures that pages share. */
export const Icon = ({ name, ...rest }: IconProps) => <LineIcon path={shapes[name]} {...rest} />;
