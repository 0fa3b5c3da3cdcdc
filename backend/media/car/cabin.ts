/*
 * Draws the upper part of the car as layers from the back to the front: painted frame, screen,
 * glass, side opening, pillars, roof and rails. Places come from an x along the car and a level
 * that goes from 0 at the foot of the windows to 1 at the edge of the roof. Only one screen is
 * drawn, the front or the rear one depending on the camera. The roof comes after the glass because
 * its crest reaches a little over both screens.
 */
import { curve, path, short, tone } from '../svg.ts';
import { drawSheet } from './bodywork.ts';
import { chrome, range, shareOf } from './drawing.ts';
import type { Drawing } from './drawing.ts';
import { between } from './model.ts';
import type { Place } from './model.ts';

const glassDark = '#1c2733';

/** Cabin: side windows in their frame, the screen that the camera sees, and the roof. */
export function drawCabin(drawing: Drawing): void {
  const { model, shape, paints, looks, fromFront } = drawing;
  const { base, roof } = shape.glass;
  const { color } = looks;

  const side = (x: number, level: number, at = 1) => model.side(x, level, at);
  // The ends of the cabin lean: with a base at 1 and a roof at 1.8, the pillar is at 1.4 halfway
  // up.
  const pillarX = (end: 0 | 1, level: number) => between(base[end], roof[end], level);

  const lower = range(12).map((index) => side(between(base[0], base[1], shareOf(index, 12)), 0));
  const upper = range(12).map((index) => side(between(roof[0], roof[1], shareOf(index, 12)), 1));
  const frame = path([...drawing.to(lower), ...drawing.to(upper).reverse()]);

  // The screens bow outwards between the sides.
  const screen = (end: 0 | 1, inset = 0): Place[] => {
    const bow = end === 0 ? -1 : 1;
    const row = (level: number, reach: number) =>
      range(11).map((index): Place => {
        const across = between(-1 + inset, 1 - inset, shareOf(index, 11));
        const [x, y, z] = side(pillarX(end, level), level);
        // 1 - across ** 2 is 1 in the middle and 0 at the sides, so a screen without inset still
        // meets the corners of the frame while its centre bulges out.
        return [x + bow * reach * (1 - across ** 2), y * across, z + (level > 0.5 ? 0.03 : 0.02) * (1 - across ** 2)];
      });
    // The foot is followed one way and the top back again, which closes the outline. The foot bows
    // by 0.14, the top by just 0.05.
    return [...row(inset * 0.7, 0.14), ...row(1 - inset * 0.7, 0.05).reverse()];
  };
  const shownEnd = fromFront ? 0 : 1;

  drawing.fill(frame, tone(color, -0.12), ` stroke="${tone(color, -0.12)}" stroke-width="1.5"`);
  // The full screen is painted in the body's colour first; the glass, inset by 0.07, then leaves a
  // painted surround.
  drawing.fill(path(drawing.to(screen(shownEnd))), tone(color, fromFront ? -0.3 : -0.2));

  const glass = paints.down([0, '#51677c'], [0.45, '#2c3b4a'], [1, glassDark]);
  drawing.fill(path(drawing.to(screen(shownEnd, 0.07))), glass);
  const streak = (from: number, to: number): Place[] => {
    const at = (across: number, level: number): Place => {
      const [x, y, z] = side(pillarX(shownEnd, level), level);
      return [x + (fromFront ? -0.1 : 0.1) * (1 - across ** 2), y * across, z];
    };
    // Both upper corners move 0.22 across, so the reflection slants: -0.5 to -0.2 at the foot
    // becomes -0.28 to 0.02 at the top.
    return [at(from, 0.12), at(to, 0.12), at(to + 0.22, 0.9), at(from + 0.22, 0.9)];
  };
  if (!shape.bed || fromFront) drawing.fill(path(drawing.to(streak(-0.5, -0.2))), '#ffffff', ' opacity=".1"');

  // One opening, as if cut out of the frame, and pillars on it.
  const openingX = (end: 0 | 1, level: number) =>
    pillarX(end, level) + (end === 0 ? 0.13 : -0.13 - (shape.glass.base[1] - shape.glass.roof[1]) * 0.12);
  const rows = (level: number) =>
    range(12).map((index) => side(between(openingX(0, level), openingX(1, level), shareOf(index, 12)), level));
  const opening = path([...drawing.to(rows(0.07)), ...drawing.to(rows(0.88)).reverse()]);
  const sideGlass = paints.down([0, '#6b8296'], [0.4, '#3a4b5b'], [1, '#1f2a35']);
  drawing.fill(
    opening,
    sideGlass,
    ` stroke="#14171b" stroke-width="${short(0.018 * drawing.view.scale)}" stroke-linejoin="round"`,
  );
  // The pillars run from level 0.05 to 0.9, slightly beyond the opening's 0.07 to 0.88, so no
  // strip of glass shows at their ends.
  for (const x of shape.pillars) {
    const lean = (level: number) => x + 0.05 * level;
    const pillar = [
      side(lean(0.05) - 0.045, 0.05),
      side(lean(0.05) + 0.045, 0.05),
      side(lean(0.9) + 0.035, 0.9),
      side(lean(0.9) - 0.035, 0.9),
    ];
    drawing.fill(path(drawing.to(pillar)), '#14171b');
  }
  drawing.stroke(curve(drawing.to(rows(0.045)), false), chrome, 0.014, ' opacity=".85"');

  const xs = range(12).map((index) => between(roof[0], roof[1], shareOf(index, 12)));
  const edge = (at: number) => xs.map((x) => side(x, 1, at));
  // The first and last points are pushed out by 0.05, which makes the roof curve over the screens
  // in the middle.
  const crest = xs.map((x, index): Place => [
    x + (index === 0 ? -0.05 : index === 11 ? 0.05 : 0),
    0,
    model.roofEdge(x) + 0.035,
  ]);
  drawSheet(drawing, edge(1), crest, edge(-1), [0.34, 0.24]);
  if (shape.rails) {
    const rail = xs.slice(1, 11).map((x): Place => {
      const [px, py, pz] = side(x, 1);
      return [px, py * 0.97, pz + 0.03];
    });
    // The wide dark stroke lies under the narrow light one and shows as a rim of about 0.01 on
    // both sides.
    drawing.stroke(curve(drawing.to(rail), false), '#2a2d32', 0.045, ' opacity=".55"');
    drawing.stroke(curve(drawing.to(rail), false), '#c3c9d1', 0.026);
  }
}
