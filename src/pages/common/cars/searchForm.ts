import type { Translate } from '../../../net/translations';
import type { SortField } from '../../../runtime/backendNames';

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

type ConditionKey = keyof typeof conditionCategories;
/** What the condition picker hands to the lists: "" where nothing is chosen. */
export type Condition = Partial<Record<ConditionKey | 'page_name', string | number>>;

/** What the pickers leave for the car lists; "" where nothing is chosen. */
declare global {
  interface GlobalLocals {
    brand_id: string;
    series_id: string;
    search_name: string;
    condition: Condition | '';
  }
}

export const conditionKeys = Object.keys(conditionCategories) as ConditionKey[];

type ConditionValues = Record<ConditionKey, string | number>;
export type SearchForm = ConditionValues &
  Record<'brand_id' | 'search_name' | 'series_id' | 'city_uuid' | 'car_type', string>;

export const createCondition = () => Object.fromEntries(conditionKeys.map((key) => [key, ''])) as ConditionValues;

export const createSearchForm = (carType: string): SearchForm => ({
  brand_id: '',
  ...createCondition(),
  search_name: '',
  series_id: '',
  city_uuid: '',
  car_type: carType,
});

export interface ConditionOption {
  id: number;
  /** The category's code. */
  data: string;
  /** The value that the form carries. */
  data2: string | number;
  name: string;
  /** Fills the swatch of a colour. */
  color?: string;
  check?: boolean;
}

export interface ConditionCategory {
  id: number;
  name: string;
  /** Where the category begins in the picker's column. */
  top: number;
  check?: boolean;
  item?: ConditionOption[];
}

export interface ConditionGroup {
  id: number;
  name: string;
  item: ConditionCategory[];
}

/** The groups' categories, as the lists look captions up in them. */
export type ConditionTree = ConditionCategory[][];

export interface Chip {
  type: ConditionKey | 'brand_id' | 'series_id';
  name: string;
}

function captionOf(tree: ConditionTree, code: string, value: string | number): string {
  for (const { item: options } of tree.flat()) {
    if (options?.[0]?.data !== code) continue;
    const option = options.find(({ data2 }) => data2 === value);
    if (option) return option.name;
  }
  return '';
}

/** One chip for each chosen condition, in the form's order; a caption not known yet is empty. */
export function convertFilterTypes(tree: ConditionTree | null, condition: Condition): Chip[] {
  return Object.entries(condition).flatMap(([key, value]) => {
    if (!value || !Object.hasOwn(conditionCategories, key)) return [];
    const type = key as ConditionKey;
    return { type, name: captionOf(tree ?? [], conditionCategories[type], value) };
  });
}

export const sortFields: { label: Parameters<Translate>[0]; field: SortField }[] = [
  { label: '上架时间', field: 'created' },
  { label: '车龄', field: 'data__car_age__float' },
  { label: '里程', field: 'data__mileage' },
  { label: '价格', field: 'data__price__float' },
];
