export { makeStyles } from '../makeStyles';
export { colors } from './colors';
export { drawIcon, type Icon, type IconProps } from './drawIcon';
export { font } from './font';
export { gap, radius } from './measures';
