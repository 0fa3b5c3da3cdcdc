/*
 * Draws car accessories as SVG markup, one function for each kind of goods. A function joins
 * strings from the helpers in brush.ts, and later strings paint over earlier ones, so the order of
 * the terms decides what is hidden. Gradient fills come from the brush passed in, whose
 * definitions the caller must put into the same picture. drawGoods.ts looks the functions up by
 * key, so a key has to be lowercase letters to match its pattern.
 */
import { tone } from '../../../media/svg.ts';
import { box, disc, INK, placed, ring, shape, stroke, times, words, type Goods } from './brush.ts';

/** What an owner uses. */
export const accessories: Record<string, Goods> = {
  // Each flattened disc comes after the body below it, because it covers that body's straight top
  // edge. Scaling by .3 turns the radius of 182 into an ellipse about 55 high to either side, just
  // wider than the 360 of the jar.
  wax: (brush, color) =>
    disc(450, 350, 190, brush.steel) +
    disc(450, 350, 174, brush.lit(color)) +
    ring(450, 350, 150, '#fff', 3, 'opacity=".7"') +
    shape('M450 222q6 36 40 42-34 6-40 42-6-36-40-42 34-6 40-42z', '#fff') +
    words(450, 378, 66, '#fff', '镀膜蜡') +
    words(450, 422, 24, '#fff', 'CAR WAX') +
    shape('M150 510h360v96q0 46-180 46t-180-46z', brush.curved(color)) +
    placed('translate(330 510) scale(1 .3)', disc(0, 0, 182, brush.steel) + disc(0, 6, 162, brush.lit('#fff0b8'))) +
    shape('M500 586h170v40q0 26-85 26t-85-26z', brush.curved('#f4c431')) +
    placed('translate(585 586) scale(1 .32)', disc(0, 0, 85, '#ffdf6b')),

  // The label is exactly as wide as the body, 270 to 530, and ends at y = 574, so the two grooves
  // at 598 and 618 stay visible under it.
  washer: (brush, color) =>
    box(358, 146, 84, 50, 8, brush.curved('#eef1f4')) +
    shape(
      'M366 194h68v22q96 34 96 112v288q0 34-34 34H304q-34 0-34-34V328q0-78 96-112z',
      brush.curved(tone(color, 0.25)),
    ) +
    shape('M366 194h68v22q56 20 80 58H286q24-38 80-58z', '#fff', 'opacity=".6"') +
    times(2, (index) => stroke(`M274 ${598 + index * 20}h252`, '#fff', 4, 'opacity=".3"')) +
    box(270, 350, 260, 224, 0, brush.curved('#fbfcfd')) +
    shape('M330 396q70-40 140 0l-26 62q-44-18-88 0z', color) +
    stroke('M400 456l-34-52', '#fff', 7) +
    words(400, 516, 46, INK, '玻璃水') +
    words(400, 556, 26, color, '四季通用 2L'),

  // The lens is a stack of discs from radius 128 down to 26, and a larger one drawn later would
  // hide the rest. The 12 dots fill rows of four: index 7 is column 3, row 1, at 290, 488.
  dashcam: (brush, color) =>
    box(316, 176, 168, 34, 12, brush.lit('#3a3f48')) +
    box(378, 206, 44, 60, 8, brush.curved(INK)) +
    disc(400, 270, 36, brush.lit('#3a3f48')) +
    box(150, 290, 500, 300, 56, brush.lit(color)) +
    box(168, 308, 464, 264, 42, '#fff', 'opacity=".07"') +
    disc(466, 440, 128, brush.steel) +
    disc(466, 440, 116, '#101216') +
    ring(466, 440, 94, '#d9352f', 4) +
    disc(466, 440, 72, brush.paints.round([0, '#0a0f24'], [0.6, '#27408f'], [1, '#0d1330'])) +
    disc(466, 440, 26, '#05070b') +
    disc(440, 412, 15, '#fff', 'opacity=".7"') +
    words(254, 410, 52, '#fff', '4K') +
    times(12, (index) => disc(218 + (index % 4) * 24, 464 + Math.floor(index / 4) * 24, 5, '#0c0d10')) +
    disc(606, 336, 7, '#45d483'),

  // Everything is drawn upright and then turned by 28 degrees about the centre. The side contacts
  // come before the body, which covers their inner part and leaves 16 of their 30 units showing.
  charger: (brush, color) =>
    placed(
      'rotate(28 400 400)',
      box(380, 610, 40, 44, 16, brush.steel) +
        times(2, (index) => box(318 + index * 134, 450, 30, 100, 15, brush.steel)) +
        shape('M310 330h180l-24 60v180q0 50-46 50h-40q-46 0-46-50V390z', brush.curved(color)) +
        shape('M286 220h228v90q0 44-114 44t-114-44z', brush.curved(color)) +
        words(400, 500, 36, '#fff', '66W') +
        placed(
          'translate(400 220) scale(1 .56)',
          disc(0, 0, 114, brush.steel) +
            disc(0, 0, 102, '#101216') +
            ring(0, 0, 92, '#55c8ff', 5) +
            box(-48, -54, 96, 44, 4, '#e8ecf0') +
            box(-40, -46, 80, 16, 2, '#ff8a3c') +
            box(-36, 20, 72, 30, 15, '#e8ecf0') +
            box(-24, 31, 48, 8, 4, INK),
        ),
    ),

  mat(brush, color) {
    // Drawn about the origin, so that the seam can be scaled from the same outline and the
    // finished mat can be mirrored and turned in place.
    const outline = 'M-110-220h110q20 0 24 24l8 40h70q26 0 28 28l14 310q0 38-36 38H-110q-36 0-36-38l6-370q0-32 30-32z';
    // The 24 diamonds stand in four columns and six rows. One is 52 wide and 50 high, the same as
    // the steps, so neighbours touch at their corners.
    const mat =
      shape(outline, brush.lit(color), `stroke="${tone(color, -0.45)}" stroke-width="14"`) +
      placed('scale(.88 .92)', stroke(outline, '#f1dfbd', 3, 'stroke-dasharray="9 9"')) +
      times(24, (index) =>
        stroke(
          `M${-80 + (index % 4) * 52} ${-116 + Math.floor(index / 4) * 50}l26 25-26 25-26-25z`,
          tone(color, 0.35),
          2.5,
        ),
      );
    // Transforms apply from right to left: the first mat is mirrored, then turned, then moved. The
    // second is painted over it where they meet.
    return placed('translate(530 390) rotate(8) scale(-1 1)', mat) + placed('translate(284 416) rotate(-6)', mat);
  },

  // The strap comes first so that the pillow hides its ends. The 42 dots make six columns and
  // seven rows, from x = 340 to 460, centred on 400.
  pillow: (brush, color) =>
    stroke('M270 300q130-190 260 0', INK, 26) +
    box(374, 186, 52, 38, 8, '#4a505a') +
    shape(
      'M160 350q6-92 96-84 144 36 288 0 90-8 96 84l14 170q0 110-110 100-144-30-288 0-110 10-110-100z',
      brush.lit(tone(color, 0.12)),
    ) +
    shape('M290 274q110 22 220 0-34 170 0 340-110-18-220 0 34-170 0-340z', brush.curved(tone(color, -0.1))) +
    stroke('M276 286q32 158 0 318M524 286q-32 158 0 318', '#f1dfbd', 3, 'stroke-dasharray="10 9"') +
    times(42, (index) => disc(340 + (index % 6) * 24, 372 + Math.floor(index / 6) * 24, 3, '#000', 'opacity=".3"')),

  // The hose goes first: the body and the brass end piece then cover its two ends. The grille has
  // eight dots to a row, so index 10 lands in column 2, row 1, at 332, 574.
  pump: (brush, color) =>
    stroke('M400 220q0-66 90-60 130 12 120 200-6 110-4 200', INK, 20) +
    box(590, 548, 32, 70, 6, brush.curved('#d2a441')) +
    box(376, 196, 48, 36, 6, brush.steel) +
    box(230, 224, 270, 426, 56, brush.curved(color)) +
    box(264, 262, 202, 250, 30, '#101216') +
    words(365, 360, 84, '#8fe3ff', '2.5') +
    words(365, 396, 24, '#8fe3ff', 'BAR') +
    ring(365, 456, 24, '#fff', 4) +
    words(304, 468, 36, '#fff', '−') +
    words(426, 468, 36, '#fff', '+') +
    times(24, (index) => disc(288 + (index % 8) * 22, 552 + Math.floor(index / 8) * 22, 5, '#000', 'opacity=".45"')),
};
