import type { Point } from '../svg.ts';
import type { Shape } from './shapes.ts';

export type Place = readonly [x: number, y: number, z: number];

/** Where the picture is taken from, in degrees: 0 is the side, 90 the front, -90 the rear. */
export interface Camera {
  turn: number;
  rise: number;
  distance: number;
}

export const between = (from: number, to: number, share: number) => from + (to - from) * share;

/** The height of a line through points, smooth at its corners. */
function heightAt(line: readonly (readonly [number, number])[], x: number): number {
  if (x <= line[0][0]) return line[0][1];
  const next = line.findIndex(([from]) => from >= x);
  if (next < 0) return line.at(-1)![1];
  const [[x0, z0], [x1, z1]] = [line[next - 1], line[next]];
  const slope = (index: number) => {
    const [before, after] = [line[Math.max(0, index - 1)], line[Math.min(line.length - 1, index + 1)]];
    return (after[1] - before[1]) / (after[0] - before[0]);
  };
  const width = x1 - x0;
  const t = (x - x0) / width;
  return (
    z0 * (2 * t ** 3 - 3 * t ** 2 + 1) +
    slope(next - 1) * width * (t ** 3 - 2 * t ** 2 + t) +
    z1 * (-2 * t ** 3 + 3 * t ** 2) +
    slope(next) * width * (t ** 3 - t ** 2)
  );
}

/** A point on the outline that the car has when seen from above, with the direction that the body faces there. */
interface OutlinePoint {
  x: number;
  y: number;
  nx: number;
  ny: number;
  /** The way along the outline from the middle of the nose, positive on the side that faces the camera. */
  way: number;
}

const steps = 18;

export class Model {
  readonly shape: Shape;
  readonly outline: OutlinePoint[];
  /** The way from the middle of the nose to the middle of the tail. */
  readonly half: number;

  constructor(shape: Shape) {
    this.shape = shape;
    const { length, width, corners } = shape;
    const half = width / 2;
    const quarter = (reach: number, power: number): Point[] =>
      Array.from({ length: steps + 1 }, (_, index) => {
        const angle = (index / steps) * (Math.PI / 2);
        return [reach * (1 - Math.cos(angle) ** (2 / power)), half * Math.sin(angle) ** (2 / power)];
      });
    const nose = quarter(corners[0], 3.5);
    const tail = quarter(corners[1], 4)
      .map(([x, y]): Point => [length - x, y])
      .reverse();
    const straight = Array.from({ length: 9 }, (_, index): Point => [
      between(corners[0], length - corners[1], (index + 1) / 10),
      half,
    ]);
    const near = [...nose, ...straight, ...tail];

    const ways = [0];
    for (let index = 1; index < near.length; index += 1) {
      ways.push(ways[index - 1] + Math.hypot(near[index][0] - near[index - 1][0], near[index][1] - near[index - 1][1]));
    }
    this.half = ways.at(-1)!;
    const right = near.map(([x, y], index): OutlinePoint => {
      const [before, after] = [near[Math.max(0, index - 1)], near[Math.min(near.length - 1, index + 1)]];
      const [dx, dy] = [after[0] - before[0], after[1] - before[1]];
      const size = Math.hypot(dx, dy);
      const flat = index === 0 ? [-1, 0] : index === near.length - 1 ? [1, 0] : [-dy / size, dx / size];
      return { x, y, nx: flat[0], ny: flat[1], way: ways[index] };
    });
    const left = right.slice(1).map((point) => ({ ...point, y: -point.y, ny: -point.ny, way: -point.way }));
    this.outline = [...left.reverse(), ...right];
  }

  /** The outline closes at the tail, so a way beyond its middle goes on along the far side. */
  at(way: number): OutlinePoint {
    const round = 2 * this.half;
    const wanted = way - round * Math.round(way / round);
    const next = Math.max(
      1,
      this.outline.findIndex((point) => point.way >= wanted),
    );
    const [from, to] = [this.outline[next - 1], this.outline[next]];
    const share = (wanted - from.way) / (to.way - from.way || 1);
    const mixed = (key: 'x' | 'y' | 'nx' | 'ny') => between(from[key], to[key], share);
    return { x: mixed('x'), y: mixed('y'), nx: mixed('nx'), ny: mixed('ny'), way: wanted };
  }

  /** The way to a place on the near side. */
  wayTo(x: number): number {
    const near = this.outline.filter(({ way }) => way >= 0);
    const next = near.findIndex((point) => point.x >= x);
    if (next <= 0) return next < 0 ? this.half : 0;
    return between(near[next - 1].way, near[next].way, (x - near[next - 1].x) / (near[next].x - near[next - 1].x || 1));
  }

  widthAt(x: number): number {
    return this.at(this.wayTo(x)).y;
  }

  shoulder(x: number): number {
    return heightAt(this.shape.shoulder, x);
  }

  /** A place on the painted lower body; its sides and ends lean in towards the top and tuck in below. */
  skin(way: number, z: number): Place {
    const { x, y, nx, ny } = this.at(way);
    const top = this.shoulder(x);
    const level = Math.max(0, Math.min(1, (z - this.shape.sill) / (top - this.shape.sill)));
    const above = Math.max(0, (level - 0.55) / 0.45) ** 2;
    const below = Math.max(0, (0.35 - level) / 0.35) ** 2;
    const end = nx * nx;
    const inset = above * between(0.05, nx < 0 ? 0.1 : 0.05, end) + below * between(0.05, 0.07, end);
    return [x - nx * inset, y - ny * inset, z];
  }

  /** A place on the side glass: `level` 0 is the belt line, 1 the edge of the roof. */
  side(x: number, level: number, side = 1): Place {
    const belt = this.skin(this.wayTo(x), this.shoulder(x));
    const y = between(belt[1] - 0.02, (this.shape.width / 2) * this.shape.taper, level);
    return [x, y * side, between(belt[2], this.roofEdge(x), level)];
  }

  /** The roof's edge rises a little between its two ends. */
  roofEdge(x: number): number {
    const { glass, roof, height } = this.shape;
    const share = Math.max(0, Math.min(1, (x - glass.roof[0]) / (glass.roof[1] - glass.roof[0])));
    return between(roof[0], roof[1], share) + (height - Math.max(...roof)) * 0.55 * Math.sin(share * Math.PI);
  }
}

export class View {
  readonly #camera: Camera;
  readonly #middle: Place;
  readonly #right: Point;
  readonly #ahead: Point;
  scale = 1;
  shift: Point = [0, 0];

  constructor(camera: Camera, middle: Place) {
    this.#camera = camera;
    this.#middle = middle;
    const turn = (camera.turn * Math.PI) / 180;
    this.#right = [Math.cos(turn), Math.sin(turn)];
    this.#ahead = [-Math.sin(turn), Math.cos(turn)];
  }

  /** How much a direction faces the camera. */
  facing(nx: number, ny: number): number {
    return nx * this.#ahead[0] + ny * this.#ahead[1];
  }

  project([px, py, pz]: Place): Point {
    const [x, y, z] = [px - this.#middle[0], py - this.#middle[1], pz - this.#middle[2]];
    const rise = (this.#camera.rise * Math.PI) / 180;
    const across = x * this.#right[0] + y * this.#right[1];
    const near = x * this.#ahead[0] + y * this.#ahead[1];
    const up = z * Math.cos(rise) - near * Math.sin(rise);
    const depth = near * Math.cos(rise) + z * Math.sin(rise);
    const factor = (this.scale * this.#camera.distance) / (this.#camera.distance - depth);
    return [this.shift[0] + across * factor, this.shift[1] - up * factor];
  }

  /** Scales and shifts the picture so that `places` fill the box, standing on its bottom. */
  fit(places: Place[], left: number, top: number, width: number, height: number): void {
    this.scale = 1;
    this.shift = [0, 0];
    const seen = places.map((place) => this.project(place));
    const xs = seen.map(([x]) => x);
    const ys = seen.map(([, y]) => y);
    const [low, high] = [Math.min(...xs), Math.max(...xs)];
    const [upper, lower] = [Math.min(...ys), Math.max(...ys)];
    this.scale = Math.min(width / (high - low), height / (lower - upper));
    this.shift = [left + width / 2 - ((low + high) / 2) * this.scale, top + height - lower * this.scale];
  }
}
