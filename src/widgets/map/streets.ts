import { worldSize, type WorldPoint } from './mercator';

/** The least distance between two streets, in screen pixels. */
const LEAST_GAP = 34;
/** A street is a main street when it is there two zoom levels earlier, too. */
const MAIN_LEVELS = 2;
/** How far above the narrowest blocks a green or a lake may be. */
const AREA_LEVELS = 2;
/** Between a green and the middle of the streets around it. */
const MARGIN = 3;

/** A number from 0 to 1 that looks like chance and is always the same for the same input. */
function chance(...seeds: number[]): number {
  let hash = 2166136261;
  for (const seed of seeds) hash = Math.imul(hash ^ seed, 16777619) ^ (hash >>> 13);
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}

interface Street {
  /** Its number among the streets of its level. */
  index: number;
  /** From 0 to 1 across the map. */
  at: number;
}

/**
 * The streets between two points of an axis, with one more on either side, for each level. A level adds a street near
 * the middle of each gap, so that the ones before it stay in their places when the map is zoomed.
 */
function streetsBetween(axis: number, start: number, end: number, finest: number): Street[][] {
  const levels: Street[][] = [
    [
      { index: 0, at: 0 },
      { index: 1, at: 1 },
    ],
  ];
  for (let level = 1; level <= finest; level++) {
    const streets = levels[level - 1].flatMap(({ index, at }, i, before) => {
      const street = { index: index * 2, at };
      if (i === before.length - 1) return [street];
      const gap = before[i + 1].at - at;
      return [street, { index: index * 2 + 1, at: at + gap * (0.35 + 0.3 * chance(axis, level, index)) }];
    });
    levels.push(streets.filter((_, i) => (streets[i + 1]?.at ?? 2) >= start && (streets[i - 1]?.at ?? -1) <= end));
  }
  return levels;
}

interface View {
  centre: WorldPoint;
  zoom: number;
  width: number;
  height: number;
}

interface Streets {
  main: string;
  side: string;
  greens: string;
  lakes: string;
}

/** Made-up streets for a map that has no real ones, as SVG paths: the same for the same place. */
export function drawStreets({ centre, zoom, width, height }: View): Streets {
  const size = worldSize(zoom);
  const finest = Math.max(0, Math.floor(Math.log2(size / LEAST_GAP)));
  const [left, top] = [centre.x - width / 2 / size, centre.y - height / 2 / size];
  const columns = streetsBetween(0, left, left + width / size, finest);
  const rows = streetsBetween(1, top, top + height / size, finest);
  const toX = (street: Street) => Math.round((street.at - left) * size);
  const toY = (street: Street) => Math.round((street.at - top) * size);

  const streets: Streets = { main: '', side: '', greens: '', lakes: '' };
  const kindOf = ({ index }: Street) => (index % 2 ** MAIN_LEVELS === 0 ? 'main' : 'side');
  for (const street of columns[finest]) streets[kindOf(street)] += `M${toX(street)} 0V${height}`;
  for (const street of rows[finest]) streets[kindOf(street)] += `M0 ${toY(street)}H${width}`;

  for (let level = Math.max(0, finest - AREA_LEVELS); level <= finest; level++) {
    for (const [i, column] of columns[level].slice(0, -1).entries()) {
      for (const [j, row] of rows[level].slice(0, -1).entries()) {
        const luck = chance(level, column.index, row.index);
        if (luck > 0.06) continue;
        const [right, bottom] = [toX(columns[level][i + 1]), toY(rows[level][j + 1])];
        streets[luck > 0.015 ? 'greens' : 'lakes'] +=
          `M${toX(column) + MARGIN} ${toY(row) + MARGIN}H${right - MARGIN}V${bottom - MARGIN}H${toX(column) + MARGIN}Z`;
      }
    }
  }
  return streets;
}
