import type { Translate } from '../../net/translations';

/** The form's keys that the condition picker fills, each with the code of its category in the condition tree. */
export const conditionCategories = {
  priceType: 'carPrice',
  firstPriceType: 'firstPrice',
  monthPriceType: 'monthPrice',
  scaleType: 'carScale',
  zwsType: 'carZws',
  carAgeType: 'carAge',
  mileageType: 'carMileage',
  instalmentType: 'carInstalment',
  transferType: 'carTransfer',
  energyType: 'carEnergy',
  bsxType: 'carBsx',
  effluentType: 'carEffluent',
  qgsType: 'carQgs',
  yearType: 'carYear',
  colorType: 'carColor',
} as const;

export type ConditionKey = keyof typeof conditionCategories;
export type Condition = Partial<Record<ConditionKey | 'page_name', string>>;

export const conditionKeys = Object.keys(conditionCategories) as ConditionKey[];

export type SearchForm = Record<
  ConditionKey | 'brand_id' | 'search_name' | 'series_id' | 'city_uuid' | 'car_type',
  string
>;

export const createSearchForm = (carType: string): SearchForm => ({
  brand_id: '',
  ...(Object.fromEntries(conditionKeys.map((key) => [key, ''])) as Record<ConditionKey, string>),
  search_name: '',
  series_id: '',
  city_uuid: '',
  car_type: carType,
});

export interface ConditionOption {
  id?: number | string;
  /** The category's code. */
  data: string;
  /** The value that the form carries. */
  data2: string;
  name: string;
}

export interface ConditionCategory {
  name?: string;
  item?: ConditionOption[];
}

/** The condition tree: groups of categories of options. */
export type ConditionTree = ConditionCategory[][];

export interface Chip {
  type: ConditionKey | 'brand_id' | 'series_id';
  name: string;
}

function captionOf(tree: ConditionTree, code: string, value: string): string {
  for (const { item: options } of tree.flat()) {
    if (options?.[0]?.data !== code) continue;
    const option = options.find(({ data2 }) => data2 === value);
    if (option) return option.name;
  }
  return '';
}

/** One chip for each chosen condition, in the order in which they were chosen; a caption not known yet is empty. */
export function convertFilterTypes(tree: ConditionTree | null, condition: Condition): Chip[] {
  return Object.entries(condition).flatMap(([key, value]) => {
    if (!value || !Object.hasOwn(conditionCategories, key)) return [];
    const type = key as ConditionKey;
    return { type, name: captionOf(tree ?? [], conditionCategories[type], value) };
  });
}

export const sortFields: { label: Parameters<Translate>[0]; field: string }[] = [
  { label: '上架时间', field: 'created' },
  { label: '车龄', field: 'data__car_age__float' },
  { label: '里程', field: 'data__mileage' },
  { label: '价格', field: 'data__price__float' },
];
