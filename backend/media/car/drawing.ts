import { curve, path, short } from '../svg.ts';
import type { Paints, Point } from '../svg.ts';
import { between } from './model.ts';
import type { Camera, Model, Place, View } from './model.ts';
import type { Shape } from './shapes.ts';

export interface Looks {
  body: string;
  color: string;
  /** Tells series apart: it chooses lights, grille and wheels. */
  design: number;
  /** A car without an engine needs no grille. */
  electric: boolean;
}

export const chrome = '#dfe4ea';

export const range = (count: number) => Array.from({ length: count }, (_, index) => index);

export const shareOf = (index: number, count: number) => index / (count - 1);

export class Drawing {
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
    const places: Point[] = [];
    let isSeen = false;
    corners.forEach(([way, level], index) => {
      const [nextWay, nextLevel] = corners[(index + 1) % corners.length];
      const count = smooth ? 1 : Math.max(1, Math.ceil(Math.abs(nextWay - way) / 0.08));
      for (const part of range(count)) {
        const wanted = between(way, nextWay, part / count);
        const clamped = Math.max(this.seen[0], Math.min(this.seen[1], wanted));
        isSeen ||= clamped === wanted;
        places.push(this.view.project(this.level(clamped, between(level, nextLevel, part / count))));
      }
    });
    if (!isSeen) return '';
    return smooth ? curve(places, true) : path(places);
  }

  /** The way to a place on the near side. */
  way(x: number): number {
    return this.model.wayTo(x);
  }
}
