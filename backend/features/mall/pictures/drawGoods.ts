/*
 * Turns a picture name into a square picture of goods, or null when the kind or colour is unknown.
 * The name picks a function from the merged tables, which paints with a brush made for this one
 * picture. paintGoods is shared with the mall banner, which brings its own brush.
 */
import type { Picture } from '../../../media/picture.ts';
import { tone } from '../../../media/svg.ts';
import { accessories } from './accessories.ts';
import { box, Brush, disc, placed } from './brush.ts';
import { parts } from './parts.ts';

const kinds = { ...parts, ...accessories };

const colors: Record<string, string> = {
  red: '#d9352f',
  blue: '#2474c9',
  gold: '#d9a02b',
  green: '#2b9a66',
  black: '#33373f',
  grey: '#8a929e',
  brown: '#96603a',
};

/** The goods alone, with their shadow. */
export const paintGoods = (brush: Brush, kind: string, color: string) =>
  placed('translate(400 654) scale(1 .1)', disc(0, 0, 310, brush.paints.round([0, '#000', 0.35], [1, '#000', 0]))) +
  kinds[kind](brush, colors[color]);

/** "oil-red" on a light ground; "oil-red-2" closer, on a ground of its own colour. */
export function drawGoods(name: string): Picture | null {
  const [, kind, color, isClose] = /^([a-z]+)-([a-z]+)(-2)?$/.exec(name) ?? [];
  // A name that doesn't match leaves both parts undefined and ends here too. Own keys only, so
  // "constructor-red" doesn't find an inherited member.
  if (!Object.hasOwn(kinds, kind) || !Object.hasOwn(colors, color)) return null;
  const brush = new Brush();
  const [centre, edge] = (isClose ? [0.8, 0.45] : [1, 0.9]).map((amount) => tone(colors[color], amount));
  const goods = paintGoods(brush, kind, color);
  // Both scalings keep the centre in place: 400 × 1.25 − 100 = 400, and 400 × 1.05 − 20 = 400.
  const content =
    box(-200, -200, 1200, 1200, 0, brush.paints.round([0.15, centre], [1, edge])) +
    placed(isClose ? 'translate(-100 -100) scale(1.25) rotate(-4 400 400)' : 'translate(-20 -20) scale(1.05)', goods);
  // Read the definitions only after all painting, when every gradient has been asked for.
  return { size: [800, 800], content: brush.paints.definitions + content };
}
