/*
 * Draws a whole car from outside as SVG markup, painted from back to front because SVG has no
 * depth order. The body's measures become a `Model`, a `View` is fitted so that the car fills the
 * given box, and one `Drawing` carries both through the part functions until its `out` is
 * returned. The fit has to come before any drawing, since it sets the scale and shift that
 * projection uses.
 */
import { curve } from '../svg.ts';
import type { Paints } from '../svg.ts';
import { drawBody, drawBonnet, drawBoot, drawDoors, drawMirror } from './bodywork.ts';
import { drawCabin } from './cabin.ts';
import { Drawing, range } from './drawing.ts';
import type { Looks } from './drawing.ts';
import { drawNose, drawTail } from './ends.ts';
import { Model, View } from './model.ts';
import type { Camera, Place } from './model.ts';
import { shapes } from './shapes.ts';
import { drawArch, drawWheel } from './wheels.ts';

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
  // Each layer is faint, but they add up where they overlap: inside all eight, 1 - 0.94^8 gives
  // about 39% cover, and the darker patch below raises that to about 57%.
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
  // The end that faces away goes first, so that the cabin can cover it; the nearer end follows
  // after the cabin.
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
  // Between -3 and 3 degrees both ends are drawn; at 48 only the nose is, at -46 only the tail.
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
  black: '#1c1f25',
  grey: '#7c848f',
  silver: '#b9c0c9',
  blue: '#2c66b4',
  red: '#c4252f',
  green: '#2f7156',
  brown: '#83552f',
  gold: '#d0b47c',
  orange: '#f0781e',
};
