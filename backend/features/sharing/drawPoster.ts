/*
 * Draws a poster that recommends something by picture, title and QR code, as the content of an SVG
 * of 720 by 1280, and a small wordless preview of each design. SVG doesn't wrap text, so `toLines`
 * estimates widths and breaks the lines beforehand. `place` fits finished drawings into boxes, and
 * `paintGround` serves both the poster and the preview.
 */
import { escapeMarkup } from '../../escapeMarkup.ts';
import { fonts } from '../../media/banners.ts';
import { drawGlyph } from '../../media/icons.ts';
import { byName, type Picture } from '../../media/picture.ts';
import { Paints } from '../../media/svg.ts';
import { drawQrCode } from './drawQrCode.ts';

/**
 * Poster and preview both read these, so a design added here gets its preview without further
 * code.
 */
const designs = {
  sunrise: { ground: ['#ff9a52', '#f2500d'], brand: '#ffffff', card: '#ffffff', ink: '#1c1c1e', accent: '#ff6600' },
  night: { ground: ['#2a3350', '#0e1220'], brand: '#ecd0a0', card: '#323b57', ink: '#ffffff', accent: '#ecd0a0' },
  paper: { ground: ['#eaf4f1', '#cfe5df'], brand: '#1f6f5f', card: '#ffffff', ink: '#1c2b28', accent: '#1f8f78' },
};

type Design = (typeof designs)[keyof typeof designs];

/** The room for the two pictures. */
export const posterBoxes = { picture: [568, 410], avatar: [96, 96] } as const;

interface Poster {
  design: keyof typeof designs;
  title: string;
  picture: Picture;
  link: string;
  avatar: Picture;
  /**
   * May be empty; the line below it then moves up.
   */
  nickname: string;
}

/** Parts a text into at most `count` lines of `width` Chinese characters, and ends a longer one with "…". */
function toLines(text: string, width: number, count: number): string[] {
  // Starts with one empty line, so an empty text still gives a line and callers can take the
  // first.
  const lines = [''];
  let used = 0;
  // What is no character can't stand in a drawing, not even escaped.
  for (const character of text.replace(/[\p{C}\s]+/gu, ' ').trim()) {
    // Widths are estimates: most ASCII characters count 0.65, the broad ones and all others 1. A
    // title line of 13.5 thus holds 13 Chinese characters, or 20 narrow ones (13.0, while a 21st
    // would make 13.65).
    const room = /[ -~]/.test(character) && !/[mwMW@]/.test(character) ? 0.65 : 1;
    if (used + room > width) {
      // Reached only when a further character has no room, so a text that just fits keeps its end.
      // The "…" replaces the last character, and the `u` flag makes that a whole one even outside
      // the basic plane.
      if (lines.length === count) return lines.with(-1, lines[count - 1].replace(/.$/u, '…'));
      lines.push('');
      used = 0;
    }
    lines[lines.length - 1] += character;
    used += room;
  }
  return lines;
}

/**
 * Only `text` is escaped. `more` goes in as raw attributes, so pass nothing but fixed markup
 * there.
 */
const write = (text: string, x: number, y: number, size: number, color: string, more = '') =>
  `<text x="${x}" y="${y}" font-family="${fonts}" font-size="${size}" fill="${color}" ${more}>${escapeMarkup(text)}</text>`;

/** Fills a rounded box with a picture. Each drawing counts its gradients from 1, so `name` keeps their ids apart. */
function place(name: string, { size, content }: Picture, [x, y, width, height, radius]: number[]): string {
  const box = `x="${x}" y="${y}" width="${width}" height="${height}"`;
  // Prefixes ids and the references to them alike: with the name "avatar", `id="a"` becomes
  // `id="avatar-a"` and `url(#a)` becomes `url(#avatar-a)`. Without this, two drawings in one
  // poster could take each other's gradients.
  const own = content.replace(/\bid="|url\(#|href="#/g, `$&${name}-`);
  return (
    `<clipPath id="${name}"><rect ${box} rx="${radius}"/></clipPath><g clip-path="url(#${name})">` +
    `<svg ${box} viewBox="0 0 ${size.join(' ')}" preserveAspectRatio="xMidYMid slice">${own}</svg></g>`
  );
}

/**
 * Circles are sized by the width, so they keep their proportions in the preview of 100 by 100. The
 * second has no `cx`, which places it at the left edge.
 */
function paintGround({ ground, brand }: Design, width: number, height: number): string {
  const paints = new Paints();
  const fill = paints.down([0, ground[0]], [1, ground[1]]);
  return (
    `${paints.definitions}<rect width="${width}" height="${height}" fill="${fill}"/>` +
    `<g fill="${brand}" opacity=".09"><circle cx="${width * 0.92}" cy="${width * 0.08}" r="${width * 0.32}"/>` +
    `<circle cy="${height}" r="${width * 0.4}"/></g>`
  );
}

export function drawPoster({ design, title, picture, link, avatar, nickname }: Poster): Picture {
  const { brand, card, ink, accent } = designs[design];
  const bold = 'font-weight="700"';
  const quiet = 'opacity=".6"';
  const titleLines = toLines(title, 13.5, 2);
  // Keeps the title centred on the same height: one line stands at 762, two at 734 and 790.
  const titleTop = titleLines.length === 1 ? 762 : 734;
  // The order is the order of painting, and later parts cover earlier ones, so ground and card
  // must come first. The picture box starts at 76 and is 568 wide, which leaves 28 on either side
  // within the card. The avatar's radius of 48 is half its box and makes it a circle.
  const content = [
    paintGround(designs[design], 720, 1280),
    drawGlyph('used', brand, 48, 62, 72),
    write('ROVALY', 136, 116, 46, brand, `${bold} letter-spacing="4"`),
    write('好车看得见，买卖更放心', 50, 180, 30, brand, 'letter-spacing="3"'),
    `<rect x="48" y="226" width="624" height="950" rx="32" fill="${card}"/>`,
    place('picture', picture, [76, 254, ...posterBoxes.picture, 20]),
    ...titleLines.map((line, index) => write(line, 84, titleTop + index * 56, 40, ink, bold)),
    `<path d="M84 846H636" stroke="${ink}" stroke-width="2" stroke-dasharray="8 8" opacity=".15"/>`,
    place('avatar', avatar, [84, 896, ...posterBoxes.avatar, 48]),
    write(toLines(nickname, 6.6, 1)[0], 196, 938, 26, ink, bold),
    write('向你推荐', 196, nickname ? 976 : 954, 24, ink, quiet),
    write('长按识别二维码', 84, 1074, 30, accent, bold),
    write('查看更多详情', 84, 1116, 24, ink, quiet),
    place('code', drawQrCode(link, 3), [384, 882, 260, 260, 12]),
    write('218 项检测 · 报告随车公开', 360, 1238, 24, brand, 'text-anchor="middle" letter-spacing="2"'),
  ];
  return { size: [720, 1280], content: content.join('') };
}

/** A design in small, without words. */
export const drawThumbnail = byName(designs, (design) => ({
  size: [100, 100],
  content:
    paintGround(design, 100, 100) +
    `<rect x="22" y="14" width="56" height="74" rx="6" fill="${design.card}"/>` +
    `<g fill="${design.accent}"><rect x="27" y="19" width="46" height="32" rx="3" opacity=".2"/>` +
    `<rect x="27" y="56" width="34" height="4" rx="2"/><circle cx="33" cy="75" r="6" opacity=".5"/>` +
    `<rect x="58" y="67" width="15" height="15" rx="2"/></g>` +
    drawGlyph('used', design.accent, 36, 21, 28),
}));
