/** Small helpers for writing SVG: short numbers, paths, colours and safe texts. */

export type Point = readonly [x: number, y: number];

/** Points written as in a drawing: "0,0 1,0.5". */
export const points = (text: string): Point[] =>
  text.split(' ').map((pair) => {
    const [x, y] = pair.split(',').map(Number);
    return [x, y];
  });

export const short = (value: number) => String(Math.round(value * 10) / 10);

/** A pair of numbers, without the blank where a sign parts them. */
const pair = (x: number, y: number) => {
  const second = short(y);
  return `${short(x)}${second.startsWith('-') ? '' : ' '}${second}`;
};

const rounded = ([x, y]: Point): Point => [Math.round(x * 10) / 10, Math.round(y * 10) / 10];

/** Straight lines through all points. Steps are shorter to write than places. */
export function path(points: readonly Point[], closed = true): string {
  if (points.length === 0) return '';
  let last = rounded(points[0]);
  let text = `M${pair(...last)}`;
  for (const point of points.slice(1)) {
    const next = rounded(point);
    if (next[0] === last[0] && next[1] === last[1]) continue;
    text += `l${pair(next[0] - last[0], next[1] - last[1])}`;
    last = next;
  }
  return closed ? `${text}z` : text;
}

/** A smooth line through all points. */
export function curve(points: readonly Point[], closed = false): string {
  if (points.length < 3) return path(points, closed);
  const at = (index: number) => {
    if (closed) return points[(index + points.length) % points.length];
    return points[Math.max(0, Math.min(points.length - 1, index))];
  };
  let last = rounded(points[0]);
  let text = `M${pair(...last)}`;
  for (let index = 0; index < points.length - (closed ? 0 : 1); index += 1) {
    const [before, from, to, after] = [at(index - 1), at(index), at(index + 1), at(index + 2)];
    const first = [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6];
    const second = [to[0] - (after[0] - from[0]) / 6, to[1] - (after[1] - from[1]) / 6];
    const end = rounded(to);
    text += `c${[first, second, end].map(([x, y]) => pair(x - last[0], y - last[1])).join(' ')}`;
    last = end;
  }
  return closed ? `${text}z` : text;
}

/** The outline around all points. */
export function hull(points: readonly Point[]): Point[] {
  const sorted = [...points].sort((one, other) => one[0] - other[0] || one[1] - other[1]);
  const half = (from: Point[]) => {
    const line: Point[] = [];
    for (const point of from) {
      while (line.length > 1) {
        const [[ax, ay], [bx, by]] = line.slice(-2);
        if ((bx - ax) * (point[1] - ay) - (by - ay) * (point[0] - ax) > 0) break;
        line.pop();
      }
      line.push(point);
    }
    return line.slice(0, -1);
  };
  return [...half(sorted), ...half(sorted.reverse())];
}

type Rgb = [number, number, number];

const toRgb = (color: string): Rgb => {
  const value = Number.parseInt(color.slice(1), 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
};

/** From `color` towards `other`: 0 is all `color`, 1 all `other`. */
function mix(color: string, other: string, share: number): string {
  const to = toRgb(other);
  const mixed = toRgb(color).map((part, index) => Math.round(part + (to[index] - part) * share));
  return `#${mixed.map((part) => Math.max(0, Math.min(255, part)).toString(16).padStart(2, '0')).join('')}`;
}

/** Lighter for a positive tone, darker for a negative one, up to white and black at 1 and -1. */
export const tone = (color: string, amount: number) =>
  amount >= 0 ? mix(color, '#ffffff', amount) : mix(color, '#05070b', -amount);

export type Stop = [offset: number, color: string, opacity?: number];

const stopTexts = (stops: readonly Stop[]) =>
  stops
    .map(([offset, color, opacity]) => {
      const see = opacity === undefined ? '' : ` stop-opacity="${short(opacity * 100)}%"`;
      return `<stop offset="${short(offset * 100)}%" stop-color="${color}"${see}/>`;
    })
    .join('');

/** Collects the gradients of one drawing and answers how to fill with them. */
export class Paints {
  #definitions = '';
  #count = 0;

  #add(make: (id: string) => string): string {
    const id = `p${(this.#count += 1)}`;
    this.#definitions += make(id);
    return `url(#${id})`;
  }

  /** Along a line in the drawing's own units. */
  line([x1, y1]: Point, [x2, y2]: Point, stops: readonly Stop[]): string {
    const ends = `x1="${short(x1)}" y1="${short(y1)}" x2="${short(x2)}" y2="${short(y2)}"`;
    return this.#add(
      (id) => `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" ${ends}>${stopTexts(stops)}</linearGradient>`,
    );
  }

  /** From the top of whatever is filled to its bottom. */
  down(...stops: Stop[]): string {
    return this.#add((id) => `<linearGradient id="${id}" x2="0" y2="1">${stopTexts(stops)}</linearGradient>`);
  }

  /** From the left of whatever is filled to its right. */
  across(...stops: Stop[]): string {
    return this.#add((id) => `<linearGradient id="${id}">${stopTexts(stops)}</linearGradient>`);
  }

  round(...stops: Stop[]): string {
    return this.#add((id) => `<radialGradient id="${id}">${stopTexts(stops)}</radialGradient>`);
  }

  get definitions(): string {
    return `<defs>${this.#definitions}</defs>`;
  }
}
