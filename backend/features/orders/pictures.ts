/*
 * Builds the payment icons and two sample slips as SVG text. Small helpers return fragments that
 * are joined in painting order, so paper comes first and marks last.
 */
import { byName, type Drawings } from '../../media/picture.ts';

/**
 * Without `fill="none"` the closed outlines would be filled in.
 */
const stroke = 'fill="none" stroke="#fff" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"';

/** A colour, and white lines in a box of 24. */
const methodIcons: Record<string, [color: string, lines: string]> = {
  chat: [
    '#1fb45a',
    'M12 4.5c-4.7 0-8.5 3-8.5 6.8 0 2.1 1.2 4 3 5.2L6 19.5l3.2-1.7c.9.2 1.8.3 2.8.3 4.7 0 8.5-3 8.5-6.8S16.7 4.5 12 4.5zM8.5 11.3l2.5 2.4 4.7-4.6',
  ],
  shield: ['#2b8cf0', 'M12 3.5l7 2.5v5.5c0 4.3-2.9 7.4-7 9-4.1-1.6-7-4.7-7-9V6zM9 12l2.2 2.2L15.2 10'],
  wallet: [
    '#ff9f1a',
    'M19 8V6.5a1.5 1.5 0 0 0-1.5-1.5H6a2 2 0 0 0-2 2v10a2 2 0 0 0 2 2h12.5a1.5 1.5 0 0 0 1.5-1.5V10.5A1.5 1.5 0 0 0 18.5 9H6a2 2 0 0 1-2-2M16 14h.5',
  ],
  both: ['#17b3a3', 'M9 7a5 5 0 1 0 0 10 5 5 0 0 0 0-10zM15 7a5 5 0 1 0 0 10 5 5 0 0 0 0-10z'],
  bank: ['#6672e5', 'M4 9l8-5 8 5zM6.5 12v5M12 12v5M17.5 12v5M4 20h16'],
  parcel: ['#f2643c', 'M12 3.5l7.5 4v9l-7.5 4-7.5-4v-9zM4.5 7.5l7.5 4 7.5-4M12 11.5v9'],
};

/**
 * A grey bar that stands for a line of writing. The last one on a slip ends at 150, above the
 * marks.
 */
const row = (y: number, width: number) => `<rect x="70" y="${y}" width="${width}" height="10" rx="5" fill="#d9dde5"/>`;

/** A slip of paper under a coloured head. */
const slip = (color: string, marks: string) =>
  '<rect width="300" height="300" fill="#e9ecf1"/><rect x="50" y="30" width="200" height="240" rx="8" fill="#fff"/>' +
  `<path d="M50 38a8 8 0 0 1 8-8h184a8 8 0 0 1 8 8v32H50z" fill="${color}"/>${row(92, 160)}${row(116, 110)}${row(140, 140)}${marks}`;

/**
 * Each digit is the width of one bar, in units of 1.8, and bars start 8 apart. The widest is 5.4,
 * so a gap always remains; the twentieth starts at 222, inside the paper's edge at 250.
 */
const barcode = [...'31213211312231121321']
  .map(
    (width, index) => `<rect x="${70 + index * 8}" y="180" width="${Number(width) * 1.8}" height="60" fill="#2b303b"/>`,
  )
  .join('');

const stamp =
  '<g fill="none" stroke="#e5484d" stroke-width="5" stroke-linecap="round"><circle cx="190" cy="212" r="34"/>' +
  '<path d="M174 213l12 12 21-23"/></g>';

/**
 * The icon lines are moved by 4 to centre their box of 24 in the square of 32.
 */
export const pictures: Drawings = {
  payment: byName(methodIcons, ([color, lines]) => ({
    size: [32, 32],
    content: `<rect width="32" height="32" rx="8" fill="${color}"/><path transform="translate(4 4)" d="${lines}" ${stroke}/>`,
  })),
  slip: byName({ transfer: slip('#6672e5', stamp), waybill: slip('#ff9f1a', barcode) }, (content) => ({
    size: [300, 300],
    content,
  })),
};
