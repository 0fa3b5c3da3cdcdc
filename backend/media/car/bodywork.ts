/*
 * Draws the painted metal of the car: the lower body, bonnet, boot, door seams and mirrors. Points
 * are found either by way, the distance around the outline from the middle of the nose, and level,
 * from 0 at the sill to 1 at the shoulder, or as places with x towards the tail, y across and z
 * up. The drawing then projects them to the picture. Everything is appended to the drawing's
 * output, so the order of calls decides what covers what, and the body has to come before the
 * details that lie on it.
 */
import { curve, hull, path, tone } from '../svg.ts';
import type { Stop } from '../svg.ts';
import { chrome, range, shareOf } from './drawing.ts';
import type { Drawing } from './drawing.ts';
import { between } from './model.ts';
import type { Place } from './model.ts';

/** The lower body, shaded by where it faces and with the sky and the ground mirrored in it. */
export function drawBody(drawing: Drawing): void {
  const { paints, looks, seen, model, shape } = drawing;
  const color = looks.color;
  // The light comes from the near side and a little from the end in view. From the front, a panel
  // facing straight sideways gets -0.3 + 0.4 * 0.9 = 0.06, and the nose, whose normal points to
  // negative x, gets -0.3 + 0.4 * 0.42 = -0.13.
  const light = drawing.fromFront ? [-0.42, 0.9] : [0.3, 0.95];
  const ways = range(15).map((index) => between(seen[0], seen[1], shareOf(index, 15)));
  const stopsAt = ways.map((way) => {
    const { nx, ny } = model.at(way);
    return [drawing.view.project(drawing.level(way, 0.6))[0], -0.3 + 0.4 * (nx * light[0] + ny * light[1])] as const;
  });
  // The outline can turn back on itself in the picture near the ends of the seen part, so the
  // extremes are searched for and not taken from the first and last sample.
  const [left, right] = [Math.min(...stopsAt.map(([x]) => x)), Math.max(...stopsAt.map(([x]) => x))];
  // Gradient stops must come in rising order, while the samples follow the outline and may run
  // from right to left.
  const stops = stopsAt
    .map(([x, amount]): Stop => [(x - left) / (right - left), tone(color, amount)])
    .sort(([one], [other]) => one - other);
  const whole = drawing.band(seen[0], seen[1], 0, 1);
  drawing.fill(whole, paints.line([left, 0], [right, 0], stops));

  const glow = (lower: number, upper: number, shade: string, opacity: number) =>
    drawing.fill(drawing.band(seen[0], seen[1], lower, upper), shade, ` opacity="${opacity}"`);
  // The overlapping bands add up to a soft gradient: near the shoulder all five lie on top of each
  // other, which gives 1 - 0.93 ** 5, about 30% white. The seven dark bands below reach about 33%
  // at the sill in the same way, and levels between 0.56 and 0.74 stay untouched.
  for (const lower of [0.74, 0.8, 0.85, 0.9, 0.94]) glow(lower, 1, '#ffffff', 0.07);
  for (const upper of [0.56, 0.5, 0.44, 0.38, 0.32, 0.26, 0.2]) glow(0, upper, '#05070b', 0.055);

  const trim = shape.cladding ? 0.16 : 0.07;
  drawing.fill(drawing.band(seen[0], seen[1], 0, trim), shape.cladding ? '#2a2d32' : '#1b1d21');
}

/** A sheet of metal that arches between the two sides of the car: bonnet, roof or boot. */
export function drawSheet(
  drawing: Drawing,
  near: Place[],
  crest: Place[],
  far: Place[],
  tones: [near: number, far: number],
): void {
  const { color } = drawing.looks;
  // Goes along one edge and back along the other, so both lists must run in the same direction or
  // the outline crosses itself.
  const half = (one: Place[], other: Place[]) => path([...drawing.to(one), ...drawing.to(other).reverse()]);
  // The stroke in the colour of the fill closes the hairline that would otherwise show where the
  // two halves meet at the crest.
  drawing.fill(half(far, crest), tone(color, tones[1]), ` stroke="${tone(color, tones[1])}"`);
  drawing.fill(half(near, crest), tone(color, tones[0]), ` stroke="${tone(color, tones[0])}"`);
}

/** The upper edge of the body from the middle of one end to `x`, on both sides, and the arch between the two. */
function edges(drawing: Drawing, end: 'nose' | 'tail', x: number) {
  const { model } = drawing;
  const start = end === 'nose' ? 0 : model.half;
  const stop = model.wayTo(x);
  const ways = range(16).map((index) => between(start, stop, shareOf(index, 16)));
  // A negative way is the same distance around the other side of the car, so one list of ways
  // serves both edges.
  const edge = (side: number) => ways.map((way) => model.skin(way * side, model.shoulder(model.at(way).x)));
  const near = edge(1);
  // The crest starts level with the body's edge at the middle of the end and gains its full 0.06
  // by the eighth point; the fourth has 0.06 * 3 / 7, about 0.026.
  const crest = near.map(([px, , pz], index): Place => [px, 0, pz + 0.06 * Math.min(1, index / 7)]);
  return { near, far: edge(-1), crest };
}

export function drawBonnet(drawing: Drawing): void {
  const { model, shape } = drawing;
  // Runs 0.06 past the foot of the windscreen, so that bonnet and screen overlap and leave no gap.
  const end = shape.glass.base[0] + 0.06;
  const { near, far, crest } = edges(drawing, 'nose', end);
  drawSheet(drawing, near, crest, far, [0.28, 0.22]);
  if (!drawing.fromFront) return;
  const xs = range(9).map((index) => between(0.18, end - 0.1, shareOf(index, 9)));
  for (const side of [-1, 1]) {
    // Each crease moves outwards from about half of widthAt towards 0.62 of it, and its lift grows
    // with x until it is a full 0.05 at x = 0.5.
    const crease = xs.map((x): Place => [
      x,
      side * model.widthAt(x) * between(0.5, 0.62, x / end),
      model.shoulder(x) + 0.05 * Math.min(1, x / 0.5),
    ]);
    drawing.stroke(curve(drawing.to(crease), false), tone(drawing.looks.color, -0.25), 0.007, ' opacity=".5"');
  }
}

export function drawBoot(drawing: Drawing): void {
  const { model, shape } = drawing;
  const { near, far, crest } = edges(drawing, 'tail', shape.bed ? shape.bed[0] - 0.1 : shape.glass.base[1] - 0.06);
  // Without a load bed the boot is an arched sheet like the bonnet; with one, a flat panel is
  // drawn and the opening is laid over it.
  if (!shape.bed) {
    drawSheet(drawing, near, crest, far, [0.24, 0.18]);
    return;
  }
  drawing.fill(path(drawing.to([...near, ...far.reverse()])), tone(drawing.looks.color, 0.25));
  // The opening stays 0.12 inside each flank, and below it ends 0.08 short of the bed's rear, so a
  // painted rim remains around it.
  const hole = (x: number, side: number): Place => [x, side * (shape.width / 2 - 0.12), model.shoulder(x) - 0.01];
  const [from, to] = shape.bed;
  drawing.fill(path(drawing.to([hole(from, 1), hole(to - 0.08, 1), hole(to - 0.08, -1), hole(from, -1)])), '#16181c');
}

export function drawDoors(drawing: Drawing): void {
  const { shape, looks } = drawing;
  const dark = tone(looks.color, -0.55);
  const line = (x: number, lean = 0) =>
    drawing.to(
      range(8).map((index) =>
        drawing.level(drawing.way(x + lean * shareOf(index, 8)), between(0.12, 1, shareOf(index, 8))),
      ),
    );
  const first = shape.glass.base[0] + 0.12;
  const [middle, last] = [shape.pillars[0] ?? shape.doorEnd, shape.doorEnd];
  // A car without pillars has the same value for middle and last; the set drops the double, so the
  // seam and its handle are not drawn twice.
  const ends = [...new Set([first, middle, last])];
  for (const x of ends) drawing.stroke(curve(line(x), false), dark, 0.007, ' opacity=".7"');

  // The crease along the side catches the light above it.
  const creaseFrom = shape.axles[0] + 0.1;
  const crease = range(12).map((index) => drawing.way(between(creaseFrom, shape.length - 0.35, shareOf(index, 12))));
  // The crease climbs towards the tail: the dark line goes from level 0.69 to 0.72 and the light
  // one, just above it, from 0.71 to 0.74.
  const at = (level: number) =>
    curve(drawing.to(crease.map((way, index) => drawing.level(way, level + 0.03 * shareOf(index, 12)))), false);
  drawing.stroke(at(0.69), dark, 0.012, ' opacity=".35"');
  drawing.stroke(at(0.71), '#ffffff', 0.01, ' opacity=".35"');

  // The first seam is the front edge of the front door and gets no handle. The others are rear
  // edges, with the handle from 0.27 to 0.08 ahead of them.
  for (const x of ends.slice(1)) {
    const from = x - 0.27;
    const handle = drawing.patch([
      [drawing.way(from), 0.79],
      [drawing.way(from + 0.19), 0.8],
      [drawing.way(from + 0.19), 0.84],
      [drawing.way(from), 0.83],
    ]);
    drawing.fill(
      handle,
      looks.design % 3 === 0 ? chrome : tone(looks.color, 0.25),
      ` stroke="${dark}" stroke-width=".7"`,
    );
  }
  if (shape.sliding) {
    const rail = range(6).map((index) =>
      drawing.level(drawing.way(between(last + 0.1, shape.length - 0.3, shareOf(index, 6))), 0.9),
    );
    drawing.stroke(curve(drawing.to(rail), false), dark, 0.014, ' opacity=".6"');
  }
}

export function drawMirror(drawing: Drawing, side: 1 | -1): void {
  const [x, y, z] = drawing.model.side(drawing.shape.glass.base[0] + 0.34, 0.08);
  // Two rings of 12 points, the one nearer the nose first; the hull around both is the housing's
  // silhouette. The sign is taken out before the power because a negative number to the power 0.6
  // is NaN.
  const box = (grow: number, ahead: number) =>
    [0.02, 0.13].flatMap((depth) =>
      range(12).map((index): Place => {
        const angle = (index / 12) * 2 * Math.PI;
        // A power below one makes a circle squarer.
        const round = (value: number) => Math.sign(value) * Math.abs(value) ** 0.6;
        return [
          x - ahead + depth,
          (y + 0.15 + round(Math.cos(angle)) * 0.1 * grow) * side,
          z + 0.09 + round(Math.sin(angle)) * 0.07 * grow,
        ];
      }),
    );
  const foot: Place[] = [
    [x, y * side, z - 0.02],
    [x + 0.06, y * side, z - 0.02],
    [x + 0.05, (y + 0.1) * side, z + 0.05],
    [x, (y + 0.1) * side, z + 0.05],
  ];
  // The foot goes first so that the housing covers its outer end.
  drawing.fill(path(hull(drawing.to(foot))), '#1a1c20');
  const { color } = drawing.looks;
  drawing.fill(
    path(hull(drawing.to(box(1, 0)))),
    tone(color, -0.1),
    ` stroke="${tone(color, -0.5)}" stroke-width=".8"`,
  );
  // The glass faces the tail, so it shows only from behind. Slicing off 12 points leaves the rear
  // ring, here at 80% of the housing's size.
  if (!drawing.fromFront) drawing.fill(path(hull(drawing.to(box(0.8, 0)).slice(12))), '#8fa3b5');
}
