/*
 * Draws the wheels on the near side and the openings they sit in. Both functions compute circles
 * in metres around an axle and let the `Drawing` project them, so the wheels follow the camera
 * like the body does. An arch has to be drawn before its wheel, which would otherwise disappear
 * under it.
 */
import { curve, path, short } from '../svg.ts';
import { chrome, range, shareOf } from './drawing.ts';
import type { Drawing } from './drawing.ts';
import { between } from './model.ts';
import type { Place } from './model.ts';

const rubber = '#17191d';

export function drawWheel(drawing: Drawing, axle: number): void {
  const { model, shape, paints, looks, view } = drawing;
  const radius = shape.wheel;
  const plane = model.widthAt(axle) - 0.045;
  // The centre lies one wheel radius above the ground, so the full-size ring touches it. `inwards`
  // moves a ring towards the middle of the car, which gives the tyre its depth.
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
  // The edge is 0.02 m wide, turned into picture units by the fitted scale.
  drawing.fill(curve(ring(rim), true), '#0f1114', ` stroke="${chrome}" stroke-width="${short(0.02 * view.scale)}"`);
  drawing.fill(curve(ring(rim * 0.62, 0.05), true), '#4a4f57');

  const spokes = [5, 10, 7, 6, 8][looks.design % 5];
  // Design 13 leaves 3, so it gets 6 double spokes, which makes 12 arms.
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
export function drawArch(drawing: Drawing, axle: number): void {
  const { model, shape } = drawing;
  const arch = (size: number) =>
    drawing.to(
      range(25).map((index): Place => {
        // The arc runs past the half circle at both ends, and the lower limit on `z` then flattens
        // it at the sill: the sedan's first point would lie at 0.08 and is raised to 0.22.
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
