/*
 * Draws a faded grey car under a tilted stamp whose text and colour depend on the name; the car is
 * the same for each status.
 */
import { fonts } from './banners.ts';
import { drawCar } from './car/exterior.ts';
import type { Picture } from './picture.ts';
import { Paints } from './svg.ts';

const stamps: Record<string, [text: string, color: string]> = {
  awaiting: ['待出售', '#2b7de9'],
  sold: ['已售出', '#e0433b'],
  stopped: ['已停售', '#6b7480'],
  down: ['已下架', '#6b7480'],
  locked: ['已锁单', '#e58a00'],
};

/** Stands for the photo of a car that can't be bought now. */
export function drawStatus(name: string): Picture | null {
  if (!Object.hasOwn(stamps, name)) return null;
  const [text, color] = stamps[name];
  const paints = new Paints();
  const looks = { body: 'sedan', color: '#c3c9d0', design: 3, electric: true };
  // The car gets this drawing's `paints`, so it has to be drawn before `definitions` is read
  // below. The stamp's box is centred on 300, 215, the middle of the picture and the point that it
  // is turned around.
  const car = drawCar(looks, { turn: 48, rise: 9, distance: 15 }, paints, [50, 70, 500, 290]);
  return {
    size: [600, 430],
    content:
      `${paints.definitions}<rect width="600" height="430" fill="#eef1f4"/><g opacity=".3">${car}</g>` +
      `<g transform="rotate(-12 300 215)"><rect x="104" y="136" width="392" height="158" rx="22" fill="#fff" fill-opacity=".82" stroke="${color}" stroke-width="11"/>` +
      `<text x="300" y="254" font-family="${fonts}" font-size="108" font-weight="700" fill="${color}" text-anchor="middle">${text}</text></g>`,
  };
}
