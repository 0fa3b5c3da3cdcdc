import type { Area } from './areaTree';

/** A chosen region as pages keep it. One made from a stored record may hold only `adcode`, `address` and `summary`. */
export interface RegionValue {
  type: 'qregion';
  /** The names of province, city and district, and their codes of six digits. */
  value?: string[] | null;
  code?: string[] | null;
  /** The district's code. */
  adcode: string;
  postcode?: string | null;
  name?: null;
  address: string;
  summary: string;
  address_info?: { province: string; city: string; district: string } | null;
}

/** Stands for the districts of a city that is a province itself; nobody writes it into an address. */
const CITY_ITSELF = '市辖区';

/** Where a picker without a value opens. */
export const QREGION_BASE = (): RegionValue => ({
  type: 'qregion',
  value: null,
  code: ['310000', '310100', '310117'],
  adcode: '310117',
  postcode: '201600',
  name: null,
  address: '上海市市辖区松江区',
  summary: '上海市松江区',
  address_info: { province: '上海市', city: '上海市', district: '松江区' },
});

/**
 * The province, the city and the district of a region by its district's code, or by the three names when it has none.
 * Null when the tree lacks one of them; a name that no district has stands for the city's first.
 */
export function findAreas(tree: Area[], { adcode, value }: RegionValue): Area[] | null {
  const hasCode = typeof adcode === 'string' && adcode.length >= 3;
  const codes = hasCode ? [adcode.slice(0, 2), adcode.slice(0, 4), adcode] : [];
  const find = (areas: Area[] | undefined, level: number) =>
    areas?.find(({ code, name }) => (hasCode ? code === codes[level] : name === value?.[level]));

  const province = find(tree, 0);
  const city = find(province?.children, 1);
  const district = find(city?.children, 2) ?? city?.children?.[0];
  return province && city && district ? [province, city, district] : null;
}

/** The picker's columns: all provinces, the picked one's cities, and the districts of the picked city. */
export function columnsOf(tree: Area[], [province, city]: number[]): Area[][] {
  const cities = tree[province]?.children ?? [];
  return [tree, cities, cities[city]?.children ?? []];
}

/** The places of the areas in their columns. */
export const placesOf = (tree: Area[], areas: Area[]): number[] =>
  areas.map((area, level) => (level === 0 ? tree : areas[level - 1].children!).indexOf(area));

export function toRegionValue(areas: Area[]): RegionValue {
  const [province, city, district] = areas.map(({ name }) => name);
  const address = [province, city === CITY_ITSELF ? '' : city, district].join('');
  return {
    type: 'qregion',
    value: [province, city, district],
    code: areas.map(({ code }) => code.padEnd(6, '0')),
    adcode: areas[2].code,
    postcode: '',
    name: null,
    address,
    summary: address,
    address_info: { province, city, district },
  };
}
