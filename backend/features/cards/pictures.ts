/*
 * Draws the membership cards as SVG from a name that joins a kind and a shape. The kind gives
 * colours and emblem, the shape gives size and margin, and one drawing routine serves every pair.
 */
import type { Draw } from '../../media/picture.ts';
import { Paints } from '../../media/svg.ts';

/** Each kind's metal, from light to dark, and its emblem in a box of 100. */
const kinds: Record<string, { tones: [string, string, string]; emblem: string }> = {
  free: {
    tones: ['#fdf0d8', '#f3d29c', '#dfa95f'],
    emblem: 'M50 8l12.6 27.4 29.9 3.5-22.1 20.5 5.9 29.5L50 74.2 23.7 88.9l5.9-29.5L7.5 38.9l29.9-3.5z',
  },
  pay: {
    tones: ['#f3f5fa', '#d3d8e6', '#a3abc2'],
    emblem: 'M6 28l23 20 21-34 21 34 23-20-9 46H15zM16 80h68v8H16z',
  },
  card: {
    tones: ['#ffeadf', '#f9c4a8', '#e9946d'],
    emblem: 'M27 16h15l-9 21H9zM47 16h6l9 21H38zM58 16h15l18 21H67zM9 42h24l11 41zM38 42h24L50 89zM67 42h24L56 83z',
  },
};

/** The picture's size, and the room around the card in it. */
const shapes: Record<string, { size: [number, number]; margin: number }> = {
  tile: { size: [300, 150], margin: 0 },
  banner: { size: [320, 180], margin: 15 },
  badge: { size: [150, 150], margin: 0 },
};

/** "pay-tile": the face of a card, clear at the left for its texts. */
export const drawCard: Draw = (name) => {
  // An unknown or missing part gives null. Object.hasOwn keeps inherited names such as
  // "constructor" from passing as a kind.
  const [kind, shape] = name.split('-');
  if (!Object.hasOwn(kinds, kind) || !Object.hasOwn(shapes, shape)) return null;
  const { tones, emblem } = kinds[kind];
  const { size, margin } = shapes[shape];
  // A banner of 320 by 180 with a margin of 15 leaves a card of 290 by 150.
  const [width, height] = size.map((side) => side - 2 * margin);
  // The emblem's centre: the middle of a badge, otherwise near the right edge, at 242, 67 for a
  // tile.
  const [x, y] = shape === 'badge' ? [75, 75] : [width - 58, height / 2 - 8];

  const paints = new Paints();
  const metal = paints.line(
    [0, 0],
    [width, height],
    [
      [0, tones[0]],
      [0.55, tones[1]],
      [1, tones[2]],
    ],
  );
  const shine = paints.down([0, '#fff', 0.95], [1, '#fff', 0.4]);
  // The rings fade outwards, from 0.14 to 0.035. The largest reach past the card, so they are
  // clipped to its face.
  const rings = [48, 70, 96, 126].map(
    (radius, index) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="#fff" opacity="${(4 - index) * 0.035}"/>`,
  );
  // Left unclosed on purpose of reuse: once it ends as the clip shape, once it takes the metal
  // fill.
  const face = `<rect width="${width}" height="${height}" rx="12"`;
  // The emblem's box of 100 shrinks to 62, so moving it back by 31 centres it on the rings.
  return {
    size,
    content: `${paints.definitions}<g transform="translate(${margin} ${margin})"><clipPath id="face">${face}/></clipPath>
      ${face} fill="${metal}"/><g clip-path="url(#face)">${rings.join('')}</g>
      <path transform="translate(${x - 31} ${y - 31}) scale(0.62)" d="${emblem}" fill="${shine}"/></g>`,
  };
};
