/*
 * Draws SVG tiles that show which side of which document to upload. `specimens` holds the wording,
 * colours and mark for each name, and `byName` combines that table with one callback that returns
 * size and content. Everything is laid out for a width of 300, and a wider tile shifts the whole
 * group to its middle: 391 gives (391 - 300) / 2 = 45.5.
 */
import { byName } from '../../media/picture.ts';

interface Specimen {
  title: string;
  tint: string;
  ink: string;
  /** What stands beside the lines of text. */
  mark: string;
  /** For a tile that is wider than a card, and would cut off the texts. */
  width?: number;
}

/**
 * Shapes without a fill of their own take the ink of the group they are placed in.
 */
const portrait = `<rect x="205" y="56" width="72" height="90" rx="6" fill="#fff"/>
  <circle cx="241" cy="92" r="17" opacity="0.4"/><path d="M211 146c0-40 60-40 60 0z" opacity="0.4"/>`;
const seal = `<circle cx="241" cy="102" r="33" fill="none" stroke="#e2574c" stroke-width="3" opacity="0.6"/>
  <circle cx="241" cy="102" r="9" fill="#e2574c" opacity="0.6"/>`;
const door = `<path d="M205 84l8-24h56l8 24z" opacity="0.6"/><path d="M211 90h60v56h-20v-32h-20v32h-20z" opacity="0.4"/>`;
/**
 * Widths cycle through 1, 2 and 3, as index * 7 % 3 gives 0, 1, 2. The last bar starts at 205 + 13
 * * 5.2 = 272.6 and so stays within 300.
 */
const barcode = Array.from(
  { length: 14 },
  (_, index) => `<rect x="${205 + index * 5.2}" y="112" width="${1 + ((index * 7) % 3)}" height="32" opacity="0.5"/>`,
).join('');

const specimens: Record<string, Specimen> = {
  'id-front': { title: '身份证 · 人像面', tint: '#e6f0ff', ink: '#316ef6', mark: portrait },
  'id-back': { title: '身份证 · 国徽面', tint: '#e6f0ff', ink: '#316ef6', mark: seal },
  'vehicle-front': { title: '行驶证 · 主页', tint: '#e7f6ec', ink: '#2b8a55', mark: seal },
  'vehicle-back': { title: '行驶证 · 副页', tint: '#e7f6ec', ink: '#2b8a55', mark: barcode },
  storefront: { title: '店铺门脸', tint: '#fceff0', ink: '#d9352f', mark: door, width: 391 },
  business: { title: '营业执照', tint: '#fff6e3', ink: '#a9741b', mark: seal },
};

const lines = [110, 150, 90, 160]
  .map((width, index) => `<rect x="24" y="${60 + index * 23}" width="${width}" height="9" rx="4.5" opacity="0.22"/>`)
  .join('');

/** Shows which side of a document belongs into a tile, and is plainly no document. */
export const drawSpecimen = byName(specimens, ({ title, tint, ink, mark, width = 300 }) => ({
  size: [width, 191],
  content: `<rect width="${width}" height="191" fill="${tint}"/>
    <g transform="translate(${(width - 300) / 2})" fill="${ink}" font-family="'Noto Sans CJK SC', sans-serif">
    <text x="24" y="38" font-size="20" font-weight="bold">${title}</text>${lines}${mark}
    <text x="150" y="175" font-size="17" text-anchor="middle">示例图片，点击上传</text></g>`,
}));
