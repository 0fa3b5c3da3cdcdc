/*
 * Draws the one fixed logo, a white car glyph above a word on an orange ground, and gives null for
 * other names.
 */
import { drawGlyph } from './icons.ts';
import type { Picture } from './picture.ts';
import { Paints } from './svg.ts';

/** Stands for a page that is shared without a picture of its own. */
export function drawLogo(name: string): Picture | null {
  if (name !== 'logo') return null;
  const paints = new Paints();
  const ground = `<rect width="240" height="240" fill="${paints.down([0, '#ff9a52'], [1, '#ff6600'])}"/>`;
  const word = `<text x="120" y="190" font-family="Arial,Helvetica,sans-serif" font-size="34" font-weight="700" letter-spacing="2" fill="#fff" text-anchor="middle">ROVALY</text>`;
  // The ground has already added its gradient when `definitions` is read. 54 + 132 + 54 = 240
  // centres the car.
  return { size: [240, 240], content: paints.definitions + ground + drawGlyph('used', '#ffffff', 54, 34, 132) + word };
}
