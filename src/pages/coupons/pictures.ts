/*
 * Builds the coupon pages' pictures as SVG text, so they need no image files and can take their
 * red from the shared palette. One is a function that fits a ticket to any given size; the others
 * are fixed drawings with their own coordinates.
 */
import { colors } from '../../runtime/looks';

const NOTCH = 5;
const CORNER = 6;
/** A line on the very edge is cut off where the card ends between two pixels. */
const INSET = 1;

/** A ticket whose stub, `stub` wide, is set off by two notches and a perforation. */
export function drawTicket(width: number, height: number, stub: number, ground: string, line: string): string {
  // `x` is the perforation, measured from the full width: a width of 300 with a stub of 80 puts it
  // at 220, while the right edge of the outline is at 299.
  const [right, bottom, x] = [width - INSET, height - INSET, width - stub];
  // Sweep flag 1 rounds the corner outwards as long as the outline is drawn clockwise.
  const corner = (dx: number, dy: number) => `a${CORNER} ${CORNER} 0 0 1 ${dx * CORNER} ${dy * CORNER}`;
  // Flag 0 bends the arc into the ticket. Going right along the top it dips down, going left along
  // the bottom it rises, so one flag serves both.
  const notch = (dx: number) => `a${NOTCH} ${NOTCH} 0 0 0 ${dx * NOTCH * 2} 0`;
  // Starts after the top left corner and runs clockwise back to it. The stub and the rest must
  // each be at least 12 wide (5 + 6 + 1), or a notch runs into a corner.
  const outline =
    `M${INSET + CORNER} ${INSET}H${x - NOTCH}${notch(1)}H${right - CORNER}${corner(1, 1)}V${bottom - CORNER}${corner(-1, 1)}` +
    `H${x + NOTCH}${notch(-1)}H${INSET + CORNER}${corner(-1, -1)}V${INSET + CORNER}${corner(1, -1)}z`;
  return `<svg viewBox="0 0 ${width} ${height}">
    <path d="${outline}" fill="${ground}" stroke="${line}" stroke-width=".7"/>
    <path d="M${x} 10V${height - 10}" stroke="${line}" stroke-dasharray="3 3"/>
  </svg>`;
}

export const giftBanner = `<svg viewBox="0 0 320 107">
  <defs><linearGradient id="giftGround" x1="0" y1="0" x2="1" y2="1">
    <stop offset="0" stop-color="${colors.red}"/><stop offset="1" stop-color="#ff7a45"/>
  </linearGradient></defs>
  <rect width="320" height="107" fill="url(#giftGround)"/>
  <g fill="#fff" opacity=".12"><circle cx="268" cy="58" r="66"/><circle cx="268" cy="58" r="44"/></g>
  <rect x="243" y="52" width="50" height="34" rx="4" fill="#ffe9e2"/>
  <rect x="238" y="41" width="60" height="14" rx="3" fill="#fff"/>
  <path d="M263 41h10v45h-10z" fill="#ffc53d"/>
  <path d="M268 40c-4-16-21-15-18-5 2 5 12 5 18 5 4-16 21-15 18-5-2 5-12 5-18 5z" fill="none" stroke="#ffc53d" stroke-width="4" stroke-linejoin="round"/>
  <g fill="#ffe08a"><circle cx="226" cy="30" r="2.5"/><circle cx="304" cy="26" r="2"/><circle cx="229" cy="78" r="1.6"/></g>
</svg>`;

/**
 * Twelve cells in three rows of four, from x 52 to 128 and y 82 to 125.
 */
const calendarDays = [0, 1, 2]
  .flatMap((row) =>
    [0, 1, 2, 3].map((column) => `<rect x="${52 + column * 21}" y="${82 + row * 17}" width="13" height="9" rx="2.5"/>`),
  )
  .join('');

/**
 * The red disc at 100.5, 103.5 sits on the centre of the third cell in the second row and is drawn
 * after the cells to cover it. Moving the grid means moving the disc and its star.
 */
export const memberDayPicture = `<svg viewBox="0 0 180 180">
  <circle cx="90" cy="90" r="78" fill="#fde4e4"/>
  <rect x="39" y="44" width="102" height="96" rx="11" fill="#fff"/>
  <path d="M39 55a11 11 0 0 1 11-11h80a11 11 0 0 1 11 11v16H39z" fill="${colors.red}"/>
  <path d="M65 37v15m50-15v15" stroke="#ffc53d" stroke-width="7" stroke-linecap="round"/>
  <g fill="#ececf0">${calendarDays}</g>
  <circle cx="100.5" cy="103.5" r="14" fill="${colors.red}"/>
  <path d="m92.5 109-1.5-10.5 5.5 4 4-6.5 4 6.5 5.5-4-1.5 10.5z" fill="#ffe08a"/>
  <g fill="#ffc53d"><circle cx="152" cy="48" r="4"/><circle cx="25" cy="116" r="3"/><circle cx="146" cy="150" r="2.5"/></g>
</svg>`;
