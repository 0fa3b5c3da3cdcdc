/*
 * Draws the two pictures that stand for the sides of an identity card. Each side is a string of
 * shapes, which `drawCardSide` lays on a white card and then covers with the camera, so the camera
 * has to come last.
 */
import { byName } from '../../media/picture.ts';
import { box, disc, ring, shape, stroke } from '../mall/pictures/brush.ts';

const TINT = '#ffd2b0';

/**
 * Rows lie 44 apart: four widths from y 66 give 66, 110, 154 and 198.
 */
const lines = (x: number, y: number, widths: number[]) =>
  widths.map((width, index) => box(x, y + index * 44, width, 18, 9, TINT)).join('');

const camera =
  disc(253, 170, 54, '#ff6600', 'stroke="#fff" stroke-width="8"') +
  stroke('M226 156h13l6-10h16l6 10h13v37h-54z', '#fff', 6) +
  ring(253, 173, 9, '#fff', 6);

const sides = {
  portrait:
    lines(52, 66, [130, 170, 110, 130]) +
    lines(52, 268, [400]) +
    disc(386, 114, 40, TINT) +
    shape('M318 228q0-64 68-64t68 64z', TINT),
  emblem: ring(104, 108, 46, TINT, 12) + disc(104, 108, 22, TINT) + lines(190, 66, [264]) + lines(110, 244, [290, 220]),
};

/** Shows which side of an identity card is to be photographed. */
export const drawCardSide = byName(sides, (side) => ({
  size: [506, 340],
  content: box(0, 0, 506, 340, 0, '#fff4ee') + box(20, 20, 466, 300, 22, '#fff') + side + camera,
}));
