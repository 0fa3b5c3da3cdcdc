/*
 * Draws the two interior pictures, dashboard and rear bench, as flat SVG strings in a fixed frame
 * of 1200 by 800, without the 3D model. Small helpers turn coordinates into single elements, and
 * the drawing functions join these in painting order, so whatever comes later in a sum covers what
 * came before. The design number picks the colours, and further shades are derived from them with
 * `tone`, so that both pictures of one design match.
 */
import { curve, path, points, tone } from '../svg.ts';
import type { Paints, Point } from '../svg.ts';

interface Trim {
  /** Seats and door panels. */
  hide: string;
  /** The strip along the dashboard. */
  strip: string;
}

const trims: Trim[] = [
  { hide: '#4a4f58', strip: '#c9d0d8' },
  { hide: '#d8c7ae', strip: '#8b6846' },
  { hide: '#a87048', strip: '#d7dce2' },
  { hide: '#e6e3de', strip: '#a9b6c4' },
  { hide: '#6d7480', strip: '#b98a5a' },
  { hide: '#99383a', strip: '#c9d0d8' },
];

/**
 * `more` is pasted straight behind the last attribute, here and in the helpers below, so it has to
 * begin with a space.
 */
const rect = (x: number, y: number, width: number, height: number, radius: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"${more}/>`;
const shape = (points: Point[], fill: string, more = '') => `<path d="${path(points)}" fill="${fill}"${more}/>`;
const smooth = (points: Point[], fill: string, more = '') => `<path d="${curve(points, true)}" fill="${fill}"${more}/>`;
const line = (text: string, color: string, width: number, more = '') =>
  `<path d="${text}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${more}/>`;

/**
 * Multiplying by 5 shuffles the trims without skipping one, as 5 and 6 share no factor: designs 1,
 * 2 and 3 give trims 5, 4 and 3. With ten trims only numbers 0 and 5 would ever come up. The
 * design must be a whole number from 0 up.
 */
const trimOf = (design: number) => trims[(design * 5) % trims.length];

/**
 * Reaches down to 420, just below the lowest point of the dashboard's upper edge at 408, so that
 * no gap shows between them.
 */
function drawOutside(paints: Paints): string {
  return (
    rect(0, 0, 1200, 420, 0, paints.down([0, '#9cc6e8'], [0.75, '#edf5fa'])) +
    shape(points('0,300 210,236 380,286 560,214 760,288 960,240 1200,298 1200,420 0,420'), '#b4c7d5') +
    shape(points('0,340 1200,332 1200,420 0,420'), '#a9b49a') +
    shape(points('540,334 640,334 900,420 300,420'), '#a3a9b0')
  );
}

/**
 * The map has its own coordinates, counted from its corner 10 inside the frame. It ends 186 below
 * the top of the frame, which leaves room for the row of buttons at 193.
 */
function drawScreen(paints: Paints, x: number, y: number): string {
  // An inner picture cuts off what juts out of it.
  const map =
    `<svg x="${x + 10}" y="${y + 10}" width="316" height="176">` +
    rect(0, 0, 316, 176, 0, '#e8edf0') +
    line('M0 120l110-40 90 26 116-60M60 0l30 176M210 0l-10 176', '#ffffff', 13) +
    line('M82 166 66 92l122 14 62-40', '#ff6600', 8) +
    '<circle cx="82" cy="156" r="11" fill="#2b7de9" stroke="#fff" stroke-width="4"/></svg>';
  return (
    rect(x, y, 336, 214, 16, paints.down([0, '#23272e'], [1, '#0d0f13'])) +
    map +
    [40, 96, 152, 208, 264].map((offset) => rect(x + offset, y + 193, 28, 11, 5, '#5d6672')).join('')
  );
}

/** The driver's view: steering on the left, the road ahead. */
export function drawDashboard(design: number, electric: boolean, paints: Paints): string {
  const { hide, strip } = trimOf(design);
  const dark = '#2a2e35';
  // The frame is drawn a second time without a fill, after the slats, so that its coloured edge
  // stays on top.
  const vent = (x: number) =>
    rect(x, 452, 128, 54, 10, '#14171b') +
    [0, 1, 2].map((row) => rect(x + 10, 463 + row * 13, 108, 4, 2, '#59616c')).join('') +
    rect(x, 452, 128, 54, 10, 'none', ` stroke="${strip}" stroke-width="3"`);
  // `size` is the radius to the middle of the rim. Hub, emblem and instruments further down have
  // fixed coordinates around the same centre, so a change here moves only the rim and the arms.
  const wheel = { x: 318, y: 560, size: 188 };
  // Angles are in degrees and run clockwise from the right, because y grows downwards: 90 is the
  // bottom of the wheel. The factor 0.96 flattens the circle just as the rim's `ry` does.
  const at = (angle: number, reach: number): Point => [
    wheel.x + Math.cos((angle * Math.PI) / 180) * reach,
    wheel.y + Math.sin((angle * Math.PI) / 180) * reach * 0.96,
  ];
  // The arm widens outwards, from about 24 at reach 62 to about 37 at reach 178. The rim's stroke
  // covers 171 to 205, so it hides the outer end, and the hub hides the inner one; both must be
  // painted after the arms.
  const arm = (angle: number) =>
    shape([at(angle - 11, 62), at(angle - 6, 178), at(angle + 6, 178), at(angle + 11, 62)], '#30343b');

  // The road comes first and the steering wheel last, with the instruments just before it so that
  // the rim and arms cross them. `electric` changes only the selector on the console and the
  // colour of the left gauge.
  return (
    drawOutside(paints) +
    shape(points('0,0 64,0 176,372 0,430'), paints.across([0, '#1d2025'], [1, '#3b4048'])) +
    shape(points('1200,0 1136,0 1024,372 1200,430'), paints.across([0, '#3b4048'], [1, '#1d2025'])) +
    rect(0, 0, 1200, 26, 0, '#caccce') +
    rect(590, 16, 20, 40, 0, '#23262b') +
    rect(500, 44, 200, 54, 18, '#1d2025') +
    rect(510, 52, 180, 38, 12, paints.down([0, '#c8dff0'], [1, '#8fa9bd'])) +
    // The top of the dashboard, its face and the strip along it.
    `<path d="M0 408C160 352 300 340 420 346c90 4 110 22 190 22 180 0 420-14 590 40v392H0Z" fill="${paints.down([0, '#474c55'], [0.3, dark], [1, '#16181c'])}"/>` +
    `<path d="M0 476c240-40 470-34 1200-12v120c-420 26-800 26-1200 0Z" fill="${paints.down([0, tone(hide, 0.12)], [1, tone(hide, -0.18)])}"/>` +
    line('M0 522c300-28 700-24 1200-8', tone(hide, -0.35), 3, ' stroke-dasharray="9 7" opacity=".7"') +
    line('M0 574c400 24 800 24 1200 0', strip, 9) +
    vent(34) +
    vent(1010) +
    rect(820, 472, 160, 8, 4, tone(hide, -0.4)) +
    drawScreen(paints, 520, 332) +
    // The centre console with its selector.
    `<path d="M478 584h276l70 216H400Z" fill="${paints.down([0, '#3a3f47'], [1, '#1b1e23'])}"/>` +
    rect(528, 562, 178, 22, 8, '#15181c') +
    [546, 586, 626, 666].map((x) => rect(x, 568, 24, 9, 4, '#69727e')).join('') +
    (electric
      ? `<circle cx="614" cy="660" r="36" fill="${paints.down([0, '#f4f6f8'], [1, '#98a1ac'])}"/><circle cx="614" cy="660" r="25" fill="#23272d"/>`
      : rect(598, 612, 32, 78, 14, paints.across([0, '#6b737e'], [0.5, '#e3e7eb'], [1, '#6b737e'])) +
        rect(584, 676, 60, 16, 8, '#111317')) +
    `<ellipse cx="560" cy="746" rx="40" ry="20" fill="#0d0f12" stroke="${strip}" stroke-width="3"/><ellipse cx="668" cy="746" rx="40" ry="20" fill="#0d0f12" stroke="${strip}" stroke-width="3"/>` +
    // Instruments, seen through the wheel.
    `<path d="M170 454c0-46 30-70 148-70s148 24 148 70v26H170Z" fill="#15181c"/>` +
    rect(188, 402, 260, 80, 14, '#0b0d11') +
    line('M212 468a34 34 0 0 1 68 0', electric ? '#39c2a0' : '#2b7de9', 6) +
    line('M356 468a34 34 0 0 1 68 0', '#ff6600', 6) +
    `<text x="318" y="452" font-family="Arial,Helvetica,sans-serif" font-size="32" font-weight="700" fill="#fff" text-anchor="middle">0</text>` +
    `<text x="318" y="471" font-family="Arial,Helvetica,sans-serif" font-size="12" fill="#9aa4b0" text-anchor="middle">km/h</text>` +
    // The steering wheel.
    arm(4) +
    arm(176) +
    arm(90) +
    `<ellipse cx="${wheel.x}" cy="${wheel.y}" rx="${wheel.size}" ry="${wheel.size * 0.96}" fill="none" stroke="#1a1d21" stroke-width="34"/>` +
    `<ellipse cx="${wheel.x}" cy="${wheel.y - 3}" rx="${wheel.size + 3}" ry="${wheel.size * 0.96}" fill="none" stroke="#5a626d" stroke-width="5" opacity=".8"/>` +
    smooth(
      points('248,520 318,508 388,520 398,566 366,612 318,620 270,612 238,566'),
      paints.down([0, '#454a53'], [1, '#23262c']),
    ) +
    `<circle cx="318" cy="562" r="21" fill="none" stroke="${strip}" stroke-width="4"/><path d="m318 549 9 13-9 13-9-13Z" fill="${strip}"/>` +
    [176, 420].map((x) => rect(x, 553, 40, 12, 6, '#7a838f')).join('')
  );
}

/** The rear bench between its doors. */
export function drawSeats(design: number, paints: Paints): string {
  const { hide, strip } = trimOf(design);
  const back = paints.down([0, tone(hide, 0.16)], [0.7, hide], [1, tone(hide, -0.24)]);
  const seat = paints.down([0, tone(hide, 0.22)], [0.6, tone(hide, 0.04)], [1, tone(hide, -0.3)]);
  const seam = tone(hide, -0.32);
  // The posts come before the headrest, which covers their tops down to 210. Their lower ends at
  // 236 vanish behind the backrest, which starts at 222 and is painted later.
  const rest = (x: number, width: number) =>
    rect(x + width * 0.28, 196, 8, 40, 0, '#a6aeb8') +
    rect(x + width * 0.68, 196, 8, 40, 0, '#a6aeb8') +
    rect(x, 118, width, 92, 30, back, ` stroke="${seam}" stroke-width="2"`);
  // A backrest with three stitched seams at fixed shares of its width: for x 212 and width 300
  // they run at 302, 362 and 422.
  const place = (x: number, width: number) =>
    rect(x, 222, width, 320, 44, back, ` stroke="${seam}" stroke-width="2.500"`) +
    [0.3, 0.5, 0.7]
      .map((share) => line(`M${x + width * share} 262v226`, seam, 2.5, ' stroke-dasharray="8 6" opacity=".75"'))
      .join('');
  // `spread` shifts the lower right corner sideways, and a fifth of it shifts the upper left one.
  // With 684, 986 and 10 the right edge runs from 996 at the back to 1006 at the front; a negative
  // value pulls it inwards.
  const cushion = (from: number, to: number, spread: number) =>
    `<path d="M${from + 10} 512H${to - 10}q16 0 20 16l${spread} 116q4 34-32 36H${from + 2}q-30-2-26-36l${spread * 0.2} -116q2-16 14-16Z" fill="${seat}" stroke="${seam}" stroke-width="2.500"/>`;
  const door = (side: number) => {
    // The door is written once, for the left side, and mirrored for the right: 176 becomes 1024.
    // The gradient does not mirror along with it, so its two tones are swapped by hand below.
    const x = (value: number) => (side > 0 ? 1200 - value : value);
    return (
      shape(
        [
          [x(0), 0],
          [x(176), 60],
          [x(206), 560],
          [x(120), 800],
          [x(0), 800],
        ],
        paints.across([0, tone(hide, side > 0 ? -0.1 : -0.4)], [1, tone(hide, side > 0 ? -0.4 : -0.1)]),
      ) +
      shape(
        [
          [x(0), 66],
          [x(146), 100],
          [x(166), 290],
          [x(0), 300],
        ],
        paints.down([0, '#b9d7ec'], [1, '#eaf3f9']),
      ) +
      shape(
        [
          [x(0), 396],
          [x(178), 380],
          [x(190), 440],
          [x(0), 470],
        ],
        tone(hide, -0.46),
      ) +
      line(`M${x(0)} 350L${x(176)} 338`, strip, 6)
    );
  };
  // The middle backrest follows the outer two and overlaps each by 6, which closes the joints.
  // Belts lie over the backrests but under the cushions, and the doors come last to cover the ends
  // of the floor.
  return (
    rect(0, 0, 1200, 800, 0, '#34383f') +
    rect(0, 0, 1200, 60, 0, '#d5d6d6') +
    `<path d="M214 56h772l-44 130H258Z" fill="${paints.down([0, '#a7cbe5'], [1, '#eef5fa'])}"/>` +
    rect(200, 180, 800, 60, 0, '#23262b') +
    rest(270, 170) +
    rest(528, 144) +
    rest(760, 170) +
    place(212, 300) +
    place(688, 300) +
    place(506, 188) +
    line('M262 214 470 512M938 214 730 512', '#3c4149', 15, ' opacity=".9"') +
    cushion(214, 516, -6) +
    cushion(684, 986, 10) +
    cushion(508, 692, 2) +
    [486, 704].map((x) => rect(x, 498, 20, 30, 5, '#17191d') + rect(x + 4, 502, 12, 9, 2, '#e03a32')).join('') +
    `<path d="M130 700h940l60 100H70Z" fill="${paints.down([0, '#2a2d33'], [1, '#16181c'])}"/>` +
    shape(points('250,716 520,716 510,800 210,800'), '#3d424a') +
    shape(points('950,716 680,716 690,800 990,800'), '#3d424a') +
    door(-1) +
    door(1)
  );
}
