export { AccentContext, useAccent } from './accent';
export { colors, redGradient } from './colors';
// Only its types: the start needs the colours before it needs anything that draws.
export type { Icon, IconProps } from './drawIcon';
export { font } from './font';
export { makeStyles, type AnyStyles } from './makeStyles';
export { gap, radius } from './measures';
export { rowTile, tileRow } from './tileRow';
