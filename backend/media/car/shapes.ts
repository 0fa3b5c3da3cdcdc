import { points } from '../svg.ts';
import type { Point } from '../svg.ts';

/**
 * The measures of each body, in metres. `x` runs from the nose to the tail, `z` up from the ground.
 * Everything else about a car's looks follows from them.
 */
export interface Shape {
  length: number;
  width: number;
  height: number;
  /** Where the wheels stand, and how big they are. */
  axles: [front: number, rear: number];
  wheel: number;
  sill: number;
  /** The upper edge of the lower body, from the nose over bonnet, belt line and boot to the tail. */
  shoulder: Point[];
  /** Where windscreen and rear window meet the body and the roof. */
  glass: { base: [front: number, rear: number]; roof: [front: number, rear: number] };
  /** The heights of the roof's front and rear edge. */
  roof: [front: number, rear: number];
  /** The pillars between the side windows. */
  pillars: number[];
  /** Where the last door ends. */
  doorEnd: number;
  /** The share of the body's width that is left at the roof. */
  taper: number;
  /** How far the plan rounds off at the nose and at the tail. */
  corners: [nose: number, tail: number];
  bed?: [from: number, to: number];
  rails?: boolean;
  cladding?: boolean;
  sliding?: boolean;
  spare?: boolean;
}

export const shapes: Record<string, Shape> = {
  sedan: {
    length: 4.78,
    width: 1.86,
    height: 1.46,
    axles: [0.9, 3.7],
    wheel: 0.335,
    sill: 0.22,
    shoulder: points('0,0.7 0.12,0.76 0.6,0.86 1.35,0.95 2.4,0.95 3.5,0.97 4.1,1 4.6,1 4.78,0.95'),
    glass: { base: [1.32, 4.22], roof: [2.08, 3.42] },
    roof: [1.39, 1.38],
    pillars: [2.62],
    doorEnd: 3.42,
    taper: 0.7,
    corners: [0.75, 0.6],
  },
  coupe: {
    length: 4.52,
    width: 1.9,
    height: 1.3,
    axles: [0.88, 3.52],
    wheel: 0.345,
    sill: 0.19,
    shoulder: points('0,0.6 0.12,0.66 0.6,0.77 1.5,0.86 2.4,0.86 3.3,0.92 3.9,0.95 4.4,0.94 4.52,0.9'),
    glass: { base: [1.5, 4.1], roof: [2.25, 3.0] },
    roof: [1.24, 1.24],
    pillars: [],
    doorEnd: 2.95,
    taper: 0.66,
    corners: [0.85, 0.65],
  },
  hatch: {
    length: 4.2,
    width: 1.8,
    height: 1.51,
    axles: [0.82, 3.42],
    wheel: 0.32,
    sill: 0.22,
    shoulder: points('0,0.72 0.12,0.79 0.5,0.89 1.08,0.98 2.2,0.99 3.3,1.03 4,1.06 4.2,1'),
    glass: { base: [1.02, 4.02], roof: [1.78, 3.66] },
    roof: [1.43, 1.44],
    pillars: [2.32, 3.2],
    doorEnd: 3.2,
    taper: 0.72,
    corners: [0.7, 0.45],
  },
  mini: {
    length: 3.3,
    width: 1.54,
    height: 1.58,
    axles: [0.56, 2.74],
    wheel: 0.285,
    sill: 0.22,
    shoulder: points('0,0.74 0.1,0.82 0.34,0.92 0.68,1 1.6,1.01 2.6,1.03 3.15,1.04 3.3,0.98'),
    glass: { base: [0.62, 3.2], roof: [1.14, 3.0] },
    roof: [1.51, 1.52],
    pillars: [1.98],
    doorEnd: 1.98,
    taper: 0.8,
    corners: [0.6, 0.42],
  },
  suv: {
    length: 4.68,
    width: 1.9,
    height: 1.7,
    axles: [0.88, 3.66],
    wheel: 0.375,
    sill: 0.28,
    shoulder: points('0,0.86 0.12,0.94 0.55,1.04 1.25,1.11 2.4,1.11 3.6,1.15 4.45,1.19 4.68,1.12'),
    glass: { base: [1.18, 4.48], roof: [1.92, 4.0] },
    roof: [1.61, 1.61],
    pillars: [2.5, 3.42],
    doorEnd: 3.42,
    taper: 0.74,
    corners: [0.7, 0.5],
    rails: true,
    cladding: true,
  },
  offroad: {
    length: 4.7,
    width: 1.94,
    height: 1.88,
    axles: [0.82, 3.62],
    wheel: 0.41,
    sill: 0.38,
    shoulder: points('0,1 0.08,1.08 0.4,1.14 1.3,1.19 2.4,1.2 3.6,1.2 4.55,1.21 4.7,1.17'),
    glass: { base: [1.34, 4.62], roof: [1.78, 4.5] },
    roof: [1.82, 1.82],
    pillars: [2.5, 3.42],
    doorEnd: 3.42,
    taper: 0.86,
    corners: [0.36, 0.28],
    rails: true,
    cladding: true,
    spare: true,
  },
  mpv: {
    length: 4.98,
    width: 1.9,
    height: 1.8,
    axles: [0.92, 3.95],
    wheel: 0.35,
    sill: 0.22,
    shoulder: points('0,0.78 0.12,0.87 0.5,0.98 1,1.07 2.2,1.08 3.8,1.1 4.8,1.12 4.98,1.06'),
    glass: { base: [0.88, 4.86], roof: [1.86, 4.6] },
    roof: [1.7, 1.73],
    pillars: [2.3, 3.5],
    doorEnd: 3.5,
    taper: 0.78,
    corners: [0.72, 0.42],
    sliding: true,
  },
  wagon: {
    length: 4.74,
    width: 1.84,
    height: 1.49,
    axles: [0.9, 3.68],
    wheel: 0.335,
    sill: 0.22,
    shoulder: points('0,0.7 0.12,0.77 0.6,0.87 1.35,0.96 2.4,0.96 3.6,0.99 4.5,1.03 4.74,0.97'),
    glass: { base: [1.32, 4.56], roof: [2.06, 4.12] },
    roof: [1.41, 1.4],
    pillars: [2.6, 3.46],
    doorEnd: 3.46,
    taper: 0.71,
    corners: [0.75, 0.48],
    rails: true,
  },
  pickup: {
    length: 5.32,
    width: 1.92,
    height: 1.84,
    axles: [0.92, 4.1],
    wheel: 0.395,
    sill: 0.36,
    shoulder: points('0,0.98 0.1,1.06 0.5,1.12 1.3,1.17 2.4,1.17 3.2,1.18 3.5,1.2 5.2,1.22 5.32,1.18'),
    glass: { base: [1.3, 3.42], roof: [1.92, 3.24] },
    roof: [1.76, 1.77],
    pillars: [2.42],
    doorEnd: 3.34,
    taper: 0.78,
    corners: [0.5, 0.2],
    bed: [3.58, 5.2],
    cladding: true,
  },
};
