import { curve, hull, mix, Paints, path, short, tone } from '../svg.ts';
import type { Point, Stop } from '../svg.ts';
import { between, Model, View } from './model.ts';
import type { Camera, Place } from './model.ts';
import { shapes } from './shapes.ts';
import type { Shape } from './shapes.ts';

export interface Looks {
  body: string;
  color: string;
  /** Tells series apart: it chooses lights, grille and wheels. */
  design: number;
  /** A car without an engine needs no grille. */
  electric: boolean;
}

const glassDark = '#1c2733';
const rubber = '#17191d';
const chrome = '#dfe4ea';

const range = (count: number) => Array.from({ length: count }, (_, index) => index);
const shareOf = (index: number, count: number) => index / (count - 1);

class Drawing {
  readonly model: Model;
  readonly view: View;
  readonly paints: Paints;
  readonly looks: Looks;
  readonly fromFront: boolean;
  /** The part of the outline that the camera sees. */
  readonly seen: [from: number, to: number];
  /** Where a band around the body needs a point: often at the corners, rarely along the sides. */
  readonly #corners: number[];
  out = '';

  constructor(looks: Looks, view: View, model: Model, paints: Paints, camera: Camera) {
    this.looks = looks;
    this.view = view;
    this.model = model;
    this.paints = paints;
    this.fromFront = camera.turn >= 0;
    this.seen = this.#findSeen(camera);
    const ways = model.outline.filter((_, index) => index % 3 === 0).map(({ way }) => way);
    this.#corners = [...ways, ...ways.map((way) => way + 2 * model.half)].sort((one, other) => one - other);
  }

  #findSeen({ turn, distance }: Camera): [number, number] {
    const angle = (turn * Math.PI) / 180;
    const { length } = this.model.shape;
    const eye = [length / 2 - Math.sin(angle) * distance, Math.cos(angle) * distance];
    const sees = (way: number) => {
      const { x, y, nx, ny } = this.model.at(way);
      return nx * (eye[0] - x) + ny * (eye[1] - y) > 0;
    };
    // The middle of the near side is always seen, but for a view straight from an end.
    const start = Math.abs(turn) > 75 ? (turn > 0 ? 0 : this.model.half) : this.model.wayTo(length / 2);
    let [from, to] = [start, start];
    while (sees(from - 0.02) && start - from < this.model.half) from -= 0.02;
    while (sees(to + 0.02) && to - start < this.model.half) to += 0.02;
    return [from, to];
  }

  get shape(): Shape {
    return this.model.shape;
  }

  to(places: Place[]): Point[] {
    return places.map((place) => this.view.project(place));
  }

  fill(shape: string, color: string, more = ''): void {
    this.out += `<path d="${shape}" fill="${color}"${more}/>`;
  }

  stroke(shape: string, color: string, width: number, more = ''): void {
    const size = short(width * this.view.scale);
    this.out += `<path d="${shape}" fill="none" stroke="${color}" stroke-width="${size}" stroke-linecap="round" stroke-linejoin="round"${more}/>`;
  }

  level(way: number, level: number): Place {
    const { x } = this.model.at(way);
    return this.model.skin(way, between(this.shape.sill, this.model.shoulder(x), level));
  }

  /** A band around the body between two levels, as far as it is seen. */
  band(from: number, to: number, lower: number, upper: number): string {
    const [start, end] = [Math.max(from, this.seen[0]), Math.min(to, this.seen[1])];
    if (end <= start) return '';
    const inner = this.#corners.filter((way) => way > start && way < end);
    const ways = [start, ...inner, end];
    const edge = (level: number) => ways.map((way) => this.level(way, level));
    // The ends bulge as the body does.
    const count = Math.ceil((upper - lower) / 0.12);
    const rise = (way: number) =>
      range(count - 1).map((index) => this.level(way, between(lower, upper, (index + 1) / count)));
    return path(this.to([...edge(upper), ...rise(end).reverse(), ...edge(lower).reverse(), ...rise(start)]));
  }

  /** A patch on the body whose corners are given as way and level; its edges follow the body. */
  patch(corners: Point[], smooth = false): string {
    const points: Point[] = [];
    let isSeen = false;
    corners.forEach(([way, level], index) => {
      const [nextWay, nextLevel] = corners[(index + 1) % corners.length];
      const count = smooth ? 1 : Math.max(1, Math.ceil(Math.abs(nextWay - way) / 0.08));
      for (const part of range(count)) {
        const wanted = between(way, nextWay, part / count);
        const clamped = Math.max(this.seen[0], Math.min(this.seen[1], wanted));
        isSeen ||= clamped === wanted;
        points.push(this.view.project(this.level(clamped, between(level, nextLevel, part / count))));
      }
    });
    if (!isSeen) return '';
    return smooth ? curve(points, true) : path(points);
  }

  /** The way to a place on the near side. */
  way(x: number): number {
    return this.model.wayTo(x);
  }
}

/** The lower body, shaded by where it faces and with the sky and the ground mirrored in it. */
function drawBody(drawing: Drawing): void {
  const { paints, looks, seen, model, shape } = drawing;
  const color = looks.color;
  const light = drawing.fromFront ? [-0.42, 0.9] : [0.3, 0.95];
  const ways = range(15).map((index) => between(seen[0], seen[1], shareOf(index, 15)));
  const stopsAt = ways.map((way) => {
    const { nx, ny } = model.at(way);
    return [drawing.view.project(drawing.level(way, 0.6))[0], -0.3 + 0.4 * (nx * light[0] + ny * light[1])] as const;
  });
  const [left, right] = [Math.min(...stopsAt.map(([x]) => x)), Math.max(...stopsAt.map(([x]) => x))];
  const stops = stopsAt
    .map(([x, amount]): Stop => [(x - left) / (right - left), tone(color, amount)])
    .sort(([one], [other]) => one - other);
  const whole = drawing.band(seen[0], seen[1], 0, 1);
  drawing.fill(whole, paints.line([left, 0], [right, 0], stops));

  const glow = (lower: number, upper: number, shade: string, opacity: number) =>
    drawing.fill(drawing.band(seen[0], seen[1], lower, upper), shade, ` opacity="${opacity}"`);
  for (const lower of [0.74, 0.8, 0.85, 0.9, 0.94]) glow(lower, 1, '#ffffff', 0.07);
  for (const upper of [0.56, 0.5, 0.44, 0.38, 0.32, 0.26, 0.2]) glow(0, upper, '#05070b', 0.055);

  const trim = shape.cladding ? 0.16 : 0.07;
  drawing.fill(drawing.band(seen[0], seen[1], 0, trim), shape.cladding ? '#2a2d32' : '#1b1d21');
}

/** A sheet of metal that arches between the two sides of the car: bonnet, roof or boot. */
function drawSheet(
  drawing: Drawing,
  near: Place[],
  crest: Place[],
  far: Place[],
  tones: [near: number, far: number],
): void {
  const { color } = drawing.looks;
  const half = (one: Place[], other: Place[]) => path([...drawing.to(one), ...drawing.to(other).reverse()]);
  drawing.fill(half(far, crest), tone(color, tones[1]), ` stroke="${tone(color, tones[1])}"`);
  drawing.fill(half(near, crest), tone(color, tones[0]), ` stroke="${tone(color, tones[0])}"`);
}

/** The upper edge of the body from the middle of one end to `x`, on both sides, and the arch between the two. */
function edges(drawing: Drawing, end: 'nose' | 'tail', x: number) {
  const { model } = drawing;
  const start = end === 'nose' ? 0 : model.half;
  const stop = model.wayTo(x);
  const ways = range(16).map((index) => between(start, stop, shareOf(index, 16)));
  const edge = (side: number) => ways.map((way) => model.skin(way * side, model.shoulder(model.at(way).x)));
  const near = edge(1);
  const crest = near.map(([px, , pz], index): Place => [px, 0, pz + 0.06 * Math.min(1, index / 7)]);
  return { near, far: edge(-1), crest };
}

function drawBonnet(drawing: Drawing): void {
  const { model, shape } = drawing;
  const end = shape.glass.base[0] + 0.06;
  const { near, far, crest } = edges(drawing, 'nose', end);
  drawSheet(drawing, near, crest, far, [0.28, 0.22]);
  if (!drawing.fromFront) return;
  const xs = range(9).map((index) => between(0.18, end - 0.1, shareOf(index, 9)));
  for (const side of [-1, 1]) {
    const crease = xs.map((x): Place => [
      x,
      side * model.widthAt(x) * between(0.5, 0.62, x / end),
      model.shoulder(x) + 0.05 * Math.min(1, x / 0.5),
    ]);
    drawing.stroke(curve(drawing.to(crease), false), tone(drawing.looks.color, -0.25), 0.007, ' opacity=".5"');
  }
}

function drawBoot(drawing: Drawing): void {
  const { model, shape } = drawing;
  const { near, far, crest } = edges(drawing, 'tail', shape.bed ? shape.bed[0] - 0.1 : shape.glass.base[1] - 0.06);
  if (!shape.bed) {
    drawSheet(drawing, near, crest, far, [0.24, 0.18]);
    return;
  }
  drawing.fill(path(drawing.to([...near, ...far.reverse()])), tone(drawing.looks.color, 0.25));
  const hole = (x: number, side: number): Place => [x, side * (shape.width / 2 - 0.12), model.shoulder(x) - 0.01];
  const [from, to] = shape.bed;
  drawing.fill(path(drawing.to([hole(from, 1), hole(to - 0.08, 1), hole(to - 0.08, -1), hole(from, -1)])), '#16181c');
}

/** Cabin: side windows in their frame, the screen that the camera sees, and the roof. */
function drawCabin(drawing: Drawing): void {
  const { model, shape, paints, looks, fromFront } = drawing;
  const { base, roof } = shape.glass;
  const { color } = looks;

  const side = (x: number, level: number, at = 1) => model.side(x, level, at);
  const pillarX = (end: 0 | 1, level: number) => between(base[end], roof[end], level);

  const lower = range(12).map((index) => side(between(base[0], base[1], shareOf(index, 12)), 0));
  const upper = range(12).map((index) => side(between(roof[0], roof[1], shareOf(index, 12)), 1));
  const frame = path([...drawing.to(lower), ...drawing.to(upper).reverse()]);

  // The screens bow outwards between the sides.
  const screen = (end: 0 | 1, inset = 0): Place[] => {
    const bow = end === 0 ? -1 : 1;
    const row = (level: number, reach: number) =>
      range(11).map((index): Place => {
        const across = between(-1 + inset, 1 - inset, shareOf(index, 11));
        const [x, y, z] = side(pillarX(end, level), level);
        return [x + bow * reach * (1 - across ** 2), y * across, z + (level > 0.5 ? 0.03 : 0.02) * (1 - across ** 2)];
      });
    return [...row(inset * 0.7, 0.14), ...row(1 - inset * 0.7, 0.05).reverse()];
  };
  const shownEnd = fromFront ? 0 : 1;

  drawing.fill(frame, tone(color, -0.12), ` stroke="${tone(color, -0.12)}" stroke-width="1.5"`);
  drawing.fill(path(drawing.to(screen(shownEnd))), tone(color, fromFront ? -0.3 : -0.2));

  const glass = paints.down([0, '#51677c'], [0.45, '#2c3b4a'], [1, glassDark]);
  drawing.fill(path(drawing.to(screen(shownEnd, 0.07))), glass);
  const streak = (from: number, to: number): Place[] => {
    const at = (across: number, level: number): Place => {
      const [x, y, z] = side(pillarX(shownEnd, level), level);
      return [x + (fromFront ? -0.1 : 0.1) * (1 - across ** 2), y * across, z];
    };
    return [at(from, 0.12), at(to, 0.12), at(to + 0.22, 0.9), at(from + 0.22, 0.9)];
  };
  if (!shape.bed || fromFront) drawing.fill(path(drawing.to(streak(-0.5, -0.2))), '#ffffff', ' opacity=".1"');

  // One opening, as if cut out of the frame, and pillars on it.
  const openingX = (end: 0 | 1, level: number) =>
    pillarX(end, level) + (end === 0 ? 0.13 : -0.13 - (shape.glass.base[1] - shape.glass.roof[1]) * 0.12);
  const rows = (level: number) =>
    range(12).map((index) => side(between(openingX(0, level), openingX(1, level), shareOf(index, 12)), level));
  const opening = path([...drawing.to(rows(0.07)), ...drawing.to(rows(0.88)).reverse()]);
  const sideGlass = paints.down([0, '#6b8296'], [0.4, '#3a4b5b'], [1, '#1f2a35']);
  drawing.fill(
    opening,
    sideGlass,
    ` stroke="#14171b" stroke-width="${short(0.018 * drawing.view.scale)}" stroke-linejoin="round"`,
  );
  for (const x of shape.pillars) {
    const lean = (level: number) => x + 0.05 * level;
    const pillar = [
      side(lean(0.05) - 0.045, 0.05),
      side(lean(0.05) + 0.045, 0.05),
      side(lean(0.9) + 0.035, 0.9),
      side(lean(0.9) - 0.035, 0.9),
    ];
    drawing.fill(path(drawing.to(pillar)), '#14171b');
  }
  drawing.stroke(curve(drawing.to(rows(0.045)), false), chrome, 0.014, ' opacity=".85"');

  const xs = range(12).map((index) => between(roof[0], roof[1], shareOf(index, 12)));
  const edge = (at: number) => xs.map((x) => side(x, 1, at));
  const crest = xs.map((x, index): Place => [
    x + (index === 0 ? -0.05 : index === 11 ? 0.05 : 0),
    0,
    model.roofEdge(x) + 0.035,
  ]);
  drawSheet(drawing, edge(1), crest, edge(-1), [0.34, 0.24]);
  if (shape.rails) {
    const rail = xs.slice(1, 11).map((x): Place => {
      const [px, py, pz] = side(x, 1);
      return [px, py * 0.97, pz + 0.03];
    });
    drawing.stroke(curve(drawing.to(rail), false), '#2a2d32', 0.045, ' opacity=".55"');
    drawing.stroke(curve(drawing.to(rail), false), '#c3c9d1', 0.026);
  }
}

function drawWheel(drawing: Drawing, axle: number): void {
  const { model, shape, paints, looks, view } = drawing;
  const radius = shape.wheel;
  const plane = model.widthAt(axle) - 0.045;
  const ring = (size: number, inwards = 0, count = 28) =>
    drawing.to(
      range(count).map((index): Place => {
        const angle = (index / count) * 2 * Math.PI;
        return [axle + Math.cos(angle) * size, plane - inwards, radius + Math.sin(angle) * size];
      }),
    );

  drawing.fill(curve(ring(radius, 0.2), true), '#0c0d10');
  drawing.fill(curve(ring(radius, 0.03), true), rubber);
  drawing.fill(curve(ring(radius * 0.97), true), paints.down([0, '#34373d'], [1, '#17191d']));
  const rim = radius * 0.74;
  drawing.fill(curve(ring(rim), true), '#0f1114', ` stroke="${chrome}" stroke-width="${short(0.02 * view.scale)}"`);
  drawing.fill(curve(ring(rim * 0.62, 0.05), true), '#4a4f57');

  const spokes = [5, 10, 7, 6, 8][looks.design % 5];
  const isDouble = looks.design % 5 === 0 || looks.design % 5 === 3;
  const swirl = looks.electric ? 0.3 : looks.design % 5 === 2 ? 0.2 : 0;
  const metal = paints.down([0, '#f4f6f8'], [0.5, '#c4cad2'], [1, '#8f97a2']);
  const at = (angle: number, size: number): Place => [
    axle + Math.cos(angle) * size,
    plane + 0.002,
    radius + Math.sin(angle) * size,
  ];
  const wide = (looks.electric ? 2.1 : 1.5) / spokes;
  let arms = '';
  for (const spoke of range(spokes)) {
    const middle = (spoke / spokes) * 2 * Math.PI + Math.PI / 2;
    for (const offset of isDouble ? [-0.5, 0.5] : [0]) {
      const size = isDouble ? wide * 0.32 : wide * 0.6;
      const [outer, inner] = [middle + offset * wide * 1.1 + swirl, middle + offset * wide * 0.5];
      const corners = [
        at(outer - size / 2, rim * 0.97),
        at(outer + size / 2, rim * 0.97),
        at(inner + size, rim * 0.22),
        at(inner - size, rim * 0.22),
      ];
      arms += path(drawing.to(corners));
    }
  }
  drawing.fill(arms, metal);
  drawing.fill(curve(ring(rim * 0.24, 0, 16), true), metal);
  drawing.fill(curve(ring(rim * 0.11, 0, 12), true), '#3a3f47');
}

/** The dark opening in the body above a wheel. */
function drawArch(drawing: Drawing, axle: number): void {
  const { model, shape } = drawing;
  const arch = (size: number) =>
    drawing.to(
      range(25).map((index): Place => {
        const angle = between(-0.75, Math.PI + 0.75, shareOf(index, 25));
        const x = axle - Math.cos(angle) * size;
        const z = Math.max(shape.sill, shape.wheel + Math.sin(angle) * size);
        const [px, py] = model.skin(model.wayTo(x), z);
        return [px, py + 0.004, z];
      }),
    );
  if (shape.cladding) drawing.fill(path(arch(shape.wheel * 1.3)), '#2a2d32');
  drawing.fill(path(arch(shape.wheel * 1.13)), '#0b0c0f');
}

function drawDoors(drawing: Drawing): void {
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
  const ends = [...new Set([first, middle, last])];
  for (const x of ends) drawing.stroke(curve(line(x), false), dark, 0.007, ' opacity=".7"');

  // The crease along the side catches the light above it.
  const creaseFrom = shape.axles[0] + 0.1;
  const crease = range(12).map((index) => drawing.way(between(creaseFrom, shape.length - 0.35, shareOf(index, 12))));
  const at = (level: number) =>
    curve(drawing.to(crease.map((way, index) => drawing.level(way, level + 0.03 * shareOf(index, 12)))), false);
  drawing.stroke(at(0.69), dark, 0.012, ' opacity=".35"');
  drawing.stroke(at(0.71), '#ffffff', 0.01, ' opacity=".35"');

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

function drawMirror(drawing: Drawing, side: 1 | -1): void {
  const [x, y, z] = drawing.model.side(drawing.shape.glass.base[0] + 0.34, 0.08);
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
  drawing.fill(path(hull(drawing.to(foot))), '#1a1c20');
  const { color } = drawing.looks;
  drawing.fill(
    path(hull(drawing.to(box(1, 0)))),
    tone(color, -0.1),
    ` stroke="${tone(color, -0.5)}" stroke-width=".8"`,
  );
  if (!drawing.fromFront) drawing.fill(path(hull(drawing.to(box(0.8, 0)).slice(12))), '#8fa3b5');
}

function drawPlate(drawing: Drawing, way: number, level: number): void {
  if (way < drawing.seen[0] || way > drawing.seen[1]) return;
  const spot = (across: number, up: number) => {
    const [x, y, z] = drawing.level(way + across, level);
    const { nx, ny } = drawing.model.at(way);
    return drawing.view.project([x + nx * 0.015, y + ny * 0.015, z + up]);
  };
  const [origin, right, down] = [spot(-0.22, 0.07), spot(0.22, 0.07), spot(-0.22, -0.07)];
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
function drawNose(drawing: Drawing): void {
  const { looks, shape, model, paints } = drawing;
  const reach = model.wayTo(shape.corners[0] * 0.8);
  const both = (corners: Point[], color: string, more = '', smooth = false) => {
    for (const side of [-1, 1]) {
      const shapeText = drawing.patch(
        corners.map(([way, level]): Point => [way * side * reach, level]),
        smooth,
      );
      if (shapeText) drawing.fill(shapeText, color, more);
    }
  };
  const mirrored = (corners: Point[]): Point[] =>
    [...corners, ...corners.map(([way, level]): Point => [-way, level]).reverse()].map(([way, level]): Point => [
      way * reach,
      level,
    ]);
  const style = looks.design % 4;
  const black = '#15181c';

  // The lower intake.
  drawing.fill(
    drawing.patch(
      mirrored([
        [0.62, 0.12],
        [0.72, 0.3],
        [0.6, 0.36],
      ]),
    ),
    black,
  );
  if (looks.electric) {
    drawing.fill(
      drawing.patch(
        mirrored([
          [0.5, 0.44],
          [0.56, 0.62],
        ]),
      ),
      tone(looks.color, -0.08),
    );
  } else {
    const grille = (
      [
        [
          [0.4, 0.42],
          [0.5, 0.7],
          [0.42, 0.84],
        ],
        [
          [0.34, 0.46],
          [0.52, 0.56],
          [0.5, 0.82],
        ],
        [
          [0.46, 0.5],
          [0.5, 0.8],
        ],
        [
          [0.3, 0.4],
          [0.4, 0.6],
          [0.5, 0.82],
        ],
      ] satisfies Point[][]
    )[style];
    drawing.fill(
      drawing.patch(mirrored(grille)),
      black,
      ` stroke="${chrome}" stroke-width="${short(0.02 * drawing.view.scale)}" stroke-linejoin="round"`,
    );
    const bars = style % 2 === 0 ? 4 : 3;
    for (const bar of range(bars)) {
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
      [
        [0.56, 0.7],
        [0.98, 0.78],
        [1.2, 0.92],
        [0.6, 0.86],
      ],
      [
        [0.58, 0.72],
        [1.0, 0.74],
        [1.12, 0.92],
        [0.62, 0.9],
      ],
      [
        [0.56, 0.78],
        [1.05, 0.8],
        [1.22, 0.93],
        [0.56, 0.88],
      ],
      [
        [0.6, 0.66],
        [0.92, 0.68],
        [1.12, 0.9],
        [0.64, 0.9],
      ],
    ] satisfies Point[][]
  )[style];
  both(
    lamps,
    paints.down([0, '#eef4f9'], [0.5, '#aebccb'], [1, '#5d6b7b']),
    ` stroke="${black}" stroke-width="1.4" stroke-linejoin="round"`,
  );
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
  both(
    [
      [0.72, 0.79],
      [0.82, 0.8],
      [0.83, 0.86],
      [0.73, 0.86],
    ],
    '#f9fcff',
    ` stroke="#42505f" stroke-width=".8"`,
    true,
  );
  if (looks.electric)
    drawing.fill(
      drawing.patch(
        mirrored([
          [0.58, 0.845],
          [0.58, 0.87],
        ]),
      ),
      '#f2f8ff',
    );

  both(
    [
      [0.82, 0.2],
      [0.98, 0.22],
      [1.0, 0.36],
      [0.86, 0.36],
    ],
    black,
  );
  both(
    [
      [0.86, 0.25],
      [0.95, 0.26],
      [0.95, 0.31],
      [0.87, 0.31],
    ],
    '#e8edf2',
  );

  const badge = drawing.patch(
    [
      [-0.055, 0.9],
      [0, 0.865],
      [0.055, 0.9],
      [0, 0.95],
    ],
    true,
  );
  drawing.fill(badge, chrome, ' stroke="#59616b" stroke-width=".8"');
  drawPlate(drawing, 0, 0.36);
}

function drawTail(drawing: Drawing): void {
  const { looks, shape, model, paints } = drawing;
  const { half } = model;
  const reach = half - model.wayTo(shape.length - shape.corners[1] * 0.8);
  const onTail = (corners: Point[], side = 1) =>
    corners.map(([way, level]): Point => [half + way * side * reach, level]);
  const mirrored = (corners: Point[]) => [...onTail(corners), ...onTail(corners, -1).reverse()];
  const dark = tone(looks.color, -0.55);

  drawing.fill(
    drawing.patch(
      mirrored([
        [0.8, 0],
        [0.92, 0.22],
        [0.7, 0.27],
      ]),
    ),
    '#1b1d21',
  );
  drawing.stroke(
    drawing.patch(
      mirrored([
        [0.68, 0.4],
        [0.72, 0.98],
      ]),
    ),
    dark,
    0.007,
    ' opacity=".6"',
  );
  const red = paints.down([0, '#ff5a4d'], [0.5, '#d3162a'], [1, '#7c0a18']);
  const style = looks.design % 3;
  const lamps = (
    [
      [
        [0.56, 0.74],
        [1.08, 0.72],
        [1.22, 0.9],
        [0.54, 0.88],
      ],
      [
        [0.62, 0.7],
        [1.04, 0.66],
        [1.2, 0.92],
        [0.58, 0.9],
      ],
      [
        [0.5, 0.78],
        [1.12, 0.76],
        [1.2, 0.88],
        [0.5, 0.88],
      ],
    ] satisfies Point[][]
  )[style];
  for (const side of [-1, 1]) {
    const lamp = drawing.patch(onTail(lamps, side));
    if (!lamp) continue;
    drawing.fill(lamp, red, ' stroke="#3d060d" stroke-width="1.2" stroke-linejoin="round"');
    const glow = lamps.map(([way, level]): Point => [
      between(way, 0.85, 0.45),
      between(level, lamps[0][1] + 0.06, 0.6),
    ]);
    drawing.fill(drawing.patch(onTail(glow, side)), '#ffb3a6', ' opacity=".85"');
  }
  if (looks.electric || style === 2)
    drawing.fill(
      drawing.patch(
        mirrored([
          [0.56, 0.81],
          [0.56, 0.85],
        ]),
      ),
      '#d3162a',
    );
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
  drawPlate(drawing, half, shape.bed ? 0.36 : 0.56);
  if (!looks.electric) {
    for (const side of [-1, 1])
      drawing.fill(
        drawing.patch(
          onTail(
            [
              [0.56, 0.05],
              [0.72, 0.05],
              [0.72, 0.12],
              [0.56, 0.12],
            ],
            side,
          ),
        ),
        '#9aa2ad',
      );
  }
}

export function drawCar(
  looks: Looks,
  camera: Camera,
  paints: Paints,
  [left, top, width, height]: [number, number, number, number],
): string {
  const shape = shapes[looks.body] ?? shapes.sedan;
  const model = new Model(shape);
  const view = new View(camera, [shape.length / 2, 0, 0.6]);
  const corners = model.outline.flatMap(({ x, y }): Place[] => [
    [x, y, 0],
    [x, y, model.shoulder(x)],
  ]);
  const top3d = [shape.glass.roof[0], shape.glass.roof[1]].flatMap((x): Place[] => [
    [x, 0, shape.height + 0.05],
    [x, -shape.width * 0.35, shape.height],
  ]);
  view.fit([...corners, ...top3d], left, top, width, height);
  const drawing = new Drawing(looks, view, model, paints, camera);

  // The ground under the car, darker towards its middle.
  const ground = (grow: number) =>
    curve(
      drawing.to(
        model.outline
          .filter((_, index) => index % 4 === 0)
          .map(({ x, y, nx, ny }): Place => [x + nx * grow, y + ny * grow, 0]),
      ),
      true,
    );
  for (const grow of [0.46, 0.39, 0.32, 0.25, 0.18, 0.11, 0.04, -0.03])
    drawing.fill(ground(grow), '#10151c', ' opacity=".06"');
  drawing.fill(ground(-0.1), '#10151c', ' opacity=".3"');

  // Wheels on the far side show only under the car.
  for (const axle of shape.axles) {
    const far = range(20).map((index): Place => {
      const angle = (index / 20) * 2 * Math.PI;
      return [
        axle + Math.cos(angle) * shape.wheel,
        -shape.width / 2 + 0.04,
        shape.wheel + Math.sin(angle) * shape.wheel,
      ];
    });
    const inner = far.map(([x, y, z]): Place => [x, y + 0.22, z]);
    drawing.fill(curve(drawing.to(far), true) + curve(drawing.to(inner), true), '#101215');
  }

  const { fromFront } = drawing;
  if (fromFront) drawBoot(drawing);
  else drawBonnet(drawing);
  drawMirror(drawing, -1);
  drawCabin(drawing);
  if (fromFront) drawBonnet(drawing);
  else drawBoot(drawing);
  drawBody(drawing);
  const showsSide = Math.abs(camera.turn) < 75;
  if (showsSide) drawDoors(drawing);
  drawMirror(drawing, 1);
  if (camera.turn > -3) drawNose(drawing);
  if (camera.turn < 3) drawTail(drawing);
  if (showsSide) {
    for (const axle of shape.axles) {
      drawArch(drawing, axle);
      drawWheel(drawing, axle);
    }
  }
  return drawing.out;
}

export const paintColors: Record<string, string> = {
  white: '#eef1f4',
  black: '#2b2f36',
  grey: '#7c848f',
  silver: '#b9c0c9',
  blue: '#2c66b4',
  red: '#c4252f',
  green: '#2f7156',
  brown: '#83552f',
  gold: '#d0b47c',
  orange: '#f0781e',
};

export const shadeOf = (color: string) => mix(color, '#10151c', 0.4);
