import { escapeMarkup } from '../../escapeMarkup.ts';
import { fonts } from '../../media/banners.ts';
import type { Picture } from '../../media/picture.ts';
import { Paints, tone } from '../../media/svg.ts';

export interface Emblem {
  /** Two characters. */
  word: string;
  color: string;
}

/** A store's logo: its short name under a mountain line. */
export function drawEmblem({ word, color }: Emblem): Picture {
  const paints = new Paints();
  const content =
    `<rect width="400" height="400" fill="${paints.down([0, tone(color, 0.15)], [1, tone(color, -0.2)])}"/>` +
    `<path d="M96 172l66-84 38 48 30-34 74 70" fill="none" stroke="#fff" stroke-width="18" stroke-linecap="round" stroke-linejoin="round"/>` +
    `<text x="200" y="310" font-family="${fonts}" font-size="112" font-weight="700" fill="#fff" text-anchor="middle">${escapeMarkup(word)}</text>`;
  return { size: [400, 400], content: paints.definitions + content };
}

/** Stands for the licence of every sample store, and is plainly none. */
export const drawLicence = (): Picture => ({
  size: [760, 457],
  content:
    `<rect width="760" height="457" fill="#fff6e3"/>` +
    `<text x="380" y="250" font-family="${fonts}" font-size="56" fill="#a9741b" text-anchor="middle">营业执照（示例）</text>`,
});
