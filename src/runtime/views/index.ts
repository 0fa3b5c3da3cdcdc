export { Image, ZorbelcImage } from './ZorbelcImage';
export { ViewForItem } from './ViewForItem';
export { ZorbelcSvgXml } from './ZorbelcSvgXml';
export { ZorbelcText } from './ZorbelcText';
export { ZorbelcView, type TouchEvent } from './ZorbelcView';
