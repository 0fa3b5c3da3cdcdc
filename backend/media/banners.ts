/*
 * Builds SVG pictures from fixed tables of words and colours: wide banners with a car in them, and
 * the panels that explain a guarantee. A name picks the entry, and an unknown name gives null.
 * Each picture is one string of markup laid out by plain arithmetic, in which later elements cover
 * earlier ones, and its words pass through escapeMarkup on the way in. In a banner the ground and
 * the car share one Paints object, so their gradients end up in one set of definitions ahead of
 * the content.
 */
import { escapeMarkup } from '../escapeMarkup.ts';
import { drawCar, paintColors } from './car/exterior.ts';
import { drawGlyph } from './icons.ts';
import type { Picture } from './picture.ts';
import { Paints } from './svg.ts';

/**
 * The names are in single quotes because the list goes inside a font-family attribute that is
 * delimited by double quotes.
 */
export const fonts = `'PingFang SC','Noto Sans SC','Noto Sans CJK SC','Microsoft YaHei',sans-serif`;

export interface Banner {
  title: string;
  line: string;
  button: string;
  /**
   * The gradient runs from the top left corner to the bottom right; the second colour is also used
   * for the words on the white button.
   */
  ground: [from: string, to: string];
  car: { body: string; paint: string; design: number; electric?: boolean; turn?: number };
}

const banners: Record<string, Banner> = {
  welcome: {
    title: '好车，看得明白',
    line: '218 项检测，报告随车公开',
    button: '去看二手车',
    ground: ['#ff8a3c', '#ff5a1f'],
    car: { body: 'suv', paint: 'white', design: 2 },
  },
  electric: {
    title: '新能源专场',
    line: '2026 款新车到店，现车可提',
    button: '看新车',
    ground: ['#35b6c9', '#1873b8'],
    car: { body: 'sedan', paint: 'silver', design: 31, electric: true },
  },
  sell: {
    title: '卖车，当天出价',
    line: '上门评估不收费，签约次日到账',
    button: '估个价',
    ground: ['#4f6df5', '#3146b8'],
    car: { body: 'hatch', paint: 'orange', design: 23 },
  },
  inspection: {
    title: '终身包退',
    line: '重大事故、火烧、泡水，全额退车',
    button: '看看热门车',
    ground: ['#2fae7c', '#14806a'],
    car: { body: 'offroad', paint: 'green', design: 10 },
  },
  instalment: {
    title: '首付低至 10%',
    line: '12 至 48 期，费用逐项列明',
    button: '算算月供',
    ground: ['#ffa63d', '#f2701d'],
    car: { body: 'coupe', paint: 'red', design: 25 },
  },
  school: {
    title: '合作驾校',
    line: '一人一车，随到随学',
    button: '现在报名',
    ground: ['#6f8dff', '#435fe0'],
    car: { body: 'mini', paint: 'white', design: 22, electric: true },
  },
  transport: {
    title: '门到门托运',
    line: '板车直达，全程可查',
    button: '现在下单',
    ground: ['#3fc0cf', '#17879f'],
    car: { body: 'pickup', paint: 'blue', design: 12 },
  },
  partner: {
    title: '招募城市合伙人',
    line: '车源、检测标准与系统，我们来出',
    button: '了解详情',
    ground: ['#ff9256', '#e6532a'],
    car: { body: 'mpv', paint: 'black', design: 14 },
  },
};

/**
 * Object.hasOwn keeps inherited names such as toString from being found in the table and painted
 * as if they were banners.
 */
export const drawBanner = (name: string) => (Object.hasOwn(banners, name) ? paintBanner(banners[name]) : null);

/** Room for a title of 7 characters and a line of 15. */
export function paintBanner({ title, line, button, ground, car }: Banner): Picture {
  const paints = new Paints();
  const text = (x: number, y: number, size: number, weight: number, value: string, color = '#ffffff', more = '') =>
    `<text x="${x}" y="${y}" font-family="${fonts}" font-size="${size}" font-weight="${weight}" fill="${color}"${more}>${escapeMarkup(value)}</text>`;
  // One em of 26 for each character, which suits full-width Chinese glyphs, plus 28 of padding at
  // either end: five characters give 5 * 26 + 56 = 186, and the label is centred at 56 + 93 = 149.
  const width = button.length * 26 + 56;
  const looks = { body: car.body, color: paintColors[car.paint], design: car.design, electric: car.electric ?? false };
  // At one em per character a title of 7 ends at 56 + 7 * 58 = 462 and a line of 15 at 58 + 15 *
  // 27 = 463, about where the car's box begins.
  const content =
    `<rect width="960" height="390" fill="${paints.line(
      [0, 0],
      [960, 390],
      [
        [0, ground[0]],
        [1, ground[1]],
      ],
    )}"/>` +
    `<circle cx="720" cy="170" r="250" fill="#fff" opacity=".1"/><circle cx="720" cy="170" r="176" fill="#fff" opacity=".1"/>` +
    `<path d="M0 318q240-46 480-14t480-22v108H0z" fill="#fff" opacity=".13"/>` +
    drawCar(looks, { turn: 46, rise: 9, distance: 15 }, paints, [460, 84, 470, 236]) +
    text(56, 136, 58, 700, title) +
    text(58, 192, 27, 400, line, '#ffffff', ' opacity=".92"') +
    `<rect x="56" y="236" width="${width}" height="58" rx="29" fill="#fff"/>` +
    text(56 + width / 2, 274, 26, 600, button, ground[1], ' text-anchor="middle"');
  // The definitions are read last, when the ground and the car have already asked for their
  // gradients.
  return { size: [960, 390], content: paints.definitions + content };
}

const process = [
  ['search', '选车', '在线看检测报告'],
  ['used', '看车', '门店试驾，专人陪同'],
  ['document', '签约', '费用逐项写明'],
  ['key', '提车', '过户上牌一次办好'],
];

const promises = [
  ['shield', '重大事故、火烧、泡水', '终身包退，全额退还车款'],
  ['service', '发动机、变速箱、三电', '30 天保修，全国门店可修'],
  ['document', '218 项检测', '每一项都有照片与结论'],
];

/** The pictures under a car's guarantee: how a purchase goes, and what is promised. */
export function drawGuarantee(name: string): Picture | null {
  const text = (x: number, y: number, size: number, weight: number, value: string, color: string, anchor = 'middle') =>
    `<text x="${x}" y="${y}" font-family="${fonts}" font-size="${size}" font-weight="${weight}" fill="${color}" text-anchor="${anchor}">${escapeMarkup(value)}</text>`;
  if (name === 'process') {
    const steps = process.map(([glyph, title, line], index) => {
      // Four columns, centred at 105, 305, 505 and 705, leave the same margin of 105 at both edges
      // of the 810 wide panel.
      const x = 105 + index * 200;
      // The arrow covers x + 62 to x + 130, inside the gap between this circle's edge at x + 44
      // and the next one's at x + 156. The last step has nothing to point to; a fifth step would
      // need a new limit here and a wider panel.
      const arrow =
        index < 3
          ? `<path d="M${x + 62} 82h68m-12-9 12 9-12 9" fill="none" stroke="#ffc6a3" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>`
          : '';
      return (
        `<circle cx="${x}" cy="82" r="44" fill="#fff0e5"/>${drawGlyph(glyph, '#ff6600', x - 23, 59, 46)}${arrow}` +
        text(x, 166, 28, 700, title, '#2b2b2b') +
        text(x, 200, 19, 400, line, '#8a8f99')
      );
    });
    return { size: [810, 236], content: `<rect width="810" height="236" rx="16" fill="#fff8f2"/>${steps.join('')}` };
  }
  if (name !== 'promise') return null;
  const rows = promises.map(([glyph, title, line], index) => {
    // Rows start at 28, 146 and 264, so rows of 100 stay 18 apart and the last ends at 364 of 384.
    const y = 28 + index * 118;
    return (
      `<rect x="28" y="${y}" width="754" height="100" rx="14" fill="#fff"/>` +
      `<rect x="50" y="${y + 18}" width="64" height="64" rx="18" fill="#ff6600"/>${drawGlyph(glyph, '#ffffff', 62, y + 30, 40)}` +
      text(140, y + 45, 27, 700, title, '#2b2b2b', 'start') +
      text(140, y + 78, 22, 400, line, '#8a8f99', 'start')
    );
  });
  return { size: [810, 384], content: `<rect width="810" height="384" rx="16" fill="#fff1e6"/>${rows.join('')}` };
}
