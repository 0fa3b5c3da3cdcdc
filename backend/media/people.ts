/*
 * Draws people and dealers from nothing but the number in their name, so the same number gives the
 * same picture each time. The digits pick colours by remainder from small tables, and a name of
 * another form gives null.
 */
import type { Picture } from './picture.ts';
import { drawGlyph } from './icons.ts';
import { Paints } from './svg.ts';

const grounds = ['#ffd9b8', '#cfe3ff', '#d5f0dd', '#e6dcff', '#ffdede', '#d3eef0'];
const skins = ['#f3cfae', '#e7b78f', '#d39d73'];
const hairs = ['#2b2622', '#4a3526', '#1e2430', '#6b4a30'];
const shirts = ['#ff7a2f', '#3d7fe0', '#2fa37a', '#7a63d8', '#e0585a', '#3aa6b4'];

/** A friendly head without a face, different for every number. */
export function drawAvatar(name: string): Picture | null {
  if (!/^\d{1,6}$/.test(name)) return null;
  const number = Number(name);
  // Each table has its own factor, 1, 3, 5 and 7, plus its index, so the colours don't all change
  // in step. For 7 the ground is 7 % 6 = 1, the hair (35 + 2) % 4 = 1 and the shirt (49 + 3) % 6 =
  // 4.
  const [ground, skin, hair, shirt] = [grounds, skins, hairs, shirts].map(
    (colors, index) => colors[(number * (index * 2 + 1) + index) % colors.length],
  );
  const long = number % 2 === 0;
  return {
    size: [200, 200],
    content:
      `<rect width="200" height="200" fill="${ground}"/>` +
      (long ? `<path d="M58 92a42 42 0 0 1 84 0v54H58z" fill="${hair}"/>` : '') +
      `<path d="M32 200c0-34 26-54 68-54s68 20 68 54z" fill="${shirt}"/>` +
      `<path d="M86 122h28v30a14 14 0 0 1-28 0z" fill="${skin}"/><circle cx="100" cy="96" r="34" fill="${skin}"/>` +
      `<path d="${long ? 'M63 98c0-30 14-46 37-46s37 16 37 46c-16-2-26-10-31-22-8 12-24 20-43 22z' : 'M64 92c-2-28 14-42 36-42s38 14 36 42c-4-10-8-16-14-19-16 5-34 5-46 1-6 4-9 9-12 18z'}" fill="${hair}"/>`,
  };
}

/** A dealer's glass front with its sign. */
export function drawStore(name: string): Picture | null {
  const [, number] = /^(?:store|dealer)-(\d{1,4})$/.exec(name) ?? [];
  // The number is still text here, so "0" counts as given and "store-0" is drawn.
  if (!number) return null;
  const paints = new Paints();
  const accent = shirts[Number(number) % shirts.length];
  const panes = Array.from({ length: 6 }, (_, index) => {
    // Panes are 133 wide with gaps of 12. The last runs from 895 to 1028, inside the front, which
    // ends at 1060.
    const x = 170 + index * 145;
    return `<rect x="${x}" y="300" width="133" height="250" fill="${paints.down([0, '#a9cbe4'], [1, '#e9f4fb'])}"/><path d="M${x + 20} 550 ${x + 70} 300h26L${x + 46} 550z" fill="#fff" opacity=".35"/>`;
  });
  const content =
    `<rect width="1200" height="800" fill="${paints.down([0, '#bfdcf2'], [0.7, '#f3f8fc'])}"/>` +
    `<rect y="550" width="1200" height="250" fill="${paints.down([0, '#b9c0c8'], [1, '#d7dce1'])}"/>` +
    `<rect x="140" y="190" width="920" height="360" fill="#f7f9fb"/><rect x="140" y="190" width="920" height="88" fill="${accent}"/>` +
    drawGlyph('used', '#ffffff', 186, 206, 56) +
    `<text x="262" y="252" font-family="Arial,Helvetica,sans-serif" font-size="48" font-weight="700" letter-spacing="3" fill="#fff">ROVALY</text>` +
    panes.join('') +
    `<rect x="120" y="545" width="960" height="14" fill="#9aa3ad"/>`;
  // Read last, once the panes, sky and ground have added their gradients.
  return { size: [1200, 800], content: paints.definitions + content };
}
