/*
 * Draws a named video symbol in white strokes, scaled from a 24 by 24 grid to `size`.
 */
import Svg, { Path } from 'react-native-svg';

/**
 * The paths are open lines meant for stroking, which is why the fill is off.
 */
const paths = {
  'replay-music': 'M4.5 12a7.5 7.5 0 1 0 2.5-5.6M7 2.5v4h4M10 9v6l5-3-5-3Z',
  pause: 'M8 5v14M16 5v14',
  'play-one': 'M7 4.5v15l12-7.5-12-7.5Z',
  'volume-mute': 'M4 9.5v5h3.5L12 19V5L7.5 9.5H4ZM16 9.5l5 5M21 9.5l-5 5',
  'volume-notice': 'M4 9.5v5h3.5L12 19V5L7.5 9.5H4ZM15.5 9a4.5 4.5 0 0 1 0 6M18 6.5a8 8 0 0 1 0 11',
  speed: 'M5 18.5a9 9 0 1 1 14 0M12 14l4-5M12 14v.01',
  'off-screen': 'M9 4v5H4M15 4v5h5M9 20v-5H4M15 20v-5h5',
  'full-screen': 'M4 9V4h5M20 9V4h-5M4 15v5h5M20 15v5h-5',
};

/**
 * Taken from the table's keys, so adding a path also permits its name.
 */
export type VideoIconName = keyof typeof paths;

/**
 * Pause is just two bare lines and gets a thicker stroke than the rest.
 */
export const VideoIcon = ({ name, size }: { name: VideoIconName; size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path
      d={paths[name]}
      fill="none"
      stroke="#fff"
      strokeWidth={name === 'pause' ? 3 : 1.8}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
