import { loadPackage } from '../loadPackage.ts';
import type { Picture } from './picture.ts';

/** A drawing as a file that an album or an upload takes. */
export function toPng({ size, content }: Picture): Buffer {
  const { Resvg }: typeof import('@resvg/resvg-js') = loadPackage('@resvg/resvg-js');
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${size[0]}" height="${size[1]}">${content}</svg>`;
  // Reading the machine's fonts takes longer than the drawing.
  return new Resvg(svg, { font: { loadSystemFonts: content.includes('<text') } }).render().asPng();
}
