/*
 * Turns a picture name into finished SVG content, or into null if the name is not valid. The parts
 * of the name choose between an interior and a car set in a scene, and a single `Paints` passes
 * through whatever is drawn. Nothing is drawn until body and paint are known.
 */
import type { Picture } from '../picture.ts';
import { Paints } from '../svg.ts';
import { drawCar, paintColors } from './exterior.ts';
import type { Looks } from './drawing.ts';
import { drawDashboard, drawSeats } from './interior.ts';
import type { Camera } from './model.ts';
import { drawScene } from './scenes.ts';
import { shapes } from './shapes.ts';

const size = [1200, 800] as const;

type Box = [left: number, top: number, width: number, height: number];

const views: Record<string, { camera: Camera; box: Box }> = {
  front: { camera: { turn: 48, rise: 9, distance: 15 }, box: [120, 170, 960, 470] },
  side: { camera: { turn: 0, rise: 2, distance: 15 }, box: [90, 170, 1020, 470] },
  rear: { camera: { turn: -46, rise: 10, distance: 15 }, box: [120, 170, 960, 470] },
  // So near that only the front wheel and what is around it stays in the picture.
  wheel: { camera: { turn: 24, rise: 5, distance: 15 }, box: [-330, -1200, 3000, 1900] },
};

/** Names are "<body>-<paint>-<view>-<design>-<scene>"; a design that ends in "e" has no engine. */
export function drawCarPicture(name: string): Picture | null {
  // "suv-red-front-12e-3" gives design 12, electric, scene 3. Without a match all parts are
  // undefined, and the body check below returns null.
  const [, body, paint, view, number, electric, scene] =
    /^([a-z]+)-([a-z]+)-([a-z]+)-(\d{1,4})(e?)-(\d)$/.exec(name) ?? [];
  if (!Object.hasOwn(shapes, body ?? '') || !Object.hasOwn(paintColors, paint)) return null;
  const paints = new Paints();
  const looks: Looks = { body, color: paintColors[paint], design: Number(number), electric: electric === 'e' };
  let content;
  if (view === 'dashboard') content = drawDashboard(looks.design, looks.electric, paints);
  else if (view === 'seats') content = drawSeats(looks.design, paints);
  else if (Object.hasOwn(views, view)) {
    const { camera, box } = views[view];
    content = drawScene(Number(scene), paints) + drawCar(looks, camera, paints, box);
  } else return null;
  // The definitions are read only after drawing, because the drawing functions ask `paints` for
  // gradients on the way.
  return { size, content: paints.definitions + content };
}
