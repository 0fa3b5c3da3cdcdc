/*
 * Turns names into small SVG drawings: a glyph fragment that other drawings can place inside their
 * own, and a complete picture of a glyph on a coloured tile. Path data and tile colours sit in
 * separate tables that share their names, and a menu picture exists just for the names with a
 * tile. A menu name is checked against the tiles first, then its two colours become a gradient,
 * and the glyph is laid over it in white. Some glyphs have no tile and can be reached through the
 * glyph function alone.
 */
import type { Picture } from './picture.ts';
import { Paints } from './svg.ts';

/** White drawings in a box of 24, as filled shapes and as lines. */
const glyphs: Record<string, { fill?: string; lines?: string }> = {
  used: {
    fill: 'M5.2 8.1 6.7 4.6A2 2 0 0 1 8.5 3.4h7a2 2 0 0 1 1.8 1.2l1.5 3.5c1.3.3 2.2 1.4 2.2 2.7v6.7a1 1 0 0 1-1 1h-1.4a1 1 0 0 1-1-1v-1H6.4v1a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1v-6.7c0-1.3.9-2.4 2.2-2.7Zm2.2-.1h9.2l-1-2.5a.6.6 0 0 0-.6-.4H9a.6.6 0 0 0-.6.4ZM6.9 13.400a1.300 1.300 0 1 0 0-2.600 1.300 1.300 0 0 0 0 2.600Zm10.200 0a1.300 1.300 0 1 0 0-2.600 1.300 1.300 0 0 0 0 2.600Z',
  },
  new: {
    fill: 'M4.900 11.300 6.200 8.200a1.800 1.800 0 0 1 1.700-1.100h6.200a1.800 1.800 0 0 1 1.700 1.100l1.300 3.100c1.100.3 1.900 1.300 1.900 2.400v5.400a.9.9 0 0 1-.9.9h-1.200a.9.9 0 0 1-.9-.9v-.8H6v.8a.9.9 0 0 1-.9.9H3.900a.9.9 0 0 1-.9-.9v-5.400c0-1.100.8-2.100 1.900-2.400Zm2-.1h8.200l-.9-2.100a.5.5 0 0 0-.5-.3H8.300a.5.5 0 0 0-.5.3Zm-.5 4.700a1.150 1.150 0 1 0 0-2.300 1.150 1.150 0 0 0 0 2.300Zm9.200 0a1.150 1.150 0 1 0 0-2.300 1.150 1.150 0 0 0 0 2.300ZM19 1.800c.3 2 1.100 2.900 3 3.200-1.900.3-2.700 1.200-3 3.200-.3-2-1.100-2.900-3-3.200 1.900-.3 2.700-1.200 3-3.200Z',
  },
  sell: { lines: 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18ZM8.500 7.500 12 12l3.500-4.500M12 12v5M9 12.200h6M9 14.700h6' },
  ranking: { fill: 'M3.500 12.500h4.600V20H3.500ZM9.700 6h4.600v14H9.700Zm6.200 4h4.600v10h-4.600Z' },
  instalment: { lines: 'M4 6.500h16V20H4ZM4 10.500h16M8 3.800v4M16 3.800v4M8.300 15.300l2.600 2.300 4.800-4.600' },
  school: {
    lines:
      'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18ZM12 10a2.300 2.300 0 1 0 0 4.600 2.300 2.300 0 0 0 0-4.600ZM3.300 10.800c3-.9 5-1 6.700-.2M20.700 10.800c-3-.9-5-1-6.700-.2M12 14.600V21',
  },
  transport: {
    fill: 'M1.500 5.500h12v11H11a2.600 2.600 0 0 0-5.100 0H1.500Zm13.500 3h3.800l3.700 4v4h-2.200a2.600 2.600 0 0 0-5.300 0ZM8.500 15.200a1.900 1.900 0 1 1 0 3.800 1.900 1.900 0 0 1 0-3.800Zm9.200 0a1.900 1.900 0 1 1 0 3.800 1.900 1.900 0 0 1 0-3.800Z',
  },
  service: {
    fill: 'M20.300 6.200a5.600 5.600 0 0 1-7.500 6.700l-6.300 7a2.200 2.200 0 0 1-3.200-3.100l7-6.400a5.600 5.600 0 0 1 6.800-7.400l-3.300 3.200.6 2.600 2.600.6Z',
  },
  partner: {
    fill: 'M8 4.200a3.500 3.500 0 1 1 0 7 3.500 3.500 0 0 1 0-7Zm8.600 1.500a2.800 2.800 0 1 1 0 5.600 2.800 2.800 0 0 1 0-5.600ZM1.500 19.500c0-4 2.700-6.300 6.500-6.300s6.500 2.300 6.500 6.300Zm14.700 0c0-2.600-.8-4.700-2.300-6.200.8-.3 1.700-.5 2.700-.5 3.300 0 5.900 2.200 5.900 6.700Z',
  },
  history: { lines: 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18ZM12 7.200V12l3.400 2.200' },
  shield: {
    lines:
      'M12 2.800 19.500 5.600v5.700c0 4.700-3.100 8-7.500 9.900-4.400-1.900-7.500-5.200-7.500-9.900V5.600ZM8.600 11.800l2.500 2.500 4.500-4.700',
  },
  search: { lines: 'M10.500 4a6.500 6.500 0 1 0 0 13 6.500 6.500 0 0 0 0-13ZM15.300 15.300 20.500 20.500' },
  document: { lines: 'M6 3h8.500L18.500 7v14H6ZM14 3v4.500h4.500M9 12h6.500M9 15.800h6.500' },
  key: { lines: 'M8 8.500a4.500 4.500 0 1 0 0 9 4.500 4.500 0 0 0 0-9ZM11.300 10 19.500 3.500M16 6.300l2.600 3' },
  mall: { lines: 'M5.500 8h13l1 12.500h-15ZM8.800 11V6.700a3.200 3.200 0 0 1 6.400 0V11' },
  flash: { fill: 'M13.800 2 4.500 13.600h6.200L9.800 22l9.700-12.200h-6.400Z' },
  account: {
    fill: 'M12 3a4.300 4.300 0 1 1 0 8.600A4.300 4.300 0 0 1 12 3ZM4 21c0-4.800 3.300-7.500 8-7.500s8 2.700 8 7.500Z',
  },
  merchant: {
    lines: 'M5 4h14l2 5a3 3 0 0 1-6 0 3 3 0 0 1-6 0 3 3 0 0 1-6 0ZM5 12v8h14v-8M10 20v-4.500h4V20',
  },
  wallet: {
    lines: 'M3.500 7.500h17v12h-17ZM5 7.300l11.500-3.600 1.200 3.600M20.500 11.300h-4a2.200 2.200 0 0 0 0 4.400h4',
  },
  workbench: { lines: 'M3.500 4.500h17v12h-17ZM12 16.500V20M8 20h8M7.300 12.800l3-3.200 2.700 2.200 3.700-3.800' },
  place: {
    fill: 'M12 2.200a7.500 7.500 0 0 1 7.500 7.500c0 4.300-3.600 8.500-7.500 12.100C8.100 18.200 4.500 14 4.500 9.700A7.500 7.500 0 0 1 12 2.200Zm0 4.700a2.800 2.800 0 1 0 0 5.600 2.800 2.800 0 0 0 0-5.600Z',
  },
  badge: {
    lines:
      'M3 5h18v14H3ZM8.800 8.800a1.700 1.700 0 1 0 0 3.400 1.700 1.700 0 0 0 0-3.400ZM6 15.800c1-1.800 4.600-1.800 5.600 0M14.500 10H18M14.500 13.500H18',
  },
  back: { lines: 'M5 4.500v5h5M5.600 9.500a7.500 7.500 0 1 1-.9 5' },
};

/**
 * Returns a bare group and no `<svg>`, so the caller decides the canvas around it. `x` and `y` are
 * the top left corner of the glyph's box and `size` is its side, all in the caller's units.
 * `color` goes into the markup as it is.
 */
export function drawGlyph(name: string, color: string, x: number, y: number, size: number): string {
  // The name must be in `glyphs`: for an unknown one the lookup gives undefined and this
  // destructuring throws. Callers therefore pass a fixed name or one that they have checked.
  const { fill, lines } = glyphs[name];
  // The point is scaled first and moved afterwards, so the offset isn't scaled. With x = 20 and
  // size = 56 the middle of the box, 12, lands on 12 × 56 / 24 + 20 = 48. Line widths scale along:
  // 1.9 becomes about 4.4. The even-odd rule turns an outline inside another into a hole,
  // whichever way it runs, which is how the wheels and windows of the filled cars stay open.
  return (
    `<g transform="translate(${x} ${y}) scale(${size / 24})">` +
    (fill ? `<path d="${fill}" fill="${color}" fill-rule="evenodd"/>` : '') +
    (lines
      ? `<path d="${lines}" fill="none" stroke="${color}" stroke-width="1.9" stroke-linecap="round" stroke-linejoin="round"/>`
      : '') +
    '</g>'
  );
}

/**
 * The light colour is the top of the tile's gradient and the dark one its bottom.
 */
type Tile = [light: string, dark: string];

/** What only staff get is told apart by one dark colour. */
const staffTile: Tile = ['#5c6f94', '#33446b'];

/**
 * Decides which names the menu can draw. Each key needs a glyph of the same name, or drawing it
 * throws; a glyph without an entry here, such as "search", gives null as a menu icon.
 */
const tiles: Record<string, Tile> = {
  used: ['#ff9a52', '#ff6600'],
  new: ['#5db1ff', '#2b7de9'],
  sell: ['#ffc24a', '#f59a00'],
  ranking: ['#ff8a7d', '#ee4b45'],
  instalment: ['#5ed3a5', '#1fa877'],
  school: ['#7fa1ff', '#4a6cf0'],
  transport: ['#54cbd6', '#1a9fb4'],
  service: ['#a78bfa', '#7a5ce6'],
  partner: ['#ff9a52', '#f0602a'],
  history: ['#93a4ba', '#64788f'],
  mall: ['#ff8fb1', '#ec4f84'],
  flash: ['#ff8a7d', '#ee4b45'],
  account: ['#5db1ff', '#2b7de9'],
  merchant: ['#5ed3a5', '#1fa877'],
  wallet: ['#ffc24a', '#f59a00'],
  workbench: staffTile,
  key: staffTile,
  place: staffTile,
  badge: staffTile,
};

/** A white drawing on a coloured tile, for the home page's menu. */
export function drawMenuIcon(name: string): Picture | null {
  // The name comes from an address, so a plain lookup would also find what objects inherit:
  // "toString" would pass as a tile and fail further on.
  if (!Object.hasOwn(tiles, name)) return null;
  const paints = new Paints();
  const [light, dark] = tiles[name];
  const tile = `<rect width="96" height="96" rx="30" fill="${paints.down([0, light], [1, dark])}"/>`;
  // `definitions` must be read after `paints.down` has run, as it holds just the gradients added
  // so far; that is why the tile is built beforehand. The glyph is centred: 20 + 56 + 20 = 96.
  return { size: [96, 96], content: paints.definitions + tile + drawGlyph(name, '#ffffff', 20, 20, 56) };
}
