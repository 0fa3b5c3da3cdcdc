import type { Picture } from '../picture.ts';
import { Paints } from '../svg.ts';
import { drawCar, paintColors } from './exterior.ts';
import type { Looks } from './exterior.ts';
import type { Camera } from './model.ts';
import { drawScene } from './scenes.ts';
import { shapes } from './shapes.ts';

const size = [1200, 800] as const;

const cameras: Record<string, Camera> = {
  front: { turn: 48, rise: 9, distance: 15 },
  side: { turn: 0, rise: 2, distance: 15 },
  rear: { turn: -46, rise: 10, distance: 15 },
};

/** Names are "<body>-<paint>-<view>-<design>-<scene>"; a design that ends in "e" has no engine. */
export function drawCarPicture(name: string): Picture | null {
  const [, body, paint, view, design, electric, scene] =
    /^([a-z]+)-([a-z]+)-([a-z]+)-(\d{1,4})(e?)-(\d)$/.exec(name) ?? [];
  if (!Object.hasOwn(shapes, body ?? '') || !Object.hasOwn(paintColors, paint) || !Object.hasOwn(cameras, view))
    return null;
  const looks: Looks = { body, color: paintColors[paint], design: Number(design), electric: electric === 'e' };
  const paints = new Paints();
  const content = drawScene(Number(scene), paints) + drawCar(looks, cameras[view], paints, [120, 170, 960, 470]);
  return { size, content: paints.definitions + content };
}
