export { colors } from './colors';
export { drawIcon, type Icon, type IconProps } from './drawIcon';
export { font } from './font';
export { makeStyles, type AnyStyles } from './makeStyles';
export { gap, radius } from './measures';
