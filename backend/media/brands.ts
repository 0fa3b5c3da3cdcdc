/*
 * Turns a brand's number, given as text, into a round badge with that brand's mark inside a
 * coloured ring. The number is a position in the list of marks, so reordering the list or
 * inserting into it changes which badge every later number gets. Each mark is path data in a box
 * of 100, which is scaled and centred within the ring.
 */
import type { Picture } from './picture.ts';

interface Mark {
  /**
   * Used for the ring, the filled shape and the lines alike.
   */
  color: string;
  /** Filled shapes, and lines of one width, in a box of 100. */
  fill?: string;
  /**
   * A mark with lines must give a width as well, since the width is written straight into the
   * stroke.
   */
  lines?: string;
  width?: number;
}

/** One mark for each maker, after what its name says: a river, a wave, an egret, a pasture. */
const marks: Mark[] = [
  {
    color: '#1769c2',
    fill: 'M50 18a16 16 0 0 1 16 16H34a16 16 0 0 1 16-16Z',
    lines: 'M18 50q16-14 32 0t32 0M18 65q16-14 32 0t32 0M30 80q10-9 20 0t20 0',
    width: 7,
  },
  { color: '#0f7c6c', fill: 'M50 14 70 56H56v30H44V56H30Z', lines: 'M17 74q10 10 20 0M63 74q10 10 20 0', width: 6 },
  {
    color: '#20a0c4',
    fill: 'M20 66c14-4 22-16 25-30 2-10 9-18 20-18l16 5-14 5c-6 2-8 7-8 13 0 22-14 35-39 25Z',
    lines: 'M38 68 33 86M48 68v18',
    width: 5,
  },
  { color: '#7a5b36', fill: 'M12 76 36 34l13 21 9-13 30 34Z', lines: 'M58 24q10-8 20 0', width: 6 },
  {
    color: '#c0392b',
    fill: 'M60 22 84 30 60 36Z',
    lines: 'M60 28c-18-8-26 6-14 20 11 13 8 24-6 32M24 84h52',
    width: 8,
  },
  {
    color: '#2b2f36',
    fill: 'M50 12c16 22 25 35 25 48a25 25 0 0 1-50 0c0-13 9-26 25-48Zm0 28c-8 11-12 17-12 23a12 12 0 0 0 24 0c0-6-4-12-12-23Z',
  },
  { color: '#41597a', fill: 'M8 78 34 26l14 26 10-16 34 42H70L58 60 48 76 34 52 22 78Z' },
  {
    color: '#3c9a55',
    fill: 'M50 46c-10-10-10-22 0-32 10 10 10 22 0 32Zm4 6c10-10 22-10 32 0-10 10-22 10-32 0Zm-4 6c10 10 10 22 0 32-10-10-10-22 0-32Zm-4-6c-10 10-22 10-32 0 10-10 22-10 32 0Z',
  },
  { color: '#d4161f', fill: 'M26 74 44 22h14L40 74Zm24 10 14-40h13L63 84ZM14 56l8-22h9L23 56Z' },
  {
    color: '#c5531a',
    fill: 'm50 12 8 16 12-6-3 18 18-2-12 16 10 8-26 8 3 14-10-4v10H48V80l-10 4 3-14-26-8 10-8-12-16 18 2-3-18 12 6Z',
  },
  {
    color: '#e08a00',
    fill: 'M50 38a13 13 0 1 1 0 26 13 13 0 0 1 0-26Z',
    lines: 'M50 12v14M50 76v12M13 51h14M73 51h14M24 25l10 10M76 25 66 35M24 77l10-10M76 77 66 67',
    width: 7,
  },
  {
    color: '#5a7d2a',
    fill: 'M70 16a19 19 0 1 0 16 29A16 16 0 0 1 70 16Z',
    lines: 'M10 78q20-30 38-8 14-20 42 8',
    width: 7,
  },
  {
    color: '#35507d',
    fill: 'm50 20 8 12H42Zm-16 16 8 12H26Zm32 0 8 12H58ZM18 54l8 12H10Zm64 0 8 12H74Z',
    lines: 'M26 82h48',
    width: 6,
  },
  {
    color: '#3a39a8',
    fill: 'M50 30a20 20 0 1 1 0 40 20 20 0 0 1 0-40Z',
    lines: 'M30 62C14 72 8 80 12 84c6 6 32-8 52-26s30-36 26-41c-4-4-14 0-26 10',
    width: 6,
  },
  { color: '#149a97', fill: 'M14 58a36 36 0 0 1 72 0H70a20 20 0 0 0-40 0Z', lines: 'M14 72h72M26 85h48', width: 7 },
];

export function drawBrand(name: string): Picture | null {
  // Numbers start at one: '1' takes index 0 and '15' the last mark. '0', '16', '1.5' and text that
  // is no number all miss the list and give null.
  const mark = marks[Number(name) - 1];
  if (!mark) return null;
  const lines = mark.lines
    ? `<path d="${mark.lines}" fill="none" stroke="${mark.color}" stroke-width="${mark.width}" stroke-linecap="round" stroke-linejoin="round"/>`
    : '';
  // With evenodd, a contour inside another is left open whichever way it is drawn, which is how
  // the drop in the sixth mark gets its hollow centre.
  const shape = mark.fill ? `<path d="${mark.fill}" fill="${mark.color}" fill-rule="evenodd"/>` : '';
  // Scaled by .88 the box measures 88, and 28 + 88 + 28 = 144 centres it. Its corners lie 44 * √2,
  // about 62.2, from the middle, just within the ring's inner edge at 66 - 2.5 = 63.5.
  return {
    size: [144, 144],
    content:
      `<circle cx="72" cy="72" r="66" fill="#fff" stroke="${mark.color}" stroke-width="5"/>` +
      `<g transform="translate(28 28) scale(.88)">${shape}${lines}</g>`,
  };
}
