/*
 * Draws what sits on the two ends of the car: intakes, grille, lamps, badge, number plate and
 * exhausts. Shapes are written for one half as pairs of distance from the middle and level, scaled
 * by the way to the car's side, and then either repeated on both halves or joined across the
 * middle. The drawing's patch bends them around the body and gives an empty string for a shape
 * that is wholly out of view. The design number picks among the styles by its remainder, and later
 * shapes cover earlier ones.
 */
import { points, short, tone } from '../svg.ts';
import type { Point } from '../svg.ts';
import { chrome, range, shareOf } from './drawing.ts';
import type { Drawing } from './drawing.ts';
import { between } from './model.ts';

function drawPlate(drawing: Drawing, way: number, level: number): void {
  // The plate is one flat piece, so it is drawn whole or not at all, depending on whether its
  // middle is in view.
  if (way < drawing.seen[0] || way > drawing.seen[1]) return;
  const spot = (across: number, up: number) => {
    const [x, y, z] = drawing.level(way + across, level);
    const { nx, ny } = drawing.model.at(way);
    // Moved 0.015 out along the normal at the plate's middle, so that the plate stands just off
    // the body.
    return drawing.view.project([x + nx * 0.015, y + ny * 0.015, z + up]);
  };
  const [origin, right, down] = [spot(-0.22, 0.07), spot(0.22, 0.07), spot(-0.22, -0.07)];
  // Three projected corners fix the matrix that lays a flat drawing of 44 by 14 on the car. The
  // edges are divided by those sizes: if the top edge runs 88 to the right in the picture, the
  // first entry is 2. The origin is appended undivided, as it is the shift.
  const matrix = [right[0] - origin[0], right[1] - origin[1], down[0] - origin[0], down[1] - origin[1]]
    .map((part, index) => part / (index < 2 ? 44 : 14))
    .concat(origin)
    .map((part) => Math.round(part * 1000) / 1000)
    .join(' ');
  drawing.out +=
    `<g transform="matrix(${matrix})"><rect width="44" height="14" rx="1.6" fill="#fff"/><rect x=".7" y=".7" width="42.6" height="12.6" rx="1.2" fill="#ff6600"/>` +
    `<text x="22" y="10" font-family="Arial,Helvetica,sans-serif" font-size="8.4" font-weight="700" letter-spacing=".9" text-anchor="middle" fill="#fff">ROVALY</text></g>`;
}

/** Nose and tail are drawn for the right and the left half; `reach` is the way from the middle to the car's side. */
export function drawNose(drawing: Drawing): void {
  const { looks, shape, model, paints } = drawing;
  // A distance of 1 is this way from the middle; larger values, such as the lamps' 1.2, wrap
  // around onto the flank.
  const reach = model.wayTo(shape.corners[0] * 0.8);
  const both = (corners: Point[], color: string, more = '', smooth = false) => {
    for (const side of [-1, 1]) {
      const shapeText = drawing.patch(
        corners.map(([way, level]): Point => [way * side * reach, level]),
        smooth,
      );
      // On the half turned away from the camera there may be nothing to fill.
      if (shapeText) drawing.fill(shapeText, color, more);
    }
  };
  // Adds the corners again with the sign changed and the order reversed, so one closed outline
  // spans the middle: distances 0.5 and 0.56 become 0.5, 0.56, -0.56, -0.5.
  const mirrored = (corners: Point[]): Point[] =>
    [...corners, ...corners.map(([way, level]): Point => [-way, level]).reverse()].map(([way, level]): Point => [
      way * reach,
      level,
    ]);
  const style = looks.design % 4;
  const black = '#15181c';

  // The lower intake.
  drawing.fill(drawing.patch(mirrored(points('0.62,0.12 0.72,0.3 0.6,0.36'))), black);
  // An electric car gets a closed panel in nearly its own colour where others have a grille with
  // bars.
  if (looks.electric) {
    drawing.fill(drawing.patch(mirrored(points('0.5,0.44 0.56,0.62'))), tone(looks.color, -0.08));
  } else {
    // Indexed by the remainder of 4, so this list and the lamps below need exactly one entry for
    // each of 0 to 3.
    const grille = (
      [
        points('0.4,0.42 0.5,0.7 0.42,0.84'),
        points('0.34,0.46 0.52,0.56 0.5,0.82'),
        points('0.46,0.5 0.5,0.8'),
        points('0.3,0.4 0.4,0.6 0.5,0.82'),
      ] satisfies Point[][]
    )[style];
    drawing.fill(
      drawing.patch(mirrored(grille)),
      black,
      ` stroke="${chrome}" stroke-width="${short(0.02 * drawing.view.scale)}" stroke-linejoin="round"`,
    );
    const bars = style % 2 === 0 ? 4 : 3;
    for (const bar of range(bars)) {
      // Three bars lie at 0.52, 0.65 and 0.78; four share the same span in steps of about 0.087.
      const level = between(0.52, 0.78, shareOf(bar, bars));
      drawing.fill(
        drawing.patch(
          mirrored([
            [0.4, level],
            [0.4, level + 0.022],
          ]),
        ),
        '#8f97a2',
      );
    }
  }

  const lamps = (
    [
      points('0.56,0.7 0.98,0.78 1.2,0.92 0.6,0.86'),
      points('0.58,0.72 1,0.74 1.12,0.92 0.62,0.9'),
      points('0.56,0.78 1.05,0.8 1.22,0.93 0.56,0.88'),
      points('0.6,0.66 0.92,0.68 1.12,0.9 0.64,0.9'),
    ] satisfies Point[][]
  )[style];
  both(
    lamps,
    paints.down([0, '#eef4f9'], [0.5, '#aebccb'], [1, '#5d6b7b']),
    ` stroke="${black}" stroke-width="1.4" stroke-linejoin="round"`,
  );
  // Relies on each lamp listing its lower edge first, from the inside out: the bright strip is set
  // just above that edge.
  const [[x0, z0], [x1, z1]] = lamps;
  both(
    [
      [x0 + 0.03, z0 + 0.02],
      [x1 - 0.02, z1 + 0.01],
      [x1, z1 + 0.04],
      [x0 + 0.03, z0 + 0.05],
    ],
    '#ffffff',
  );
  both(points('0.72,0.79 0.82,0.8 0.83,0.86 0.73,0.86'), '#f9fcff', ` stroke="#42505f" stroke-width=".8"`, true);
  if (looks.electric) drawing.fill(drawing.patch(mirrored(points('0.58,0.845 0.58,0.87'))), '#f2f8ff');

  both(points('0.82,0.2 0.98,0.22 1,0.36 0.86,0.36'), black);
  both(points('0.86,0.25 0.95,0.26 0.95,0.31 0.87,0.31'), '#e8edf2');

  // This outline already covers both sides of the middle, so it needs no mirroring.
  const badge = drawing.patch(points('-0.055,0.9 0,0.865 0.055,0.9 0,0.95'), true);
  drawing.fill(badge, chrome, ' stroke="#59616b" stroke-width=".8"');
  drawPlate(drawing, 0, 0.36);
}

export function drawTail(drawing: Drawing): void {
  const { looks, shape, model, paints } = drawing;
  const { half } = model;
  // The tail's middle is at half the way around, so reach is measured back from there to the side.
  const reach = half - model.wayTo(shape.length - shape.corners[1] * 0.8);
  // The same notation as on the nose, shifted to the middle of the tail; a side of -1 gives the
  // other half.
  const onTail = (corners: Point[], side = 1) =>
    corners.map(([way, level]): Point => [half + way * side * reach, level]);
  const mirrored = (corners: Point[]) => [...onTail(corners), ...onTail(corners, -1).reverse()];
  const dark = tone(looks.color, -0.55);

  drawing.fill(drawing.patch(mirrored(points('0.8,0 0.92,0.22 0.7,0.27'))), '#1b1d21');
  drawing.stroke(drawing.patch(mirrored(points('0.68,0.4 0.72,0.98'))), dark, 0.007, ' opacity=".6"');
  const red = paints.down([0, '#ff5a4d'], [0.5, '#d3162a'], [1, '#7c0a18']);
  const style = looks.design % 3;
  const lamps = (
    [
      points('0.56,0.74 1.08,0.72 1.22,0.9 0.54,0.88'),
      points('0.62,0.7 1.04,0.66 1.2,0.92 0.58,0.9'),
      points('0.5,0.78 1.12,0.76 1.2,0.88 0.5,0.88'),
    ] satisfies Point[][]
  )[style];
  for (const side of [-1, 1]) {
    const lamp = drawing.patch(onTail(lamps, side));
    if (!lamp) continue;
    drawing.fill(lamp, red, ' stroke="#3d060d" stroke-width="1.2" stroke-linejoin="round"');
    // Shrinks the lamp into a glowing core: each corner moves 45% of the way to 0.85 across and
    // 60% of the way to just above the first corner's level. In the first style 0.56,0.74 becomes
    // about 0.69,0.776.
    const glow = lamps.map(([way, level]): Point => [
      between(way, 0.85, 0.45),
      between(level, lamps[0][1] + 0.06, 0.6),
    ]);
    drawing.fill(drawing.patch(onTail(glow, side)), '#ffb3a6', ' opacity=".85"');
  }
  // A red bar joins the two lamps on electric cars and in the third style, whose lamps reach
  // furthest in.
  if (looks.electric || style === 2) drawing.fill(drawing.patch(mirrored(points('0.56,0.81 0.56,0.85'))), '#d3162a');
  drawing.fill(
    drawing.patch(
      [
        [half - 0.055, 0.9],
        [half, 0.865],
        [half + 0.055, 0.9],
        [half, 0.95],
      ],
      true,
    ),
    chrome,
    ' stroke="#59616b" stroke-width=".8"',
  );
  // With a load bed the plate sits lower, at the same level as on the nose.
  drawPlate(drawing, half, shape.bed ? 0.36 : 0.56);
  if (!looks.electric) {
    for (const side of [-1, 1])
      drawing.fill(drawing.patch(onTail(points('0.56,0.05 0.72,0.05 0.72,0.12 0.56,0.12'), side)), '#9aa2ad');
  }
}
