/*
 * Defines the conditions of the car search once, for the picker and for the query. Each option in
 * `groups` carries a caption, the value it puts into the form and the filters it stands for.
 * `buildTree` sends captions, codes and values to the page, without the filters; the search later
 * finds the option again by its value under `formKey` and merges its filters into the query. Both
 * sides read the same list, so a changed value changes for both.
 */
import { carScales, emissions, energyTypes, gearboxes } from '../catalogue/traits.ts';
import { forAll, type Methods } from '../../methods/index.ts';

/**
 * An option is found again by `value` within its category, so no two options of one category may
 * share a value. An empty one would count as no choice.
 */
interface Option {
  name: string;
  /** What the option puts into the search form. */
  value: string;
  /** The cars that it leaves, as filters of the car table. */
  filters: Record<string, unknown>;
  color?: string;
}

/**
 * The form holds one value under `formKey`, so at most one option of a category applies. Chosen
 * options of different categories narrow the result together.
 */
interface Category {
  id: number;
  name: string;
  /**
   * A category with an empty code is left out when the search reads the form, but it still appears
   * in the tree.
   */
  code: string;
  /** The key of the search form that an option of this category fills. */
  formKey: string;
  options: Option[];
}

/**
 * Bounds are in the unit that the page shows, and null means no upper limit. With a unit of 10000
 * and a step of 0.01, [5, 8] gives the value "5-8" and the range 50000 to 79999.99, while [50,
 * null] gives "50-" and everything from 500000 up.
 */
type Bounds = [low: number, high: number | null];

/**
 * Ranges of a number field. The upper bound belongs to the next range, so no car is in two of them;
 * `step` is the field's smallest difference.
 */
const ranges = (field: string, unit: number, step: number, named: Record<string, Bounds>): Option[] =>
  Object.entries(named).map(([name, [low, high]]) => ({
    name,
    value: `${low}-${high ?? ''}`,
    filters: { [`data__${field}__range`]: [low * unit, high === null ? null : high * unit - step] },
  }));

/**
 * The key comes from the position, so the sixth caption is key_5. Putting a caption in the middle
 * of a list shifts the keys after it, and those options would then find other cars.
 */
const choices = (field: string, captions: readonly string[]): Option[] =>
  captions.map((name, index) => ({ name, value: `key_${index}`, filters: { [`data__${field}`]: `key_${index}` } }));

/**
 * Object keys are strings, so '7' goes into the form while the filter gets the number 7.
 * Whole-number keys also come out in ascending order, however they were written.
 */
const numbers = (field: string, captions: Record<number, string>): Option[] =>
  Object.entries(captions).map(([value, name]) => ({ name, value, filters: { [`data__${field}`]: Number(value) } }));

/**
 * The order written here has no effect: as object keys the years come back ascending, and the
 * category turns them round to show the newest first. The last range, 更早, has 2018 as its upper
 * bound and a step of 1, so it ends at 2017 and doesn't overlap the 2018 listed here.
 */
const years = [2026, 2025, 2024, 2023, 2022, 2021, 2020, 2018];

/**
 * The key is both the form's value and the text looked for in a car's colour, so 白 finds 珍珠白. A
 * paint with two of these characters in its name is found under both.
 */
const colors: Record<string, string> = {
  白: '#ffffff',
  黑: '#1d1f24',
  灰: '#7d838c',
  银: '#c9ced6',
  红: '#c62f2f',
  蓝: '#2b5fa8',
  绿: '#2f6b4f',
  棕: '#7a4e2d',
  金: '#d2b478',
  橙: '#ef7a1a',
};

/**
 * Ids must differ throughout the tree, and a category's id also gives those of its options. The
 * search merges the chosen filters by name, so two categories that set the same filter would
 * overwrite each other.
 */
export const groups: { id: number; name: string; categories: Category[] }[] = [
  {
    id: 1,
    name: '基本条件',
    categories: [
      // The page draws a way to the brand picker here, and no options.
      { id: 1001, name: '品牌车系', code: '', formKey: '', options: [] },
      {
        id: 1002,
        name: '价格',
        code: 'carPrice',
        formKey: 'priceType',
        options: ranges('price', 10000, 0.01, {
          '3万以下': [0, 3],
          '3-5万': [3, 5],
          '5-8万': [5, 8],
          '8-10万': [8, 10],
          '10-15万': [10, 15],
          '15-20万': [15, 20],
          '20-30万': [20, 30],
          '30-50万': [30, 50],
          '50万以上': [50, null],
        }),
      },
      {
        id: 1003,
        name: '首付',
        code: 'firstPrice',
        formKey: 'firstPriceType',
        options: ranges('first_price', 10000, 0.01, {
          首付1万以下: [0, 1],
          '首付1-2万': [1, 2],
          '首付2-3万': [2, 3],
          '首付3-5万': [3, 5],
          '首付5-10万': [5, 10],
          首付10万以上: [10, null],
        }),
      },
      {
        id: 1004,
        name: '月供',
        code: 'monthPrice',
        formKey: 'monthPriceType',
        options: ranges('month_price', 1000, 0.01, {
          月供1千以下: [0, 1],
          '月供1-2千': [1, 2],
          '月供2-3千': [2, 3],
          '月供3-5千': [3, 5],
          '月供5千-1万': [5, 10],
          月供1万以上: [10, null],
        }),
      },
      { id: 1005, name: '车型级别', code: 'carScale', formKey: 'scaleType', options: choices('car_scale', carScales) },
      {
        id: 1006,
        name: '座位数',
        code: 'carZws',
        formKey: 'zwsType',
        options: numbers('seats', { 2: '2座', 4: '4座', 5: '5座', 6: '6座', 7: '7座', 8: '8座' }),
      },
    ],
  },
  {
    id: 2,
    name: '车况与购买',
    categories: [
      {
        id: 2001,
        name: '车龄',
        code: 'carAge',
        formKey: 'carAgeType',
        options: ranges('car_age', 1, 0.01, {
          '1年以内': [0, 1],
          '1-3年': [1, 3],
          '3-5年': [3, 5],
          '5-8年': [5, 8],
          '8-10年': [8, 10],
          '10年以上': [10, null],
        }),
      },
      {
        id: 2002,
        name: '里程',
        code: 'carMileage',
        formKey: 'mileageType',
        options: ranges('mileage', 10000, 1, {
          '1万公里内': [0, 1],
          '1-3万公里': [1, 3],
          '3-6万公里': [3, 6],
          '6-10万公里': [6, 10],
          '10万公里以上': [10, null],
        }),
      },
      {
        id: 2003,
        name: '分期购车',
        code: 'carInstalment',
        formKey: 'instalmentType',
        options: [
          { name: '支持分期', value: 'true', filters: { data__instalment: true } },
          { name: '仅限全款', value: 'false', filters: { data__instalment: false } },
        ],
      },
      {
        id: 2004,
        name: '过户次数',
        code: 'carTransfer',
        formKey: 'transferType',
        options: [
          ...numbers('transfer_num', { 0: '0次过户', 1: '1次过户', 2: '2次过户' }),
          ...ranges('transfer_num', 1, 1, { '3次及以上': [3, null] }),
        ],
      },
    ],
  },
  {
    id: 3,
    name: '动力与排放',
    categories: [
      {
        id: 3001,
        name: '能源类型',
        code: 'carEnergy',
        formKey: 'energyType',
        options: choices('energy_type', energyTypes),
      },
      { id: 3002, name: '变速箱', code: 'carBsx', formKey: 'bsxType', options: choices('gearbox', gearboxes) },
      {
        id: 3003,
        name: '排放标准',
        code: 'carEffluent',
        formKey: 'effluentType',
        options: choices('emission', emissions),
      },
      {
        id: 3004,
        name: '气缸数',
        code: 'carQgs',
        formKey: 'qgsType',
        options: numbers('cylinders', { 3: '3缸', 4: '4缸', 6: '6缸', 8: '8缸' }),
      },
    ],
  },
  {
    id: 4,
    name: '年份与外观',
    categories: [
      {
        id: 4001,
        name: '年款',
        code: 'carYear',
        formKey: 'yearType',
        options: [
          ...numbers('model_year', Object.fromEntries(years.map((year) => [year, `${year}款`]))).reverse(),
          ...ranges('model_year', 1, 1, { 更早: [0, 2018] }),
        ],
      },
      {
        id: 4002,
        name: '颜色',
        code: 'carColor',
        formKey: 'colorType',
        // Paints have fancy names, each with its plain colour in it.
        options: Object.entries(colors).map(([color, fill]) => ({
          name: `${color}色`,
          value: color,
          color: fill,
          filters: { data__car_color__icontains: color },
        })),
      },
    ],
  },
];

/** These have chips with an icon over the caption, two in a line. */
const withIcons = [1005, 1006];

/**
 * Where a category begins in the picker's scrolling column, in pixels of the 320-wide design: a heading of 36 above
 * chips in lines of three, a line 38 high with its gap (60 for chips with icons), and 10 between two groups.
 */
const heightOf = ({ id, options }: Category) => {
  // This category has no options, so the general formula would leave just its heading of 36. The
  // extra 44 makes room for the way to the brand picker.
  if (id === 1001) return 36 + 44;
  // Nine prices fill three lines: 36 + 3 * 38 = 150. Six seat counts with icons also fill three
  // lines, but at two in each: 36 + 3 * 60 = 216.
  return 36 + (withIcons.includes(id) ? Math.ceil(options.length / 2) * 60 : Math.ceil(options.length / 3) * 38);
};

/**
 * Walks the groups in the order shown, with one running height for all of them. The brand category
 * starts at 0, the price at 80 and the down payment at 80 + 150 = 230. Adding an option that
 * starts a new line moves everything below it.
 */
function buildTree() {
  let top = 0;
  return groups.map(({ id, name, categories }) => {
    const item = categories.map((category) => {
      // Keeps the height reached so far before the category adds its own, since `top` marks where
      // it begins.
      const start = top;
      top += heightOf(category);
      return {
        id: category.id,
        name: category.name,
        top: start,
        check: category.id === 1001,
        item: category.options.map((option, index) => ({
          id: category.id * 1000 + index,
          name: option.name,
          data: category.code,
          data2: option.value,
          ...(option.color ? { color: option.color } : {}),
          check: false,
        })),
      };
    });
    // The gap comes after a group's last category, so it shifts the start of the next group.
    top += 10;
    return { id, name, item };
  });
}

export const conditions = {
  search_condition: forAll({}, () => ({ status: 'success', data: buildTree() })),
} satisfies Methods;
