import { escapeMarkup } from '../../../escapeMarkup.ts';
import { fonts } from '../../../media/banners.ts';
import { Paints, tone } from '../../../media/svg.ts';

export const INK = '#23272e';

/** The few strokes that all goods are drawn with, in a box of 800 by 800. */
export class Brush {
  readonly paints = new Paints();

  /** Lit from the left, as a bottle or a can is. */
  curved(color: string): string {
    return this.paints.across([0, tone(color, -0.15)], [0.22, tone(color, 0.3)], [0.55, color], [1, tone(color, -0.4)]);
  }

  /** Lit from above. */
  lit(color: string): string {
    return this.paints.down([0, tone(color, 0.2)], [1, tone(color, -0.25)]);
  }

  get steel(): string {
    return this.paints.across([0, '#8e97a3'], [0.25, '#f6f8fa'], [0.6, '#c3cad3'], [1, '#77808c']);
  }
}

/** Draws one kind of goods in a colour. It stands on y = 650 and keeps below y = 140, so that a wide crop holds it. */
export type Goods = (brush: Brush, color: string) => string;

export const box = (x: number, y: number, width: number, height: number, radius: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" ${more}/>`;

export const disc = (x: number, y: number, radius: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${more}/>`;

export const shape = (outline: string, fill: string, more = '') => `<path d="${outline}" fill="${fill}" ${more}/>`;

export const stroke = (outline: string, color: string, width: number, more = '') =>
  shape(
    outline,
    'none',
    `stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}`,
  );

export const ring = (x: number, y: number, radius: number, color: string, width: number, more = '') =>
  disc(x, y, radius, 'none', `stroke="${color}" stroke-width="${width}" ${more}`);

export const words = (x: number, y: number, size: number, color: string, text: string, anchor = 'middle') =>
  `<text x="${x}" y="${y}" font-family="${fonts}" font-size="${size}" font-weight="700" fill="${color}" text-anchor="${anchor}">${escapeMarkup(text)}</text>`;

export const placed = (transform: string, content: string) => `<g transform="${transform}">${content}</g>`;

export const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/** Copies of `content` in a circle about a point. */
export const around = (x: number, y: number, count: number, content: string) =>
  times(count, (index) => placed(`rotate(${(360 / count) * index} ${x} ${y})`, content));
