/*
 * Draws the parts that a workshop fits, as functions from a brush and a colour to SVG markup. They
 * work by overpainting: what lies behind comes first, and fronts, labels and caps cover its edges.
 * Goods that appear more than once in a picture are built as one string around a local origin and
 * then placed several times. The results are bare fragments, whose gradients are defined by
 * whoever owns the brush.
 */
import { tone } from '../../../media/svg.ts';
import { around, box, disc, INK, placed, ring, shape, stroke, times, words, type Goods } from './brush.ts';

/** What a workshop fits. */
export const parts: Record<string, Goods> = {
  // The outline holds a second closed path for the opening in the handle. The even-odd rule leaves
  // it unfilled; without it the hole could be painted over.
  oil: (brush, color) =>
    box(268, 150, 96, 56, 8, brush.curved(INK)) +
    times(7, (index) => stroke(`M${280 + index * 12} 160v36`, '#000', 3, 'opacity=".35"')) +
    shape(
      'M276 204h80l18 26h96q40 0 62 34l30 50q14 24 14 56v246q0 34-34 34H258q-34 0-34-34V310q0-30 20-52zM440 268q-16 0-8 16l52 72q8 10 24 10h10q16 0 10-18l-26-56q-12-24-38-24z',
      brush.curved(color),
      'fill-rule="evenodd"',
    ) +
    box(256, 392, 288, 222, 16, '#fbfbfc') +
    shape('M256 556q150-50 288 8v34q0 16-16 16H272q-16 0-16-16z', INK) +
    shape('M312 416q30 40 30 58a30 30 0 0 1-60 0q0-18 30-58z', brush.lit('#f0b428')) +
    words(444, 456, 30, tone(color, -0.3), '全合成') +
    words(444, 506, 46, INK, '5W-30') +
    words(400, 596, 30, '#fff', '发动机油 4L'),

  // The two large discs, 90 apart, give the tyre its width. Tread strokes run from −82 to 83
  // degrees, as only the right side shows, and the front disc must follow them to cover their
  // inner ends.
  tyre: (brush, color) =>
    disc(452, 400, 250, '#15171b') +
    times(23, (index) =>
      placed(`rotate(${index * 7.5 - 82} 420 400)`, stroke('M616 400l22-7 20 7 14-3', '#3d424b', 5)),
    ) +
    disc(362, 400, 250, brush.lit('#2b2f36')) +
    ring(362, 400, 214, '#454b55', 3) +
    ring(362, 400, 196, '#5b626d', 9, 'stroke-dasharray="4 9 14 9 4 9 14 9 22 320"') +
    disc(362, 400, 172, brush.steel) +
    disc(362, 400, 156, '#101216') +
    disc(362, 400, 112, '#59606b') +
    shape('M440 310a118 118 0 0 1 40 104l-42-6a80 80 0 0 0-26-68z', color) +
    around(362, 400, 5, shape('M344 384l-22-140h22l18 92 18-92h22l-22 140z', brush.lit('#e3e7ec'))) +
    disc(362, 400, 48, brush.lit('#d5dae1')) +
    around(362, 400, 5, disc(362, 433, 6, '#4a505a')) +
    disc(362, 400, 19, INK),

  brake(brush, color) {
    // Drawn about the origin, so that one string gives both pads: one turned behind, one level in
    // front.
    const pad =
      shape('M-150 10q-16-34 14-50 136-62 272 0 30 16 14 50l-22 48q-128-36-256 0z', brush.lit(color)) +
      shape('M-126-18q126-58 252 0l-16 52q-110-32-220 0z', brush.lit('#4b4f57')) +
      stroke('M0-44V16', INK, 9) +
      disc(-142, -14, 6, INK) +
      disc(142, -14, 6, INK);
    // Twelve copies of a slanted row of three make 36 holes. The row starts 146 from the centre
    // and ends about 200 from it, between the hub of 112 and the rim of 226.
    return (
      disc(358, 376, 226, '#6b7480') +
      disc(346, 372, 226, brush.steel) +
      times(5, (index) => ring(346, 372, 132 + index * 20, '#fff', 1.5, 'opacity=".5"')) +
      around(
        346,
        372,
        12,
        times(3, (index) => disc(346 + index * 14, 226 - index * 26, 6.5, '#4a515c')),
      ) +
      disc(346, 372, 112, brush.lit('#3a3f48')) +
      disc(346, 372, 38, '#dfe4ea') +
      around(346, 372, 5, disc(346, 300, 12, '#dfe4ea')) +
      placed('translate(530 492) rotate(-14)', pad) +
      placed('translate(486 592)', pad)
    );
  },

  // The side and top faces come before the front, which hides the rest of them. Each of the 17
  // pleats is a light and a dark strip of 12, and 17 × 24 = 408 is the width of the bars across
  // them, so change count and width together.
  filter: (brush, color) =>
    shape('M150 270l46-44h456v370l-46 50z', tone(color, -0.35)) +
    shape('M150 270l46-44h456l-46 44z', tone(color, 0.25)) +
    box(150, 270, 456, 378, 8, brush.lit(color)) +
    times(
      17,
      (index) => box(174 + index * 24, 294, 12, 330, 0, '#fdfdfb') + box(186 + index * 24, 294, 12, 330, 0, '#d3d8dc'),
    ) +
    box(174, 294, 408, 14, 0, '#000', 'opacity=".12"') +
    times(2, (index) => box(174, 398 + index * 116, 408, 7, 0, '#fff', 'opacity=".85"')) +
    words(400, 258, 22, '#fff', 'AIR FLOW ↓'),

  // The sine lets the grips follow the round bottom: the outermost sink by about 4, those in the
  // middle by about 22. The holes in the top are set in a circle inside the flattened group, so
  // their ring is flattened with them.
  oilfilter: (brush, color) =>
    shape('M240 250h320v350q0 50-160 50t-160-50z', brush.curved(color)) +
    times(8, (index) =>
      box(256 + index * 38, 566 + 22 * Math.sin(((index + 0.5) / 8) * Math.PI), 22, 48, 11, '#000', 'opacity=".16"'),
    ) +
    shape('M240 370q160 56 320 0v140q-160 56-320 0z', '#fff', 'opacity=".94"') +
    words(400, 470, 48, INK, '机油滤清器') +
    words(400, 514, 24, color, 'OIL FILTER') +
    placed(
      'translate(400 246) scale(1 .42)',
      disc(0, 34, 168, '#7d8692') +
        disc(0, 0, 168, brush.steel) +
        ring(0, 0, 136, INK, 20) +
        around(0, 0, 8, disc(0, 86, 16, '#3a3f48')) +
        disc(0, 0, 48, '#8e97a3') +
        disc(0, 0, 36, '#15171b'),
    ),

  // The lid follows the handle and the terminals because it covers their lower ends. The signs are
  // centred over the terminal caps, at 182 + 36 = 218 and 546 + 36 = 582.
  battery: (brush, color) =>
    stroke('M300 280v-50q0-26 26-26h148q26 0 26 26v50', '#3a3f48', 20) +
    times(2, (index) => box(196 + index * 364, 226, 44, 50, 6, brush.steel)) +
    box(182, 258, 72, 24, 6, '#d9352f') +
    box(546, 258, 72, 24, 6, '#2f6fd0') +
    box(156, 330, 488, 320, 16, brush.lit('#343941')) +
    box(140, 278, 520, 72, 14, brush.lit(INK)) +
    words(218, 330, 46, '#fff', '+') +
    words(582, 328, 46, '#fff', '−') +
    disc(400, 314, 13, '#45d483') +
    box(188, 384, 424, 220, 12, brush.lit(color)) +
    shape('M286 408l-62 96h44l-16 76 74-106h-48z', '#ffd84a') +
    words(466, 486, 66, '#fff', '12V') +
    words(466, 546, 34, '#fff', '免维护蓄电池'),

  wiper(brush, color) {
    // Centred on the origin, so that turning and scaling leave the middle of the blade where it is
    // placed.
    const blade =
      stroke('M-300 40Q0-26 300 40', '#0c0d10', 10) +
      shape('M-304 34q-4-16 12-20Q0-66 292 14q16 4 12 20Q0-34-304 34z', brush.lit('#3a3f48')) +
      stroke('M-250 12Q-150-14-60-20M250 12Q150-14 60-20', color, 5) +
      box(-52, -58, 104, 48, 14, brush.lit(INK)) +
      box(-24, -44, 48, 14, 7, color);
    // Both have the same slant; the lower one is smaller and is painted over the upper.
    return placed('translate(390 340) rotate(-24)', blade) + placed('translate(430 500) rotate(-24) scale(.86)', blade);
  },

  bulb(brush, color) {
    // Only x is relative to the middle of the bulb. The y values are already those of the picture,
    // ending at 468 + 182 = 650, so a copy is moved sideways only. The glow fades to nothing at
    // its edge and lies over the yellow chips.
    const bulb =
      shape('M-26 190l6-24h40l6 24v170h-52z', brush.steel) +
      times(3, (index) => box(-13, 214 + index * 22, 26, 17, 3, '#ffd23f')) +
      disc(0, 244, 84, brush.paints.round([0, '#fff8cf', 0.9], [1, '#fff8cf', 0])) +
      box(-44, 350, 88, 56, 6, brush.curved(color)) +
      box(-96, 400, 192, 20, 8, brush.steel) +
      box(-54, 420, 108, 50, 4, brush.curved(INK)) +
      box(-88, 468, 176, 182, 20, brush.curved(color)) +
      times(7, (index) => box(-70 + index * 22, 490, 9, 138, 4, '#000', 'opacity=".35"'));
    // 286 and 514 both lie 114 from the centre.
    return placed('translate(286 0)', bulb) + placed('translate(514 0)', bulb);
  },

  plug(brush, color) {
    // As with the bulb, x is relative and y final. The ten thread lines rise by 5 across the width
    // to look wound. The tip ends at 628 and the hook's upper edge is at 642 − 4.5 = 637.5, which
    // leaves the spark gap open.
    const plug =
      box(-13, 160, 26, 50, 8, brush.steel) +
      box(-26, 204, 52, 190, 14, brush.curved('#f4f4f2')) +
      times(4, (index) => stroke(`M-24 ${224 + index * 16}h48`, '#b9bec6', 3)) +
      times(2, (index) => box(-26, 320 + index * 18, 52, 9, 0, color)) +
      box(-46, 388, 92, 56, 8, brush.steel) +
      stroke('M-20 390v52M20 390v52', '#77808c', 2) +
      box(-38, 444, 76, 46, 4, brush.steel) +
      box(-44, 486, 88, 10, 5, '#b98552') +
      box(-30, 496, 60, 118, 4, brush.steel) +
      times(10, (index) => stroke(`M-30 ${508 + index * 10}l60-5`, '#59606b', 2.5)) +
      box(-4, 612, 8, 16, 2, '#59606b') +
      stroke('M24 614v28H-4', '#77808c', 9);
    // The four stand at 205, 335, 465 and 595, evenly about 400.
    return times(4, (index) => placed(`translate(${205 + index * 130} 0)`, plug));
  },
};
