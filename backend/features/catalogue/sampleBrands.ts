/*
 * Holds the invented makers of the sample catalogue and works out the models they sell. A series
 * carries little more than body, scale, price, energy and model years; modelsOf turns each year
 * into a model with trim, engine, range, gearbox, emission class and price. It draws nothing at
 * random and has to stay that way: seedCatalogue stores its results, and listOffers calls it again
 * and matches the two by position. The tables of paints, bodies and engines supply the looks and
 * measures.
 */
import type { carScales, emissions, energyTypes, gearboxes } from './traits.ts';

/**
 * Also a part of the pictures' file names, and a key of bodies, which needs an entry for every
 * one.
 */
export type Body = 'sedan' | 'hatch' | 'mini' | 'suv' | 'offroad' | 'mpv' | 'coupe' | 'pickup' | 'wagon';
type Energy = (typeof energyTypes)[number];

export interface Series {
  name: string;
  body: Body;
  /**
   * Chooses the engines here and the stretch of the measures in addDetails.
   */
  scale: (typeof carScales)[number];
  seats: number;
  /** What the middle trim costs new, in yuan. */
  price: number;
  /**
   * 纯电动 means no engine at all; 插电混动 and 增程式 have both an engine and a range.
   */
  energy: Energy;
  /** The model years that are on the market, the oldest first. */
  years: number[];
}

export interface Brand {
  name: string;
  /**
   * Not unique: 鹭洲 and 凛川 share L.
   */
  letter: string;
  /** The first letters of its engine and motor numbers. */
  code: string;
  popular: boolean;
  /**
   * The position counts: seedCatalogue numbers series across all brands, and pictures, measures
   * and ids follow from that number, so a series put in the middle changes those after it.
   */
  series: Series[];
}

/**
 * Ends in 2026, like the two lists below, so a series with it has a model to sell as new; seedCars
 * takes 2026 as the year of new cars.
 */
const long = [2013, 2016, 2018, 2020, 2022, 2024, 2026];
const middle = [2018, 2020, 2022, 2024, 2026];
/**
 * Starts in 2021, the year from which modelsOf counts the growth of an electric range.
 */
const young = [2021, 2023, 2025, 2026];

/**
 * Takes the price in units of 10000 yuan: 11.8 becomes 118000. seats comes after years, so a
 * series with other than 5 seats has to give its years as well.
 */
const series = (
  name: string,
  body: Body,
  scale: Series['scale'],
  price: number,
  energy: Energy,
  years = long,
  seats = 5,
): Series => ({ name, body, scale, seats, price: price * 10000, energy, years });

/** Makers and cars that exist nowhere but here. */
export const brands: Brand[] = [
  {
    name: '霁川',
    letter: 'J',
    code: 'JC',
    popular: true,
    series: [
      series('晴岚', 'sedan', '紧凑型车', 11.8, '汽油'),
      series('听雨', 'suv', 'SUV', 14.6, '汽油'),
      series('远岫', 'suv', 'SUV', 19.8, '插电混动', middle, 7),
    ],
  },
  {
    name: '柏澜',
    letter: 'B',
    code: 'BL',
    popular: true,
    series: [
      series('锦书', 'sedan', '中型车', 18.6, '汽油'),
      series('素年', 'sedan', '紧凑型车', 12.9, '油电混动', middle),
      series('归雁', 'suv', 'SUV', 21.5, '油电混动', middle),
    ],
  },
  {
    name: '鹭洲',
    letter: 'L',
    code: 'LZ',
    popular: true,
    series: [
      series('白露', 'sedan', '中型车', 20.9, '纯电动', young),
      series('汀兰', 'hatch', '小型车', 10.6, '纯电动', young),
      series('逐浪', 'suv', 'SUV', 23.8, '纯电动', young),
    ],
  },
  {
    name: '苍牧',
    letter: 'C',
    code: 'CM',
    popular: true,
    series: [
      series('牧歌', 'offroad', 'SUV', 24.8, '汽油'),
      series('荒原', 'offroad', 'SUV', 36.9, '柴油', long, 7),
      series('驮铃', 'pickup', '皮卡', 15.8, '柴油'),
    ],
  },
  {
    name: '鹤汀',
    letter: 'H',
    code: 'HT',
    popular: false,
    series: [
      series('庭芳', 'mpv', 'MPV', 22.8, '汽油', long, 7),
      series('和鸣', 'mpv', 'MPV', 33.6, '插电混动', young, 7),
      series('家宴', 'mpv', 'MPV', 11.2, '汽油', long, 8),
    ],
  },
  {
    name: '墨原',
    letter: 'M',
    code: 'MY',
    popular: true,
    series: [
      series('玄圭', 'sedan', '中大型车', 42.8, '汽油'),
      series('临渊', 'suv', 'SUV', 52.6, '汽油', long, 7),
      series('墨池', 'sedan', '中型车', 31.5, '插电混动', middle),
    ],
  },
  {
    name: '朔岭',
    letter: 'S',
    code: 'SL',
    popular: true,
    series: [
      series('雪线', 'suv', 'SUV', 16.8, '汽油'),
      series('天脊', 'offroad', 'SUV', 29.9, '增程式', young),
      series('朔风', 'pickup', '皮卡', 13.6, '汽油'),
    ],
  },
  {
    name: '青棠',
    letter: 'Q',
    code: 'QT',
    popular: true,
    series: [
      series('小满', 'mini', '微型车', 4.6, '纯电动', young, 4),
      series('豆蔻', 'hatch', '小型车', 7.9, '汽油'),
      series('青团', 'mini', '微型车', 5.8, '汽油', [2013, 2016, 2018, 2020], 4),
    ],
  },
  {
    name: '凛川',
    letter: 'L',
    code: 'LC',
    popular: false,
    series: [
      series('破晓', 'coupe', '跑车', 38.8, '汽油', long, 4),
      series('寒锋', 'coupe', '跑车', 66.9, '汽油', middle, 2),
      series('疾雨', 'hatch', '紧凑型车', 17.6, '汽油'),
    ],
  },
  {
    name: '枫陵',
    letter: 'F',
    code: 'FL',
    popular: true,
    series: [
      series('晚枫', 'sedan', '中型车', 25.8, '汽油'),
      series('长亭', 'wagon', '中型车', 27.9, '汽油'),
      series('栖霞', 'suv', 'SUV', 28.8, '油电混动', middle),
    ],
  },
  {
    name: '溯光',
    letter: 'S',
    code: 'SG',
    popular: false,
    series: [
      series('极昼', 'sedan', '中大型车', 35.8, '纯电动', young),
      series('曙色', 'suv', 'SUV', 33.9, '增程式', young, 6),
      series('微澜', 'hatch', '紧凑型车', 15.9, '纯电动', young),
    ],
  },
  {
    name: '岫野',
    letter: 'X',
    code: 'XY',
    popular: true,
    series: [
      series('云起', 'suv', 'SUV', 11.6, '汽油'),
      series('松涛', 'suv', 'SUV', 15.6, '插电混动', middle),
      series('鹿鸣', 'wagon', '紧凑型车', 13.8, '汽油'),
    ],
  },
  {
    name: '雁回',
    letter: 'Y',
    code: 'YH',
    popular: false,
    series: [
      series('平沙', 'sedan', '紧凑型车', 8.9, '汽油'),
      series('南风', 'sedan', '小型车', 7.2, '汽油'),
      series('归途', 'mpv', 'MPV', 9.6, '汽油', long, 7),
    ],
  },
  {
    name: '湛星',
    letter: 'Z',
    code: 'ZX',
    popular: true,
    series: [
      series('北落', 'sedan', '中型车', 22.6, '纯电动', young),
      series('星槎', 'mpv', 'MPV', 36.8, '纯电动', young, 6),
      series('河鼓', 'suv', 'SUV', 18.9, '纯电动', young),
    ],
  },
  {
    name: '岸青',
    letter: 'A',
    code: 'AQ',
    popular: false,
    series: [
      series('拾光', 'mini', '微型车', 3.9, '纯电动', young, 4),
      series('半夏', 'hatch', '小型车', 8.6, '油电混动', middle),
      series('知微', 'suv', 'SUV', 12.6, '纯电动', young),
    ],
  },
];

/** The looks of a paint and what buyers call it. */
export const paints = [
  { key: 'white', name: '珍珠白', weight: 24 },
  { key: 'black', name: '曜夜黑', weight: 16 },
  { key: 'grey', name: '星云灰', weight: 14 },
  { key: 'silver', name: '流光银', weight: 11 },
  { key: 'blue', name: '深湖蓝', weight: 10 },
  { key: 'red', name: '枫叶红', weight: 8 },
  { key: 'green', name: '松林绿', weight: 6 },
  { key: 'brown', name: '琥珀棕', weight: 4 },
  { key: 'gold', name: '香槟金', weight: 4 },
  { key: 'orange', name: '落日橙', weight: 5 },
] as const;

/** Length, width, height, wheelbase and kerb weight of a body before its scale changes them, in mm and kg. */
export const bodies: Record<
  Body,
  { size: [number, number, number, number]; weight: number; name: string; doors: number }
> = {
  sedan: { size: [4780, 1840, 1465, 2780], weight: 1480, name: '三厢车', doors: 4 },
  hatch: { size: [4210, 1790, 1510, 2620], weight: 1260, name: '两厢车', doors: 5 },
  mini: { size: [3320, 1520, 1560, 2190], weight: 840, name: '两厢车', doors: 3 },
  suv: { size: [4690, 1890, 1690, 2760], weight: 1690, name: 'SUV', doors: 5 },
  offroad: { size: [4790, 1945, 1880, 2820], weight: 2180, name: '硬派越野车', doors: 5 },
  mpv: { size: [4980, 1890, 1780, 3010], weight: 1890, name: 'MPV', doors: 5 },
  coupe: { size: [4560, 1880, 1320, 2680], weight: 1590, name: '硬顶跑车', doors: 2 },
  pickup: { size: [5340, 1920, 1840, 3180], weight: 1990, name: '双排皮卡', doors: 4 },
  wagon: { size: [4750, 1820, 1490, 2760], weight: 1520, name: '旅行车', doors: 5 },
};

interface Engine {
  label: string;
  millilitres: number;
  /**
   * Also counts towards the nedczhyh figure in addDetails.
   */
  cylinders: number;
  horsepower: number;
}

/**
 * Runs from the weakest to the strongest engine in each scale, since modelsOf picks by position.
 */
const engines: Record<Series['scale'], Engine[]> = {
  微型车: [{ label: '1.0L', millilitres: 998, cylinders: 3, horsepower: 71 }],
  小型车: [{ label: '1.5L', millilitres: 1498, cylinders: 4, horsepower: 113 }],
  紧凑型车: [
    { label: '1.5L', millilitres: 1498, cylinders: 4, horsepower: 118 },
    { label: '1.5T', millilitres: 1499, cylinders: 4, horsepower: 169 },
  ],
  中型车: [
    { label: '1.5T', millilitres: 1499, cylinders: 4, horsepower: 184 },
    { label: '2.0T', millilitres: 1984, cylinders: 4, horsepower: 220 },
  ],
  中大型车: [
    { label: '2.0T', millilitres: 1984, cylinders: 4, horsepower: 245 },
    { label: '3.0T', millilitres: 2995, cylinders: 6, horsepower: 340 },
  ],
  SUV: [
    { label: '1.5T', millilitres: 1499, cylinders: 4, horsepower: 173 },
    { label: '2.0T', millilitres: 1984, cylinders: 4, horsepower: 233 },
  ],
  MPV: [
    { label: '1.5T', millilitres: 1499, cylinders: 4, horsepower: 150 },
    { label: '2.0T', millilitres: 1984, cylinders: 4, horsepower: 237 },
  ],
  跑车: [
    { label: '2.0T', millilitres: 1984, cylinders: 4, horsepower: 265 },
    { label: '3.0T', millilitres: 2995, cylinders: 6, horsepower: 388 },
    { label: '4.0T', millilitres: 3996, cylinders: 8, horsepower: 510 },
  ],
  皮卡: [{ label: '2.4T', millilitres: 2393, cylinders: 4, horsepower: 177 }],
};

export interface Model {
  name: string;
  year: number;
  version: string;
  price: number;
  /**
   * null for 纯电动; addDetails then takes the power from the design number.
   */
  engine: Engine | null;
  /** The range on electricity alone, in km; 0 for a car that can't be charged. */
  range: number;
  gearbox: (typeof gearboxes)[number];
  /**
   * 0 for 无级变速 and 1 for 电动单速, which addDetails tells apart.
   */
  gears: number;
  emission: (typeof emissions)[number];
}

/**
 * From the plainest to the richest: the position is the trim, and each step adds 6 percent of the
 * series price.
 */
const versions = ['都市版', '舒享版', '远行版', '尊享版', '旗舰版'];

const emissionOf = (year: number, energy: Energy): Model['emission'] => {
  if (energy === '纯电动') return '新能源';
  // So 2016 is 国四, 2018 国五 and 2020 国六.
  return year < 2017 ? '国四' : year < 2020 ? '国五' : '国六';
};

function gearboxOf(series: Series, trim: number, year: number): [Model['gearbox'], number] {
  if (series.energy === '纯电动' || series.energy === '增程式') return ['电动单速', 1];
  if (series.energy === '油电混动' || series.energy === '插电混动') return ['无级变速', 0];
  const cheap = series.price < 170000;
  // Manual gearboxes are for series under 170000, in years before 2017 or on a pickup's lowest
  // trim. 豆蔻 at 79000 has 5 gears in 2016, 晴岚 at 118000 has 6.
  if (cheap && (year < 2017 || (series.body === 'pickup' && trim === 0))) return ['手动', series.price < 80000 ? 5 : 6];
  return trim % 2 ? ['双离合', 7] : ['自动', 8];
}

/** The versions of a series, one for each model year, a later year mostly with a richer trim. */
export const modelsOf = (series: Series): Model[] =>
  series.years.map((year, index) => {
    // The first character's code shifts the start, so series don't all move in step. For 晴 it is
    // 26228, which leaves 3: 晴岚 starts at 尊享版 in 2013, reaches 旗舰版 in 2016 and wraps to 都市版 in
    // 2018.
    const trim = (index + series.name.charCodeAt(0)) % versions.length;
    const version = versions[trim];
    const sizes = engines[series.scale];
    // Above 350000 every year gets the last engine of the scale. Otherwise odd trims get the
    // second and even ones the first; the inner min holds a scale with one engine, such as 微型车, to
    // position 0.
    const strongest = series.price > 350000 ? sizes.length - 1 : Math.min(trim % 2, sizes.length - 1);
    const engine = series.energy === '纯电动' ? null : sizes[Math.max(strongest, series.price > 600000 ? 2 : 0)];
    const electric = series.energy === '纯电动';
    const charged = electric || series.energy === '插电混动' || series.energy === '增程式';
    // 白露 in 2023 has trim 4: 410 + 160 + 30 = 600 km. Electric series under 70000 start from 170
    // instead, and cars that pair an engine with charging stay between 80 and 180.
    const range = !charged
      ? 0
      : electric
        ? (series.price < 70000 ? 170 : 410) + trim * 40 + (year - 2021) * 15
        : 80 + trim * 25;
    const [gearbox, gears] = gearboxOf(series, trim, year);
    // Either a bare string or a list; flat and filter(Boolean) below level the two and drop an
    // empty range. 晴岚 of 2020 becomes 2020款 1.5T 自动 舒享版.
    const drive = electric
      ? `${range}km`
      : [engine?.label, charged ? `${range}km` : '', gearbox === '手动' ? '手动' : '自动'];
    // The price ends in 800: at trim 1, 118000 * 0.96 = 113280, rounded to 113000, less 200 is
    // 112800.
    return {
      name: [`${year}款`, ...[drive].flat().filter(Boolean), version].join(' '),
      year,
      version,
      price: Math.round((series.price * (0.9 + trim * 0.06)) / 1000) * 1000 - 200,
      engine,
      range,
      gearbox,
      gears,
      emission: emissionOf(year, series.energy),
    };
  });
